/*
 * Sets up and saves the record of a house in the town. Guncelle takes the equipment from the
 * house's model, while SetNewRandomHouseSellPrice leaves the house unfurnished, and both then draw
 * new prices. Reset only clears the purchase and building state and changes the owner, leaving the
 * prices alone.
 */
#include "legacy/Game/House/AIHouseSellData.h"

#include "engine/core/Random.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseTransactionType.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

void AIHouseSellData::Guncelle(int houseID) {
    const auto& model = GameSettings::Instance->houseInfos.at(houseID);
    houseInfo.furnished = model.furnished;
    houseInfo.haveGarage = model.haveGarage;
    Price(houseID);
}

void AIHouseSellData::SetNewRandomHouseSellPrice(int houseID) {
    houseInfo.furnished = HouseFurnitureStatus::NotFurnitured;
    Price(houseID);
}

void AIHouseSellData::Price(int houseID) {
    // A value of 1000 ends up between 900 and 1100. Each call draws anew, so the sale price and
    // the rent can stray in different directions.
    const auto near = [](float price) { return price + price * Engine::Random::Range(-0.1f, 0.1f); };
    buyPrice = near(HouseMarket::PriceOf(HouseTransactionType::Sell, houseID, houseInfo.Dirt()));
    comissionRentPrice = near(HouseMarket::PriceOf(HouseTransactionType::Rent, houseID, houseInfo.Dirt()));
}

void AIHouseSellData::Reset() {
    purchased = isBuilded = false;
    characterIndex = PurchasableHouseData::Instance->NewOwner();
    // Goes back to the name of the new owner's face, since an earlier name would belong to
    // somebody else.
    characterNameIndex = -1;
}

void AIHouseSellData::Visit(Engine::Fields& fields) {
    fields("buyPrice", buyPrice)("comissionRentPrice", comissionRentPrice)("purchased", purchased);
    fields("isBuildableHouse", isBuildableHouse)("isBuilded", isBuilded)("cannotBeSold", cannotBeSold);
    fields("houseInfo", houseInfo)("characterIndex", characterIndex);
    fields("houseModelIndex", houseModelIndex)("characterNameIndex", characterNameIndex);
    fields("isNew", isNew);
}

}  // namespace Hollwick
