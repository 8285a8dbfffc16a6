/*
 * Moves the camera between the target's pose and the one it had on waking, which must therefore be
 * the view of the cloth.
 */
#include "casino-kits/roulette/CameraController.h"

#include "engine/scene/SceneObject.h"

namespace Casino {

using Engine::Tween;

void CameraController::OnWake() {
    originPosition = Owner().Position();
    originRotation = Owner().Rotation();
}

void CameraController::GoToTarget() {
    if (target) Go(target->Position(), target->Rotation(), 0);
}

void CameraController::GoToOrigin() {
    constexpr float ForALook = 0.45f;
    Go(originPosition, originRotation, ForALook);
}

void CameraController::Go(Engine::Vec3 position, Engine::Quat rotation, float delay) {
    // Without this, a move still running or waiting for its delay would pull against the new one.
    Tween::KillAll(Owner());
    Tween::Move(Owner(), position, animationTime).SetDelay(delay).SetEase(animationStyle);
    Tween::Rotate(Owner(), rotation, animationTime).SetDelay(delay).SetEase(animationStyle);
}

void CameraController::OnDisable() {
    // Tweens go first, or they would move the camera away again after SetPose.
    Tween::KillAll(Owner());
    Owner().SetPose(originPosition, originRotation);
}

}  // namespace Casino
