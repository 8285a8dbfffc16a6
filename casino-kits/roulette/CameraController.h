#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Tween.h"

namespace Casino {

/// Lets a table's camera look at the wheel while it decides, and takes it back to the cloth.
class CameraController : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> target;  // as it stands and looks, the camera will
    float animationTime = 1;
    Engine::Ease animationStyle = Engine::Ease::SineInOut;

    void GoToTarget();
    /// After a last look.
    void GoToOrigin();

    void OnWake() override;
    /// Narrow screens, too, show the cloth from the zero to its other end.
    void OnEnable() override;
    /// At once, for who gets up meanwhile.
    void OnDisable() override;

private:
    void Go(Engine::Vec3 position, Engine::Quat rotation, float delay);

    Engine::Vec3 originPosition{0};
    Engine::Quat originRotation = Engine::NoRotation;
    float originFieldOfView = 0;
};

}  // namespace Casino
