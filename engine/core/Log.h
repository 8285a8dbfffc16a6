#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace Engine {

class Object;

enum class LogLevel { Debug, Warning, Error };

/// One line per entry, to standard error; the context names the object that it comes from.
class Log {
public:
    using Sink = std::function<void(LogLevel, const std::string& line)>;

    static void Debug(std::string_view text, const Object* context = nullptr);
    static void Warning(std::string_view text, const Object* context = nullptr);
    static void Error(std::string_view text, const Object* context = nullptr);

    /// Replaces standard error (tests count errors with it); an empty sink brings it back. Safe from any thread.
    static void SetSink(Sink sink);
    /// What happens without a sink, for sinks that only listen.
    static void Print(LogLevel level, const std::string& line);

private:
    static void Write(LogLevel level, std::string_view text, const Object* context);
};

}  // namespace Engine
