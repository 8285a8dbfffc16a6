#pragma once

#include "engine/core/Event.h"

namespace Trekmont::UISystem {

/// What a form for feedback and problem reports asks of the menu that it was opened from.
struct FeedbackFormEvents {
    inline static Engine::StaticEvent<> OnToggleRequested;
    inline static Engine::StaticEvent<> OnBackgroundSwitched;
};

}  // namespace Trekmont::UISystem
