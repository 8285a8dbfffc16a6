#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

class ICashierPlayer;

/// CashierPlayer inherits them; listeners need no more than this header.
struct CashierEvents {
    inline static Engine::StaticEvent<ICashierPlayer&> OnPlayerSit;
    inline static Engine::StaticEvent<> OnPlayerExit;
    inline static Engine::StaticEvent<> ReadyToCompleteTheOrder;
    inline static Engine::StaticEvent<> CompletedOrder;
};

}  // namespace Velmora::Game
