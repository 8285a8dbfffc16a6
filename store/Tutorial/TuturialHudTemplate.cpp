#include "store/Tutorial/TuturialHudTemplate.h"

#include <algorithm>

#include "engine/app/Application.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "framework/UISystem/ReservedScreenArea.h"

namespace Velmora::Game::Tutorial {

using Engine::Camera;
using Engine::Vec2;
using Engine::Vec3;
using Trekmont::UISystem::ReservedScreenArea;

namespace {

/// The place on the screen, or the edge of the screen on its side. In pixels.
Vec2 SpotFor(Vec3 place, const Camera& camera) {
    if (const auto seen = Camera::WorldToScreen(place)) return Vec2(*seen);
    const Vec2 screen = Engine::Application::ScreenPixels();
    return {camera.Owner().PointToLocal(place).x < 0 ? 0 : screen.x, screen.y / 2};
}

}  // namespace

void TuturialHudTemplate::OnLateFrame() {
    constexpr float PerMetre = 0.0006f, Smallest = 0.001f, Largest = 0.008f, ArmsLength = 3;
    constexpr Vec2 Size{138, 72};  // on the screen, including a margin
    const auto* camera = Camera::Main();
    if (!camera) return;
    if (!home) home = Owner().LocalPosition();
    Vec3 place = Owner().Parent()->PointToWorld(*home);
    const Vec3 eye = camera->Owner().Position();
    const Vec2 spot = SpotFor(place, *camera);
    const Vec2 screen = Engine::Application::ScreenPixels();
    const Engine::Area within{screen * Vec2(0, 0.2f), screen * Vec2(1, 0.65f)};  // where players look
    const Vec2 free =
        ReservedScreenArea::NearestFree(spot, Size * Engine::Canvas::Scale(), ReservedScreenArea::Rank::Last, within)
            .value_or(spot);
    if (free != spot) {
        const auto ray = Camera::ScreenRay(free);
        place = ray.origin + ray.direction * std::max(ArmsLength, glm::distance(eye, place));
    }
    Owner().SetPose(place, camera->Owner().Rotation());  // parallel to the screen, even at its edges
    const float depth = glm::dot(place - eye, camera->Owner().Forward());
    if (auto* canvas = Owner().Get<Engine::Canvas>())
        canvas->worldScale = std::clamp(depth * PerMetre, Smallest, Largest);
    const float aside = 64 * Engine::Canvas::Scale();  // from here on the sign needs an arrow
    if (leftArrow) leftArrow->SetActive(free.x - spot.x > aside);
    if (rightArrow) rightArrow->SetActive(spot.x - free.x > aside);
}

}  // namespace Velmora::Game::Tutorial
