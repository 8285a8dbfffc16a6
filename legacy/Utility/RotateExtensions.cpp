#include "legacy/Utility/RotateExtensions.h"

#include "engine/scene/SceneObject.h"

namespace Velmora {

void RotateExtensions::LookAtTargetOnY(Engine::SceneObject& object, Engine::Vec3 target) {
    auto way = target - object.Position();
    way.y = 0;
    if (way != Engine::Vec3(0)) object.SetRotation(Engine::LookRotation(way));
}

}  // namespace Velmora
