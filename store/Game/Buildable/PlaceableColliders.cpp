#include "store/Game/Buildable/PlaceableColliders.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"

namespace Velmora::Game {

bool PlaceableColliders::HasTrigger() const {
    auto& object = Owner();
    const auto& box = *object.Get<Engine::BoxCollider>();
    const auto found = Engine::Physics::OverlapBox(object.PointToWorld(box.Centre()),
                                                   box.Size() * object.WorldScale() * 0.5f, object.Rotation(), touches);
    const auto* own = &object.Root();
    return std::ranges::any_of(found, [own](const auto* other) { return own != &other->Owner().Root(); });
}

}  // namespace Velmora::Game
