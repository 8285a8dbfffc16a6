#pragma once

#include "engine/core/Event.h"

namespace Velmora::UI {

/// EndOfDayReport inherits them; listeners need no more than this header.
struct DailyReportEvents {
    /// The evening's settlement begins: nobody works or shops any more.
    inline static Engine::StaticEvent<> OnDailyReportOpen;
    /// A second into the next day.
    inline static Engine::StaticEvent<> OnDailyReportClose;
};

}  // namespace Velmora::UI
