#pragma once

#include "engine/storage/Record.h"
#include "store/Game/Office/DaySettlement.h"

namespace Velmora::Game {

/// What happened in the shop, today and in total. Counting is always allowed; without a shop it does nothing.
class VelmoraReports : public Engine::Record {
public:
    int totalCustomerCount = 0;
    int satisfiedCustomer = 0;
    int cantFindProductCustomerCount = 0;
    int findsProductExpensiveCustomerCount = 0;
    int leftUnconvincedCustomerCount = 0;  // bought nothing, as they found nothing suitable
    int totalEarnedXpDay = 0;
    int totalSalesPrice = 0;
    int supplyExpenses = 0;        // negative
    int numberOfProductsSold = 0;  // total of all days
    int totalCustomerCount_All = 0;
    int satisfiedCustomer_All = 0;
    int cantFindProductCustomerCount_All = 0;
    int findsProductExpensiveCustomerCount_All = 0;
    int totalEarnedXpDay_All = 0;
    int totalSalesPrice_All = 0;
    int supplyExpenses_All = 0;
    int numberOfProductsSold_All = 0;

    static void AddTotalCustomerCount();
    static void AddSatisFiedCustomerCount();
    static void AddCantFindCustomerCount();
    static void AddFindsProductExpensiveCustomerCount();
    static void AddLeftUnconvincedCustomerCount();
    static void AddTotalEarnedXpCount(int value);
    // The profile calls these two when it notes the sums in its book.
    static void AddTotalSalesPriceCount(int value);
    static void AddSupplyExpensesCount(int value);
    static void AddNumberOfProductsSoldCount(int value);
    static void ResetCustomerReportDatas();

    /// Customers who wanted to buy, but the queue was too long or the shop closed.
    int NotServed() const;

    /// Pays what is due in the evening, once a day, and returns the day's sums.
    DaySettlement Settle();
    /// Enters today's sums into the profile's book if they are missing, as in saves from before there was one.
    void FillBook() const;

    void ResetCustomerReportDatasInternal();
    void Visit(Engine::Fields& fields) override;

private:
    static void Count(int VelmoraReports::*today, int VelmoraReports::*ever, int value = 1);

    bool isSettled = false;  // today; saved, as the player can save while the report is open
};

}  // namespace Velmora::Game
