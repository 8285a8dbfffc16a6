#include "legacy/Game/Hotel/MotelData.h"

#include <algorithm>

#include "framework/World/WorldManager.h"

namespace Hollwick::Motel {

void MotelRoomData::Visit(Engine::Fields& fields) {
    fields("motelNo", motelNo)("dirtyValue", dirtyValue)("hasCustomer", hasCustomer)("customerID", customerID);
}

void Invoice::Visit(Engine::Fields& fields) {
    fields("invoiceCreatedDay", invoiceCreatedDay)("invoicePrice", invoicePrice);
}

void MotelData::Visit(Engine::Fields& fields) {
    fields("motelPurchased", motelPurchased)("motelUnlockLevel", motelUnlockLevel)("buildTimer", buildTimer);
    fields("buildingNewMotelRoom", buildingNewMotelRoom)("todaySpawnedCustomerCount", todaySpawnedCustomerCount);
    fields("motelRooms", motelRooms)("invoices", invoices)("ads", ads)("hiredWorkers", hiredWorkers);
    fields("totalIncomePrice", totalIncomePrice)("passedDayCountForInvoice", passedDayCountForInvoice);
}

MotelRoomData* MotelData::GetRoom(int motelNo) {
    const auto found = std::ranges::find(motelRooms, motelNo, &MotelRoomData::motelNo);
    return found == motelRooms.end() ? nullptr : &*found;
}

bool MotelData::HasAds(int slot) const {
    const auto* clock = Trekmont::WorldManagement::WorldManager::Instance.Get();
    return ads.at(static_cast<std::size_t>(slot)) > (clock ? clock->TotalDays() : 0);
}

int MotelData::ActiveAds() const {
    int active = 0;
    for (int slot = 0; slot < static_cast<int>(ads.size()); ++slot) active += HasAds(slot);
    return active;
}

bool MotelData::IsHired(WorkerType type) const {
    return std::ranges::find(hiredWorkers, static_cast<int>(type)) != hiredWorkers.end();
}

void MotelData::SetHired(WorkerType type, bool value) {
    std::erase(hiredWorkers, static_cast<int>(type));
    if (value) hiredWorkers.push_back(static_cast<int>(type));
}

}  // namespace Hollwick::Motel
