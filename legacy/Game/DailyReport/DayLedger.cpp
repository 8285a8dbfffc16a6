/*
 * Adds each reported change of the pocket money to today's sum for its purpose. A living For names
 * the purpose through one variable shared by all ledgers; without a name the sign decides, so -30
 * counts as expenses.
 */
#include "legacy/Game/DailyReport/DayLedger.h"

#include <optional>
#include <utility>

#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {
namespace {

std::optional<MoneyPurpose> named;

}  // namespace

DayLedger::For::For(MoneyPurpose purpose) { named = purpose; }
DayLedger::For::~For() { named.reset(); }

void DayLedger::OnEnable() {
    WhileEnabled(Velmora::Game::PlayerDatabase::Instance()->UpdatedPocketMoneyEvent, this, &DayLedger::Note);
}

void DayLedger::Note(bool, int change) {
    const auto purpose = named.value_or(change > 0 ? MoneyPurpose::Income : MoneyPurpose::Expenses);
    today.at(static_cast<std::size_t>(purpose)) += change;
}

DayLedger::Sums DayLedger::CloseDay() { return std::exchange(today, Sums{}); }

Engine::ValueList DayLedger::SaveMembers() { return {today.begin(), today.end()}; }

void DayLedger::LoadMembers(const Engine::ValueList& members) {
    // A shorter list leaves the remaining sums as they are, and surplus entries are ignored.
    for (std::size_t i = 0; i < today.size() && i < members.size(); ++i) today.at(i) = members[i].As<int>();
}

}  // namespace Hollwick
