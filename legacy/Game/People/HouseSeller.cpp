/*
 * Plays an owner who offers his house for sale or as a commission. SetupHouseSeller works out his
 * price and how far he can be beaten down, or Resume restores both from an earlier Deal; the
 * conversation then works on copies in the dialogue variables. A purchase, closing time and the
 * end of a talk all lead to DisableAfterConversion, which sends him away as soon as nobody talks
 * to him and he is either sold out or done for the day.
 */
#include "legacy/Game/People/HouseSeller.h"

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/Dialogue/DialogueInputFieldMoneyLimiter.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/House/SaleSign.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/Player/PlayerCharacter.h"
#include "legacy/Game/Player/PlayerStatsManager.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::Random;
using Engine::ToInt;
using Velmora::GAZumo;

void HouseSeller::SetupHouseSeller() {
    // houseNo and plot have to be set before this.
    auto& record = *PurchasableHouseData::Instance->GetHouse(houseNo);
    record.Guncelle(plot->HouseModel());
    const auto days = static_cast<float>(GameSettings::Instance->comissionExpirationEndDay);
    // A commission is priced for its whole term: 100 a day for 7 days makes 700.
    housePrice = IsComissionRent ? record.comissionRentPrice * days : record.buyPrice;
    // For a price of 1000 the limit lies between 700 and 950.
    bargainAcceptPrice = housePrice * Random::Range(0.7f, 0.95f);
    SetRandomDialogueConversation();
}

HouseSellerData HouseSeller::Deal() const {
    HouseSellerData deal;
    deal.houseNo = houseNo;
    deal.IsComissionRent = IsComissionRent;
    deal.housePrice = housePrice;
    deal.bargainAcceptPrice = bargainAcceptPrice;
    deal.madeBargainStat = madeBargainStat;
    return deal;
}

void HouseSeller::Resume(const HouseSellerData& deal) {
    houseNo = deal.houseNo;
    IsComissionRent = deal.IsComissionRent;
    housePrice = deal.housePrice;
    bargainAcceptPrice = deal.bargainAcceptPrice;
    madeBargainStat = deal.madeBargainStat;
    // This comes last because the texts depend on houseNo and IsComissionRent. The conversation
    // isn't part of the deal, so another variant may be drawn.
    SetRandomDialogueConversation();
}

void HouseSeller::SetRandomDialogueConversation() {
    SetDescriptionText({"Houses", "Owner", {housePeopleController->characterName, std::to_string(houseNo)}});
    // A man with a commission gets one of HouseSellerComissionMale00 to
    // HouseSellerComissionMale02, so conversations with these exact names are needed.
    dialogueSystemTrigger->conversation = std::string("HouseSeller") + (IsComissionRent ? "Comission" : "") +
                                          (housePeopleController->isMale ? "Male0" : "Female0") +
                                          std::to_string(Random::RangeInclusive(0, 2));
}

void HouseSeller::OnEnable() {
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopIsClosing, this, &HouseSeller::CloseForToday);
    WhileEnabled(Velmora::EventManager::PlayerPurchasedHouse, this, &HouseSeller::Sold);
}

// --- the conversation ---------------------------------------------------------------------------------------------

void HouseSeller::SetupDialogueEvents() {
    Offer("HousePurchaseCompleted", this, &HouseSeller::HousePurchaseCompleted);
    Offer("HouseSellerAskForDiscount", this, &HouseSeller::AskForDiscount);
}

void HouseSeller::SetDialogueVariables() {
    DialogueInputFieldMoneyLimiter::isHouseSeller = true;
    madeBargain = false;
    // The prices and HouseSellerMadeBargain must be set before Introduce, which shows PriceNow on
    // the card.
    SetPrice("HouseBuy_PlayerBargainPrice", 0);
    SetPrice("HouseBuyPrice", ToInt(housePrice));
    auto& variables = Dialogue().variables;
    // With trade at 0 a limit of 800 becomes 840, with trade at 1 it becomes 760. Only the
    // variable changes, so the factor doesn't add up over several talks.
    const float charm = 1.05f - 0.1f * PlayerCharacter::Traits().trade;
    variables.Set("HouseBuy_HouseSellerBargainAcceptPrice", static_cast<double>(bargainAcceptPrice * charm));
    variables.Set("HouseSellerMadeBargain", false);
    const char* kind = IsComissionRent ? "Comission" : "Sale";
    variables.Set("HouseSellerKind", Engine::Wording(kind));
    variables.Set("HouseSellerHeardOffers", madeBargainStat);
    variables.Set("ComissionDays", GameSettings::Instance->comissionExpirationEndDay);
    Introduce(PurchasableHouseData::Instance->GetHouse(houseNo)->houseInfo);
}

int HouseSeller::PriceNow() const {
    const auto& variables = Dialogue().variables;
    // The member madeBargain would not do here, since a mere offer sets it; this variable decides
    // which of the two prices counts.
    return variables.Int(variables.Bool("HouseSellerMadeBargain") ? "HouseBuy_PlayerBargainPrice" : "HouseBuyPrice");
}

void HouseSeller::AskForDiscount() {
    const int money = std::max(0, ToInt(Velmora::Game::PlayerDatabase::Instance()->money));
    const int offered = Dialogue().variables.Int("HouseBuy_PlayerBargainPrice");
    // Nobody can offer more than he has: 500 with 300 in the pocket becomes 300, and a debt counts
    // as 0.
    SetPrice("HouseBuy_PlayerBargainPrice", std::min(offered, money));
    madeBargain = madeBargainStat = true;
    GAZumo::SendEvent("NewHomeBargain");
}

void HouseSeller::HousePurchaseCompleted() {
    // isSold is left alone here; Sold sets it when PlayerPurchasedHouse reports the house.
    if (HouseMarket::Instance->TryBuy(houseNo, PriceNow(), IsComissionRent)) purchasedSound.Play2D();
}

void HouseSeller::Sold(int number) {
    // By then CloseForToday has already sent him off, and a second call would start another
    // sequence for him.
    const bool isOnHisWayHome = nightOn && !IsTalking();
    if (number != houseNo || isOnHisWayHome) return;
    isSold = true;
    // After closing time the sign has been hidden and stays so.
    if (!nightOn) plot->saleSign->Show(SaleSign::Board::Sold);
    DisableAfterConversion();
}

void HouseSeller::OnConversationOver() {
    DialogueInputFieldMoneyLimiter::isHouseSeller = false;
    // DisableAfterConversion does nothing during a talk, so the talk has to end first. This is
    // also where somebody leaves whose house was sold, or whose day ended, in the middle of it.
    StopTalk();
    if (madeBargain) PlayerStatsManager::Instance->CountBargain(isSold);
    if (madeBargain && !isSold) GAZumo::SendEvent("NewHomeBargainFail");
    DisableAfterConversion();
}

// --- the evening --------------------------------------------------------------------------------------------------

void HouseSeller::CloseForToday() {
    nightOn = true;
    if (!isSold) plot->saleSign->Hide();
    DisableAfterConversion();
}

void HouseSeller::DisableAfterConversion() {
    if (!IsTalking() && (nightOn || isSold)) GoToExitWithNavmesh();
}

void HouseSeller::GoToExitWithNavmesh() {
    DisableInteract();
    // If the house is still his, he goes in at the door; otherwise he leaves the town.
    Leave(!isSold);
}

}  // namespace Hollwick
