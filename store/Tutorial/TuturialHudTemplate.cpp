#include "store/Tutorial/TuturialHudTemplate.h"

#include <algorithm>

#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Rect.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/_Core/Player.h"
#include "legacy/Utility/ReverseHelperZumo.h"
#include "store/UI/Notifications/NotificationUI.h"

namespace Velmora::Game::Tutorial {

using Engine::Camera;
using Engine::Vec2;
using Engine::Vec3;

namespace {

// Shares of the screen, from the bottom left.
constexpr Vec2 Lowest{0.06f, 0.35f}, Highest{0.94f, 0.8f};  // between the keys' names and the bar along the top

/// By the nearest of the box's edges.
Vec2 Outside(Vec2 spot, Vec2 low, Vec2 high) {
    const float left = spot.x - low.x, right = high.x - spot.x, below = spot.y - low.y, above = high.y - spot.y;
    const float nearest = std::min({left, right, below, above});
    if (nearest <= 0) return spot;
    if (nearest == left) spot.x = low.x;
    else if (nearest == right) spot.x = high.x;
    else spot.y = nearest == below ? low.y : high.y;
    return spot;
}

/// Clear of the panel in the corner, which says what to do, and of the messages below it.
Vec2 OutsideThePanel(Vec2 spot) {
    constexpr float PanelWidth = 0.34f, PanelBottom = 0.48f, Beyond = 1;  // there is no way out past the screen
    if (ReverseHelperZumo::IsRightToLeft())
        return Outside(spot, {1 - PanelWidth, PanelBottom}, {1 + Beyond, 1 + Beyond});
    return Outside(spot, {-Beyond, PanelBottom}, {PanelWidth, 1 + Beyond});
}

/// While the player looks at something, the crosshair has a ring round it, and a word above it.
Vec2 OutsideTheWord(Vec2 spot) {
    const auto* player = Trekmont::Player::LocalPlayer();
    if (!player || !player->interactionHandler || !player->interactionHandler->Hover()) return spot;
    return Outside(spot, {0.38f, 0.42f}, {0.62f, 0.69f});
}

/// They lie over it, and grow down from the corner.
Vec2 OutsideTheNotices(Vec2 spot) {
    constexpr Vec2 HalfSign{70, 36};
    const auto* notices = Velmora::UI::NotificationUI::Instance.Get();
    const auto* list = notices && notices->IsSeen() ? notices->Owner().Get<Engine::Rect>() : nullptr;
    const Vec2 size = list ? list->LaidSize() : Vec2(0);
    if (size.y < 1) return spot;
    const Vec2 middle = list->ScreenPosition(), half = (size * 0.5f + HalfSign) * Engine::Canvas::Scale();
    const Vec2 low = Vec2(middle.x - half.x, middle.y + half.y) / Engine::Application::ScreenPixels();
    return Outside(spot, {low.x, 1 - low.y}, {2, 2});
}

/// Thumbs have a large key below the right side, with others above it.
Vec2 AboveTheThumbs(Vec2 spot) {
    constexpr float KeysFrom = 0.83f, KeysTop = 0.38f;
    if (Engine::Input::UsesTouch() && spot.x > KeysFrom) spot.y = std::max(spot.y, KeysTop);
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
    const Vec2 free =
        OutsideTheNotices(OutsideThePanel(OutsideTheWord(AboveTheThumbs(glm::clamp(spot, Lowest, Highest)))));
    if (free != spot) {
        const auto ray = Camera::ScreenRay(Vec2(free.x, 1 - free.y) * Engine::Application::ScreenPixels());
        place = ray.origin + ray.direction * std::max(ArmsLength, glm::distance(eye, place));
    }
    Owner().SetPose(place, camera->Owner().Rotation());  // upright on the picture, also at its edges
    const float depth = glm::dot(place - eye, camera->Owner().Forward());
    Owner().Get<Engine::Canvas>()->worldScale = std::clamp(depth * PerMetre, Smallest, Largest);
    constexpr float Aside = 0.05f;  // it no longer hangs over what it means
    leftArrow->SetActive(free.x - spot.x > Aside);
    rightArrow->SetActive(spot.x - free.x > Aside);
}

}  // namespace Velmora::Game::Tutorial
