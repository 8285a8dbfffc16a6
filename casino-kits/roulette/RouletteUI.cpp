#include "casino-kits/roulette/RouletteUI.h"

#include "casino-kits/roulette/BetSpace.h"
#include "casino-kits/roulette/SceneRoulette.h"
#include "casino-kits/roulette/WheelNumbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Ui.h"

namespace Casino {

using Engine::Theme;

void RouletteUI::OnWake() {
    for (std::size_t i = 0; i < chips.size(); ++i) chips[i].button->OnClick.Add(this, [this, i] { Select(i); });
    Select(0);
    for (const auto& space : table->betSpaces) {
        space->OnChosen.Add(this, [this](BetSpace& chosen) {
            if (IsActiveAndEnabled()) table->ApplyBet(chosen, chips[selected].value);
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
    table->OnResult.Add(this, &RouletteUI::ShowResult);
}

void RouletteUI::Select(std::size_t chip) {
    selected = chip;
    for (std::size_t i = 0; i < chips.size(); ++i) chips[i].button->SetSelected(i == chip);
}

void RouletteUI::Refresh() {
    const int bet = table->TotalBet();
    textBet->SetText(Engine::FormatNumber(bet, "0"));
    textBalance->SetText(Engine::FormatNumber(table->Balance(), "0"));
    clearButton->SetInteractable(table->CanUndo());
    undoButton->SetInteractable(table->CanUndo());
    rollButton->SetInteractable(table->CanBet() && bet > 0);
    rebetButton->Owner().SetActive(table->CanRebet());
    clearButton->Owner().SetActive(!table->CanRebet());
    undoButton->Owner().SetActive(!table->CanRebet());
    for (const auto& chip : chips) chip.button->SetInteractable(table->CanBet());
    if (table->CanBet()) winPanel->SetActive(false);
}

void RouletteUI::ShowResult(int number, int win) {
    constexpr std::size_t Most = 15;
    historyContent->SetActive(true);
    auto& entry = Engine::Ui::AddCopy(*historyContent, *historyPrefab);
    entry.SetSiblingIndex(0);
    if (historyContent->ChildCount() > Most) historyContent->Child(Most).Destroy();
    const bool isZero = number == 0 || number == DoubleZero;
    entry.GetInChildren<Engine::Label>()->SetText(number == DoubleZero ? "00" : std::to_string(number));
    entry.Get<Engine::Box>()->style.fill =
        isZero ? Theme::GetColour("positive") : Theme::GetColour(IsRed(number) ? "danger" : "surfaceDarkControl");
    if (win <= 0) return;
    winText->SetText(std::to_string(table->LastStakes()) + "  >  " + std::to_string(win));
    winPanel->SetActive(true);
}

}  // namespace Casino
