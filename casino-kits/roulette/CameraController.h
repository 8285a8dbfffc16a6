#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Tween.h"

namespace Casino {

/// Turns a table's camera to the wheel during a spin, and then back to the cloth.
class CameraController : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> target;  // the pose that the camera takes; if none, it stays
    float animationTime = 1;
    Engine::Ease animationStyle = Engine::Ease::SineInOut;

    void GoToTarget();
    /// After a last look at the wheel.
    void GoToOrigin();

    void OnWake() override;
    /// Goes back at once when the player gets up meanwhile.
    void OnDisable() override;

private:
    void Go(Engine::Vec3 position, Engine::Quat rotation, float delay);

    Engine::Vec3 originPosition{0};
    Engine::Quat originRotation = Engine::NoRotation;
};

}  // namespace Casino
