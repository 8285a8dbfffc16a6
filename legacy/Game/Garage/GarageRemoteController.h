#pragma once

#include "legacy/Game/Hand/ToolHand.h"

namespace Hollwick {

class GarageDoorController;

/// Opens and shuts the nearest garage door by remote control, and shows its state.
class GarageRemoteController : public ToolHand {
public:
    Engine::Ref<Engine::SceneObject> activeLight, closedLight;

    void OnEquip() override;
    void OnFrame() override;

protected:
    void BeginWork() override;

private:
    GarageDoorController* NearestDoor() const;

    Engine::Ref<GarageDoorController> door;
};

}  // namespace Hollwick
