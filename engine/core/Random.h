#pragma once

#include <algorithm>
#include <cstdint>
#include <span>

#include "engine/core/Math.h"

namespace Engine {

/// The game's one source of chance. A seed makes a whole day repeatable.
class Random {
public:
    static void Seed(std::uint64_t seed);
    /// Both ends can come up.
    static float Range(float lowest, float highest);
    /// `end` never comes up; an empty range gives `begin`.
    static int Range(int begin, int end);
    /// Both ends can come up.
    static int RangeInclusive(int lowest, int highest);
    static Vec3 InUnitSphere();
    static Vec3 OnUnitSphere();
    static Quat Rotation();

    template <class T>
    static T& Pick(std::span<T> items) {
        return items[Range(0, static_cast<int>(items.size()))];
    }
    template <class List>
    static void Shuffle(List& items) {
        for (int i = static_cast<int>(items.size()) - 1; i > 0; --i) std::swap(items[i], items[Range(0, i + 1)]);
    }
};

}  // namespace Engine
