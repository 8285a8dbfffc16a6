#pragma once

#include <string>

#include "engine/core/Event.h"

namespace Engine {

class Web {
public:
    /// There is no browser, or it didn't open the address. Raised at once or a moment later.
    inline static StaticEvent<const std::string&> OnNotOpened;

    /// Opens the address in the player's browser. Only http and https; anything else is refused and logged.
    static bool Open(const std::string& address);
    static bool IsReachable();
    /// For tests.
    static void SetReachable(bool value);
};

}  // namespace Engine
