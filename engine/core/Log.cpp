/*
 * Turns each entry into one line and hands it to the sink, or to standard error when there is
 * none. One mutex covers both replacing the sink and writing, so lines from several threads don't
 * mix.
 */
#include "engine/core/Log.h"

#include <cstdio>
#include <mutex>

#include "engine/core/Object.h"

namespace Engine {
namespace {

std::mutex guard;
Log::Sink& CurrentSink() {
    // Never deleted, so that static objects can still log while the process ends.
    static auto* sink = new Log::Sink;
    return *sink;
}

}  // namespace

void Log::Debug(std::string_view text, const Object* context) { Write(LogLevel::Debug, text, context); }
void Log::Warning(std::string_view text, const Object* context) { Write(LogLevel::Warning, text, context); }
void Log::Error(std::string_view text, const Object* context) { Write(LogLevel::Error, text, context); }

void Log::SetSink(Sink sink) {
    const std::scoped_lock lock(guard);
    CurrentSink() = std::move(sink);
}

void Log::Write(LogLevel level, std::string_view text, const Object* context) {
    std::string line(text);
    // The line is finished before the lock is taken, so Describe runs outside it.
    if (context) line += " [" + context->Describe() + "]";
    const std::scoped_lock lock(guard);
    // The sink runs under the lock, which can't be taken twice: it must not log or replace the
    // sink itself. Print takes no lock and may be called from it.
    if (CurrentSink()) return CurrentSink()(level, line);
    Print(level, line);
}

void Log::Print(LogLevel level, const std::string& line) {
    // Indexed by LogLevel, so the order must match the enum.
    constexpr const char* names[] = {"", "warning: ", "error: "};
    std::fprintf(stderr, "%s%s\n", names[static_cast<int>(level)], line.c_str());
}

}  // namespace Engine
