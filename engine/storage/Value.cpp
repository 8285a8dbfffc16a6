/*
 * Holds the parts of dates and values that need more than the header: the local time as a count of
 * ticks, copying and moving, and the error for a value of the wrong kind.
 */
#include "engine/storage/Value.h"

#include <chrono>
#include <ctime>

namespace Engine {
namespace {

// Looked up by the variant's index, so the order must follow Value::Storage. The assertion checks
// only the count.
constexpr const char* KindNames[] = {"none", "bool", "int",  "64-bit int", "float", "double", "string", "bytes", "Vec2",
                                     "Vec3", "Vec4", "Quat", "enum",       "date",  "list",   "map",    "record"};
static_assert(std::size(KindNames) == std::variant_size_v<Value::Storage>);

}  // namespace

DateTime DateTime::Now() {
    using Ticks = std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>;
    // 1969 years of 365 days are 718,685 days, and 477 leap days make it 719,162.
    constexpr Ticks YearOneTo1970 = std::chrono::hours(719'162 * 24);
    const auto now = std::chrono::system_clock::now();
    const std::time_t seconds = std::chrono::system_clock::to_time_t(now);
    std::tm local{};
    localtime_r(&seconds, &local);
    const auto sinceEpoch = std::chrono::duration_cast<Ticks>(now.time_since_epoch());
    // An offset of one hour adds 3,600 seconds, or 36,000,000,000 ticks.
    return {(YearOneTo1970 + sinceEpoch + std::chrono::seconds(local.tm_gmtoff)).count()};
}

Value::Value(const Value& other) = default;
Value::Value(Value&& other) noexcept = default;
Value& Value::operator=(const Value& other) = default;
Value& Value::operator=(Value&& other) noexcept = default;
Value::~Value() = default;

// Only the kind of `wanted` matters, not its content.
void Value::Fail(const Value& wanted) const {
    throw WrongKind(std::string("wanted ") + KindNames[wanted.storage.index()] + ", but the value holds " +
                    KindNames[storage.index()]);
}

}  // namespace Engine
