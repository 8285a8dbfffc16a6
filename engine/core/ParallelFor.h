#pragma once

#include <algorithm>
#include <atomic>
#include <thread>
#include <vector>

namespace Engine {

/// Does work(0) to work(count - 1) on all processors at once, in any order, and comes back when the last one is done.
template <class Work>
void ParallelFor(int count, const Work& work) {
    std::atomic<int> next = 0;
    const auto takeTurns = [&] {
        for (int i = next++; i < count; i = next++) work(i);
    };
    std::vector<std::jthread> helpers(std::max(std::min<int>(std::thread::hardware_concurrency(), count) - 1, 0));
    for (auto& helper : helpers) helper = std::jthread(takeTurns);
    takeTurns();
}

}  // namespace Engine
