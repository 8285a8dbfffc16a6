#pragma once

#include "engine/core/Ref.h"

namespace Engine {
class Collider;
}

namespace Trekmont {

class IInteractable;

/// What lies under the crosshair. A new one is made whenever the player looks at another object.
struct HoverInfo {
    Engine::Ref<Engine::Collider> Collider;
    Engine::Ref<IInteractable> Interactable;

    bool IsInteractable() const;
};

}  // namespace Trekmont
