#pragma once

#include "engine/core/Event.h"
#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Trekmont::UISystem {

class ItemSlotUI;

/// What the mouse has come to.
struct PointerRaycastEventParams {
    Engine::SceneObject* RaycastObject = nullptr;  // may be none
    Engine::Vec2 RaycastPosition{0};
    ItemSlotUI* SlotUI = nullptr;  // none outside the slots
};
using PointerRaycastEvent = Engine::Event<const PointerRaycastEventParams&>;

}  // namespace Trekmont::UISystem
