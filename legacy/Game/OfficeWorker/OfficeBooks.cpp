#include "legacy/Game/OfficeWorker/OfficeBooks.h"

#include "engine/core/Math.h"
#include "engine/text/NumberFormat.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/DailyReport/DayLedger.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Trekmont::UISystem::MessageDisplayerUI;
using Trekmont::WorldManagement::WorldEvents;
using Velmora::Game::PlayerDatabase;

void OfficeBooks::OnWake() { Instance = this; }

/// The office begins with a desk for one collector; skills add more.
void OfficeBooks::OnStart() {
    auto& skills = PlayerDatabase::Instance()->skillHolder.officeWorkerSkill;
    if (!skills.empty()) return;
    skills.resize(1);
    skills.front().isUnlocked = true;
}

void OfficeBooks::OnEnable() {
    WhileEnabled(PlayerDatabase::Instance()->UpdatedPocketMoneyEvent, this, &OfficeBooks::NoteIncome);
    WhileEnabled(WorldEvents::ShopOpens, this, &OfficeBooks::BeginDay);
    WhileEnabled(WorldEvents::ShopIsClosing, this, &OfficeBooks::EndDay);
}

const OfficeWorker* OfficeBooks::Accountant() const {
    return workers.hasAccountant ? &GameSettings::Instance->officeWorkersHolder.GetAccountant(workers.accountantsID)
                                 : nullptr;
}

/// He begins at once, and is paid for the whole day.
void OfficeBooks::HireAccountant(const OfficeWorker& accountant) {
    workers.hasAccountant = workers.accountantWorkedToday = true;
    workers.accountantsID = accountant.ID;
    OnStaffChanged();
}

void OfficeBooks::DismissAccountant() {
    workers.hasAccountant = false;
    OnStaffChanged();
}

void OfficeBooks::HireRentCollector() {
    if (!workers.CanHireRentCollector()) return;
    const auto& terms = GameSettings::Instance->officeWorkersHolder.rentCollectors.front();
    RentCollectorData hired;
    while (workers.HasRentCollectorID(hired.rentCollectorID)) ++hired.rentCollectorID;
    hired.rentCollectorNameIndex = hired.rentCollectorID;
    hired.collectRentCountInDay = terms.collectRentCountInDay;
    hired.dailySalary = terms.dailySalary;
    workers.rentCollectorData.push_back(hired);
    OnStaffChanged();
}

void OfficeBooks::DismissRentCollector(int index) {
    if (workers.DismissalRentCollector(index)) OnStaffChanged();
}

void OfficeBooks::NoteIncome(bool, int change) {
    if (change > 0) earnedToday += change;
}

int OfficeBooks::TaxDue() const { return Engine::ToInt(earnedToday * workers.GetAccountantTaxValue() / 100); }

void OfficeBooks::BeginDay() {
    earnedToday = 0;
    workers.accountantWorkedToday = workers.hasAccountant;
    for (auto& collector : workers.rentCollectorData) collector.playerTakeMoneyToday = false;
    OnStaffChanged();
}

void OfficeBooks::EndDay() {
    const int tax = TaxDue(), wages = workers.GetDailyWorkerSalaries(), due = tax + wages;
    if (due <= 0) return;
    const auto pay = [](int sum, MoneyPurpose what, bool playSound) {
        const DayLedger::For purpose(what);
        if (sum > 0) PlayerDatabase::Instance()->UpdatePocketMoneyCount(-sum, playSound);
    };
    pay(tax, MoneyPurpose::Tax, true);
    pay(wages, MoneyPurpose::Wages, tax <= 0);
    MessageDisplayerUI::PushMessageByStringMessage({"Office", "Tax and wages", {Engine::FormatNumber(due, "$#,##0")}},
                                                   false);
}

Engine::ValueList OfficeBooks::SaveMembers() {
    return {std::make_shared<OfficeWorkerDataHolder>(workers), earnedToday};
}

void OfficeBooks::LoadMembers(const Engine::ValueList& members) {
    if (const auto saved = members.at(0).AsRecord<OfficeWorkerDataHolder>()) workers = *saved;
    earnedToday = members.at(1).As<double>();
    OnStaffChanged();
}

}  // namespace Hollwick
