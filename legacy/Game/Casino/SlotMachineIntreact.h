#pragma once

#include "legacy/Game/Casino/SlotMachineController.h"
#include "legacy/Game/Devices/Device.h"

namespace Velmora {
class OutlinableZumo;
}

namespace Casino {

/// Standing in front of a slot machine. Its arm is outlined, with a hint, while it can be pulled.
class SlotMachineIntreact : public Hollwick::Device {
public:
    Engine::Ref<SlotMachineController> machine;
    Engine::Ref<Velmora::OutlinableZumo> armOutline;
    Engine::Ref<Engine::SceneObject> hint;  // may be none

    void OnFrame() override;

protected:
    void OnOpened() override;
    void OnClosed() override;
};

}  // namespace Casino
