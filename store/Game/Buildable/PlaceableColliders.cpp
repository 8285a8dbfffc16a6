/*
 * Answers whether a probe box touches what its object needs, by a fresh overlap query on each
 * call. One piece of ground that is kept free refuses the place, whatever else is touched.
 */
#include "store/Game/Buildable/PlaceableColliders.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/BuildableGround.h"
#include "store/Game/Buildable/StandPlaceable.h"

namespace Velmora::Game {

bool PlaceableColliders::HasTrigger() const {
    auto& object = Owner();
    const auto& box = *object.Get<Engine::BoxCollider>();
    // With `orStand`, the query must cover all layers, because a stand may be on one outside
    // `touches`; the layer is then checked again below.
    const auto found =
        Engine::Physics::OverlapBox(object.PointToWorld(box.Centre()), box.Size() * object.WorldScale() * 0.5f,
                                    object.Rotation(), orStand ? Engine::AllLayers : touches);
    const auto isKeptFree = [](const auto* other) {
        const auto* ground = other->Owner().template Get<BuildableGround>();
        return ground && ground->buildArea == BuildArea::CantBuildArea;
    };
    if (std::ranges::any_of(found, isKeptFree)) return false;
    const auto* own = &object.Root();
    return std::ranges::any_of(found, [&](const auto* other) {
        const auto& root = other->Owner().Root();
        const bool isTouched = touches & Engine::MaskOf(other->Owner().Layer());
        // Parts of the object itself don't count, or it would hold itself up.
        return own != &root && (isTouched || root.template Get<StandPlaceable>());
    });
}

}  // namespace Velmora::Game
