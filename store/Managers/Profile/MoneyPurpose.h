#pragma once

namespace Velmora::Game {

/// Why money was received or spent. Saved by number: add new ones at the end.
enum class MoneyPurpose {
    // The town's morning report has a row for each of these; all others count as income or expenses.
    Income,
    Expenses,
    Tax,
    Credit,
    Furniture,
    Wages,
    // The shop's evening report lists these.
    Sales,
    Supplies,
    Rent,
    Invoices,
    LateRent,
    LateInvoices,
    Salaries,
    Stakes,   // in the casino, minus winnings
    Savings,  // brought along by a new player, or given
    Count
};

}  // namespace Velmora::Game
