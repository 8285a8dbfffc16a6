#pragma once

namespace Hollwick {

/// Loans without interest, paid back in equal instalments whenever the player likes. One at a time.
class Bank {
public:
    static constexpr int Offers = 3;

    static int Amount(int creditID);
    static int Installments(int creditID);
    static bool IsUnlocked(int creditID);
    static bool HasCredit();
    static int InstallmentsLeft();
    static float InstallmentMoney();

    /// False if the player already has a loan or lacks the skill; a message tells him.
    static bool GetCredit(int creditID);
    /// False when there is nothing to pay, or too little money.
    static bool GetInstallment();

private:
    /// After the last instalment: the player may borrow again.
    static void RestInstallment();
    static void UpgradeCreditScore();
};

}  // namespace Hollwick
