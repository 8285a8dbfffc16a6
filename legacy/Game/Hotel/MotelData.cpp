/*
 * Describes the motel's records to the storage and answers questions about them: which room has a
 * number, who is employed, how many adverts run. Room dirt is brought into range after loading.
 * Adverts and employees pass through plain number lists, which MotelData::Visit builds before the
 * exchange and turns back into objects after it.
 */
#include "legacy/Game/Hotel/MotelData.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Log.h"
#include "framework/World/WorldManager.h"

namespace Hollwick::Motel {

void MotelRoomData::Visit(Engine::Fields& fields) {
    fields("motelNo", motelNo)("dirtyValue", dirtyValue)("hasCustomer", hasCustomer)("customerID", customerID);
}

/// A saved file may contain anything, and each bit of dirt becomes a piece of rubbish.
void MotelRoomData::OnLoaded() {
    constexpr float Most = 100;
    // NaN compares false with both limits, so the clamp below could not catch it. An infinite
    // value also becomes 0, while a finite 250 becomes 100.
    if (!std::isfinite(dirtyValue)) {
        Engine::Log::Warning("the saved dirt of a motel room is no number");
        dirtyValue = 0;
    }
    dirtyValue = std::clamp(dirtyValue, 0.0f, Most);
}

void Invoice::Visit(Engine::Fields& fields) {
    fields("invoiceCreatedDay", invoiceCreatedDay)("invoicePrice", invoicePrice);
}

bool Ads::HasAds() const {
    const auto* clock = Trekmont::WorldManagement::WorldManager::Instance.Get();
    // The end day itself no longer counts. Without a clock today is taken as day 0, so an unused
    // space with end day 0 does not run.
    return adsEndDay > (clock ? clock->TotalDays() : 0);
}

Worker& WorkersData::GetWorker(WorkerType type) {
    switch (type) {
        case WorkerType::Security: return security;
        case WorkerType::Reception: return reception;
        case WorkerType::Cleaner: break;
    }
    return cleaner;
}

// The same code serves both directions, so the lists must be filled before the fields see them and
// read back afterwards.
void MotelData::Visit(Engine::Fields& fields) {
    fields("motelPurchased", motelPurchased)("motelUnlockLevel", motelUnlockLevel)("buildTimer", buildTimer);
    fields("buildingNewMotelRoom", buildingNewMotelRoom)("todaySpawnedCustomerCount", todaySpawnedCustomerCount);
    fields("motelRooms", motelRooms)("invoices", invoices);
    fields("totalIncomePrice", totalIncomePrice)("passedDayCountForInvoice", passedDayCountForInvoice);
    // Saved as plain numbers: the day on which each advert ends, and the types of the employees.
    std::vector<int> endDays, hired;
    for (const auto& advert : ads) endDays.push_back(advert.adsEndDay);
    for (const auto type : {WorkerType::Security, WorkerType::Reception, WorkerType::Cleaner})
        if (workersData.GetWorker(type).purchased) hired.push_back(static_cast<int>(type));
    fields("ads", endDays)("hiredWorkers", hired);
    ads.clear();
    for (const int day : endDays) ads.push_back({day});
    // Cleared first, so that an employee who is not in the list ends up as not hired.
    workersData = {};
    for (const int type : hired) workersData.GetWorker(static_cast<WorkerType>(type)).purchased = true;
}

// Searches by number, not by position, and gives null for a room that is not finished. The pointer
// leads into the vector, so do not keep it while rooms are added.
MotelRoomData* MotelData::GetRoom(int motelNo) {
    const auto found = std::ranges::find(motelRooms, motelNo, &MotelRoomData::motelNo);
    return found == motelRooms.end() ? nullptr : &*found;
}

int MotelData::ActiveAds() const { return static_cast<int>(std::ranges::count_if(ads, &Ads::HasAds)); }

}  // namespace Hollwick::Motel
