/*
 * Fills the head of a tab from its setting: name, icon, level text and the window it leads to,
 * whose news the inherited dot reports.
 */
#include "store/UI/Computer/PageTabButtonTemplate.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Wording.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "store/UI/Caption.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Velmora::Game::Computer::UI {

void PageTabButtonTemplate::Init(const PageTabButtonSetting& tab) {
    // Only the address is kept, so the setting must outlive this button.
    PageTabSettings = &tab;
    Owner().name = tab.nameLocalizeEntryName;
    button->SetText(Engine::Wording(tab.nameLocalizeTableName, tab.nameLocalizeEntryName));
    if (buttonIcon) {
        buttonIcon->icon = tab.icon;
        buttonIcon->colour = tab.iconColor;
        buttonIcon->Owner().SetActive(!tab.icon.empty());
    }
    levelText->SetText(Velmora::UI::Caption::Level(tab.unlockLevel));
    window = tab.panel;
    // Called after window is set, because the dot depends on it; without a panel the dot is
    // hidden.
    UpdateNotifity();
}

}  // namespace Velmora::Game::Computer::UI
