#pragma once

namespace Hollwick {

/// Loans without interest, paid back in equal instalments whenever the player likes. One at a time.
class Bank {
public:
    static constexpr int Offers = 3;

    static int Amount(int offer);
    static int Installments(int offer);
    static bool IsUnlocked(int offer);
    static bool HasCredit();
    static int InstallmentsLeft();
    static float InstallmentMoney();

    /// False for who has one already, or lacks the skill; he is told.
    static bool GetCredit(int offer);
    /// False when there is nothing to pay, or too little money.
    static bool GetInstallment();
};

}  // namespace Hollwick
