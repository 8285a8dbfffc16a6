#pragma once

#include <cstdint>
#include <memory>
#include <stdexcept>
#include <string>
#include <utility>
#include <variant>
#include <vector>

#include "engine/core/Math.h"

namespace Engine {

class Record;
class Value;

using ValueList = std::vector<Value>;
using ValueMap = std::vector<std::pair<std::string, Value>>;  // keeps its order
using Bytes = std::vector<std::uint8_t>;

/// An enumeration's number with the enumeration's saved name.
struct EnumValue {
    std::string type;
    int number = 0;
    bool operator==(const EnumValue&) const = default;
};
/// Ticks of 100 ns since the year 1.
struct DateTime {
    std::int64_t ticks = 0;
    /// By the player's own clock, so that it can be shown as it is.
    static DateTime Now();
    bool operator==(const DateTime&) const = default;
};

/// Thrown when code asks for a kind that the value doesn't hold.
class WrongKind : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

/// Anything that a saved game can hold; gives back the type it took. The order is part of the file format.
class Value {
public:
    using Storage = std::variant<std::monostate, bool, int, std::int64_t, float, double, std::string, Bytes, Vec2, Vec3,
                                 Vec4, Quat, EnumValue, DateTime, ValueList, ValueMap, std::shared_ptr<Record>>;

    Value() = default;
    Value(const char* text) : storage(std::string(text)) {}
    template <class T>
    requires(!std::is_same_v<std::remove_cvref_t<T>, Value> && std::is_constructible_v<Storage, T&&> &&
             !std::is_pointer_v<std::remove_cvref_t<T>>) Value(T&& value)
        : storage(std::forward<T>(value)) {}
    // Not inline, or every file would compile the copying and destroying of all kinds again.
    Value(const Value& other);
    Value(Value&& other) noexcept;
    Value& operator=(const Value& other);
    Value& operator=(Value&& other) noexcept;
    ~Value();

    bool IsNone() const { return std::holds_alternative<std::monostate>(storage); }
    template <class T>
    bool Is() const {
        return std::holds_alternative<T>(storage);
    }
    /// Throws WrongKind, naming both kinds.
    template <class T>
    const T& As() const {
        if (const auto* held = std::get_if<T>(&storage)) return *held;
        Fail(T{});
    }
    /// The record, if it is one of that class or a derived one; none otherwise.
    template <class T>
    std::shared_ptr<T> AsRecord() const {
        const auto* held = std::get_if<std::shared_ptr<Record>>(&storage);
        return held ? std::dynamic_pointer_cast<T>(*held) : nullptr;
    }
    const Storage& Held() const { return storage; }

private:
    [[noreturn]] void Fail(const Value& wanted) const;
    Storage storage;
};

}  // namespace Engine
