#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
class Label;
}  // namespace Engine

namespace Casino {

/// Shows the least and the most that the table takes when bets are laid again. Lights up when they were outside these
/// limits.
class LimitBetPlate : public Engine::Component {
public:
    int min = 1, max = 1000;
    Engine::Ref<Engine::CanvasGroup> plate;
    Engine::Ref<Engine::Label> minT, maxT;

    /// `total` is all that would lie on the cloth.
    bool AllowLimit(int total);
    void SetBetLimits(int minBet, int maxBet);
    void UpdateText() const;

    void OnStart() override;
    /// The player gets up while the plate is lit.
    void OnDisable() override;

private:
    Engine::Sequence Flash();

    Engine::SequenceHandle flashing;
};

}  // namespace Casino
