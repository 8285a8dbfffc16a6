#pragma once

#include "engine/core/Event.h"

namespace Trekmont {
class IInteractable;
}

namespace Trekmont::UISystem {

/// GenericInteractionUI inherits them; listeners need no more than this header.
struct GenericInteractionEvents {
    /// The player looks at this now, or it changed. Listeners show or hide each of its three buttons.
    inline static Engine::StaticEvent<IInteractable&> ShowHideFirstButtonGenericInteraction,
        ShowHideSecondButtonGenericInteraction, ShowHideThirdButtonGenericInteraction;
    /// Only when he begins to look at something after looking at nothing.
    inline static Engine::StaticEvent<IInteractable&> GenericInteractionStart;
    inline static Engine::StaticEvent<> GenericInteractionEnd;
    /// Raised by the buttons: which of the three, from 0, comes next. The text at the crosshair names it.
    inline static Engine::StaticEvent<int> NextInteraction;
};

}  // namespace Trekmont::UISystem
