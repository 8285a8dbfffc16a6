/*
 * Runs a collector's meeting with the player. As the dialogue is prepared, CollectRent sorts the
 * houses on his round into those that pay and those that don't, and adds up the money. These lists
 * and the total then stay fixed until the player answers; only taking the money marks the rents as
 * paid, while either answer sends him home. Collectors share activeTenantList, which steers later
 * ones to other houses. SetupRentCollector must come first, as his record is found by index.
 */
#include "legacy/Game/OfficeWorker/RentCollector.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/OfficeWorker/OfficeBooks.h"
#include "legacy/Game/People/GoAndVanish.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/Utility/GameUtility.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Engine::Colour;
using Velmora::GameUtility;

void RentCollector::SetupRentCollector(int newInPlayerDataIndex, Engine::SceneObject& exitPoint) {
    // Must be set before Data() is called below, which looks up the record by this index.
    inPlayerDataIndex = newInPlayerDataIndex;
    ExitPoint = exitPoint;
    SetDescriptionText(NameOf(Data().rentCollectorNameIndex));
}

Engine::Wording RentCollector::NameOf(int nameIndex) const {
    constexpr int FirstName = 15;  // earlier names belong to neighbours, who may be his next visit
    // A man with name index 2 gets the key NPCMale17.
    return {"PlayerNameTable", (isMale ? "NPCMale" : "NPCFemale") + std::to_string(FirstName + nameIndex)};
}

void RentCollector::OnEnable() {
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopOpens, this, &RentCollector::TurnOffIfActiveWhenWakeUp);
}

// Those still waiting are left alone here; the spawner replaces them when the staff is set up for
// the day.
void RentCollector::TurnOffIfActiveWhenWakeUp() {
    if (!IsWaiting()) Owner().Destroy();
}

// Looked up on every call rather than kept, since hiring or dismissing can move the records in the
// vector. An index past the end throws.
RentCollectorData& RentCollector::Data() const {
    return OfficeBooks::Instance->workers.rentCollectorData.at(static_cast<std::size_t>(inPlayerDataIndex));
}

void RentCollector::SetupDialogueEvents() {
    Offer("RentCollectorCollectRent", this, &RentCollector::RentCollectorCollectRent);
    Offer("RentCollectorDismiss", this, &RentCollector::RentCollectorDismiss);
}

void RentCollector::SetDialogueVariables() {
    // Must come first, because the variables below are read from the lists it fills.
    CollectRent();
    Dialogue().actors["RentCollector"] = DescriptionText();
    auto& variables = Dialogue().variables;
    const bool hasPaid = !takedMoneyFromRentList.empty(), hasNotPaid = !tenantNotGiveRentList.empty();
    variables.Set("RentCollectorNoHaveHouseInRent", !hasPaid && !hasNotPaid);
    variables.Set("RentCollectorHasNotPayRent", hasNotPaid);
    variables.Set("RentCollectorHaveCollectedHouse", hasPaid);
    variables.Set("RentCollectorCollectedHouseNumbers", Numbers(takedMoneyFromRentList, Colour::FromHex("#FFEB04FF")));
    variables.Set("RentCollectorNotPayHouseNumbers", Numbers(tenantNotGiveRentList, Colour::FromHex("#FF0000FF")));
    variables.Set("RentCollectorEarnenMoney",
                  GameUtility::ConvertToDialoguePriceText(static_cast<float>(totalCollectedRentPrice)));
}

// Worked out afresh on each call, so rents paid in the meantime drop out. If houses 3, 5 and 8 owe
// rent, 3 is in activeTenantList and his limit is 2, the order becomes 5, 8, 3 and he visits 5 and
// 8.
RentCollector::Houses RentCollector::Visited() const {
    auto owing = HouseMarket::Instance->Houses();
    std::erase_if(owing, [](const auto& house) { return !house->OwedRent(); });
    std::ranges::stable_partition(
        owing, [](const auto& house) { return std::ranges::count(*activeTenantList, house->houseInfo.houseNo) == 0; });
    // A negative limit counts as 0; cast directly to an unsigned size, it would become huge and
    // lift the limit.
    owing.resize(std::min(owing.size(), static_cast<std::size_t>(std::max(0, Data().collectRentCountInDay))));
    return owing;
}

bool RentCollector::Pays(const std::shared_ptr<PlayerHouses>& house) {
    return house->tenantType != TenantType::Rascal && !house->givenToTheCase && !house->IsGivenTime();
}

void RentCollector::ShowWhetherHeHasMoney() {
    // Uses the same round and the same test as CollectRent, so the sign agrees with what he would
    // hand over.
    if (indicator) indicator->SetActive(std::ranges::any_of(Visited(), Pays));
}

void RentCollector::CollectRent() {
    takedMoneyFromRentList.clear();
    tenantNotGiveRentList.clear();
    totalCollectedRentPrice = 0;
    auto& visited = Data().selectedHouseNumbers;
    // Filled anew for each conversation, so talking to him twice doesn't list a house twice.
    visited.clear();
    for (const auto& house : Visited()) {
        const bool pays = Pays(house);
        visited.push_back(house->houseInfo.houseNo);
        (pays ? takedMoneyFromRentList : tenantNotGiveRentList).push_back(house);
        // Added up now, while the rent is still owed; the player later receives exactly this sum.
        if (pays) totalCollectedRentPrice += house->OwedRent();
    }
}

Engine::Wording RentCollector::Numbers(const Houses& houses, const Colour& colour) {
    std::string numbers;
    for (const auto& house : houses)
        numbers += (numbers.empty() ? "" : ", ") + std::to_string(house->houseInfo.houseNo);
    return GameUtility::SetColor(numbers, colour);
}

void RentCollector::RentCollectorCollectRent() {
    for (const auto& house : takedMoneyFromRentList) {
        house->PaidAllRent();
        const auto* plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(house->houseInfo.houseNo);
        // The tenant's own sign goes out as well, if anybody is there, since his rent is settled.
        if (plot->people) plot->people->Get<HousePeopleController>()->ShowIndicator(false);
    }
    // A round without money earns no skill point.
    if (totalCollectedRentPrice > 0) {
        Velmora::Game::PlayerDatabase::Instance()->UpdatePocketMoneyCount(totalCollectedRentPrice, true);
        SkillTree::AddNewSkillPoint(SkillPointType::CollectedRent);
    }
    Data().selectedHouseNumbers.clear();
    GoToExit();
}

void RentCollector::GoToExit() {
    Data().playerTakeMoneyToday = true;  // set even without money: the player has talked to him
    // Done only as he leaves, so his own round isn't reordered while he waits.
    for (const auto& house : tenantNotGiveRentList) activeTenantList->push_back(house->houseInfo.houseNo);
    if (IsTalking()) StopTalk();
    // From here IsWaiting() is false, so the spawner neither destroys him on his way out nor
    // updates his sign.
    DisableInteract();
    StartSequence(Leave());
}

void RentCollector::OnConversationOver() {
    StopTalk();
    // Without nightOn, the end of a talk alone doesn't send him away; that takes one of the two
    // answers.
    if (!nightOn) return;
    DisableInteract();
    StartSequence(Leave());
}

Engine::Sequence RentCollector::Leave() {
    co_await Engine::Seconds(1);
    // The spawner no longer looks after his sign, so it must be put out here.
    if (indicator) indicator->SetActive(false);
    co_await GoAndVanish(Owner(), ExitPoint);
}

}  // namespace Hollwick
