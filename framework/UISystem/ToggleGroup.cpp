/*
 * Makes the toggles exclude one another: a change of one reaches Follow, which corrects the others
 * and reports the index.
 */
#include "framework/UISystem/ToggleGroup.h"

#include "engine/ui/Widgets.h"

namespace Trekmont::UISystem {

void ToggleGroup::SetToggles(std::vector<Engine::Ref<Engine::Toggle>> all) {
    toggles = std::move(all);
    for (std::size_t i = 0; i < toggles.size(); ++i) {
        toggles[i]->OnChanged.Add(this, [this, i](bool on) { Follow(i, on); });
    }
}

void ToggleGroup::Follow(std::size_t index, bool on) {
    if (!on) return toggles[index]->SetQuietly(true);  // a toggle only goes off when another one goes on
    for (std::size_t i = 0; i < toggles.size(); ++i) {
        if (i != index) toggles[i]->SetQuietly(false);
    }
    // Comes last, so listeners run after the other toggles have been set to off.
    OnChosen(static_cast<int>(index));
}

}  // namespace Trekmont::UISystem
