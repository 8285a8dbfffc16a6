#pragma once

#include "engine/core/Event.h"

namespace Trekmont::WorldManagement {

/// The signals of the shop's day. WorldManager inherits them; listeners need no more than this header.
struct WorldEvents {
    /// Closing time, once a day.
    inline static Engine::StaticEvent<> OnDayEnd;
    /// The morning after: the clock stands at the opening hour again.
    inline static Engine::StaticEvent<> OnNextDayStarted;
    /// It gets dark, and light again.
    inline static Engine::StaticEvent<> ShopIsClosing;
    inline static Engine::StaticEvent<> ShopOpens;
    inline static Engine::StaticEvent<> OfficeLightActiveEvent;
    inline static Engine::StaticEvent<> OfficeLightCloseEvent;
    /// An on-screen interaction button was let go.
    inline static Engine::StaticEvent<> ButtonUpDisableInteractable;
};

}  // namespace Trekmont::WorldManagement
