#pragma once

#include "store/Game/Buildable/Placeable.h"

namespace Velmora::Game {

/// Hangs on a wall: only its own box needs room.
class WallPlaceable : public Placeable {
protected:
    std::vector<Engine::BoxCollider*> FindBoxColliders() const override;
};

}  // namespace Velmora::Game
