/*
 * Keeps the office's staff record and settles its costs once a day. The morning event resets the
 * day's flags in workers, and the day's end charges the player the tax and the wages worked out
 * from them. Changes to the staff go through these methods so that OnStaffChanged fires only after
 * the record is up to date, because OfficeRentCollectorSpawner rereads it at that moment. The same
 * record is what is saved and loaded.
 */
#include "legacy/Game/OfficeWorker/OfficeBooks.h"

#include <algorithm>

#include "engine/core/Math.h"
#include "engine/text/NumberFormat.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Trekmont::UISystem::MessageDisplayerUI;
using Trekmont::WorldManagement::WorldEvents;
using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

void OfficeBooks::OnWake() { Instance = this; }

void OfficeBooks::OnEnable() {
    WhileEnabled(WorldEvents::ShopOpens, this, &OfficeBooks::BeginDay);
    WhileEnabled(WorldEvents::OnDayEnd, this, &OfficeBooks::EndDay);  // after the evening's income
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

// Leaves accountantWorkedToday set, so this evening he is still paid and his tax rate still
// applies.
void OfficeBooks::DismissAccountant() {
    workers.hasAccountant = false;
    OnStaffChanged();
}

void OfficeBooks::HireRentCollector() {
    if (!workers.CanHireRentCollector()) return;
    const auto& hired = workers.rentCollectorData.emplace_back(workers.NextRentCollector());
    // Somebody dismissed earlier today can come back with his old record. Left in both lists, he
    // would be paid twice this evening.
    std::erase_if(workers.dismissedToday,
                  [&hired](const auto& other) { return other.rentCollectorID == hired.rentCollectorID; });
    OnStaffChanged();
}

void OfficeBooks::DismissRentCollector(int index) {
    if (workers.DismissalRentCollector(index)) OnStaffChanged();
}

/// Loans and money brought along aren't income, and from games only the total winnings count.
int OfficeBooks::TaxDue() const {
    const auto& book = PlayerDatabase::Instance()->book;
    // A net loss from games counts as 0 and doesn't lower the tax. At 2 percent, an income of 500
    // with stakes at -200 gives 10; with stakes at +100 it gives 12.
    const double earned = book.Today(MoneyPurpose::Income) + std::max(0, book.Today(MoneyPurpose::Stakes));
    return Engine::ToInt(earned * workers.GetAccountantTaxValue() / 100);
}

void OfficeBooks::BeginDay() {
    workers.accountantWorkedToday = workers.hasAccountant;
    workers.dismissedToday.clear();
    // Must be done before OnStaffChanged, as the spawner skips collectors whose flag is still set.
    for (auto& collector : workers.rentCollectorData) collector.playerTakeMoneyToday = false;
    OnStaffChanged();
}

void OfficeBooks::EndDay() {
    const int tax = TaxDue(), wages = workers.GetDailyWorkerSalaries();
    if (wages > 0) SkillTree::AddNewSkillPoint(SkillPointType::HiredWorker);
    const auto pay = [](int sum, MoneyPurpose what, const char* message, bool playSound) {
        if (sum <= 0) return;
        PlayerDatabase::Instance()->Change(-sum, what, playSound);
        MessageDisplayerUI::PushMessageByStringMessage({"Office", message, {Engine::FormatDollars(sum)}}, false);
    };
    pay(tax, MoneyPurpose::Tax, "Income tax", true);
    // Plays its sound only if the tax didn't, so that an evening with both payments is heard once.
    pay(wages, MoneyPurpose::Wages, "Office wages", tax <= 0);
}

// Saves a copy, which later changes to the staff don't touch.
Engine::ValueList OfficeBooks::SaveMembers() { return {std::make_shared<OfficeWorkerDataHolder>(workers)}; }

void OfficeBooks::LoadMembers(const Engine::ValueList& members) {
    if (const auto saved = members.at(0).AsRecord<OfficeWorkerDataHolder>()) workers = *saved;
    // Income from a day that began before the profile had a book.
    if (members.size() > 1) PlayerDatabase::Instance()->book.Note(members[1].As<double>(), MoneyPurpose::Income);
    OnStaffChanged();
}

}  // namespace Hollwick
