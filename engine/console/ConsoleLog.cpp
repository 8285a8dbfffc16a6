/*
 * Keeps the newest 500 log lines in memory while still printing each one. One lock covers
 * printing, storing and showing, so both outputs have the same order, and a `show` callback must
 * not end up in `Keep`.
 */
#include "engine/console/ConsoleLog.h"

#include <deque>
#include <mutex>
#include <utility>

namespace Engine {
namespace {

std::mutex guard;  // workers log too
std::deque<std::pair<LogLevel, std::string>> lines;

void Keep(LogLevel level, const std::string& line) {
    constexpr std::size_t Most = 500;
    const std::scoped_lock lock(guard);
    Log::Print(level, line);
    lines.emplace_back(level, line);
    if (lines.size() > Most) lines.pop_front();
}

}  // namespace

void ConsoleLog::Listen() { Log::SetSink(Keep); }

void ConsoleLog::ForEach(const std::function<void(LogLevel, const std::string&)>& show) {
    const std::scoped_lock lock(guard);
    for (const auto& [level, line] : lines) show(level, line);
}

}  // namespace Engine
