/*
 * Keeps one record per house number in a plain list, found by linear search. CheckData creates the
 * records that are missing, and NewOwner gives each of them an owner; ResetData turns the existing
 * records back into plain ones and ends with the same check. SetHouse alone raises OnHouseSet, so
 * listeners don't hear of houses that are created or reset.
 */
#include "legacy/Game/House/PurchasableHouseData.h"

#include <algorithm>
#include <array>
#include <numeric>
#include <span>
#include <utility>

#include "engine/core/Random.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {
namespace {

constexpr int NotForSale = 60;

int NumberOf(const std::shared_ptr<AIHouseSellData>& house) { return house->houseInfo.houseNo; }

}  // namespace

// The pointer is borrowed from the list. SetHouse and ResetData replace records, so don't keep it
// across them.
AIHouseSellData* PurchasableHouseData::GetHouse(int houseNo) const {
    const auto found = std::ranges::find(houses, houseNo, NumberOf);
    return found == houses.end() ? nullptr : found->get();
}

int PurchasableHouseData::GetHouseIndex(int houseNo) const {
    const auto found = std::ranges::find(houses, houseNo, NumberOf);
    return found == houses.end() ? -1 : static_cast<int>(found - houses.begin());
}

void PurchasableHouseData::SetHouse(std::shared_ptr<AIHouseSellData> house) {
    // Read first, because the move below empties the pointer and the event still needs the number.
    const int houseNo = NumberOf(house);
    const auto found = std::ranges::find(houses, houseNo, NumberOf);
    if (found == houses.end()) houses.push_back(std::move(house));
    else *found = std::move(house);
    OnHouseSet(houseNo);
}

int PurchasableHouseData::NewOwner() const {
    std::vector<int> people(GameSettings::Instance->tabkablePeoplePrefabs.size());
    std::iota(people.begin(), people.end(), 0);
    for (const auto& house : houses) {
        const auto let = std::dynamic_pointer_cast<PlayerHouses>(house);
        // A let house takes its tenant off the list, any other house its owner.
        std::erase(people, let && let->isGivenToTenant ? let->tenantedCharacterIndex : house->characterIndex);
    }
    // Owners whose house is let on commission are passed over too, unless nobody else remains.
    // With 3 and 4 left and 3 such an owner, 4 is picked; with only 3 left, others is empty and 3
    // is picked after all.
    auto others = people;
    for (const auto& house : houses) {
        const auto let = std::dynamic_pointer_cast<PlayerHouses>(house);
        if (let && let->isGivenToTenant && let->isComissionRent) std::erase(others, let->characterIndex);
    }
    if (!others.empty()) people = others;
    // When everybody has a house, anybody may get another one.
    return people.empty() ? GameSettings::Instance->RandomPerson() : Engine::Random::Pick(std::span(people));
}

void PurchasableHouseData::CreateHouseDataIfNull(int houseNo, bool cannotBeSold) {
    auto* house = GetHouse(houseNo);
    if (!house) {
        // Chosen before the record joins the list, or NewOwner would count the new record's own
        // characterIndex as taken.
        const int owner = NewOwner();
        house = houses.emplace_back(std::make_shared<AIHouseSellData>()).get();
        house->houseInfo.houseNo = houseNo;
        house->characterIndex = owner;
        // It hasn't been cleaned for a while.
        house->houseInfo.SetDirt(Engine::Random::RangeInclusive(0, HouseInfo::AllPlaces) | HouseInfo::Bugs | 1);
    }
    // Also set on records that already existed, so a loaded one follows CheckData's rule.
    house->cannotBeSold = cannotBeSold;
}

void PurchasableHouseData::CheckData() {
    for (int houseNo = 41; houseNo <= 43; ++houseNo) CreateHouseDataIfNull(houseNo, false);
    for (int houseNo = 60; houseNo <= 79; ++houseNo) CreateHouseDataIfNull(houseNo, houseNo == NotForSale);
}

void PurchasableHouseData::ResetData() {
    constexpr std::array Plots{17, 20, 36};
    for (auto& house : houses) {
        house = std::make_shared<AIHouseSellData>(*house);  // drops the player's part of the record
        house->Reset();
        // Marks only plots that are in the list already, since CheckData doesn't create these
        // numbers.
        if (std::ranges::count(Plots, NumberOf(house))) house->isBuildableHouse = true;
    }
    CheckData();
}

}  // namespace Hollwick
