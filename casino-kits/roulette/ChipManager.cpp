#include "casino-kits/roulette/ChipManager.h"

#include "engine/ui/Widgets.h"

namespace Casino {

void ChipManager::OnWake() {
    for (std::size_t i = 0; i < Chips.size(); ++i) Chips[i].button->OnClick.Add(this, [this, i] { Select(i); });
    Select(0);
}

void ChipManager::Select(std::size_t chip) {
    selected = chip;
    for (std::size_t i = 0; i < Chips.size(); ++i) Chips[i].button->SetSelected(i == chip);
}

void ChipManager::EnableChips(bool value) const {
    for (const auto& chip : Chips) chip.button->SetInteractable(value);
}

}  // namespace Casino
