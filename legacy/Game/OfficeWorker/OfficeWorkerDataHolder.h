#pragma once

#include "engine/storage/Record.h"

namespace Hollwick {

/// A hired collector, on the terms of the day when he was hired.
class RentCollectorData : public Engine::Record {
public:
    RentCollectorData() = default;
    RentCollectorData(int dailySalary, int collectRentCountInDay, int rentCollectorNameIndex, int rentCollectorID)
        : rentCollectorID(rentCollectorID),
          rentCollectorNameIndex(rentCollectorNameIndex),
          collectRentCountInDay(collectRentCountInDay),
          dailySalary(dailySalary) {}

    int rentCollectorID = 0;
    int rentCollectorNameIndex = 0;
    int collectRentCountInDay = 0;
    int dailySalary = 0;
    std::vector<int> selectedHouseNumbers;  // houses he has visited today
    bool playerTakeMoneyToday = false;      // also set if there was none to take

    void Visit(Engine::Fields& fields) override;
};

/// The player's office staff.
class OfficeWorkerDataHolder : public Engine::Record {
public:
    bool hasAccountant = false;
    bool accountantWorkedToday = false;
    int accountantsID = 0;
    std::vector<RentCollectorData> rentCollectorData;
    std::vector<RentCollectorData> dismissedToday;  // collectors who had done their round, and are still paid

    int rentCollectorCount() const { return static_cast<int>(rentCollectorData.size()); }
    /// False if there is nobody at that index.
    bool DismissalRentCollector(int index);
    int GetAccountantTaxValue() const;
    int GetDailyWorkerSalaries() const;
    bool HasRentCollectorID(int ID) const;
    /// The next collector to be hired, and his terms.
    RentCollectorData NextRentCollector() const;
    /// The office's skills raise the limit.
    bool CanHireRentCollector() const;
    /// Removes all staff.
    void Reset() { *this = {}; }

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Hollwick
