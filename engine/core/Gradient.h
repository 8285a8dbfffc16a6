#pragma once

#include <algorithm>
#include <vector>

#include "engine/core/Colour.h"

namespace Engine {

/// Colours along 0..1, sorted by place.
struct Gradient {
    struct Key {
        float at;
        Colour colour;
    };
    std::vector<Key> keys;

    /// The nearest end's colour beyond the ends; white when it has none.
    Colour At(float place) const {
        const auto next = std::ranges::find_if(keys, [place](const Key& key) { return key.at > place; });
        if (next == keys.begin()) return keys.empty() ? Colour{} : next->colour;
        const auto& last = *(next - 1);
        if (next == keys.end()) return last.colour;
        return Colour::Lerp(last.colour, next->colour, (place - last.at) / (next->at - last.at));
    }
};

}  // namespace Engine
