/*
 * Ties one plot of the town to the record of its house, and puts a person at its door. On waking,
 * a plot joins the manager's list and writes its own model, number, district and distances into
 * the record, so of the earlier houseInfo only the dirt survives. Later GenerateHouseSeller or
 * GenerateTenant picks a character, lets Setup replace whoever stood there, and fills in the new
 * person's component.
 */
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"

#include <span>

#include "engine/core/Random.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseModel_Features.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/House/SaleSign.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/People/HouseSeller.h"
#include "legacy/Game/People/Tenant.h"

namespace Hollwick {

void HouseOwnerSpawnPoint::OnWake() {
    // The manager sets Instance in its own OnWake, so it has to wake before the plots.
    HouseOwnerSpawnManager::Instance->RegisterHouseSeller(*this);
    if (signNumberText) signNumberText->SetText(std::to_string(houseNo));
    auto* house = PurchasableHouseData::Instance->GetHouse(houseNo);
    if (!house) return;
    // Read first, because assigning the whole houseInfo below replaces it with the model's
    // defaults. SetDirt puts it back at the end.
    const int dirt = house->houseInfo.dirtyPlaces;  // may come from a saved game
    house->houseModelIndex = HouseModel();
    house->houseInfo = GameSettings::Instance->houseInfos.at(static_cast<std::size_t>(HouseModel()));
    house->houseInfo.houseNo = houseNo;
    house->houseInfo.districtName = districtName;
    house->houseInfo.distanceToSchool = distanceToSchool;
    house->houseInfo.distanceToCity = distanceToCity;
    if (isFurnished) house->houseInfo.furnished = HouseFurnitureStatus::Furnitured;
    house->houseInfo.SetDirt(dirt);
}

void HouseOwnerSpawnPoint::OnDestroy() {
    if (HouseOwnerSpawnManager::Instance) HouseOwnerSpawnManager::Instance->RemoveHouseSeller(*this);
}

int HouseOwnerSpawnPoint::HouseModel() const { return static_cast<int>(houseModelFeatures->houseModelType); }

Engine::SceneObject& HouseOwnerSpawnPoint::Setup(const Engine::Template& person, PeopleType type) {
    // The earlier person goes first, so that a plot never has two.
    if (people) people->Destroy();
    auto& made = person.Make(houseOwnerSpawnPoint->Position(), houseOwnerSpawnPoint->Rotation());
    people = made;
    made.Get<HousePeopleController>()->Setup(type);
    return made;
}

void HouseOwnerSpawnPoint::GenerateHouseSeller(const HouseSellerData* earlier) {
    const auto& house = *PurchasableHouseData::Instance->GetHouse(houseNo);
    const auto& prefabs = GameSettings::Instance->tabkablePeoplePrefabs;
    // The remainder keeps the index inside the list: 7 with 5 prefabs gives 2. The list mustn't be
    // empty.
    const auto& person = *prefabs.at(static_cast<std::size_t>(house.characterIndex) % prefabs.size());
    auto& seller = *Setup(person, PeopleType::HouseSeller).Get<HouseSeller>();
    seller.plot = *this;
    if (earlier) {
        seller.Resume(*earlier);
    } else {
        seller.houseNo = houseNo;
        // With a share of 0.95 the draw has to reach 0.05, so about 95 of 100 new offers are to
        // let. A resumed offer skips this draw.
        seller.IsComissionRent = Engine::Random::Range(0.0f, 1.0f) >= 1 - comissionShare;
        seller.SetupHouseSeller();
    }
    saleSign->Show(seller.IsComissionRent ? SaleSign::Board::Rent : SaleSign::Board::Sale);
}

void HouseOwnerSpawnPoint::GenerateTenant() {
    const auto house = HouseMarket::Instance->Find(houseNo);
    const auto& prefabs = GameSettings::Instance->tabkablePeoplePrefabs;
    const auto& person = *prefabs.at(static_cast<std::size_t>(house->tenantedCharacterIndex) % prefabs.size());
    auto& tenant = *Setup(person, PeopleType::Tenant).Get<Tenant>();
    tenant.houseNo = houseNo;
    tenant.plot = *this;
    tenant.playerHouse = house;
    // The type was cleared if the tenant was given more time.
    if (house->tenantType == TenantType::None) house->tenantType = tenant.housePeopleController->tenantType;
    // Number, plot, record and type must be filled in by now. Listeners hear of the tenant only
    // after his setup.
    tenant.Setup();
    HouseOwnerSpawnManager::OnTenantSpawned();
}

std::vector<TenantType> HouseOwnerSpawnPoint::GetSelectedFlagsArray(int selectedFlags) {
    std::vector<TenantType> selected;
    for (const auto type : {TenantType::Normal, TenantType::Rascal, TenantType::Reserved, TenantType::Greedy})
        if (selectedFlags & static_cast<int>(type)) selected.push_back(type);
    return selected;
}

// The empty case is caught first, since there would be nothing to pick from.
TenantType HouseOwnerSpawnPoint::GetRandomSelectedFlags(int selectedFlags) {
    const auto selected = GetSelectedFlagsArray(selectedFlags);
    return selected.empty() ? TenantType::None : Engine::Random::Pick(std::span(selected));
}

}  // namespace Hollwick
