#include "casino-kits/roulette/ChipManager.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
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

void ChipManager::EnableChips(const std::function<bool(int value)>& isAllowed) const {
    constexpr float Faint = 0.4f;
    for (const auto& [button, value] : Chips) {
        button->SetInteractable(isAllowed(value));
        button->Owner().Get<Engine::CanvasGroup>()->alpha = isAllowed(value) ? 1 : Faint;
    }
}

}  // namespace Casino
