/*
 * Decides which houses have their owner at the door on a given day, and has the plots create
 * owners and tenants. Plots register themselves and are found by house number. When the shops
 * open, SpawnOwners draws the houses for sale and keeps their numbers in
 * activeHouseSellerHouseIndex; buying a house removes its number, and closing time clears the
 * list. Saving stores the deals of the sellers in that list. Loading happens in two steps:
 * LoadMembers keeps the deals aside, and GameLoaded puts the people back.
 */
#include "legacy/Game/House/HouseOwnerSpawnManager.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/RecordList.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Managers/ShopHours.h"
#include "legacy/Game/People/HouseSeller.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::Random;
using Trekmont::WorldManagement::WorldManager;

void HouseOwnerSpawnManager::OnEnable() {
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &HouseOwnerSpawnManager::GameLoaded);
    WhileEnabled(WorldManager::ShopOpens, this, &HouseOwnerSpawnManager::SpawnOwners);
    WhileEnabled(WorldManager::ShopIsClosing, this, &HouseOwnerSpawnManager::ShopClosed);
    // Otherwise a house that the player has just got would still count as one with a seller.
    WhileEnabled(Velmora::EventManager::PlayerPurchasedHouse,
                 [this](int houseNo) { std::erase(activeHouseSellerHouseIndex, houseNo); });
}

// --- the plots ----------------------------------------------------------------------------------------------------

void HouseOwnerSpawnManager::RegisterHouseSeller(HouseOwnerSpawnPoint& plot) {
    // A plot that registers again is not added twice.
    if (std::ranges::find(houseOwnerSpawnPoints, &plot) == houseOwnerSpawnPoints.end())
        houseOwnerSpawnPoints.emplace_back(plot);
}

void HouseOwnerSpawnManager::RemoveHouseSeller(const HouseOwnerSpawnPoint& plot) {
    std::erase_if(houseOwnerSpawnPoints, [&plot](const auto& known) { return known == &plot; });
}

// Passes over references that have become empty. Returns null if no plot has that number.
HouseOwnerSpawnPoint* HouseOwnerSpawnManager::GetHouseOwnerSpawnPoint(int houseNo) const {
    for (const auto& plot : houseOwnerSpawnPoints) {
        if (plot && plot->houseNo == houseNo) return plot.Get();
    }
    return nullptr;
}

// --- a day --------------------------------------------------------------------------------------------------------

void HouseOwnerSpawnManager::SpawnOwners() {
    // Draws first, as the loop below goes by the new list. The draw takes houses with a plot only,
    // so the lookup there finds one.
    ActiveRandomHouseSellers();
    for (const int houseNo : activeHouseSellerHouseIndex) GetHouseOwnerSpawnPoint(houseNo)->GenerateHouseSeller();
    ActiveTenantPeoples();
}

void HouseOwnerSpawnManager::ActiveTenantPeoples() const {
    for (const auto& house : HouseMarket::Instance->Houses()) {
        if (house->isGivenToTenant) GetHouseOwnerSpawnPoint(house->houseInfo.houseNo)->GenerateTenant();
    }
}

// A save made between closing and the next opening therefore has no sellers.
void HouseOwnerSpawnManager::ShopClosed() { activeHouseSellerHouseIndex.clear(); }

bool HouseOwnerSpawnManager::IsActive(int houseNo) const {
    return std::ranges::count(activeHouseSellerHouseIndex, houseNo) > 0;
}

// Puts the house on the day's list and makes sure that its owner is a usable character. Changes of
// characterIndex go into the house's record, so they last beyond this day.
void HouseOwnerSpawnManager::Activate(AIHouseSellData& house) {
    const int people = static_cast<int>(GameSettings::Instance->tabkablePeoplePrefabs.size());
    activeHouseSellerHouseIndex.push_back(house.houseInfo.houseNo);
    // Replaces an index beyond the list of people. With 20 people the new one is from 0 to 16;
    // with four or fewer it is 0.
    if (house.characterIndex >= people) house.characterIndex = Random::RangeInclusive(0, std::max(0, people - 4));
    const auto isRentedByOwner = [&house](const auto& other) {
        return other->isGivenToTenant && other->tenantedCharacterIndex == house.characterIndex;
    };
    // Or he would stand at two doors.
    if (std::ranges::any_of(HouseMarket::Instance->Houses(), isRentedByOwner))
        house.characterIndex = PurchasableHouseData::Instance->NewOwner();
}

