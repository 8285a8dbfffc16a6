/*
 * Brings motel guests one at a time on a timer. When the wait is over, OnFrame checks the hour and
 * the day's allowance, and TrySpawnNewCustomer then looks for a free room and a place to appear. A
 * guest who checks in adds to the motel's income and to today's count, which uses up the
 * allowance.
 */
#include "legacy/Game/Hotel/CustomerSpawner.h"

#include <algorithm>
#include <span>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/Utility/ExtensionMethods.h"

namespace Hollwick::Motel {

using Engine::Random;

void CustomerSpawner::WaitFor(float seconds) {
    spawnTime = seconds;
    time = 0;
}

void CustomerSpawner::OnFrame() {
    constexpr float NoRooms = 20, TryAgain = 5, LastHour = 17;
    auto& data = MotelManager::Instance->Data();
    if (!data.motelPurchased) return;
    time += Engine::Time::Delta();
    if (time <= spawnTime) return;
    if (data.motelRooms.empty()) return WaitFor(NoRooms);
    // Set before the checks, so that a late hour or a used-up allowance also costs a full wait.
    // Only a failed attempt replaces it with the shorter one.
    WaitFor(GetRandomSpawnTime());
    if (Trekmont::WorldManagement::WorldManager::Instance->GetOclock() > LastHour || !CanSpawnNewCustomer()) return;
    if (!TrySpawnNewCustomer()) return WaitFor(TryAgain);
    ++data.todaySpawnedCustomerCount;
    MotelManager::Instance->OnChanged();
}

float CustomerSpawner::GetRandomSpawnTime() const {
    constexpr float Busy = 20, SoonerByEach = 10;
    const int active = MotelManager::Instance->Data().ActiveAds();
    if (active >= MotelData::AdvertSlots) return Busy;
    // Each running advert takes 10 seconds off: a draw of 70 with one advert gives 60. Once the
    // slots are full, the fixed time above applies instead.
    return static_cast<float>(Random::Range(60, 80)) - SoonerByEach * static_cast<float>(active);
}

bool CustomerSpawner::CanSpawnNewCustomer() const {
    const auto& data = MotelManager::Instance->Data();
    // One guest a day comes even without adverts. If an advert were worth 2 guests, two running
    // ones would allow 5.
    return data.todaySpawnedCustomerCount < 1 + MotelData::GuestsByAdvert * data.ActiveAds();
}

const Engine::SceneObject* CustomerSpawner::GetSpawnPoint(const Engine::SceneObject& moveTarget) {
    using Velmora::ExtensionMethods;
    // The first point in list order that passes all three tests is taken, so their order in the
    // list sets the preference.
    const auto found = std::ranges::find_if(spawnPoints, [&](const auto& point) {
        return !ExtensionMethods::ZumoIsVisibleToCamera(*point) &&
               !ExtensionMethods::ZumoHasAnyObstacles(point->Position() + Engine::Up, Engine::Vec3(1)) &&
               ExtensionMethods::NavmeshPathCompleted(*point, moveTarget, path);
    });
    return found == spawnPoints.end() ? nullptr : found->Get();
}

bool CustomerSpawner::TrySpawnNewCustomer() {
    auto& motel = *MotelManager::Instance;
    if (!motel.Data().workersData.reception.purchased) return false;
    for (const auto& room : motel.modelSuiteList) {
        const auto* record = motel.Data().GetRoom(room->roomNo);
        // Rooms without a record in the motel's data are passed over like occupied ones.
        if (!record || record->hasCustomer) continue;
        const auto* from = GetSpawnPoint(*room->customer_idle_Points.front());
        // Only this room can't be reached unseen at the moment; a later one may have a usable
        // point.
        if (!from) continue;
        // Booked only once a room and a starting point are found, so a failed attempt earns
        // nothing.
        motel.Data().totalIncomePrice += Room::CalculateDailyOriceOfTheRoom(record->dirtyValue);
        room->CheckIn(Random::Pick(std::span(motel.customersSettings)).ID, from->Position());
        return true;
    }
    return false;
}

}  // namespace Hollwick::Motel
