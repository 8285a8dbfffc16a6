/*
 * Shows or hides a tab's page together with its button's mark, then tells listeners.
 */
#include "casino-kits/roulette/TabsButton.h"

#include "casino-kits/roulette/TabGroup.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Casino {

void TabsButton::OnWake() {
    window->SetActive(false);
    // Subscribe may select this tab at once, so the page has to be hidden before, not after.
    tabGroup->Subscribe(*this);
    button->OnClick.Add(this, [this] { tabGroup->OnTabSelected(*this); });
}

void TabsButton::Select() {
    button->SetSelected(true);
    window->SetActive(true);
    onTabSelected();
}

void TabsButton::Deselect() {
    button->SetSelected(false);
    window->SetActive(false);
    onTabDeselected();
}

}  // namespace Casino
