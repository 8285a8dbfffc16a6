#pragma once

#include <vector>

#include "engine/core/Ref.h"

namespace Casino {

class BetSpace;

/// Chips in the order in which they were laid, so that they can be taken back one by one; and what lay there in the
/// last spin.
class BetPool {
public:
    struct BetFootprint {
        Engine::Ref<BetSpace> betSpace;
        int value;
    };

    bool IsEmpty() const { return _BetFootprints.empty(); }
    bool CanRebet() const { return IsEmpty() && !_RebetList.empty(); }

    void Add(BetSpace& space, int value);
    /// Both return the sum that was taken back.
    int Undo();
    int Clear();
    /// The spin is settled: from now on its bets can be laid again.
    void ResetStatus();
    /// What to lay again. It can only be taken once.
    std::vector<Engine::Ref<BetSpace>> Rebet();

private:
    std::vector<BetFootprint> _BetFootprints;
    std::vector<Engine::Ref<BetSpace>> _RebetList;  // each once
};

}  // namespace Casino
