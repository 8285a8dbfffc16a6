/*
 * Counts time while the motel is owned and, when the current delay is over, tries to put one guest
 * into a free room. OnFrame runs the whole path: it sets the next delay, checks the hour and the
 * day's quota, then leaves the choice of place and room to TrySpawnNewCustomer. The counts and
 * rooms are read from the saved data behind MotelManager::Instance, which has to be set before the
 * first frame here.
 */
#include "legacy/Game/Hotel/GuestSpawner.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Hotel/Guest.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/Utility/ExtensionMethods.h"

namespace Hollwick::Motel {

using Engine::Random;

Guest* GuestSpawner::Make(int customerID, Engine::Vec3 place) const {
    const auto index = static_cast<std::size_t>(customerID);
    // A negative ID turns into a huge index and so also gets the first kind. The list needs at
    // least one entry.
    const auto& kind = index < customersSettings.size() ? customersSettings[index] : customersSettings.front();
    return kind->Make(place).Get<Guest>();
}

void GuestSpawner::WaitFor(float seconds) {
    spawnTime = seconds;
    time = 0;
}

void GuestSpawner::OnFrame() {
    constexpr float NoRooms = 20, TryAgain = 5, LastHour = 17;
    auto& data = MotelManager::Instance->Data();
    if (!data.motelPurchased) return;
    time += Engine::Time::Delta();
    if (time <= spawnTime) return;
    // A motel without a finished room looks again after 20 seconds.
    if (data.motelRooms.empty()) return WaitFor(NoRooms);
    // Set before the checks, so that a late hour or a full quota costs a whole delay. Only a
    // failed attempt shortens it to 5 seconds.
    WaitFor(GetRandomSpawnTime());
    if (Trekmont::WorldManagement::WorldManager::Instance->GetOclock() > LastHour || !CanSpawnNewCustomer()) return;
    if (!TrySpawnNewCustomer()) return WaitFor(TryAgain);
    ++data.todaySpawnedCustomerCount;
    MotelManager::Instance->OnChanged();
}

float GuestSpawner::GetRandomSpawnTime() const {
    constexpr float Busy = 20, SoonerByEach = 10;
    const int active = MotelManager::Instance->Data().ActiveAds();
    if (active >= MotelData::AdvertSlots) return Busy;
    // A draw of 70 with two running adverts gives 50 seconds.
    return static_cast<float>(Random::Range(60, 80)) - SoonerByEach * static_cast<float>(active);
}

bool GuestSpawner::CanSpawnNewCustomer() const {
    const auto& data = MotelManager::Instance->Data();
    // One guest a day without adverts, seven with three. The count rises only after a guest has
    // checked in.
    return data.todaySpawnedCustomerCount < 1 + 2 * data.ActiveAds();
}

bool GuestSpawner::TrySpawnNewCustomer() {
    auto& motel = *MotelManager::Instance;
    if (!motel.Data().IsHired(WorkerType::Reception)) return false;
    const auto isHidden = [](const auto& point) { return !Velmora::ExtensionMethods::ZumoIsVisibleToCamera(*point); };
    const auto from = std::ranges::find_if(spawnPoints, isHidden);
    // Guests must not appear in view, so with every spawn point visible the attempt fails and is
    // repeated soon.
    if (from == spawnPoints.end()) return false;
    for (const auto& room : motel.modelSuiteList) {
        const auto* record = motel.Data().GetRoom(room->roomNo);
        // Unfinished rooms have no record yet. The first free room in building order is taken.
        if (!record || record->hasCustomer) continue;
        motel.Data().totalIncomePrice += Room::CalculateDailyOriceOfTheRoom(record->dirtyValue);
        room->CheckIn(Random::Range(0, static_cast<int>(customersSettings.size())), (*from)->Position());
        return true;
    }
    return false;
}

}  // namespace Hollwick::Motel
