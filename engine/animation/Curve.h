#pragma once

#include <vector>

namespace Engine {

/// A smooth line through keys, flat beyond its ends.
class Curve {
public:
    struct Key {
        float time;
        float value;
        float inSlope = 0;
        float outSlope = 0;
    };
    Curve() = default;
    Curve(std::vector<Key> keys) : keys(std::move(keys)) {}
    float Evaluate(float time) const;

    std::vector<Key> keys;
};

}  // namespace Engine
