/*
 * Counts what happens in the shop, for today and for all days, and closes the day's accounts. The
 * static adders find the report through the shop's controller, so callers need none at hand. In
 * the evening Settle pays what is due through the profile, then reads the day's sums back from the
 * profile's book instead of from these counters. ResetCustomerReportDatas begins a new day: it
 * clears today's counters and lets Settle pay again.
 */
#include "store/Game/Office/VelmoraReports.h"

#include <algorithm>
#include <utility>

#include "engine/core/Math.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora::Game {

// The member pointers choose which two counters grow together. With 100 for today and 900 in
// total, a value of 30 gives 130 and 930.
void VelmoraReports::Count(int VelmoraReports::*today, int VelmoraReports::*ever, int value) {
    const auto* shop = VelmoraController::Instance.Get();
    if (!shop || !shop->customerReports) return;
    *shop->customerReports.*today += value;
    *shop->customerReports.*ever += value;
}

void VelmoraReports::AddTotalCustomerCount() {
    Count(&VelmoraReports::totalCustomerCount, &VelmoraReports::totalCustomerCount_All);
}
void VelmoraReports::AddSatisFiedCustomerCount() {
    Count(&VelmoraReports::satisfiedCustomer, &VelmoraReports::satisfiedCustomer_All);
}
void VelmoraReports::AddCantFindCustomerCount() {
    Count(&VelmoraReports::cantFindProductCustomerCount, &VelmoraReports::cantFindProductCustomerCount_All);
}
void VelmoraReports::AddFindsProductExpensiveCustomerCount() {
    Count(&VelmoraReports::findsProductExpensiveCustomerCount, &VelmoraReports::findsProductExpensiveCustomerCount_All);
}
void VelmoraReports::AddLeftUnconvincedCustomerCount() {
    // This counter has no partner for all days, so it can't go through Count.
    const auto* shop = VelmoraController::Instance.Get();
    if (shop && shop->customerReports) ++shop->customerReports->leftUnconvincedCustomerCount;
}
void VelmoraReports::AddTotalEarnedXpCount(int value) {
    Count(&VelmoraReports::totalEarnedXpDay, &VelmoraReports::totalEarnedXpDay_All, value);
}
void VelmoraReports::AddTotalSalesPriceCount(int value) {
    Count(&VelmoraReports::totalSalesPrice, &VelmoraReports::totalSalesPrice_All, value);
}
void VelmoraReports::AddSupplyExpensesCount(int value) {
    Count(&VelmoraReports::supplyExpenses, &VelmoraReports::supplyExpenses_All, value);
}
void VelmoraReports::AddNumberOfProductsSoldCount(int value) {
    // The daily reset leaves both of these alone, so the first one keeps growing too.
    Count(&VelmoraReports::numberOfProductsSold, &VelmoraReports::numberOfProductsSold_All, value);
}

int VelmoraReports::NotServed() const {
    // Of 10 customers, 6 satisfied and 1 unconvinced, 3 were not served. The counters are raised
    // by separate calls, so the result is kept from going below zero.
    return std::max(0, totalCustomerCount - satisfiedCustomer - leftUnconvincedCustomerCount);
}

DaySettlement VelmoraReports::Settle() {
    // Without a profile nothing is paid, and the wages and isSettled stay as they are for a later
    // call.
    auto* profile = PlayerDatabase::Instance();
    if (!profile) return {};
    auto* workers = Managers::WorkersManager::Instance();
    // Always reset: after a load the wages are counted again, even if they are paid.
    const int wages = workers ? std::exchange(workers->TodayTotalSalaryPrice_allworkers, 0) : 0;
    // A second call on the same day skips the payments but still returns the sums.
    if (!std::exchange(isSettled, true)) {
        if (auto* bills = RentInvoices::RentInvoicesManager::Instance()) {
            bills->PayOverduePaymentAndRemove_Rent();
            bills->PayOverduePaymentAndRemove_Invoices();
        }
        profile->Change(-wages, MoneyPurpose::Salaries, false);
    }
    // The book must be read after the payments above, so that whatever they enter in it is part of
    // the day.
    const auto today = [&](MoneyPurpose purpose) { return profile->book.Today(purpose); };
    using enum MoneyPurpose;
    DaySettlement day{.sales = today(Sales),
                      .supplies = today(Supplies),
                      .rent = today(Rent),
                      .invoices = today(Invoices),
                      .lateRent = today(LateRent),
                      .lateInvoices = today(LateInvoices),
                      .salaries = today(Salaries),
                      .hiring = today(Wages)};
    double all = 0;  // may be more than an integer holds
    // Adds up the whole book, so that a purpose without a field of its own ends up in others. This
    // needs purposes numbered from 0 without gaps, and Count as the last. If the book holds 500,
    // Total() gives 420 and hiring is -20, others becomes 100.
    for (int purpose = 0; purpose < static_cast<int>(MoneyPurpose::Count); ++purpose)
        all += today(static_cast<MoneyPurpose>(purpose));
    day.others = Engine::ToInt(all - day.Total() - day.hiring);
    return day;
}

void VelmoraReports::FillBook() const {
    auto* profile = PlayerDatabase::Instance();
    if (!profile) return;
    const auto fill = [profile](MoneyPurpose purpose, int sum) {
        // Only a gap is filled: a counter of 250 is entered if the book has 0 for that purpose,
        // but not if it has any other sum.
        if (sum != 0 && profile->book.Today(purpose) == 0) profile->book.Note(sum, purpose);
    };
    fill(MoneyPurpose::Sales, totalSalesPrice);
    fill(MoneyPurpose::Supplies, supplyExpenses);
}

void VelmoraReports::ResetCustomerReportDatas() {
    const auto* shop = VelmoraController::Instance.Get();
    if (shop && shop->customerReports) shop->customerReports->ResetCustomerReportDatasInternal();
}

void VelmoraReports::ResetCustomerReportDatasInternal() {
    totalCustomerCount = satisfiedCustomer = cantFindProductCustomerCount = findsProductExpensiveCustomerCount = 0;
    leftUnconvincedCustomerCount = totalEarnedXpDay = totalSalesPrice = supplyExpenses = 0;
    // Without this, Settle would pay nothing on the next day.
    isSettled = false;
}

// Lists all counters and the settled flag; a new member that has to be saved needs an entry here
// too.
void VelmoraReports::Visit(Engine::Fields& fields) {
    fields("totalCustomerCount", totalCustomerCount)("satisfiedCustomer", satisfiedCustomer);
    fields("cantFindProductCustomerCount", cantFindProductCustomerCount);
    fields("findsProductExpensiveCustomerCount", findsProductExpensiveCustomerCount);
    fields("totalEarnedXpDay", totalEarnedXpDay)("totalSalesPrice", totalSalesPrice);
    fields("supplyExpenses", supplyExpenses)("numberOfProductsSold", numberOfProductsSold);
    fields("totalCustomerCount_All", totalCustomerCount_All)("satisfiedCustomer_All", satisfiedCustomer_All);
    fields("cantFindProductCustomerCount_All", cantFindProductCustomerCount_All);
    fields("findsProductExpensiveCustomerCount_All", findsProductExpensiveCustomerCount_All);
    fields("totalEarnedXpDay_All", totalEarnedXpDay_All)("totalSalesPrice_All", totalSalesPrice_All);
    fields("supplyExpenses_All", supplyExpenses_All)("numberOfProductsSold_All", numberOfProductsSold_All);
    fields("leftUnconvincedCustomerCount", leftUnconvincedCustomerCount)("isSettled", isSettled);
}

}  // namespace Velmora::Game
