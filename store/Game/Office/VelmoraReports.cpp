#include "store/Game/Office/VelmoraReports.h"

#include <cmath>
#include <utility>

#include "engine/core/Math.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora::Game {

namespace {

/// In the balance as players read it, which has no cents. Counted that way, the report adds up to it.
int ShownChange(double before, double after) { return Engine::ToInt(std::round(after) - std::round(before)); }

}  // namespace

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
void VelmoraReports::AddTotalEarnedXpCount(int value) {
    Count(&VelmoraReports::totalEarnedXpDay, &VelmoraReports::totalEarnedXpDay_All, value);
}
void VelmoraReports::AddTotalSalesPriceCount(double value) {
    const auto* profile = PlayerDatabase::Instance();
    const double money = profile ? profile->money : 0;
    Count(&VelmoraReports::totalSalesPrice, &VelmoraReports::totalSalesPrice_All, ShownChange(money, money + value));
}
void VelmoraReports::AddSupplyExpensesCount(int value) {
    Count(&VelmoraReports::supplyExpenses, &VelmoraReports::supplyExpenses_All, value);
}
void VelmoraReports::AddNumberOfProductsSoldCount(int value) {
    Count(&VelmoraReports::numberOfProductsSold, &VelmoraReports::numberOfProductsSold_All, value);
}

const DaySettlement& VelmoraReports::Settle() {
    if (settlement) return *settlement;
    auto& day = settlement.emplace();
    day.sales = totalSalesPrice;
    day.supplies = supplyExpenses;
    auto* profile = PlayerDatabase::Instance();
    if (!profile) return day;
    if (auto* bills = RentInvoices::RentInvoicesManager::Instance()) {
        day.rent = -bills->TotalPaidRentPrice_InDay();
        day.invoices = -bills->TotalPaidInvoicesPrice_InDay();
        const double evening = profile->money;
        bills->PayOverduePaymentAndRemove_Rent();
        const double afterRent = profile->money;
        bills->PayOverduePaymentAndRemove_Invoices();
        day.lateRent = ShownChange(evening, afterRent);
        day.lateInvoices = ShownChange(afterRent, profile->money);
    }
    if (auto* workers = Managers::WorkersManager::Instance()) {
        day.salaries = -std::exchange(workers->TodayTotalSalaryPrice_allworkers, 0);
        profile->UpdatePocketMoneyCount(day.salaries, false);
    }
    return day;
}

void VelmoraReports::ResetCustomerReportDatas() {
    const auto* shop = VelmoraController::Instance.Get();
    if (shop && shop->customerReports) shop->customerReports->ResetCustomerReportDatasInternal();
}

void VelmoraReports::ResetCustomerReportDatasInternal() {
    totalCustomerCount = satisfiedCustomer = cantFindProductCustomerCount = findsProductExpensiveCustomerCount = 0;
    totalEarnedXpDay = totalSalesPrice = supplyExpenses = 0;
    settlement.reset();
}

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
}

}  // namespace Velmora::Game
