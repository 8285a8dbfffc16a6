#include "mobile/VlrMobilUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {

void VlrMobilUI::OnWake() {
    if (instance) return Owner().Destroy();
    instance = this;
    Owner().KeepAcrossScenes();
    popUpSellGem->OnClick.Add(this, &VlrMobilUI::GemSell);
    backButton->OnClick.Add(this, &VlrMobilUI::CloseUI);
}

void VlrMobilUI::ActivePopupButton() { uiParent->SetActive(true); }
void VlrMobilUI::DeActivePopupButton() { uiParent->SetActive(false); }
void VlrMobilUI::GemSell() { popUpSellGemUi->SetActive(true); }
void VlrMobilUI::CloseUI() { popUpSellGemUi->SetActive(false); }

void VlrMobilUI::Exchange(int gems, int money) {
    constexpr double AlwaysKept = 10;  // who has no more than that keeps it
    auto* profile = Game::PlayerDatabase::Instance();
    if (!profile || profile->gem <= AlwaysKept || profile->gem < gems) return;
    profile->UpdatePocketGemCount(-gems, true);
    CloseUI();
    profile->UpdatePocketMoneyCount(money, true);
}

}  // namespace Velmora
