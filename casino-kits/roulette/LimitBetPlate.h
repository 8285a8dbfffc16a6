#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
class Label;
}  // namespace Engine

namespace Casino {

/// Least and most that the table takes when a bet is laid again. Lights up when it was more or less.
class LimitBetPlate : public Engine::Component {
public:
    int min = 1, max = 1000;
    Engine::Ref<Engine::CanvasGroup> plate;
    Engine::Ref<Engine::Label> minT, maxT;

    /// For all that would lie on the cloth.
    bool AllowLimit(int total);
    void SetBetLimits(int minBet, int maxBet);
    void UpdateText() const;

    void OnStart() override;

private:
    Engine::Sequence Flash();

    Engine::SequenceHandle flashing;
};

}  // namespace Casino
