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
    /// Settles each of them, and returns what they pay together.
    int SetResult(int result, int numLenght) const;
    /// Removes chips that are still on their way to the winner or to the bank.
    void ClearChips() const;
    /// Makes no number light up any more: neither the winning one nor those that are pointed at.
    void ClearResult() const;
};

}  // namespace Casino
