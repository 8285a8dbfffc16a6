#pragma once

#include <vector>

#include "casino-kits/roulette/BetType.h"
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointing.h"

namespace Casino {

class ChipStack;
class ToolTipManager;

/// A place on the cloth to bet on: a number, the line between two, a dozen. Players tap its collider.
class BetSpace : public Engine::Component, public Engine::IPointerListener {
public:
    BetType betType = BetType::Straight;
    std::vector<int> winningNumbers;
    int lastBet = 0;  // what lay here in the last spin; betting again lays as much
    Engine::Ref<ChipStack> stack;
    Engine::Ref<ToolTipManager> toolTip;
    std::vector<Engine::Ref<Engine::SceneObject>> betSpaceRender;  // the numbers that it covers, to light up

    Engine::Event<BetSpace&> OnChosen;
    Engine::Event<BetSpace&> OnPointEnter, OnPointExit;

    bool Covers(int number) const;
    /// What each unit that lies here pays, the stake included.
    int Payout(int numLenght) const { return numLenght / static_cast<int>(winningNumbers.size()); }
    int GetValue() const;
    void ApplyBet(int value);
    void RemoveBet(int value) { ApplyBet(-value); }
    /// Returns what is paid. The chips go to the player, or to the bank's side of the table.
    int ResolveBet(int result, int numLenght, Engine::Vec3 toThePlayer, Engine::Vec3 toTheBank);
    void Highlight(bool value) const;

    void OnPointerEnter(Engine::PointerEvent&) override;
    void OnPointerExit(Engine::PointerEvent&) override;
    void OnPointerClick(Engine::PointerEvent& event) override {
        if (event.button == 0) OnChosen(*this);
    }
    void OnDisable() override { Highlight(false); }
};

}  // namespace Casino
