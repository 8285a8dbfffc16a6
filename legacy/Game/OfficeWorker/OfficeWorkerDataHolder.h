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
    std::vector<int> selectedHouseNumbers;  // where he has been today
    bool playerTakeMoneyToday = false;      // or has heard that there is none

    void Visit(Engine::Fields& fields) override;
};

/// The player's office staff.
class OfficeWorkerDataHolder : public Engine::Record {
public:
    bool hasAccountant = false;
    bool accountantWorkedToday = false;
    int accountantsID = 0;
    std::vector<RentCollectorData> rentCollectorData;

    int rentCollectorCount() const { return static_cast<int>(rentCollectorData.size()); }
    /// False when there is none at that position.
    bool DismissalRentCollector(int index);
    int GetAccountantTaxValue() const;
    int GetDailyWorkerSalaries() const;
    bool HasRentCollectorID(int ID) const;
    /// Who comes when one more is hired, and on which terms.
    RentCollectorData NextRentCollector() const;
    /// Each skill of the office allows for more of them.
    bool CanHireRentCollector() const;
    /// Nobody works there any more.
    void Reset() { *this = {}; }

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Hollwick
