#pragma once

#include <functional>
#include <string>

#include "engine/core/Log.h"

namespace Engine {

/// The last lines of the log, kept for the console. They go to standard error all the same.
class ConsoleLog {
public:
    static void Listen();
    static void ForEach(const std::function<void(LogLevel, const std::string&)>& show);
};

}  // namespace Engine
