#pragma once

namespace Engine {

/// What Time reads and only the Loop writes. Sums are kept in double: 32 bits lose whole frames after some hours.
struct Clock {
    float delta = 0;
    float unscaledDelta = 0;
    double now = 0;
    double unscaledNow = 0;
    float scale = 1;
    float fixedAccumulator = 0;
    int frame = 0;

    static Clock& Get();
};

}  // namespace Engine
