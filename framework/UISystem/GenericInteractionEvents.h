#pragma once

#include "engine/core/Event.h"

namespace Trekmont {
class IInteractable;
}

namespace Trekmont::UISystem {

/// GenericInteractionUI inherits them; listeners need no more than this header.
struct GenericInteractionEvents {
    /// The player looks at this now, or it changed; its buttons are to be shown.
    inline static Engine::StaticEvent<IInteractable&> ShowHideButtonsGenericInteraction;
    inline static Engine::StaticEvent<> GenericInteractionEnd;
};

}  // namespace Trekmont::UISystem
