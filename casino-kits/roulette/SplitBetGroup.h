#pragma once

#include <vector>

namespace Casino {

/// The lines of the cloth between a column of three numbers, the next one, and, at the corners, the one after it.
struct SplitBetGroup {
    int number = 1;  // the lowest

    /// What each of them covers. The last two columns have no more corners.
    std::vector<std::vector<int>> Spaces() const;
};

}  // namespace Casino
