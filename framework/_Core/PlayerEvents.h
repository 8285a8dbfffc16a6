#pragma once

#include "engine/core/Event.h"

namespace Trekmont {

class Player;

/// Player inherits them; listeners need no more than this header.
struct PlayerEvents {
    /// Raised with none when the player is gone.
    inline static Engine::StaticEvent<Player*> onLocalPlayerChanged;
};

}  // namespace Trekmont
