#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

class ICarryable;

/// What the player's carrying tells the rest of the shop.
/// CarryController inherits them; listeners need no more than this header.
struct CarryEvents {
    inline static Engine::StaticEvent<ICarryable&> OnCarry;
    inline static Engine::StaticEvent<> OnCaryEnd;
    /// What the player carries was opened or closed.
    inline static Engine::StaticEvent<> OnOpenBox;
    inline static Engine::StaticEvent<> OnCloseBox;
};

}  // namespace Velmora::Game
