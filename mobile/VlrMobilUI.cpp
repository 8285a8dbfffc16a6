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
    auto* profile = Game::PlayerDatabase::Instance();
    if (profile && profile->TryExchangeGems(gems, money)) CloseUI();
}

}  // namespace Velmora
