/*
 * Keeps at most one tab open: the first to subscribe is opened at once, and a later choice closes
 * the old tab before the new one opens.
 */
#include "casino-kits/roulette/TabGroup.h"

#include "casino-kits/roulette/TabsButton.h"
#include "engine/scene/SceneObject.h"

namespace Casino {

void TabGroup::Subscribe(TabsButton& button) {
    tabButtons.emplace_back(button);
    if (!tab) OnTabSelected(button);
}

void TabGroup::OnTabSelected(TabsButton& button) {
    // Choosing the open tab again must not raise its events again.
    if (tab == &button) return;
    if (tab) tab->Deselect();
    tab = button;
    button.Select();
}

void TabGroup::DeselectTabs() {
    tab = nullptr;
    for (const auto& button : tabButtons) button->Deselect();
}

}  // namespace Casino
