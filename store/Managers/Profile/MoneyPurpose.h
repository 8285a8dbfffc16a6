#pragma once

namespace Velmora::Game {

/// Why money comes or goes. Saved by number: new ones are added at the end.
enum class MoneyPurpose {
    // The town's morning report has a row for each of these, and counts all others as income or expenses.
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
    Stakes,   // in the casino, with what comes back from there
    Savings,  // brought along from an earlier life, or given
    Count
};

}  // namespace Velmora::Game
