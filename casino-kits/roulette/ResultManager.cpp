/*
 * Adds up and settles the bets of a whole table by asking each space in turn. TotalBet gives the
 * stakes only before SetResult, which leaves payouts in the winning stacks.
 */
#include "casino-kits/roulette/ResultManager.h"

#include <numeric>

#include "casino-kits/roulette/BetSpace.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Casino/ChipStack.h"

namespace Casino {

int ResultManager::TotalBet() const {
    return std::accumulate(betSpaces.begin(), betSpaces.end(), 0,
                           [](int sum, const auto& space) { return sum + space->GetValue(); });
}

int ResultManager::SetResult(int result, int numLenght) const {
    const auto toThePlayer = Owner().PointToWorld(CollectPosition), toTheBank = Owner().PointToWorld({0, 0.8f, -0.45f});
    int win = 0;
    // Losing spaces are settled too, since each has to note its last bet and send its chips away.
    for (const auto& space : betSpaces) win += space->ResolveBet(result, numLenght, toThePlayer, toTheBank);
    return win;
}

void ResultManager::ClearChips() const {
    for (const auto& space : betSpaces) space->stack->Vanish();
}

void ResultManager::ClearResult() const {
    for (const auto& space : betSpaces) space->Highlight(false);
}

}  // namespace Casino
