#pragma once

#include "engine/storage/Value.h"

namespace Engine {

/// The number that stands for a type in saved files.
template <class T, std::size_t I = 0>
constexpr std::size_t KindOf() {
    if constexpr (std::is_same_v<T, std::variant_alternative_t<I, Value::Storage>>) return I;
    else return KindOf<T, I + 1>();
}

}  // namespace Engine
