#include "legacy/Game/NavigationMap/NavigationSystemCanvasController.h"

#include <algorithm>
#include <string>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/NavigationMap/NavigationMap.h"
#include "legacy/Game/NavigationMap/RadarPicture.h"

namespace Hollwick {

using Engine::Rect;
using Engine::Vec2;
using Engine::Vec3;

void NavigationSystemCanvasController::OnLateFrame() {
    const auto* player = Trekmont::Player::LocalPlayer();
    const auto* camera = Engine::Camera::Main();  // in a car it turns, not he
    if (!player || !camera) return;
    place = player->ViewTransform()->Position();
    heading = Engine::ToEuler(camera->Owner().Rotation()).y;
    TurnRadar();
    ShowGoal();
}

/// What lies ahead is up.
void NavigationSystemCanvasController::TurnRadar() const {
    const auto& area = NavigationMap::Instance->area;
    const Vec2 share = area.ShareOf(place), half = Vec2(reach) / glm::abs(area.Size());
    const Vec2 middle(share.x, 1 - share.y);
    radar->part = {middle - half, middle + half};
    radar->Owner().SetLocalEuler({0, 0, heading});
}

void NavigationSystemCanvasController::ShowGoal() {
    const auto& goal = NavigationMap::Instance->CurrentGoal();
    goalPin->SetActive(goal.has_value());
    if (!goal) return indicatorPanel->SetActive(false);

    Vec3 way = goal->place - place;
    way.y = 0;
    const float metres = glm::length(way);
    constexpr float Arrived = 3;
    const bool hasArrived = metres < Arrived;
    indicatorPanel->SetActive(!hasArrived);
    if (hasArrived && !NavigationMap::Instance->IsOpen()) return NavigationMap::Instance->RemoveGoal();
    const Vec3 ahead = Engine::FromEuler({0, -heading, 0}) * way;
    const Vec2 onRadar = Vec2(ahead.x, ahead.z) / std::max(metres, reach);
    goalPin->Get<Rect>()->anchoredPosition = onRadar * radar->Owner().Get<Rect>()->size * 0.5f;

    indicatorPanel->Get<Rect>()->anchoredPosition = SignPlace(goal->place, ahead.x > 0);
    const int shown = Engine::RoundToInt(metres);
    goalName->SetText(goal->name);
    if (shown == shownMetres) return;
    shownMetres = shown;
    goalDistance->SetText({"TownMap", "Metres", {std::to_string(shown)}});
}

Vec2 NavigationSystemCanvasController::SignPlace(Vec3 goal, bool isRight) {
    // Below the round map and a house's dirt, above the messages and what one looks at.
    constexpr float Side = 170, Down = 225;
    const float width = Engine::Canvas::ScreenSize().x;
    const auto seen = Engine::Camera::WorldToScreen(goal);
    const float wanted = seen ? seen->x / Engine::Canvas::Scale() : isRight ? width : 0;
    return {std::clamp(wanted, Side, width - Side), -Down};
}

}  // namespace Hollwick
