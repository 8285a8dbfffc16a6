#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// A place to which a stuck player can be taken.
class TownSpawnPoint : public Engine::Component {
public:
    bool teleportInHomeTutorialOnly = false;

    void OnEnable() override { AddToTeleportList(); }
    void OnDisable() override { RemoveFromTeleportList(); }
    void AddToTeleportList();
    void RemoveFromTeleportList();
};

}  // namespace Velmora::Game
