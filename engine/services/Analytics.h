#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

/// Counts what players do, in a file of theirs that never leaves the machine.
class Analytics {
public:
    static void Send(std::string_view event);
    /// Since the start; for tests and the console.
    static const std::vector<std::string>& Sent();
};

}  // namespace Engine
