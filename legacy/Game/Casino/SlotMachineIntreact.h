#pragma once

#include "legacy/Game/Casino/SlotMachineController.h"
#include "legacy/Game/Devices/Device.h"

namespace Casino {

/// Standing before a slot machine.
class SlotMachineIntreact : public Hollwick::Device {
public:
    Engine::Ref<SlotMachineController> machine;

protected:
    void OnClosed() override { machine->Leave(); }
};

}  // namespace Casino
