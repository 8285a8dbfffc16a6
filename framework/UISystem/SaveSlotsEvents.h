#pragma once

#include "engine/core/Event.h"

namespace Trekmont::UISystem {

/// SaveSlotsManager inherits it; listeners need no more than this header.
struct SaveSlotsEvents {
    inline static Engine::StaticEvent<> OnClearSaveFilesEvent;
};

}  // namespace Trekmont::UISystem
