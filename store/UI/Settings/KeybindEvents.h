#pragma once

#include "engine/core/Event.h"

namespace Velmora::UI {

/// KeybindsUI inherits these events, so that listeners need only this header.
struct KeybindEvents {
    inline static Engine::StaticEvent<> OnKeybindChanged;
};

}  // namespace Velmora::UI
