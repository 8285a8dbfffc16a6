#pragma once

namespace Velmora::Game {

/// The money of a day in whole dollars; what was paid is negative.
struct DaySettlement {
    int sales = 0;
    int supplies = 0;
    int rent = 0;
    int invoices = 0;
    // These are taken in the evening.
    int lateRent = 0;
    int lateInvoices = 0;
    int salaries = 0;
    // Not the trade's, and not in its total: whoever is hired has his first day's pay at once.
    int hiring = 0;
    // Paint, designs, furniture sold.
    int others = 0;

    int Total() const { return sales + supplies + rent + invoices + lateRent + lateInvoices + salaries; }
};

}  // namespace Velmora::Game
