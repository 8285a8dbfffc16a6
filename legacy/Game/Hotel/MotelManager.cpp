#include "legacy/Game/Hotel/MotelManager.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/BuildingHouse/BuildProgress.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick::Motel {

using Engine::Random;
using Trekmont::WorldManagement::WorldManager;

namespace {

constexpr float BuildDays = 1, RoomHeight = 3.4f;

}  // namespace

void MotelManager::OnWake() {
    Instance = this;
    motelData->OnLoaded();
}

void MotelManager::OnEnable() {
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, [this] {
        RefreshMotels();
        for (const auto& room : modelSuiteList) room->OnGameLoaded();
    });
    WhileEnabled(WorldManager::ShopOpens, this, &MotelManager::ShopsOpen);
    RefreshMotels();
}

void MotelManager::PurhaseMotel() {
    motelData->motelUnlockLevel = 0;
    motelData->motelPurchased = true;
    RefreshMotels();
}

void MotelManager::PurchaseNewMotelRoom() {
    motelData->buildingNewMotelRoom = true;
    motelData->buildTimer = BuildDays;
    RefreshMotels();
}

void MotelManager::OnFrame() {
    const auto* clock = WorldManager::Instance.Get();
    if (!motelData->buildingNewMotelRoom || !clock) return;
    motelData->buildTimer -= clock->GetTimeIncrementPerSecond() * Engine::Time::Delta();
    if (motelData->buildTimer <= 0) return CompleteBuilding();
    const float done = std::clamp(1 - motelData->buildTimer / BuildDays, 0.0f, 1.0f);
    progress->Show(done);
    risingRoom->SetLocalPosition({0, RoomHeight * (done - 1), 0});
}

void MotelManager::CompleteBuilding() {
    motelData->buildingNewMotelRoom = false;
    MotelRoomData room;
    room.motelNo = ++motelData->motelUnlockLevel;
    motelData->motelRooms.push_back(room);
    Velmora::GAZumo::SendEvent("MotelRoomBuildCompleted");
    RefreshMotels();
}

void MotelManager::RefreshMotels() {
    const auto& data = *motelData;
    const auto built = static_cast<std::size_t>(data.motelUnlockLevel);
    for (std::size_t i = 0; i < modelSuiteList.size(); ++i) {
        modelSuiteList[i]->roomNo = static_cast<int>(i) + 1;
        modelSuiteList[i]->Owner().SetActive(i < built);
    }
    motelBuySign->SetActive(!data.motelPurchased);
    for (std::size_t i = 0; i < motelRoomSaleSigns.size(); ++i) {
        motelRoomSaleSigns[i]->SetActive(data.motelPurchased && !data.buildingNewMotelRoom && i == built);
    }
    site->SetActive(data.buildingNewMotelRoom);
    if (data.buildingNewMotelRoom && built < modelSuiteList.size()) {
        site->SetPose(modelSuiteList[built]->Owner().Position(), modelSuiteList[built]->Owner().Rotation());
    }
    OnChanged();
}

void MotelManager::ShopsOpen() {
    constexpr int DaysToAnInvoice = 4;
    for (const auto& room : modelSuiteList) room->UpdateDirtyInMorning();
    auto& data = *motelData;
    data.todaySpawnedCustomerCount = 0;
    if (++data.passedDayCountForInvoice >= DaysToAnInvoice) {
        data.passedDayCountForInvoice = 0;
        Invoice invoice;
        invoice.invoiceCreatedDay = WorldManager::Instance->TotalDays();
        invoice.invoicePrice = CalculateInvoice();
        if (invoice.invoicePrice > 0) data.invoices.push_back(invoice);
    }
    for (const auto& room : modelSuiteList) room->OnShopsOpen();
    OnChanged();
}

int MotelManager::CalculateInvoice() const {
    int sum = 0;
    for (const auto type : {WorkerType::Cleaner, WorkerType::Security, WorkerType::Reception})
        if (motelData->IsHired(type)) sum += Random::Range(15, 30);
    return sum + static_cast<int>(motelData->motelRooms.size()) * Random::Range(50, 100);
}

void MotelManager::LoadMembers(const Engine::ValueList& members) {
    if (const auto loaded = members.at(0).AsRecord<MotelData>()) motelData = loaded;
    motelData->OnLoaded();
}

}  // namespace Hollwick::Motel
