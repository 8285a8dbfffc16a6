#include "casino-kits/roulette/CameraController.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"

namespace Casino {

using Engine::Tween;

void CameraController::OnWake() {
    originPosition = Owner().Position();
    originRotation = Owner().Rotation();
    originFieldOfView = Owner().Get<Engine::Camera>()->fieldOfView;
}

void CameraController::OnEnable() {
    constexpr float Needed = 1.6f;  // width as a multiple of the height
    const auto screen = Engine::Canvas::ScreenSize();
    const float more = std::max(1.0f, Needed * screen.y / screen.x);
    const float halfWidth = std::tan(glm::radians(originFieldOfView / 2)) * more;
    Owner().Get<Engine::Camera>()->fieldOfView = 2 * glm::degrees(std::atan(halfWidth));
}

void CameraController::GoToTarget() { Go(target->Position(), target->Rotation(), 0); }

void CameraController::GoToOrigin() {
    constexpr float ForALook = 0.45f;
    Go(originPosition, originRotation, ForALook);
}

void CameraController::Go(Engine::Vec3 position, Engine::Quat rotation, float delay) {
    Tween::KillAll(Owner());
    Tween::Move(Owner(), position, animationTime).SetDelay(delay).SetEase(animationStyle);
    Tween::Rotate(Owner(), rotation, animationTime).SetDelay(delay).SetEase(animationStyle);
}

void CameraController::OnDisable() {
    Tween::KillAll(Owner());
    Owner().SetPose(originPosition, originRotation);
}

}  // namespace Casino
