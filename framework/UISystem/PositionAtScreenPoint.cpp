#include "framework/UISystem/PositionAtScreenPoint.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Rect.h"

namespace Trekmont::UISystem {

void PositionAtScreenPoint(Engine::SceneObject& element, Engine::Vec2 screenPoint) {
    const auto* parent = element.Parent()->Get<Engine::Rect>();
    const auto point = parent ? parent->FromScreen(screenPoint) : std::nullopt;
    if (!point) return;
    const Engine::Vec2 place = *point - parent->Laid().min;
    element.Get<Engine::Rect>()->At({0, 1}, {place.x, -place.y}).pivot = Engine::Vec2(0.5f);
}

}  // namespace Trekmont::UISystem
