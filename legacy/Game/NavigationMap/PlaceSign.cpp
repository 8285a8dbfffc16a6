/*
 * Follows a place across the screen, held between its sides, and climbs to keep clear of the point
 * 2.7 metres above it. Within 3 metres it switches itself off. The text is only set again when the
 * rounded distance changes.
 */
#include "legacy/Game/NavigationMap/PlaceSign.h"

#include <algorithm>
#include <string>
#include <utility>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"

namespace Hollwick {

bool PlaceSign::Show(Engine::Vec3 place, Engine::Vec3 way) {
    constexpr float Arrived = 3, Side = 170, OverNumbers = 2.7f, HalfHeight = 27;
    constexpr float Corner = 430, Free = 540;  // it may only climb between the panels in the corners
    const float metres = glm::length(way);
    const bool isAway = metres >= Arrived;
    Owner().SetActive(isAway);
    if (!isAway) return false;

    const float width = Engine::Canvas::ScreenSize().x;
    const auto seen = Engine::Camera::WorldToScreen(place);
    // If the place has no position on the screen, `way` decides between the right and the left
    // edge.
    const float wanted = seen ? seen->x / Engine::Canvas::Scale() : way.x > 0 ? width : 0;
    const float across = std::clamp(wanted, Side, width - Side);
    const auto over = Engine::Camera::WorldToScreen(place + OverNumbers * Engine::Up);
    // The limit moves from `low` at 430 from the nearer side to `high` at 540; at 485 it is
    // halfway.
    const float highest = Engine::Lerp(low, high, Engine::InverseLerp(Corner, Free, std::min(across, width - across)));
    const float down = over ? std::clamp(over->y / Engine::Canvas::Scale() - HalfHeight, highest, low) : low;
    Owner().Get<Engine::Rect>()->anchoredPosition = {across, -down};
    const int shown = Engine::RoundToInt(metres);
    if (std::exchange(shownMetres, shown) != shown) distance->SetText({"TownMap", "Metres", {std::to_string(shown)}});
    return true;
}

void PlaceSign::Hide() { Owner().SetActive(false); }

}  // namespace Hollwick
