#pragma once

#include "legacy/Game/Hand/ToolHand.h"

namespace Hollwick {

class GarageDoor;

/// Opens and shuts the nearest garage from afar, and shows how it stands.
class GarageRemoteController : public ToolHand {
public:
    Engine::Ref<Engine::SceneObject> activeLight, closedLight;

    void OnEquip() override;
    void OnFrame() override;

protected:
    void BeginWork() override;

private:
    GarageDoor* NearestDoor() const;

    Engine::Ref<GarageDoor> door;
};

}  // namespace Hollwick
