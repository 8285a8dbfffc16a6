#pragma once

#include <functional>
#include <string>

#include "engine/core/Log.h"

namespace Engine {

/// The last lines of the log, kept for the console. They still go to standard error.
class ConsoleLog {
public:
    static void Listen();
    static void ForEach(const std::function<void(LogLevel, const std::string&)>& show);
};

}  // namespace Engine
