#pragma once

#include <string>

#include "engine/core/Event.h"

namespace Engine {

class Web {
public:
    /// At once or in a moment, with the address: there is no browser, or it didn't open.
    inline static StaticEvent<const std::string&> OnNotOpened;

    /// Hands it to the player's browser. Only http and https; anything else is refused and logged.
    static bool Open(const std::string& address);
    static bool IsReachable();
    /// For tests.
    static void SetReachable(bool value);
};

}  // namespace Engine
