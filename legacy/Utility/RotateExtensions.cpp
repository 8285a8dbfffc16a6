/*
 * Computes a rotation that faces a point on the level, and can apply it at once.
 */
#include "legacy/Utility/RotateExtensions.h"

#include "engine/scene/SceneObject.h"

namespace Velmora {

void RotateExtensions::LookAtTargetOnY(Engine::SceneObject& object, Engine::Vec3 target) {
    object.SetRotation(LookAtTargetOnX(object, target));
}

Engine::Quat RotateExtensions::LookAtTargetOnX(const Engine::SceneObject& object, Engine::Vec3 target) {
    auto way = target - object.Position();
    // From (1, 0, 1) to (1, 3, 5), this leaves (0, 0, 4).
    way.y = 0;
    return Engine::LookRotation(way);
}

}  // namespace Velmora
