#pragma once

#include <ctime>

namespace Engine {

/// The processor time that this thread spends on it: what other threads do meanwhile doesn't count.
double SecondsOf(const auto& work) {
    const auto now = [] {
        timespec time{};
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
    };
    const double start = now();
    work();
    return now() - start;
}
double MillisecondsOf(const auto& work) { return SecondsOf(work) * 1e3; }

}  // namespace Engine
