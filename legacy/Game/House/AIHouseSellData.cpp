#include "legacy/Game/House/AIHouseSellData.h"

#include "engine/core/Random.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/CustomerSpawner.h"

namespace Hollwick {

void AIHouseSellData::Guncelle(int houseID) {
    const auto& model = GameSettings::Instance->houseInfos.at(houseID);
    houseInfo.furnished = model.furnished;
    houseInfo.haveGarage = model.haveGarage;
    const auto near = [](float price) { return price + price * Engine::Random::Range(-0.1f, 0.1f); };
    buyPrice = near(CustomerSpawner::GetHousePrice(HouseTransactionType::Sell, houseID, houseInfo.cleanPercent));
    comissionRentPrice =
        near(CustomerSpawner::GetHousePrice(HouseTransactionType::Rent, houseID, houseInfo.cleanPercent));
}

void AIHouseSellData::Visit(Engine::Fields& fields) {
    fields("buyPrice", buyPrice)("comissionRentPrice", comissionRentPrice)("purchased", purchased);
    fields("isBuildableHouse", isBuildableHouse)("isBuilded", isBuilded)("cannotBeSold", cannotBeSold);
    fields("houseInfo", houseInfo)("characterIndex", characterIndex);
}

}  // namespace Hollwick
