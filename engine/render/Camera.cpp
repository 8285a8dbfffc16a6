/*
 * Answers questions about the main view, which is built anew for each call from the rig's current
 * camera and the window's size, so that blends and resizing are followed. Enabling a camera only
 * adds it to the rig, where the latest wins among equal priorities.
 */
#include "engine/render/Camera.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/app/Window.h"
#include "engine/render/CameraRig.h"
#include "engine/render/View.h"
#include "engine/scene/SceneObject.h"

namespace Engine {
namespace {

// At least one pixel, as the callers divide by this.
Vec2 ScreenSize() { return glm::max(Window::Pixels(), Vec2(1)); }

View ViewOf(const Camera& camera) {
    const Vec2 size = ScreenSize();
    return CameraRig::ViewOf(camera, size.x / size.y);
}

/// The main view as it is at this moment; none without a camera.
std::optional<View> MainView() {
    const auto* camera = Camera::Main();
    return camera ? std::optional(ViewOf(*camera)) : std::nullopt;
}

}  // namespace

Camera* Camera::Main() { return CameraRig::Get().Main(); }

Ray Camera::ScreenRay(Vec2 screenPoint) {
    const auto view = MainView();
    if (!view) return {};
    const Vec2 share = screenPoint / ScreenSize();
    // Undoes the projection for a point one metre ahead: the middle of the screen gives (0, 0, 1).
    // The transposed rotation below is its inverse and turns this into the world.
    const Vec3 ahead((share.x * 2 - 1) / view->viewToClip[0][0], (1 - share.y * 2) / view->viewToClip[1][1], 1);
    return {view->position, glm::normalize(glm::transpose(glm::mat3(view->worldToView)) * ahead)};
}

std::optional<Vec3> Camera::WorldToScreen(Vec3 world) {
    const Vec3 place = WorldToViewport(world);
    // Also catches the zero that WorldToViewport returns without a camera.
    if (place.z <= 0) return std::nullopt;
    const Vec2 size = ScreenSize();
    return Vec3(place.x * size.x, (1 - place.y) * size.y, place.z);
}

Vec3 Camera::WorldToViewport(Vec3 world) {
    const auto view = MainView();
    if (!view) return Vec3(0);
    const Vec4 clip = view->worldToClip * Vec4(world, 1);
    // In the plane of the camera itself there is no answer; a point far outside will do.
    const float depth = std::abs(clip.w) > 1e-6f ? clip.w : 1e-6f;
    // Behind the camera w is negative and the division mirrors x and y, so they only mean
    // something while z is above 0.
    return {clip.x / depth * 0.5f + 0.5f, clip.y / depth * 0.5f + 0.5f, clip.w};
}

bool Camera::Sees(const Bounds& bounds) {
    const auto view = MainView();
    return view && view->Sees(bounds);
}

// Takes this camera's own pose, without any blend.
bool Camera::HasInView(const Bounds& bounds) const { return ViewOf(*this).Sees(bounds); }

void Camera::OnEnable() { CameraRig::Get().Add(*this); }
void Camera::OnDisable() { CameraRig::Get().Remove(*this); }

}  // namespace Engine
