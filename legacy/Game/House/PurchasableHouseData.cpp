#include "legacy/Game/House/PurchasableHouseData.h"

#include <algorithm>
#include <utility>

#include "engine/core/Random.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {
namespace {

constexpr int NotForSale = 60;

int NumberOf(const std::shared_ptr<AIHouseSellData>& house) { return house->houseInfo.houseNo; }

}  // namespace

AIHouseSellData* PurchasableHouseData::GetHouse(int houseNo) const {
    const auto found = std::ranges::find(houses, houseNo, NumberOf);
    return found == houses.end() ? nullptr : found->get();
}

void PurchasableHouseData::SetHouse(std::shared_ptr<AIHouseSellData> house) {
    const auto found = std::ranges::find(houses, NumberOf(house), NumberOf);
    if (found == houses.end()) houses.push_back(std::move(house));
    else *found = std::move(house);
}

void PurchasableHouseData::CreateHouseDataIfNull(int houseNo, bool cannotBeSold) {
    auto* house = GetHouse(houseNo);
    if (!house) {
        house = houses.emplace_back(std::make_shared<AIHouseSellData>()).get();
        house->houseInfo.houseNo = houseNo;
        house->characterIndex = GameSettings::Instance->RandomPerson();
        // Nobody has cleaned for a while.
        house->houseInfo.SetDirt(Engine::Random::Range(0, HouseInfo::Bugs) | HouseInfo::Bugs | 1);
    }
    house->cannotBeSold = cannotBeSold;
}

void PurchasableHouseData::CheckData() {
    for (int houseNo = 41; houseNo <= 43; ++houseNo) CreateHouseDataIfNull(houseNo, false);
    for (int houseNo = 60; houseNo <= 79; ++houseNo) CreateHouseDataIfNull(houseNo, houseNo == NotForSale);
}

}  // namespace Hollwick
