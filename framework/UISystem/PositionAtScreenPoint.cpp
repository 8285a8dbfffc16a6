/*
 * Converts between the screen's pixels, the layout of interface objects and places in the world.
 */
#include "framework/UISystem/PositionAtScreenPoint.h"

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"

namespace Trekmont::UISystem {

void PositionAtScreenPoint(Engine::SceneObject& element, Engine::Vec2 screenPoint) {
    const auto* parent = element.Parent()->Get<Engine::Rect>();
    const auto point = parent ? parent->FromScreen(screenPoint) : std::nullopt;
    if (!point) return;
    // A point at {130, 70} in a parent whose area begins at {100, 50} gives {30, 20}, placed as
    // {30, -20} from the anchor {0, 1}.
    const Engine::Vec2 place = *point - parent->LayoutArea().min;
    element.Get<Engine::Rect>()->At({0, 1}, {place.x, -place.y}).pivot = Engine::Vec2(0.5f);
}

Engine::Area AreaOnScreen(const Engine::Rect& rect) {
    const auto& canvas = *rect.Owner().GetInParents<Engine::Canvas>();
    const auto pose = Engine::Layout::ToCanvas(rect.Owner());
    const auto area = rect.LayoutArea();
    const auto from = canvas.ToScreen(pose.Point(area.min)), to = canvas.ToScreen(pose.Point(area.max));
    // The corners may change order on the way: {10, 200} and {60, 120} become {10, 120} to {60,
    // 200}.
    return {glm::min(from, to), glm::max(from, to)};
}

float PixelsPerMetre(Engine::Vec3 place) {
    const auto here = Engine::Camera::WorldToScreen(place);
    // A metre along the camera's right keeps the depth; 400 and 520 then make 120 pixels.
    const auto beside = Engine::Camera::WorldToScreen(place + Engine::Camera::Main()->Owner().Right());
    return here && beside ? beside->x - here->x : 1;
}

}  // namespace Trekmont::UISystem
