/*
 * Answers questions about the staff record: what the staff costs today, who can be hired next and
 * whether there is room for him. Costs follow who worked today rather than who is hired now, which
 * is why collectors dismissed after their round stay in a second list until morning.
 */
#include "legacy/Game/OfficeWorker/OfficeWorkerDataHolder.h"

#include <algorithm>
#include <array>

#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Skills/SkillTree.h"

namespace Hollwick {

bool OfficeWorkerDataHolder::DismissalRentCollector(int index) {
    if (index < 0 || index >= rentCollectorCount()) return false;
    const auto leaving = rentCollectorData.begin() + index;
    // Copied before the erase, which makes the iterator invalid. One who hasn't finished his round
    // is dropped without pay.
    if (leaving->playerTakeMoneyToday) dismissedToday.push_back(*leaving);
    rentCollectorData.erase(leaving);
    return true;
}

int OfficeWorkerDataHolder::GetAccountantTaxValue() const {
    constexpr int WithoutHelp = 2;
    // Checks who worked today, not hasAccountant, so a dismissal during the day doesn't change the
    // rate. The result is a percentage.
    if (!accountantWorkedToday) return WithoutHelp;
    return GameSettings::Instance->officeWorkersHolder.GetAccountant(accountantsID).dailyTaxValue;
}

int OfficeWorkerDataHolder::GetDailyWorkerSalaries() const {
    int total = 0;
    if (accountantWorkedToday)
        total = GameSettings::Instance->officeWorkersHolder.GetAccountant(accountantsID).dailySalaryPrice;
    // With an accountant at 120, two collectors at 50 and one at 50 dismissed after his round, the
    // total is 270.
    for (const auto* collectors : {&rentCollectorData, &dismissedToday})
        for (const auto& collector : *collectors) total += collector.dailySalary;
    return total;
}

bool OfficeWorkerDataHolder::HasRentCollectorID(int ID) const {
    return std::ranges::find(rentCollectorData, ID, &RentCollectorData::rentCollectorID) != rentCollectorData.end();
}

RentCollectorData OfficeWorkerDataHolder::NextRentCollector() const {
    const auto& terms = GameSettings::Instance->officeWorkersHolder.rentCollectors.front();
    // Takes the lowest free id: if 0 and 2 are hired, the next is 1. It also serves as the name
    // index.
    int id = 0;
    while (HasRentCollectorID(id)) ++id;
    const auto known = std::ranges::find(dismissedToday, id, &RentCollectorData::rentCollectorID);
    // His old record keeps playerTakeMoneyToday, so hiring him again doesn't give a second round
    // on the same day.
    if (known != dismissedToday.end()) return *known;
    return {terms.dailySalary, terms.collectRentCountInDay, id, id};
}

bool OfficeWorkerDataHolder::CanHireRentCollector() const {
    constexpr std::array Limits{1, 3, 6};
    int limit = 0;
    for (std::size_t i = 0; i < Limits.size(); ++i) {
        // The highest index held decides: with 0 and 1 but not 2, the limit is 3.
        if (SkillTree::Has(&SkillTree::SkillHolder::officeWorkerSkill, i)) limit = Limits[i];
    }
    return SkillTree::Has(&SkillTree::SkillHolder::officeWorkerSkill, 0) && rentCollectorCount() < limit;
}

void RentCollectorData::Visit(Engine::Fields& fields) {
    fields("rentCollectorID", rentCollectorID)("rentCollectorNameIndex", rentCollectorNameIndex);
    fields("collectRentCountInDay", collectRentCountInDay)("dailySalary", dailySalary);
    fields("playerTakeMoneyToday", playerTakeMoneyToday)("selectedHouseNumbers", selectedHouseNumbers);
}

void OfficeWorkerDataHolder::Visit(Engine::Fields& fields) {
    fields("hasAccountant", hasAccountant)("accountantWorkedToday", accountantWorkedToday);
    fields("accountantsID", accountantsID)("rentCollectorData", rentCollectorData);
    fields("dismissedToday", dismissedToday);
}

}  // namespace Hollwick
