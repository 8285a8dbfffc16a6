#pragma once

#include "legacy/Game/Devices/Device.h"

namespace Hollwick {

class AtmUIManager;

/// The bank's machine in the street.
class Atm : public Device {
public:
    Engine::Ref<AtmUIManager> atmUIManager;

    Atm() { m_InteractionText = {"General1", "ATM"}; }
    void GoBack() override;

protected:
    void OnOpened() override;
};

}  // namespace Hollwick
