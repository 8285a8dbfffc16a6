#pragma once

#include "engine/core/Event.h"

namespace Velmora::UI {

/// EndOfDayReport inherits these events, so that listeners need only this header.
struct DailyReportEvents {
    /// The evening's settlement begins: work and shopping stop.
    inline static Engine::StaticEvent<> OnDailyReportOpen;
    /// Raised one second into the next day.
    inline static Engine::StaticEvent<> OnDailyReportClose;
};

}  // namespace Velmora::UI
