#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

/// Records what players do, in a local file that never leaves the machine.
class Analytics {
public:
    using Fields = std::map<std::string, std::string>;
    static void Send(std::string_view event, const Fields& fields = {});
    /// Since the start; for tests and the console.
    static const std::vector<std::string>& Sent();
};

}  // namespace Engine
