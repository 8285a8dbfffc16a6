/*
 * Takes the player's position and the camera's direction in each late frame, and then turns the
 * radar and places the signs by them. ShowGoal also ends the guidance: it removes the goal from
 * NavigationMap once the player has arrived. ShowLawyer runs after it, so a goal removed in this
 * frame no longer affects the lawyer's sign.
 */
#include "legacy/Game/NavigationMap/NavigationSystemCanvasController.h"

#include <algorithm>

#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/NavigationMap/NavigationMap.h"
#include "legacy/Game/NavigationMap/PlaceSign.h"
#include "legacy/Game/NavigationMap/RadarPicture.h"
#include "legacy/Game/People/Lawyer.h"

namespace Hollwick {

using Engine::Rect;
using Engine::Vec2;
using Engine::Vec3;

void NavigationSystemCanvasController::OnLateFrame() {
    const auto* player = Trekmont::Player::LocalPlayer();
    const auto* camera = Engine::Camera::Main();  // the driver's own eyes don't turn with the car's camera
    if (!player || !camera) return;
    place = player->ViewTransform()->Position();
    heading = Engine::ToEuler(camera->Owner().Rotation()).y;
    TurnRadar();
    ShowGoal();
    ShowLawyer();
}

/// Turns it so that ahead is up.
void NavigationSystemCanvasController::TurnRadar() const {
    const auto& area = NavigationMap::Instance->area;
    // With a town 260 metres wide and a reach of 26, `half` is 0.1 and a fifth of the picture's
    // width is shown. The absolute size keeps it positive if the area's corners run backwards.
    const Vec2 share = area.ShareOf(place), half = Vec2(reach) / glm::abs(area.Size());
    const Vec2 middle(share.x, 1 - share.y);
    radar->part = {middle - half, middle + half};
    radar->Owner().SetLocalEuler({0, 0, heading});
}

Vec3 NavigationSystemCanvasController::WayTo(Vec3 there) const {
    // Undoing the heading turns the difference into the player's view. Without height, its length
    // is the distance over the ground.
    return Engine::FromEuler({0, -heading, 0}) * Vec3(there.x - place.x, 0, there.z - place.z);
}

void NavigationSystemCanvasController::ShowGoal() const {
    auto& map = *NavigationMap::Instance;
    const auto& goal = map.CurrentGoal();
    goalPin->SetActive(goal.has_value());
    if (!goal) return indicatorPanel->Hide();

    const Vec3 way = WayTo(goal->place);
    const float radius = radar->Owner().Get<Rect>()->size.x / 2;
    const float inside = radius - goalPin->Child(0).Get<Rect>()->size.x / 2;
    // Within reach the pin is to scale, and beyond it stops inside the rim. With a reach of 26, a
    // radius of 130 and 120 for `inside`, a goal 13 metres away is drawn at 65 and one 50 metres
    // away at 120.
    const float away = glm::length(way), shown = std::min(away / reach * radius, inside);
    goalPin->Get<Rect>()->anchoredPosition = Vec2(way.x, way.z) * (shown / std::max(away, 0.01f));
    indicatorPanel->name->SetText(goal->name);
    const bool isAway = indicatorPanel->Show(goal->place, way);
    // While the map is open, a goal picked right beside the player stays; it can go once the map
    // is closed.
    if (!isAway && !map.IsOpen() && !IsBehindWall(goal->place)) map.RemoveGoal();
}

/// Looks from there to the player, since closed houses are solid. Places of houses are at their fronts; a player behind
/// the front has arrived as well.
bool NavigationSystemCanvasController::IsBehindWall(Vec3 there) const {
    constexpr float Front = 0.3f;
    const Vec3 way(place.x - there.x, 0, place.z - there.z);
    const float away = glm::length(way);
    if (away <= Front) return false;
    const Vec3 towards = way / away, from = Vec3(there.x, place.y, there.z) + towards * Front;
    // Starts 0.3 metres in front of the place, at the height of the player's view, and ends at the
    // player: from 2 metres away it covers 1.7.
    return Engine::Physics::Raycast(from, towards, away - Front, Engine::MaskOf(Engine::Layers::Wall)).has_value();
}

void NavigationSystemCanvasController::ShowLawyer() const {
    constexpr float AtHisDoor = 3.5f, Line = 52;
    const auto& lawyer = Lawyer::Instance;
    if (!lawyer || !lawyer->CanOpenCase()) return lawyerSign->Hide();
    const auto where = lawyer->Owner().Position();
    const auto& goal = NavigationMap::Instance->CurrentGoal();
    if (goal && glm::distance(goal->place, where) < AtHisDoor) return lawyerSign->Hide();  // the goal's sign is there
    // Any lower, it could be hidden by the choices at the crosshair.
    const float below = goal ? Line : 0;
    // These count from the top, so with a goal set the lawyer's sign hangs 52 lower, beneath the
    // goal's line.
    lawyerSign->low = indicatorPanel->low + below;
    lawyerSign->high = indicatorPanel->high + below;
    lawyerSign->Show(where, WayTo(where));
}

}  // namespace Hollwick
