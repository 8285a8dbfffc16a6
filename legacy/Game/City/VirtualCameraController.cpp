/*
 * Flies vCam1 from the main camera's place to a given one while turning it towards a target.
 * Travel first copies the main camera's pose and field of view, so that the picture doesn't jump,
 * and then starts a tween. When that completes it sets lookedAt, and from then on OnLateFrame does
 * the aiming. GoBack ends either stage at once.
 */
#include "legacy/Game/City/VirtualCameraController.h"

#include <utility>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"

namespace Hollwick {

using Engine::Curve;
using Engine::Ease;
using Engine::SceneObject;
using Engine::Tween;
using Engine::Vec3;

void VirtualCameraController::CameraMove(Vec3 startPosition, const SceneObject& target, float time, Ease style) {
    Travel(startPosition, target, time, style, Curve({{0, 0, 1, 1}, {1, 1, 1, 1}}));
}

void VirtualCameraController::CameraMoveCustomCurve(Vec3 startPosition, const SceneObject& target, float time,
                                                    int curveIndex) {
    // The curve alone shapes the movement, hence the linear ease. An index outside the list
    // throws.
    Travel(startPosition, target, time, Ease::Linear, curves.at(static_cast<std::size_t>(curveIndex)));
}

void VirtualCameraController::Travel(Vec3 to, const SceneObject& target, float time, Ease style, Curve way) {
    auto& view = vCam1->Owner();
    const auto* mainCamera = Engine::Camera::Main();
    const Vec3 from = mainCamera ? mainCamera->Owner().Position() : to;
    const auto looked = mainCamera ? mainCamera->Owner().Rotation() : view.Rotation();
    if (mainCamera) vCam1->fieldOfView = mainCamera->fieldOfView;
    view.SetPose(from, looked);
    view.SetActive(true);
    // OnLateFrame must not aim the view while the tween is turning it.
    lookedAt = nullptr;
    const Engine::Ref<const SceneObject> seen(target);
    const auto move = [&view, from, to, looked, seen, way = std::move(way)](float share) {
        const float done = way.Evaluate(share);
        // Aimed from the destination, not from where the camera is now, so the turn ends just
        // where OnLateFrame goes on.
        const auto wanted = seen ? Engine::LookRotation(seen->Position() - to) : view.Rotation();
        view.SetPose(Engine::Lerp(from, to, done), Engine::Slerp(looked, wanted, Engine::Clamp01(done)));
    };
    // An earlier flight would go on writing the pose, and at its end set lookedAt to its own
    // target.
    Tween::KillAll(view);
    Tween::Value(
        view, [] { return 0.0f; }, move, 1, time)
        .SetEase(style)
        .OnComplete([this, seen] { lookedAt = seen; });
}

void VirtualCameraController::OnLateFrame() {
    if (!lookedAt) return;
    auto& view = vCam1->Owner();
    view.SetRotation(Engine::LookRotation(lookedAt->Position() - view.Position()));
}

void VirtualCameraController::GoBack() {
    lookedAt = nullptr;
    Tween::KillAll(vCam1->Owner());
    vCam1->Owner().SetActive(false);
}

}  // namespace Hollwick
