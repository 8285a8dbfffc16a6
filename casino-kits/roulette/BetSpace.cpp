/*
 * Handles one place to bet on, whose stake is kept nowhere but in its chip stack. Pointer events
 * go to the tooltip and on to listeners, and ResolveBet settles the stake after a spin.
 */
#include "casino-kits/roulette/BetSpace.h"

#include <algorithm>

#include "casino-kits/roulette/ToolTipManager.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Casino/ChipStack.h"

namespace Casino {

bool BetSpace::Covers(int number) const { return std::ranges::find(winningNumbers, number) != winningNumbers.end(); }

int BetSpace::GetValue() const { return stack->Value(); }

void BetSpace::ApplyBet(int value) { stack->SetValue(GetValue() + value); }

int BetSpace::ResolveBet(int result, int numLenght, Engine::Vec3 toThePlayer, Engine::Vec3 toTheBank) {
    constexpr float ForALook = 1.5f;
    // This has to be read first, as a win replaces the stake in the stack with the payout.
    lastBet = GetValue();
    const bool wins = Covers(result);
    if (wins && betType == BetType::Straight) Highlight(true);  // until bets are taken again
    // With a numLenght of 36, a bet of 10 on twelve numbers gives 10 * 3 = 30.
    const int paid = wins ? GetValue() * Payout(numLenght) : 0;
    if (paid > 0) stack->SetValue(paid);
    // A losing stack still holds its stake here and takes it to the bank; an empty one stays where
    // it is.
    if (GetValue() > 0) stack->Leave(wins ? toThePlayer : toTheBank, ForALook);
    return paid;
}

void BetSpace::OnPointerEnter(Engine::PointerEvent&) {
    toolTip->SelectTarget(*stack);
    OnPointEnter(*this);
}

void BetSpace::OnPointerExit(Engine::PointerEvent&) {
    toolTip->Deselect();
    OnPointExit(*this);
}

void BetSpace::Highlight(bool value) const {
    for (const auto& light : betSpaceRender)
        if (light) light->SetActive(value);
}

}  // namespace Casino
