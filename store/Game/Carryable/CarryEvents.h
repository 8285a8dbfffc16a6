#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

class ICarryable;

/// Events about carrying for the rest of the shop. CarryController inherits them, so that listeners need only this
/// header.
struct CarryEvents {
    inline static Engine::StaticEvent<ICarryable&> OnCarry;
    inline static Engine::StaticEvent<> OnCaryEnd;
    /// A carried box was opened or closed.
    inline static Engine::StaticEvent<> OnOpenBox;
    inline static Engine::StaticEvent<> OnCloseBox;
};

}  // namespace Velmora::Game
