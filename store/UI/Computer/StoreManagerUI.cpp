#include "store/UI/Computer/StoreManagerUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Wording.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/Computer/OfficeUpgradeContentItem.h"
#include "store/UI/RewardedOffer.h"

namespace Velmora::Game::Computer::UI {

using State = OfficeUpgradeContentItem::State;

OfficeUpgrade& StoreManagerUI::Upgrade() const { return *VelmoraController::Instance->officeUpgrade; }

const std::vector<Areas>& StoreManagerUI::AreasOfKind() const {
    return isWarehouseArea ? Upgrade().warehouseAreas : Upgrade().shopAreas;
}

/// So many areas are open.
int StoreManagerUI::Level() const { return isWarehouseArea ? Upgrade().warehouseAreaLevel : Upgrade().shopAreaLevel; }

void StoreManagerUI::OnWake() {
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
}

void StoreManagerUI::OnClickTabButton(int buttonIndex) {
    ComputerWindowTab::OnClickTabButton(buttonIndex);
    List(buttonIndex == 1);
}

void StoreManagerUI::List(bool warehouse) {
    isWarehouseArea = warehouse;
    list->SetCount(AreasOfKind().size());
}

void StoreManagerUI::Fill(Engine::SceneObject& row, int entry) {
    const auto& area = AreasOfKind()[static_cast<std::size_t>(entry)];
    const auto& profile = *PlayerDatabase::Instance();
    const bool isLevelTooLow = profile.level < area.unlockLevel;
    const auto state = entry < Level()                      ? State::Unlocked
                       : entry == Level() && !isLevelTooLow ? State::ForSale
                                                            : State::Locked;
    const bool isOffered = entry == Level() && !isWarehouseArea && !profile.expansionStoreRewarded;
    auto& item = *row.Get<OfficeUpgradeContentItem>();
    item.Show(entry + 1, area, state, isLevelTooLow, isOffered);
    item.row->button->OnClick.Clear();
    item.row->button->OnClick.Add(this, [this, &area] { BuyButtonClick(area); });
    item.adsFreeButton->OnClick.Clear();
    item.adsFreeButton->OnClick.Add(this, &StoreManagerUI::RewardedShow);
}

void StoreManagerUI::BuyButtonClick(const Areas& area) {
    if (PlayerDatabase::Instance()->TryBuy(area.unlockPrice, true)) Grow(isWarehouseArea);
}

void StoreManagerUI::RewardedShow() {
    const auto name = Engine::Wording("Computer", "AREA").Read() + " " + std::to_string(Level() + 1);
    Velmora::UI::RewardedOffer::Start(*this, {.reward = name, .give = [this, warehouse = isWarehouseArea] {
                                                  PlayerDatabase::Instance()->expansionStoreRewarded = true;
                                                  Grow(warehouse);
                                              }});
}

void StoreManagerUI::Grow(bool warehouse) {
    if (warehouse) Upgrade().WarehouseAreaLevelUpgraded();
    else Upgrade().ShopAreaLevelUpgraded();
    List(warehouse);
}

}  // namespace Velmora::Game::Computer::UI
