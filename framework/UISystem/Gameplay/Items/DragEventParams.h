#pragma once

#include "engine/core/Event.h"
#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Trekmont::UISystem {

/// What happens under the finger that drags an item.
struct DragEventParams {
    Engine::SceneObject* DragStartRaycast = nullptr;  // where it was taken
    Engine::SceneObject* CurrentRaycast = nullptr;    // what the finger is over now; may be none
    Engine::Vec2 CurrentPointerPosition{0};
    bool SplitItemStack = false;  // half of it stays behind
};
using DragEvent = Engine::Event<const DragEventParams&>;

}  // namespace Trekmont::UISystem
