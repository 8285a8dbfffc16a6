#include "content/town/TownSettings.h"

#include "content/town/HouseFurniture.h"
#include "content/town/HouseModels.h"
#include "content/town/HousePeople.h"
#include "content/town/Office.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Velmora {

std::shared_ptr<Hollwick::GameSettings> MakeTownSettings() {
    auto made = std::make_shared<Hollwick::GameSettings>();
    auto& settings = *made;
    settings.tabkablePeoplePrefabs = HousePeople();
    for (const auto& model : HouseModels()) settings.houseInfos.push_back(model.info);
    settings.houseFurnitureHolder = HouseFurniture();
    settings.officeWorkersHolder = OfficeStaff();
    settings.houseTypeStrings = {"1+1", "1+2", "1+3", "2+3", "2+5"};
    settings.houseSquareMeterStrings = {"100 m²", "145 m²", "160 m²", "175 m²", "200 m²", "300 m²", "350 m²", "560 m²"};

    // An owner is paid by the day, tenants pay every third day: what they pay more than three days is what letting
    // earns.
    settings.rentCollectionDay = 3;
    settings.comissionExpirationEndDay = 12;
    settings.gameDifficultySettingHolder.mediumDifficultySettings = {4.2f, 1.12f};
    settings.sellOfferRatio = settings.rentOfferRatio = 12;
    settings.sellPriceDifferenceRatio = settings.rentPriceDifferenceRatio = 15;
    settings.lawyerCasePrice = 450;
    return made;
}

}  // namespace Velmora
