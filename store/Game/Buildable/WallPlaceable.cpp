/*
 * Limits a wall piece to the box on its own object.
 */
#include "store/Game/Buildable/WallPlaceable.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"

namespace Velmora::Game {

// Boxes of children are left out; without an own box the list is empty.
std::vector<Engine::BoxCollider*> WallPlaceable::FindBoxColliders() const {
    auto* own = Owner().Get<Engine::BoxCollider>();
    return own ? std::vector{own} : std::vector<Engine::BoxCollider*>{};
}

}  // namespace Velmora::Game
