/*
 * Lists the numbers that each line bet covers, as offsets from the lowest number.
 */
#include "casino-kits/roulette/SplitBetGroup.h"

namespace Casino {

std::vector<std::vector<int>> SplitBetGroup::Spaces() const {
    constexpr int Last = 36;
    const int n = number;
    std::vector<std::vector<int>> spaces{{n + 2, n + 5}, {n + 1, n + 4}, {n, n + 3}, {n + 5, n + 4}, {n + 4, n + 3}};
    // From 28 the corners reach 36; from 31 they would reach 39.
    if (n + 8 > Last) return spaces;
    spaces.push_back({n + 4, n + 5, n + 7, n + 8});
    spaces.push_back({n + 3, n + 4, n + 6, n + 7});
    return spaces;
}

}  // namespace Casino
