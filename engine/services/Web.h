#pragma once

#include <string>

namespace Engine {

class Web {
public:
    /// Only http and https; anything else is refused and logged.
    static bool Open(const std::string& address);
    static bool IsReachable();
    /// For tests.
    static void SetReachable(bool value);
};

}  // namespace Engine
