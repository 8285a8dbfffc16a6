#pragma once

#include <vector>

namespace Casino {

/// Bets on the lines of the cloth: between a column of three numbers and the next one, within that one, and at its
/// corners with the one after it.
struct SplitBetGroup {
    int number = 1;  // the lowest

    /// What each of them covers. The last group has no corners, as no column follows.
    std::vector<std::vector<int>> Spaces() const;
};

}  // namespace Casino
