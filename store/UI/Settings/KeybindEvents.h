#pragma once

#include "engine/core/Event.h"

namespace Velmora::UI {

/// KeybindsUI inherits them; listeners need no more than this header.
struct KeybindEvents {
    inline static Engine::StaticEvent<> OnKeybindChanged;
};

}  // namespace Velmora::UI
