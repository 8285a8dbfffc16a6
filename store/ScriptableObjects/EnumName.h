#pragma once

#include <cstddef>
#include <optional>
#include <string_view>

namespace Velmora::Game {

/// The name of the value in authored data and string tables. Each of these enumerations counts from 0 and has an
/// EnumNames beside it.
template <class Enum>
constexpr std::string_view NameOf(Enum value) {
    const auto names = EnumNames(value);
    const auto index = static_cast<std::size_t>(value);
    return index < names.size() ? names[index] : std::string_view();
}

template <class Enum>
constexpr std::optional<Enum> ValueNamed(std::string_view name) {
    const auto names = EnumNames(Enum{});
    for (std::size_t i = 0; i < names.size(); ++i) {
        if (names[i] == name) return static_cast<Enum>(i);
    }
    return {};
}

}  // namespace Velmora::Game