// Offers 9 to 12 random houses, or all candidates if there are fewer. Up to and including day 4,
// as many as three small ones are added, so that there can be 15.
void HouseOwnerSpawnManager::ActiveRandomHouseSellers() {
    constexpr int FirstDays = 4, SmallOnes = 3;
    activeHouseSellerHouseIndex.clear();
    std::vector<AIHouseSellData*> candidates;
    for (const auto& house : PurchasableHouseData::Instance->houses) {
        const bool isOffered = !house->purchased && !house->isBuildableHouse && !house->cannotBeSold;
        if (isOffered && GetHouseOwnerSpawnPoint(house->houseInfo.houseNo)) candidates.push_back(house.get());
    }
    // After the shuffle, taking the first ones is a random draw without repeats.
    Random::Shuffle(candidates);
    const auto count = std::min<std::size_t>(candidates.size(), Random::RangeInclusive(9, 12));
    for (std::size_t i = 0; i < count; ++i) Activate(*candidates[i]);

    if (WorldManager::Instance->TotalDays() > FirstDays) return;
    // Sorting is possible now because the draw is done. Being stable, it leaves houses of equal
    // size in their shuffled order, so the additions vary too.
    std::ranges::stable_sort(candidates, {}, [](const auto* house) { return house->houseInfo.gross; });
    int added = 0;
    for (auto* house : candidates) {
        const auto gross = house->houseInfo.gross;
        const bool isSmall = gross == HouseScuareMeter::Yuz || gross == HouseScuareMeter::IkiYuz;
        // Without the check for active houses, one that was drawn above could be listed twice.
        if (!isSmall || IsActive(house->houseInfo.houseNo)) continue;
        Activate(*house);
        if (++added == SmallOnes) break;
    }
}

// --- saved --------------------------------------------------------------------------------------------------------

Engine::ValueList HouseOwnerSpawnManager::SaveMembers() {
    Engine::ValueList sellers;
    for (const int houseNo : activeHouseSellerHouseIndex) {
        const auto& person = GetHouseOwnerSpawnPoint(houseNo)->people;
        const auto* seller = person ? person->Get<HouseSeller>() : nullptr;
        // Numbers whose plot has no person, or a person who isn't a seller, are left out of the
        // save.
        if (seller) sellers.emplace_back(std::make_shared<HouseSellerData>(seller->Deal()));
    }
    return {sellers};
}

void HouseOwnerSpawnManager::LoadMembers(const Engine::ValueList& members) {
    // Just copies the deals; the people are created in GameLoaded.
    loaded.clear();
    for (const auto& seller : Engine::RecordsOf<HouseSellerData>(members.at(0))) loaded.push_back(*seller);
}

/// People stand where they stood, and ask the same prices.
void HouseOwnerSpawnManager::GameLoaded() {
    activeHouseSellerHouseIndex.clear();
    // Takes the deals out of the member, so that they are used once. They last until the end of
    // the loop, which matters because the plot gets a pointer to them.
    for (const auto& seller : std::exchange(loaded, {})) {
        auto* plot = GetHouseOwnerSpawnPoint(seller.houseNo);
        // A deal for a house without a plot is dropped.
        if (!plot) continue;
        activeHouseSellerHouseIndex.push_back(seller.houseNo);
        plot->GenerateHouseSeller(&seller);
    }
    // If the shops are closed, the tenants appear with SpawnOwners at the next opening.
    if (ShopHours::AreOpen()) ActiveTenantPeoples();
}

}  // namespace Hollwick
