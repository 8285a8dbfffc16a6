#pragma once

#include "engine/core/Event.h"

namespace Trekmont::WorldManagement {

/// The signals of the shop's day. WorldManager inherits them; listeners need no more than this header.
struct WorldEvents {
    /// Closing time, once a day.
    inline static Engine::StaticEvent<> OnDayEnd;
    /// The morning after: the clock stands at the opening hour again.
    inline static Engine::StaticEvent<> OnNextDayStarted;
    /// The town's offices and businesses, and the camp, begin and end their day. Not raised in the store, which has
    /// hours of its own.
    inline static Engine::StaticEvent<> ShopOpens, ShopIsClosing;
    /// How many days went by, in a frame or in a night's sleep. Not raised when a game is loaded.
    inline static Engine::StaticEvent<float> TimePassed;
    inline static Engine::StaticEvent<> OfficeLightActiveEvent;
    inline static Engine::StaticEvent<> OfficeLightCloseEvent;
    /// An on-screen interaction button was let go.
    inline static Engine::StaticEvent<> ButtonUpDisableInteractable;
};

}  // namespace Trekmont::WorldManagement
