/*
 * Sums up yesterday's money by purpose when the player wakes, and fills in the labels at once. The
 * page itself opens in OnFrame, when isWaiting is set and the view is free. Messages are held back
 * from the summing until the page closes, so they don't get in before the report.
 */
#include "legacy/Game/DailyReport/DailyReportUI.h"

#include <cstdlib>
#include <numeric>
#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

namespace {

constexpr auto Income = static_cast<std::size_t>(MoneyPurpose::Income);
constexpr auto Expenses = static_cast<std::size_t>(MoneyPurpose::Expenses);

}  // namespace

void DailyReportUI::OnEnable() {
    WhileEnabled(Velmora::EventManager::NewDayStart_PlayerWakeUp, this, &DailyReportUI::BeginDay);
}

// The order must be that of MoneyPurpose, as BeginDay uses a purpose's number as the index.
std::array<Engine::Label*, 6> DailyReportUI::Values() const {
    return {incomeValueText.Get(), expensiveValueText.Get(),  taxValueText.Get(),
            creditValueText.Get(), itemPircesValueText.Get(), wageValueText.Get()};
}

void DailyReportUI::BeginDay() {
    const auto values = Values();
    std::array<int, std::tuple_size_v<decltype(values)>> sums{};
    for (std::size_t purpose = 0; purpose < static_cast<std::size_t>(MoneyPurpose::Count); ++purpose) {
        if (purpose == static_cast<std::size_t>(MoneyPurpose::Savings)) continue;  // not earned on any day
        const int sum = PlayerDatabase::Instance()->book.Yesterday(static_cast<MoneyPurpose>(purpose));
        // Purposes beyond the six labels have no row and are added by sign: -40 goes to the
        // expenses, +40 to the income.
        sums.at(purpose < values.size() ? purpose : sum < 0 ? Expenses : Income) += sum;
    }
    for (std::size_t i = 0; i < values.size(); ++i) {
        // The label's parent is the row. It is also switched on again here, as an earlier report
        // may have hidden it.
        values.at(i)->Owner().Parent()->SetActive(i == Income || i == Expenses || sums.at(i) != 0);
        Write(*values.at(i), sums.at(i));
    }
    // Costs are negative already, so adding is enough: 500, -120 and -30 give +350.
    Write(*totalCalculate, std::accumulate(sums.begin(), sums.end(), 0));
    isWaiting = true;
    messages = Trekmont::UISystem::MessageDisplayerUI::HoldBack();
}

void DailyReportUI::Write(Engine::Label& label, int sum) const {
    const std::string sign = sum < 0 ? "-" : sum > 0 ? "+" : "";
    // Made a double first, because the lowest int has no positive counterpart.
    label.SetText(sign + Engine::FormatDollars(std::abs(static_cast<double>(sum))));
    label.colour = sum < 0 ? loseColor : winColor;
}

void DailyReportUI::OnFrame() {
    if (!isWaiting || !IsViewFree()) return;
    isWaiting = false;
    Open();
}

}  // namespace Hollwick
