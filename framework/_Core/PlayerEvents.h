#pragma once

#include "engine/core/Event.h"

namespace Trekmont {

class Player;

/// Player inherits them; listeners need no more than this header.
struct PlayerEvents {
    /// With none when the player has gone.
    inline static Engine::StaticEvent<Player*> onLocalPlayerChanged;
};

}  // namespace Trekmont
