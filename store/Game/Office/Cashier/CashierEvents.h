#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

class ICashierPlayer;

/// CashierPlayer inherits these events, so that listeners need only this header.
struct CashierEvents {
    inline static Engine::StaticEvent<ICashierPlayer&> OnPlayerSit;
    inline static Engine::StaticEvent<> OnPlayerExit;
    inline static Engine::StaticEvent<> ReadyToCompleteTheOrder;
    inline static Engine::StaticEvent<> CompletedOrder;
};

}  // namespace Velmora::Game
