#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

class RotateExtensions {
public:
    /// Turns to face a point without leaning.
    static void LookAtTargetOnY(Engine::SceneObject& object, Engine::Vec3 target);
    // The rotation for that, for turning slowly. Neither leans, whatever its name says.
    static Engine::Quat LookAtTargetOnX(const Engine::SceneObject& object, Engine::Vec3 target);
    static Engine::Quat LookAtTargetOnZ(const Engine::SceneObject& object, Engine::Vec3 target) {
        return LookAtTargetOnX(object, target);
    }
};

}  // namespace Velmora
