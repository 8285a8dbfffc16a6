#pragma once

#include "engine/core/Math.h"
#include "engine/core/Ref.h"

namespace Engine {
class Collider;
class SceneObject;
}  // namespace Engine

namespace Trekmont {

/// Somebody who stands in view is meant. Somebody who only walks across it isn't: the player wants what is behind him.
class PasserByInView {
public:
    static bool PassesBy(const Engine::SceneObject& seen);

    bool IsMeant(const Engine::Collider& passerBy);
    void Forget() { person = nullptr; }

private:
    Engine::Ref<const Engine::Collider> person;
    Engine::Vec3 lastPlace{0};
    float since = 0;
};

}  // namespace Trekmont
