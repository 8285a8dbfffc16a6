#pragma once

#include "legacy/Game/Devices/Device.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

/// The bank's machine in the street.
class Atm : public Device {
protected:
    void OnOpened() override { Velmora::GAZumo::SendEvent("AtmOpen"); }
};

}  // namespace Hollwick
