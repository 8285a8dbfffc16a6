#include "legacy/Game/House/PurchasableHouseData.h"

#include <algorithm>

#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {
namespace {

constexpr int NotForSale = 60;

}  // namespace

AIHouseSellData* PurchasableHouseData::GetHouse(int houseNo) const {
    const auto found = std::ranges::find(houses, houseNo, [](const auto& house) { return house->houseInfo.houseNo; });
    return found == houses.end() ? nullptr : found->get();
}

void PurchasableHouseData::CreateHouseDataIfNull(int houseNo, bool cannotBeSold) {
    auto* house = GetHouse(houseNo);
    if (!house) {
        house = houses.emplace_back(std::make_shared<AIHouseSellData>()).get();
        house->houseInfo.houseNo = houseNo;
        house->characterIndex = GameSettings::Instance->RandomPerson();
    }
    house->cannotBeSold = cannotBeSold;
}

void PurchasableHouseData::CheckData() {
    for (int houseNo = 41; houseNo <= 43; ++houseNo) CreateHouseDataIfNull(houseNo, false);
    for (int houseNo = 60; houseNo <= 79; ++houseNo) CreateHouseDataIfNull(houseNo, houseNo == NotForSale);
}

}  // namespace Hollwick
