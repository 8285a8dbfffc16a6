#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Velmora::Game {

class TownSpawnPoint;

/// Frees a player who is stuck in the scenery.
class StuckTeleportController : public Engine::Component {
public:
    inline static std::vector<Engine::Ref<TownSpawnPoint>> teleportPoints;

    void StuckTeleport();
    /// None if there are no points, or no player.
    const Engine::SceneObject* GetCloseTeleportPoint() const;

    void OnEnable() override;
};

}  // namespace Velmora::Game
