#pragma once

#include <ctime>

namespace Velmora {

/// How long this thread works on it: what others do meanwhile is no hitch.
double MillisecondsOf(const auto& work) {
    const auto now = [] {
        timespec time{};
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) * 1e-6;
    };
    const double start = now();
    work();
    return now() - start;
}

}  // namespace Velmora
