/*
 * Runs the letterbox at which the player offers one of his houses or withdraws the offer. Refresh
 * looks the house up in the HouseMarket by its number and sets box and sign to match; events of
 * the market, of loading and of opening time trigger it again. A talk gets its variables from the
 * house's record, and its choices come back as dialogue events that call the market. The methods
 * for the talk rely on Find returning a record, so the house must be the player's while they run.
 */
#include "legacy/Game/House/HouseMailbox.h"

#include "engine/core/Math.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/SaleSign.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/People/PlayerCamChange.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

namespace {

// The tenant comes first because Let leaves isOnRented set as well. Home is checked before
// canOnlyBeLet, so it gets the lodger's text either way.
Engine::Wording WhatToDoWith(const PlayerHouses& house) {
    if (house.isGivenToTenant) return {"Houses", "Rent"};
    if (house.IsAdvertised()) return {"TalksHouses", "Take down the sign"};
    if (HouseMarket::Instance->IsHome(house)) return {"TalksHouses", "Take in a lodger"};
    return house.canOnlyBeLet ? Engine::Wording("TalksHouses", "Let it") : Engine::Wording("Houses", "Decide");
}

}  // namespace

void HouseMailbox::Setup() {
    HouseTalkable::Setup();
    SetDescriptionText({"Houses", "House number", {std::to_string(houseNo)}});
    Refresh();
}

void HouseMailbox::OnEnable() {
    // Sell and EndContract raise their events after the record has been replaced, so Find then
    // returns null and the box disappears.
    const auto refresh = [this](int changed) {
        if (changed == houseNo) Refresh();
    };
    WhileEnabled(EventManager::PlayerPurchasedHouse, refresh);
    WhileEnabled(EventManager::houseAdvertAddedFromAd, [refresh](int changed, int) { refresh(changed); });
    WhileEnabled(EventManager::houseAdvertRemovedFromAd, refresh);
    WhileEnabled(EventManager::OnComissionContractExpiraionDayCome, refresh);
    WhileEnabled(CustomerSpawner::HouseWhenSoldToCustomer, refresh);
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, [this] { Refresh(); });
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopOpens, [this] { Refresh(); });
    // Catches up on what changed while this was disabled and no event reached it.
    Refresh();
}

/// The house may have been let since.
void HouseMailbox::OnHoverStart(Trekmont::ICharacter& who) {
    // Let withdraws the advert, which raises an event, before it marks the house as let, so the
    // text chosen by Refresh at that moment doesn't know the tenant yet.
    if (const auto house = HouseMarket::Instance->Find(houseNo)) SetInteractionText(WhatToDoWith(*house));
    HouseTalkable::OnHoverStart(who);
}

void HouseMailbox::Refresh() {
    const auto house = HouseMarket::Instance->Find(houseNo);
    look->SetActive(house != nullptr);
    Owner().Get<Engine::Collider>()->SetEnabled(house != nullptr);  // or people would bump into nothing
    SetInteractionEnabled(house != nullptr);
    if (house) SetInteractionText(WhatToDoWith(*house));
    if (house && house->IsAdvertised())
        plot->saleSign->Show(house->isForSale ? SaleSign::Board::Sale : SaleSign::Board::Rent);
    else if (house || !plot->people) plot->saleSign->Hide();  // otherwise the sign belongs to the owner standing there
}

void HouseMailbox::SetupDialogueEvents() {
    Offer("SellHouse", this, &HouseMailbox::OfferForSale);
    Offer("LetHouse", this, &HouseMailbox::OfferForRent);
    Offer("WithdrawHouse", this, &HouseMailbox::Withdraw);
}

void HouseMailbox::SetDialogueVariables() {
    auto& house = *HouseMarket::Instance->Find(houseNo);
    // Stays ahead of the reads of evinDegeriInfoOnly and evinKiraDegeri below.
    house.EvinDegeri();
    Introduce(house.houseInfo);
    SetPrice("HouseWorth", Engine::ToInt(house.evinDegeriInfoOnly));
    SetPrice("HouseRentWorth", Engine::ToInt(house.evinKiraDegeri));
    // The agreed rent if there is a tenant, otherwise the last price asked. Advertise reads the
    // new price from this same variable.
    SetPrice("PlayerHousePrice", Engine::ToInt(house.isGivenToTenant ? house.tenantPrice : house.onSalePrice));
    auto& variables = Dialogue().variables;
    variables.Set("HouseIsLet", house.isGivenToTenant);
    variables.Set("HouseRentIsDue", house.CanBeAskedForRent());
    variables.Set("HouseTenantName", HousePeopleController::Of(house.tenantedCharacterIndex).characterName);
    variables.Set("HouseIsAdvertised", house.IsAdvertised());
    variables.Set("HouseCanBeSold", !house.canOnlyBeLet);
    variables.Set("HouseIsHome", HouseMarket::Instance->IsHome(house));
    TellWhoComes();
}

// Separate from the other variables because Advertise can change the answer in the middle of a
// talk.
void HouseMailbox::TellWhoComes() {
    const auto& house = *HouseMarket::Instance->Find(houseNo);
    const std::string visitors = CustomerSpawner::HasCustomersFor(house) ? "some" : "none";
    Dialogue().variables.Set("HouseVisitors", Engine::Wording(visitors));
}

void HouseMailbox::ShowTalk() {
    Owner().SetRotation(look->Rotation());  // undoes the turn towards the player, which is for people only
    PlayerCamChange::Instance->ActiveHouseCam(plot->Owner());
    plot->OnUsed();
}

// Takes its cases in the same order as IsRentNow, so that amount and kind agree: a house let for
// 120 gives 120 and true, one without tenant or advert that may be sold gives its worth and false.
int HouseMailbox::PriceNow() const {
    const auto& house = *HouseMarket::Instance->Find(houseNo);
    if (house.isGivenToTenant) return Engine::ToInt(house.tenantPrice);
    if (house.IsAdvertised()) return Engine::ToInt(house.onSalePrice);
    return Engine::ToInt(house.canOnlyBeLet ? house.evinKiraDegeri : house.evinDegeriInfoOnly);
}

bool HouseMailbox::IsRentNow() const {
    const auto& house = *HouseMarket::Instance->Find(houseNo);
    if (house.isGivenToTenant) return true;
    return house.IsAdvertised() ? !house.isForSale : house.canOnlyBeLet;
}

void HouseMailbox::Advertise(bool isForSale) {
    const int price = Dialogue().variables.Int("PlayerHousePrice");
    SetPrice("PlayerHousePrice", price);
    HouseMarket::Instance->Advertise(*HouseMarket::Instance->Find(houseNo), isForSale, price);
    TellWhoComes();
}

// Refresh follows through houseAdvertRemovedFromAd, which the market raises if the house was on
// offer.
void HouseMailbox::Withdraw() { HouseMarket::Instance->Withdraw(*HouseMarket::Instance->Find(houseNo)); }

}  // namespace Hollwick
