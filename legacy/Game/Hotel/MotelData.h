#pragma once

#include <vector>

#include "engine/storage/Record.h"

namespace Hollwick::Motel {

enum class WorkerType : int { Security = 0, Reception = 1, Cleaner = 2 };

class MotelRoomData : public Engine::Record {
public:
    int motelNo = 0;  // numbered from 1
    float dirtyValue = 0;
    bool hasCustomer = false;
    int customerID = -1;

    void Visit(Engine::Fields& fields) override;
    void OnLoaded() override;
};

class Invoice : public Engine::Record {
public:
    int invoiceCreatedDay = 0;
    int invoicePrice = 0;

    void Visit(Engine::Fields& fields) override;
};

/// An advertising space. Its advert brings guests until that day.
struct Ads {
    int adsEndDay = 0;
    bool HasAds() const;
};

struct Worker {
    bool purchased = false;
};

/// Which employees are hired.
struct WorkersData {
    Worker security, reception, cleaner;

    Worker& GetWorker(WorkerType type);
};

/// The motel as a business, saved as a whole.
class MotelData : public Engine::Record {
public:
    static constexpr int AdvertSlots = 3;
    static constexpr int GuestsByAdvert = 2;  // more a day

    bool motelPurchased = false;
    int motelUnlockLevel = 0;  // number of finished rooms
    float buildTimer = 0;      // days until the next one is finished
    bool buildingNewMotelRoom = false;
    int todaySpawnedCustomerCount = 0;
    std::vector<MotelRoomData> motelRooms;
    std::vector<Invoice> invoices;
    std::vector<Ads> ads = std::vector<Ads>(AdvertSlots);
    WorkersData workersData;
    int totalIncomePrice = 0;  // not yet collected
    int passedDayCountForInvoice = 0;

    MotelRoomData* GetRoom(int motelNo);
    int ActiveAds() const;

    void Visit(Engine::Fields& fields) override;
    void OnLoaded() override { ads.resize(AdvertSlots); }
};

}  // namespace Hollwick::Motel
