#pragma once

namespace Velmora::Game {

/// A day's money in whole dollars; expenses are negative.
struct DaySettlement {
    int sales = 0;
    int supplies = 0;
    int rent = 0;
    int invoices = 0;
    // Taken in the evening.
    int lateRent = 0;
    int lateInvoices = 0;
    int salaries = 0;
    // Not part of the total: new staff are paid for their first day at once.
    int hiring = 0;
    // Paint, designs, sold furniture.
    int others = 0;

    int Total() const { return sales + supplies + rent + invoices + lateRent + lateInvoices + salaries; }
};

}  // namespace Velmora::Game
