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
    constexpr float Arrived = 3, Side = 170;
    const float metres = glm::length(way);
    const bool isAway = metres >= Arrived;
    Owner().SetActive(isAway);
    if (!isAway) return false;

    const float width = Engine::Canvas::ScreenSize().x;
    const auto seen = Engine::Camera::WorldToScreen(place);
    const float wanted = seen ? seen->x / Engine::Canvas::Scale() : way.x > 0 ? width : 0;
    Owner().Get<Engine::Rect>()->anchoredPosition.x = std::clamp(wanted, Side, width - Side);
    const int shown = Engine::RoundToInt(metres);
    if (std::exchange(shownMetres, shown) != shown) distance->SetText({"TownMap", "Metres", {std::to_string(shown)}});
    return true;
}

void PlaceSign::Hide() { Owner().SetActive(false); }

}  // namespace Hollwick
