#pragma once

#include "engine/storage/Record.h"
#include "store/Game/Office/DaySettlement.h"

namespace Velmora::Game {

/// What happened in the shop: today, and in all its days. Anybody may count; without a shop nothing happens.
class VelmoraReports : public Engine::Record {
public:
    int totalCustomerCount = 0;
    int satisfiedCustomer = 0;
    int cantFindProductCustomerCount = 0;
    int findsProductExpensiveCustomerCount = 0;
    int leftUnconvincedCustomerCount = 0;  // bought nothing, as nothing suited them
    int totalEarnedXpDay = 0;
    int totalSalesPrice = 0;
    int supplyExpenses = 0;        // negative
    int numberOfProductsSold = 0;  // goes on from day to day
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
    // The profile counts these two when it notes them in its book.
    static void AddTotalSalesPriceCount(int value);
    static void AddSupplyExpensesCount(int value);
    static void AddNumberOfProductsSoldCount(int value);
    static void ResetCustomerReportDatas();

    /// They wanted to buy, but the queue was too long, or the shop closed.
    int NotServed() const;

    /// Takes what is due in the evening, once a day, and answers with the day's money.
    DaySettlement Settle();
    /// Tells the profile's book of a day that began before there was one.
    void FillBook() const;

    void ResetCustomerReportDatasInternal();
    void Visit(Engine::Fields& fields) override;

private:
    static void Count(int VelmoraReports::*today, int VelmoraReports::*ever, int value = 1);

    bool isSettled = false;  // today; saved, as the game can be while the report is open
};

}  // namespace Velmora::Game
