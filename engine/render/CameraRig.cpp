#include "engine/render/CameraRig.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/render/Camera.h"
#include "engine/scene/Loop.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Engine {
namespace {

/// Half the width of the picture, a metre ahead.
float HalfWidth(float fieldOfView) { return std::tan(glm::radians(std::clamp(fieldOfView, 1.0f, 170.0f)) * 0.5f); }

}  // namespace

/// Never destroyed: cameras of static objects may leave while the process ends.
CameraRig& CameraRig::Get() {
    static auto* rig = [] {
        auto* made = new CameraRig;
        // A blend starts from what was last on screen, also when nothing is drawn.
        Loop::On(Stage::LateFrame, [made] { made->Main(); });
        return made;
    }();
    return *rig;
}

/// The camera's fields may not be set yet, so Main chooses when it is next called.
void CameraRig::Add(Camera& camera) { cameras.push_back(&camera); }

void CameraRig::Remove(Camera& camera) {
    std::erase(cameras, &camera);
    showing = showing && !cameras.empty();
}

Camera* CameraRig::Main() {
    Choose();
    auto* camera = inCharge.Get();
    if (!camera) return nullptr;
    const Shot target = ShotOf(*camera);
    const float share = BlendShare();
    showing = true;
    if (share >= 1) {
        shown = target;
        return camera;
    }
    shown = {Lerp(from.position, target.position, share), Slerp(from.rotation, target.rotation, share),
             Lerp(from.fieldOfView, target.fieldOfView, share)};
    if (!between) {
        between = std::make_unique<SceneObject>("view between cameras");
        between->Add<Camera>();
    }
    between->SetPose(shown.position, shown.rotation);
    auto* travelling = between->Get<Camera>();
    travelling->fieldOfView = shown.fieldOfView;
    travelling->handsFieldOfView = camera->handsFieldOfView;
    travelling->nearPlane = camera->nearPlane;
    travelling->farPlane = camera->farPlane;
    return travelling;
}

void CameraRig::Choose() {
    Camera* best = nullptr;
    for (auto* camera : cameras) {
        if (!best || camera->priority >= best->priority) best = camera;
    }
    if (inCharge == best) return;
    // With nothing on screen before, there is nothing to blend from: a new scene starts with a cut. So does a distant
    // view, or the blend would fly through houses.
    constexpr float Farthest = 20;
    const bool travels = best && showing && glm::distance(shown.position, ShotOf(*best).position) < Farthest;
    blendSeconds = travels ? best->blendIn : 0;
    blendStart = Time::UnscaledNow();
    from = shown;
    inCharge = best;
}

float CameraRig::BlendShare() const {
    if (blendSeconds <= 0) return 1;
    const float share = Clamp01((Time::UnscaledNow() - blendStart) / blendSeconds);
    return share * share * (3 - 2 * share);
}

CameraRig::Shot CameraRig::ShotOf(const Camera& camera) {
    const auto& object = camera.Owner();
    return {object.Position(), object.Rotation(), camera.fieldOfView};
}

View CameraRig::ViewOf(const Camera& camera, float aspect) {
    const Shot shot = ShotOf(camera);
    constexpr float Widescreen = 16.0f / 9.0f;
    const float width = HalfWidth(shot.fieldOfView);
    View view(shot.position, shot.rotation,
              glm::perspectiveLH_NO(2 * std::atan(width / Widescreen), aspect, camera.nearPlane, camera.farPlane));
    // Brings what the player holds so close that it is within his own body, where no wall can be.
    constexpr float Closer = 0.2f;
    const float spread = camera.handsFieldOfView > 0 ? width / HalfWidth(camera.handsFieldOfView) : 1;
    const Mat4 squeeze = glm::scale(Mat4(1), Vec3(spread, spread, 1) * Closer);
    view.worldToHands = glm::inverse(view.worldToView) * squeeze * view.worldToView;
    return view;
}

}  // namespace Engine
