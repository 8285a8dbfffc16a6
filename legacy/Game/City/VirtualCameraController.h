#pragma once

#include <vector>

#include "engine/animation/Curve.h"
#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Camera;
enum class Ease;
}  // namespace Engine

namespace Hollwick {

/// Moves the view to another place in the town, and back.
class VirtualCameraController : public Engine::Component {
public:
    inline static Engine::Ref<VirtualCameraController> Instance;

    Engine::Ref<Engine::Camera> vCam1;  // on an object that is switched off
    std::vector<Engine::Curve> curves;  // movements that no ease describes: from 0 to 1

    /// The camera stays there and keeps the target in the middle of the picture.
    void CameraMove(Engine::Vec3 startPosition, const Engine::SceneObject& target, float time, Engine::Ease style);
    void CameraMoveCustomCurve(Engine::Vec3 startPosition, const Engine::SceneObject& target, float time,
                               int curveIndex);
    /// Back to the player's own eyes. Harmless if the view is there already.
    void GoBack();

    void OnWake() override {
        if (!Instance) Instance = this;
    }
    void OnLateFrame() override;

private:
    void Travel(Engine::Vec3 to, const Engine::SceneObject& target, float time, Engine::Ease style, Engine::Curve way);

    Engine::Ref<const Engine::SceneObject> lookedAt;  // once the camera is there
};

}  // namespace Hollwick
