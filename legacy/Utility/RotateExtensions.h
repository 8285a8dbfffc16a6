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
};

}  // namespace Velmora
