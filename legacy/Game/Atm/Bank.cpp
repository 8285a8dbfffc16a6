/*
 * Grants one credit at a time and takes it back in equal instalments, with the whole state kept in
 * the player's profile. GetCredit records the debt and pays out the money; GetInstallment collects
 * one instalment and counts down. When none is left, RestInstallment closes the credit and raises
 * the credit score, after which a new one can be taken.
 */
#include "legacy/Game/Atm/Bank.h"

#include <array>

#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::GAZumo;
using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

namespace {

// Indexed by credit id, as the amounts are. With the amounts below, id 1 means 20000 in 10
// instalments of 2000, so no interest is added.
constexpr std::array installmentCount{5, 10, 15};
constexpr std::array Amounts{5000, 20000, 75000};  // until a profile has its own

PlayerDatabase& Profile() { return *PlayerDatabase::Instance(); }

}  // namespace

int Bank::Amount(int creditID) {
    const auto& own = Profile().creditsData;
    const auto index = static_cast<std::size_t>(creditID);
    // The profile's list may be shorter than the built-in one. An id outside both makes at()
    // throw, and so does a negative one, because the cast turns it into a huge index.
    return index < own.size() ? own[index] : Amounts.at(index);
}

int Bank::Installments(int creditID) { return installmentCount.at(static_cast<std::size_t>(creditID)); }

bool Bank::IsUnlocked(int creditID) {
    return SkillTree::Has(&SkillTree::SkillHolder::bankSkill, static_cast<std::size_t>(creditID));
}

bool Bank::HasCredit() { return Profile().haveCredit; }
int Bank::InstallmentsLeft() { return Profile().InstallmentsData.installCount; }
float Bank::InstallmentMoney() { return Profile().InstallmentsData.InstallmentMoney; }

bool Bank::GetCredit(int creditID) {
    const auto skill = static_cast<std::size_t>(creditID);
    // A running credit is checked first, so the skill isn't even asked about then.
    if (HasCredit() || !SkillTree::MayUse(&SkillTree::SkillHolder::bankSkill, skill)) return false;
    auto& profile = Profile();
    profile.haveCredit = true;
    profile.InstallmentsData.installCount = Installments(creditID);
    // Divided as floats, so an uneven amount keeps its fraction.
    profile.InstallmentsData.InstallmentMoney =
        static_cast<float>(Amount(creditID)) / static_cast<float>(Installments(creditID));
    profile.Change(Amount(creditID), MoneyPurpose::Credit);
    GAZumo::SendEvent("CreditUse");
    return true;
}

bool Bank::GetInstallment() {
    auto& profile = Profile();
    auto& credit = profile.InstallmentsData;
    if (!profile.haveCredit || credit.installCount <= 0) return false;
    // Exactly enough money is accepted. A refusal leaves the debt as it was.
    if (profile.money < credit.InstallmentMoney) {
        PlayerDatabase::RefuseForMoney();
        return false;
    }
    profile.Change(-credit.InstallmentMoney, MoneyPurpose::Credit);
    GAZumo::SendEvent("InstallmentPay");
    credit.paymentDay = 0;
    --credit.installCount;
    // Reads the count, so it must follow the decrement: after the last instalment it finds 0 and
    // ends the credit.
    RestInstallment();
    return true;
}

void Bank::RestInstallment() {
    // With instalments left, the credit stays open and the score unchanged.
    if (InstallmentsLeft() > 0) return;
    Profile().haveCredit = false;
    UpgradeCreditScore();
}

void Bank::UpgradeCreditScore() {
    constexpr int ForAPaidCredit = 150;
    Profile().CreditScore += ForAPaidCredit;
}

}  // namespace Hollwick
