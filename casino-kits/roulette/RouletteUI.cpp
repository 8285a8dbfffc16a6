/*
 * Connects the table with its screen: the buttons and bet spaces call into SceneRoulette, and its
 * events bring labels, buttons and panels up to date. OnWake makes the connections once. After
 * that, Refresh reads everything again from the table whenever OnChanged is raised or the screen
 * is enabled.
 */
#include "casino-kits/roulette/RouletteUI.h"

#include "casino-kits/roulette/BallManager.h"
#include "casino-kits/roulette/BetSpace.h"
#include "casino-kits/roulette/ChipManager.h"
#include "casino-kits/roulette/GhostStack.h"
#include "casino-kits/roulette/ResultManager.h"
#include "casino-kits/roulette/SceneRoulette.h"
#include "casino-kits/roulette/Wheel.h"
#include "casino-kits/roulette/WinSequence.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Casino/ChipStack.h"

namespace Casino {

void RouletteUI::OnWake() {
    const auto offer = [this](BetSpace& space) {
        if (!IsActiveAndEnabled() || !table->BetsEnabled()) return;
        ghost->ShowOn(*space.stack, chips->GetSelectedValue());
        space.Highlight(true);
    };
    for (const auto& space : table->cloth->betSpaces) {
        space->OnChosen.Add(this, [this, offer](BetSpace& chosen) {
            if (!IsActiveAndEnabled()) return;
            table->ApplyBet(chosen, chips->GetSelectedValue());
            // The bet may have changed the stack, so the preview is laid out on it again.
            offer(chosen);
        });
        space->OnPointEnter.Add(this, offer);
        space->OnPointExit.Add(this, [this](const BetSpace& left) {
            ghost->Clear();
            if (table->BetsEnabled()) left.Highlight(false);  // else it may be the number that has won
        });
    }
    const auto bind = [this](const Engine::Ref<Engine::Button>& button, void (SceneRoulette::*act)()) {
        button->OnClick.Add(this, [this, act] { (*table.*act)(); });
    };
    bind(clearButton, &SceneRoulette::OnButtonClear);
    bind(undoButton, &SceneRoulette::OnButtonUndo);
    bind(rebetButton, &SceneRoulette::OnButtonRebet);
    bind(rollButton, &SceneRoulette::OnButtonRoll);
    table->OnChanged.Add(this, &RouletteUI::Refresh);
    table->OnLeft.Add(this, [this] {
        ghost->Clear();
        table->cloth->ClearResult();
    });
    table->wheel->ball->OnLaunched.Add(this, [this] { winSequience->HideResult(); });
    table->OnResult.Add(this,
                        [this](int number, int win) { winSequience->ShowResult(number, win, table->LastStakes()); });
}

void RouletteUI::UpdateLocalPlayerText() const {
    textBet->SetText(Engine::FormatMoney(table->TotalBet()));
    textBalance->SetText({"Casino", "Score", {Engine::FormatMoney(table->Balance())}});
}

void RouletteUI::Refresh() {
    UpdateLocalPlayerText();
    const bool canBet = table->BetsEnabled();
    clearButton->SetInteractable(table->CanUndo());
    undoButton->SetInteractable(table->CanUndo());
    // Chips can still lie on the cloth while a menu covers it, so a positive total alone isn't
    // enough.
    rollButton->SetInteractable(canBet && table->TotalBet() > 0);
    // Rebet and the pair of clear and undo replace each other. During a spin CanRebet is false, so
    // the pair shows, disabled through CanUndo.
    rebetButton->Owner().SetActive(table->CanRebet());
    clearButton->Owner().SetActive(!table->CanRebet());
    undoButton->Owner().SetActive(!table->CanRebet());
    chips->EnableChips(canBet);
    // Settle raises OnResult while bets are still closed, so the win stays up until EnableBets
    // opens them again.
    if (canBet) winSequience->HideWin();
    else ghost->Clear();
}

}  // namespace Casino
