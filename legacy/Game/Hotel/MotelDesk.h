#pragma once

#include "legacy/Game/Devices/WindowDevice.h"

namespace Hollwick::Motel {

/// Where the motel's books are kept. They open to nobody but its owner.
class MotelDesk : public WindowDevice {
public:
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick::Motel
