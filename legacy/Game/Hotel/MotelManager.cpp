/*
 * Runs the motel's purchase, growth and daily routine on one saved record, and makes the scene
 * match it. Methods that change ownership or rooms alter the record first and then call
 * RefreshMotels, which derives rooms, walls, signs and the office lock from it and fires OnChanged
 * for the screens. Loading swaps the record, and OnGameLoad then brings the scene and the building
 * site into line.
 */
#include "legacy/Game/Hotel/MotelManager.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/BuildingHouse/MovePlayerClearOf.h"
#include "legacy/Game/Hotel/MotelRoomBuilding.h"
#include "legacy/Game/Hotel/Room.h"

namespace Hollwick::Motel {

using Engine::Random;
using Trekmont::WorldManagement::WorldManager;

void MotelManager::OnWake() {
    Instance = this;
    motelData->OnLoaded();
}

void MotelManager::OnEnable() {
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &MotelManager::OnGameLoad);
    WhileEnabled(WorldManager::ShopOpens, this, &MotelManager::ShopsOpen);
    RefreshMotels();
}

void MotelManager::OnGameLoad() {
    // Comes first because it gives the rooms their numbers, before they are told of the load.
    RefreshMotels();
    if (motelData->buildingNewMotelRoom) motelRoomBuilding->StartBuilding();
    else motelRoomBuilding->StopBuilding();
    for (const auto& room : modelSuiteList) room->OnGameLoaded();
}

void MotelManager::PurhaseMotel() {
    motelData->motelUnlockLevel = 0;
    motelData->motelPurchased = true;
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"Motel", "Bought"}, false);
    RefreshMotels();
}

void MotelManager::PurchaseNewMotelRoom() {
    motelData->buildingNewMotelRoom = true;
    // Must be set before StartBuilding, which draws the progress from it.
    motelData->buildTimer = MotelRoomBuilding::buildTimerStart;
    motelRoomBuilding->StartBuilding();
    constexpr float Site = 3.6f, Before = 5.6f;
    // Only now does the site stand at the new room's place, so the player is moved after it has
    // started.
    MovePlayerClearOf(motelRoomBuilding->Owner(), Site, Before);
    RefreshMotels();
}

const Customers& MotelManager::GetCustomer(int ID) const {
    const auto found = std::ranges::find(customersSettings, ID, &Customers::ID);
    return found == customersSettings.end() ? customersSettings.front() : *found;
}

// Can be repeated at will, as it only derives the scene from the record. With two finished rooms,
// rooms 1 and 2 are active and the sign at index 2 offers the third.
void MotelManager::RefreshMotels() {
    const auto& data = *motelData;
    const auto built = static_cast<std::size_t>(data.motelUnlockLevel);
    for (std::size_t i = 0; i < modelSuiteList.size(); ++i) {
        // Matches motelNo in the records, which is also counted from 1.
        modelSuiteList[i]->roomNo = static_cast<int>(i) + 1;
        modelSuiteList[i]->Owner().SetActive(i < built);
    }
    for (const auto& wall : {model_suite_left, model_suite_right}) wall->SetActive(built > 0);
    // Without a finished room, built - 1 would wrap around, and a level beyond the list has no
    // last room to place the wall by.
    if (built > 0 && built <= modelSuiteList.size()) {
        const auto& last = modelSuiteList[built - 1]->Owner();
        model_suite_right->SetPosition(last.PointToWorld({roomWidth / 2, 0, 0}));
    }
    motelBuySign->SetActive(!data.motelPurchased);
    officeDoor->SetIsLocked(!data.motelPurchased);
    officeDoor->SetDescriptionText(data.motelPurchased ? Engine::Wording() : Engine::Wording("Motel", "Still closed"));
    for (std::size_t i = 0; i < motelRoomSaleSigns.size(); ++i) {
        motelRoomSaleSigns[i]->SetActive(data.motelPurchased && !data.buildingNewMotelRoom && i == built);
    }
    OnChanged();
}

void MotelManager::ShopsOpen() {
    constexpr int DaysToAnInvoice = 4;
    for (const auto& room : modelSuiteList) room->UpdateDirtyInMorning();
    auto& data = *motelData;
    data.todaySpawnedCustomerCount = 0;
    // Openings are counted: the fourth one finds 3, makes it 4, writes the invoice and starts
    // again at 0.
    if (++data.passedDayCountForInvoice >= DaysToAnInvoice) {
        data.passedDayCountForInvoice = 0;
        Invoice invoice;
        invoice.invoiceCreatedDay = WorldManager::Instance->TotalDays();
        invoice.invoicePrice = CalculateInvoice();
        // Without staff and rooms the sum is 0, and no invoice is kept.
        if (invoice.invoicePrice > 0) data.invoices.push_back(invoice);
    }
    for (const auto& room : modelSuiteList) room->OnShopsOpen();
    OnChanged();
}

int MotelManager::CalculateInvoice() const {
    int sum = 0;
    for (const auto type : {WorkerType::Cleaner, WorkerType::Security, WorkerType::Reception})
        if (motelData->workersData.GetWorker(type).purchased) sum += Random::Range(15, 30);
    // One draw holds for all rooms, while each employee has their own. Staff at 20 and 25 and
    // three rooms at 70 make 45 + 210 = 255.
    return sum + static_cast<int>(motelData->motelRooms.size()) * Random::Range(50, 100);
}

void MotelManager::LoadMembers(const Engine::ValueList& members) {
    // A value of another type leaves the current record in place. References taken from Data()
    // before this belong to the old record.
    if (const auto loaded = members.at(0).AsRecord<MotelData>()) motelData = loaded;
    motelData->OnLoaded();
}

}  // namespace Hollwick::Motel
