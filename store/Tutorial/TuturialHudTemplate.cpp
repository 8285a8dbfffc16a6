#include "store/Tutorial/TuturialHudTemplate.h"

#include <algorithm>

#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "legacy/Utility/ReverseHelperZumo.h"

namespace Velmora::Game::Tutorial {

using Engine::Camera;
using Engine::Vec2;
using Engine::Vec3;

namespace {

// Shares of the screen, from the bottom left.
constexpr Vec2 Lowest{0.06f, 0.3f}, Highest{0.94f, 0.8f};  // between the keys' names and the bar along the top

/// Clear of the panel in the corner, which says what to do.
Vec2 OutsideThePanel(Vec2 spot) {
    constexpr float PanelWidth = 0.34f, PanelBottom = 0.6f;
    const bool isMirrored = ReverseHelperZumo::IsRightToLeft();
    const float fromSide = isMirrored ? 1 - spot.x : spot.x;
    if (fromSide >= PanelWidth || spot.y <= PanelBottom) return spot;
    if (PanelWidth - fromSide < spot.y - PanelBottom) spot.x = isMirrored ? 1 - PanelWidth : PanelWidth;
    else spot.y = PanelBottom;
    return spot;
}

/// Thumbs have the stick below the left side, and below the right one the large key with others above it.
Vec2 AboveTheThumbs(Vec2 spot) {
    constexpr float StickUntil = 0.2f, StickTop = 0.34f, KeysFrom = 0.83f, KeysTop = 0.38f;
    if (!Engine::Input::UsesTouch()) return spot;
    if (spot.x < StickUntil) spot.y = std::max(spot.y, StickTop);
    if (spot.x > KeysFrom) spot.y = std::max(spot.y, KeysTop);
    return spot;
}

/// Where the place is seen, or the edge behind which it is.
Vec2 SpotFor(Vec3 place, const Camera& camera) {
    const Vec3 seen = Camera::WorldToViewport(place);
    if (seen.z > 0) return {seen.x, seen.y};
    return {camera.Owner().PointToLocal(place).x < 0 ? 0.0f : 1.0f, 0.5f};
}

}  // namespace

void TuturialHudTemplate::OnLateFrame() {
    constexpr float PerMetre = 0.0006f, Smallest = 0.001f, Largest = 0.008f, ArmsLength = 3;
    const auto* camera = Camera::Main();
    if (!camera) return;
    if (!home) home = Owner().LocalPosition();
    Vec3 place = Owner().Parent()->PointToWorld(*home);
    const Vec3 eye = camera->Owner().Position();
    const Vec2 spot = SpotFor(place, *camera);
    const Vec2 free = OutsideThePanel(AboveTheThumbs(glm::clamp(spot, Lowest, Highest)));
    if (free != spot) {
        const auto ray = Camera::ScreenRay(Vec2(free.x, 1 - free.y) * Engine::Application::ScreenPixels());
        place = ray.origin + ray.direction * std::max(ArmsLength, glm::distance(eye, place));
    }
    Owner().SetPose(place, camera->Owner().Rotation());  // upright on the picture, also at its edges
    const float depth = glm::dot(place - eye, camera->Owner().Forward());
    Owner().Get<Engine::Canvas>()->worldScale = std::clamp(depth * PerMetre, Smallest, Largest);
    leftArrow->SetActive(spot.x <= 0);
    rightArrow->SetActive(spot.x >= 1);
}

}  // namespace Velmora::Game::Tutorial
