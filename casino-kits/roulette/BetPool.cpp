/*
 * Records each bet as it is put on its space, newest last, until ResetStatus turns the record into
 * the list that Rebet hands over.
 */
#include "casino-kits/roulette/BetPool.h"

#include <algorithm>
#include <utility>

#include "casino-kits/roulette/BetSpace.h"
#include "engine/scene/SceneObject.h"

namespace Casino {

void BetPool::Add(BetSpace& space, int value) {
    space.ApplyBet(value);
    _BetFootprints.push_back({space, value});
}

// There must be a bet to take back, so ask IsEmpty first.
void BetPool::Undo() {
    const auto [space, value] = _BetFootprints.back();
    _BetFootprints.pop_back();
    space->RemoveBet(value);
}

void BetPool::Clear() {
    while (!IsEmpty()) Undo();
}

void BetPool::ResetStatus() {
    _RebetList.clear();
    for (const auto& [space, value] : std::exchange(_BetFootprints, {})) {
        // A space that got three chips is listed once, since its lastBet already holds their sum.
        if (std::ranges::find(_RebetList, space) == _RebetList.end()) _RebetList.push_back(space);
    }
}

std::vector<Engine::Ref<BetSpace>> BetPool::Rebet() { return std::exchange(_RebetList, {}); }

}  // namespace Casino
