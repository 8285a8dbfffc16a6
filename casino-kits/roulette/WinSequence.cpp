/*
 * Shows a finished spin: the number goes to the head of the history and into the result panel,
 * then the money is reported. HideWin and HideResult are separate, as the two panels last for
 * different times.
 */
#include "casino-kits/roulette/WinSequence.h"

#include "casino-kits/roulette/WheelNumbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Casino/CasinoUIManager.h"

namespace Casino {

using Engine::Theme;

namespace {

void Write(Engine::SceneObject& cell, int result) {
    const bool isZero = result == 0 || result == DoubleZero;
    cell.GetInChildren<Engine::Label>()->SetText(NameOf(result));
    cell.Get<Engine::Box>()->style.fill =
        isZero ? Theme::GetColour("positive") : Theme::GetColour(IsRed(result) ? "danger" : "surfaceDarkControl");
}

}  // namespace

void WinSequence::ShowResult(int result, int totalWin, int totalBet) const {
    constexpr std::size_t Most = 15;
    historyContent->SetActive(true);
    auto& entry = Engine::Ui::AddCopy(*historyContent, *historyPrefab);
    entry.SetSiblingIndex(0);
    // Each result adds one entry, so removing one keeps the limit: the child at index 15 is the
    // oldest.
    if (historyContent->ChildCount() > Most) historyContent->Child(Most).Destroy();
    Write(entry, result);
    Write(*resultText->Owner().Parent(), result);
    resultPanel->SetActive(true);
    // For stakes of 50, a win of 20 is shown as 20, not -30; a spin that pays nothing shows -50.
    casinoUIManager->ShowMoneyStatur(totalWin > 0 ? totalWin : -totalBet);
    if (totalWin <= 0) return;
    // Getting exactly the stakes back isn't ahead: 50 on 50 reads "Some back".
    const bool isAhead = totalWin > totalBet;
    winText->SetText(
        {"Casino", isAhead ? "Win" : "Some back", {Engine::FormatMoney(totalWin), Engine::FormatMoney(totalBet)}});
    winText->colour = Theme::GetColour(isAhead ? "positiveOnDark" : "textOnDark");
    winPanel->SetActive(true);
}

void WinSequence::HideWin() const { winPanel->SetActive(false); }

void WinSequence::HideResult() const { resultPanel->SetActive(false); }

}  // namespace Casino
