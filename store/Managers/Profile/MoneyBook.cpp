/*
 * Keeps a sum for each purpose, using the purpose's number as its index, so renumbering
 * MoneyPurpose would mix up saved books.
 */
#include "store/Managers/Profile/MoneyBook.h"

#include <algorithm>
#include <utility>

#include "engine/core/Math.h"

namespace Velmora::Game {

void MoneyBook::Note(double dollars, MoneyPurpose purpose) {
    const auto index = static_cast<std::size_t>(purpose);
    // Only ever grows: noting purpose 4 in a list of two makes five sums, the new ones 0.
    today.resize(std::max(today.size(), index + 1));
    today[index] += dollars;
}

void MoneyBook::StartNextDay() { yesterday = std::exchange(today, {}); }

int MoneyBook::Read(const Sums& sums, MoneyPurpose purpose) {
    const auto index = static_cast<std::size_t>(purpose);
    return index < sums.size() ? Engine::ToInt(sums[index]) : 0;
}

}  // namespace Velmora::Game
