/*
 * Sells areas from two lists, shop and storage room, and starts the editors for the sign and the
 * shopping bag. StateOf derives the state of an area from the number of open ones and the player's
 * level, and both the rows from Fill and the plan from DrawPlan use it. Money and video meet in
 * RewardedBuyButtonClick, which opens the next area and then draws the list again. Starting an
 * editor hides the computer and stores comeBack, which ReturnFromEditor calls.
 */
#include "store/UI/Computer/StoreManagerUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Wording.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Game/Office/OfficeSignCustomizeController.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/Computer/ComputerUI.h"
#include "store/UI/Computer/FloorPlan.h"
#include "store/UI/RewardedOffer.h"

namespace Velmora::Game::Computer::UI {

OfficeUpgrade& StoreManagerUI::Upgrade() { return *VelmoraController::Instance->officeUpgrade; }

const std::vector<Areas>& StoreManagerUI::AreasOfKind(bool warehouse) {
    return warehouse ? Upgrade().warehouseAreas : Upgrade().shopAreas;
}

/// The number of open areas.
int StoreManagerUI::Level(bool warehouse) { return warehouse ? Upgrade().warehouseAreaLevel : Upgrade().shopAreaLevel; }

/// They are sold in their order.
StoreManagerUI::State StoreManagerUI::StateOf(bool warehouse, int index) {
    // The count of open areas is also the index of the next one to sell. With 2 open, entries 0
    // and 1 are unlocked, 2 is for sale if the player's level suffices, and 3 is locked at any
    // level.
    const int next = Level(warehouse);
    const auto& area = AreasOfKind(warehouse)[static_cast<std::size_t>(index)];
    if (index < next) return State::Unlocked;
    return index == next && PlayerDatabase::Instance()->level >= area.unlockLevel ? State::ForSale : State::Locked;
}

void StoreManagerUI::OnWake() {
    computerUI = Owner().GetInParents<ComputerUI>();
    tabelaButton->OnClick.Add(this, &StoreManagerUI::ClickedTabelaButton);
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
    shoppingBagCustomizeButton->OnClick.Add(this, &StoreManagerUI::ClickedShoppingBagCustomizeButton);
}

void StoreManagerUI::OnEnable() {
    // A new level can turn the next area from locked to for sale, and can reach the one needed for
    // bags.
    WhileEnabled(PlayerDatabase::Instance()->OnLevelUp, [this] {
        List(isWarehouseArea);
        ShowBagLevel();
    });
}

void StoreManagerUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    ShowBagLevel();
}

void StoreManagerUI::ShowBagLevel() {
    shoppingBagLevelText->SetActive(PlayerDatabase::Instance()->level < shoppingBagButtonLevel);
}

void StoreManagerUI::ClickedShoppingBagCustomizeButton() {
    // ShowBagLevel only switches a label and doesn't block the button, so the level is tested here
    // too.
    if (PlayerDatabase::Instance()->level < shoppingBagButtonLevel) {
        return Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General2", "Level insufficient"},
                                                                                  true);
    }
    // Stored before the studio opens, since the closing callback ends in comeBack(), and calling
    // an empty std::function throws.
    comeBack = computerUI->HideForEditor();
    ProductPaint::PaintScene::Instance->ActiveShoppingBagArea([this] { ClosedShoppingBagDesignCustomizeUI(); });
}

void StoreManagerUI::ClickedTabelaButton() {
    VelmoraController::Instance->officeSignCustomizeController->ActiveCustomize(*this);
    comeBack = computerUI->HideForEditor();
}

void StoreManagerUI::ReturnFromEditor() {
    // Selects the shop's tab, whichever list was open before the editor.
    OnClickTabButton(0);
    comeBack();
}

void StoreManagerUI::OnClickTabButton(int buttonIndex) {
    ComputerWindowTab::OnClickTabButton(buttonIndex);
    if (buttonIndex == 0) ClickedShopAreaButton();
    else ClickedWarehouseAreaAreaButton();
}

void StoreManagerUI::List(bool warehouse) {
    isWarehouseArea = warehouse;
    list->SetCount(AreasOfKind(warehouse).size());
    DrawPlan();
}

/// Shows the whole building, with numbers on the rooms in the current list.
void StoreManagerUI::DrawPlan() {
    std::vector<FloorPlan::Room> rooms{{Upgrade().firstShop}, {Upgrade().firstWarehouse}};
    for (const bool warehouse : {false, true}) {
        int index = 0;
        for (const auto& area : AreasOfKind(warehouse)) {
            const auto state = StateOf(warehouse, index++);
            // index was already raised in the line above, so the first area gets number 1, the
            // same as its row in Fill; 0 goes to the areas of the other list.
            rooms.push_back({area.floor, state, warehouse == isWarehouseArea ? index : 0});
        }
    }
    plan->Show(rooms);
}

void StoreManagerUI::Fill(Engine::SceneObject& row, int entry) {
    const auto& area = AreasOfKind(isWarehouseArea)[static_cast<std::size_t>(entry)];
    const auto& profile = *PlayerDatabase::Instance();
    const bool isOffered = entry == 0 && !isWarehouseArea && !profile.expansionStoreRewarded;
    auto& item = *row.Get<OfficeUpgradeContentItem>();
    // The level test is passed beside the state, because an area can also be locked while an
    // earlier one is unsold.
    item.Show(entry + 1, area, StateOf(isWarehouseArea, entry), profile.level < area.unlockLevel, isOffered);
    // area refers to the element in OfficeUpgrade's vector, which must not move while the row can
    // be clicked.
    item.row->button->OnClick.Set(this, [this, &area] { BuyButtonClick(area); });
    item.adsFreeButton->OnClick.Set(this, &StoreManagerUI::RewardedShow);
}

void StoreManagerUI::BuyButtonClick(const Areas& area) {
    // Nothing opens if the payment fails. The kind is taken from the list on view, the one that
    // the area was picked from.
    if (PlayerDatabase::Instance()->TryBuy(area.unlockPrice, true)) RewardedBuyButtonClick(isWarehouseArea);
}

void StoreManagerUI::RewardedShow() {
    const auto name = Engine::Wording("Computer", "AREA").Read() + " " + std::to_string(Level(false) + 1);
    Velmora::UI::RewardedOffer::Start(*this, {.reward = name, .give = [this] {
                                                  // Marked before the list is drawn again, so that
                                                  // Fill no longer makes the offer.
                                                  PlayerDatabase::Instance()->expansionStoreRewarded = true;
                                                  RewardedBuyButtonClick(false);
                                              }});
}

void StoreManagerUI::RewardedBuyButtonClick(bool warehouse) {
    if (warehouse) Upgrade().WarehouseAreaLevelUpgraded();
    else Upgrade().ShopAreaLevelUpgraded();
    // This also switches to the list of that kind if the other one was open.
    List(warehouse);
}

}  // namespace Velmora::Game::Computer::UI
