/*
 * Runs the gem exchange window, which outlives scene changes. One button opens it and announces
 * that; the back button, the start of a game load or a successful exchange closes it.
 */
#include "mobile/VlrMobilUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {

void VlrMobilUI::OnWake() {
    // A later copy goes before it subscribes to anything, so only the first one answers the
    // events.
    if (instance) return Owner().Destroy();
    instance = this;
    Owner().KeepAcrossScenes();
    popUpSellGem->OnClick.Add(this, &VlrMobilUI::GemSell);
    backButton->OnClick.Add(this, &VlrMobilUI::CloseUI);
    // The menu that opens when the window is closed leads out of the shop from any page.
    Trekmont::LevelEvents::onGameLoadStart.Add(this, &VlrMobilUI::CloseUI);
}

void VlrMobilUI::ActivePopupButton() { uiParent->SetActive(true); }
void VlrMobilUI::DeActivePopupButton() { uiParent->SetActive(false); }
void VlrMobilUI::GemSell() {
    popUpSellGemUi->SetActive(true);
    OnExchangeOpened();
}
void VlrMobilUI::CloseUI() { popUpSellGemUi->SetActive(false); }

void VlrMobilUI::Exchange(int gems, int money) {
    auto* profile = Game::PlayerDatabase::Instance();
    if (!profile) return;
    if (profile->TryExchangeGems(gems, money)) return CloseUI();
    // Asked only after a refusal, to tell a shortage of gems from the other case. The window stays
    // open.
    const char* reason = profile->HasGems(gems) ? "MoreThanTenGems" : "NotEnougfGem";
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General3", reason}, true);
}

}  // namespace Velmora
