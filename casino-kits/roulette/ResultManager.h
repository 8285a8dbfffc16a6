#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Casino {

class BetSpace;

/// All places on a cloth, and what they pay.
class ResultManager : public Engine::Component {
public:
    static constexpr Engine::Vec3 CollectPosition{0, 0.8f, 0.6f};  // where won chips go: to the player

    std::vector<Engine::Ref<BetSpace>> betSpaces;

    void RegisterBetSpace(BetSpace& space) { betSpaces.emplace_back(space); }
    int TotalBet() const;
    /// Settles each of them, and gives what they pay together.
    int SetResult(int result, int numLenght) const;
    /// Those that are still on their way to a winner, or to the bank.
    void ClearChips() const;
    /// No number lights up any more: neither the winning one nor those that are pointed at.
    void ClearResult() const;
};

}  // namespace Casino
