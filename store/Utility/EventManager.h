#pragma once

#include "engine/core/Event.h"

namespace Velmora {

/// Moments that screens and things in the world tell each other without knowing each other.
struct EventManager {
    inline static Engine::StaticEvent<> StuckTeleportEvent;
    inline static Engine::StaticEvent<> OnPlayerDatabaseLoad;
};

}  // namespace Velmora
