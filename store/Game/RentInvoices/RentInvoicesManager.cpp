/*
 * Keeps two lists of unpaid bills, one for rent and one for invoices, and appends a bill to each
 * when a day starts. A bill leaves its list when the player pays it through TryPay, or when
 * PayOverdue charges it without asking. Each way has its own money purposes, and the totals paid
 * today are read back from the profile's book by purpose. The lists are saved and loaded by
 * position, rent first.
 */
#include "store/Game/RentInvoices/RentInvoicesManager.h"

#include <algorithm>
#include <optional>

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Managers/GameManager.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora::Game::RentInvoices {

using Trekmont::WorldManagement::WorldManager;

namespace {

constexpr int DaysToPay = 5;
constexpr int LatePercent = 105;

// Spending is negative in the book, so the sign is turned to give a positive sum. Overdue bills
// are charged under LateRent and LateInvoices, so the two totals below leave them out.
int PaidToday(MoneyPurpose purpose) {
    const auto* profile = PlayerDatabase::Instance();
    return profile ? -profile->book.Today(purpose) : 0;
}

int Today() { return WorldManager::Instance ? WorldManager::Instance->TotalDays() : 0; }

// Without a shop or its upgrades the level counts as 0, which makes the rent its base of 50.
int ShopAreaLevel() {
    const auto* shop = VelmoraController::Instance.Get();
    const auto* areas = shop ? shop->Owner().Get<OfficeUpgrade>() : nullptr;
    return areas ? areas->shopAreaLevel : 0;
}

/// None for anything but a list of bills.
std::optional<RentInvoicesManager::Payments> ReadPayments(const Engine::Value& saved) {
    if (!saved.Is<Engine::ValueList>()) return std::nullopt;
    RentInvoicesManager::Payments payments;
    for (const auto& item : saved.As<Engine::ValueList>()) {
        auto bill = item.AsRecord<PaymentsData>();
        // One unreadable entry rejects the whole list, so the caller never replaces its bills with
        // only some of the saved ones.
        if (!bill) return std::nullopt;
        payments.push_back(std::move(bill));
    }
    return payments;
}

}  // namespace

RentInvoicesManager* RentInvoicesManager::Instance() {
    return GameManager::Instance ? GameManager::Instance->RentInvoicesManager() : nullptr;
}

void RentInvoicesManager::OnEnable() {
    WhileEnabled(WorldManager::OnNextDayStarted, this, &RentInvoicesManager::NextDayStarted);
}

void RentInvoicesManager::NextDayStarted() {
    AddRentPayment();
    AddInvoicesPayment();
}

int RentInvoicesManager::TotalPaidRentPrice_InDay() const { return PaidToday(MoneyPurpose::Rent); }
int RentInvoicesManager::TotalPaidInvoicesPrice_InDay() const { return PaidToday(MoneyPurpose::Invoices); }

void RentInvoicesManager::AddRentPayment() { Add(currentRentPaymentList, PaymentType::Rent, GetRentPaymentPrice()); }
void RentInvoicesManager::AddInvoicesPayment() {
    Add(currentInvoicePaymentList, PaymentType::Invoices, GetInvoicesPaymentPrice());
}

void RentInvoicesManager::Add(Payments& payments, PaymentType type, int price) {
    auto bill = std::make_shared<PaymentsData>();
    bill->paymentType = type;
    // A bill made on day 10 gets 15 here. PayOverdue compares with >=, so it can already take the
    // bill on day 15 itself.
    bill->lastPaymentDay = Today() + DaysToPay;
    bill->paymentPrice = price;
    payments.push_back(std::move(bill));
}

// Level 2 gives 2 * 10 + 50 = 70.
int RentInvoicesManager::GetRentPaymentPrice() const { return ShopAreaLevel() * 10 + 50; }
int RentInvoicesManager::GetInvoicesPaymentPrice() const {
    // At level 2 the base is 12, so the price lies between 12.6 and 15.6 before it becomes a whole
    // number. Each call draws anew, so the amount to pay is the one stored in the bill, not a
    // later result of this method.
    return Engine::ToInt(Engine::Random::Range(1.05f, 1.3f) * static_cast<float>(ShopAreaLevel() + 10));
}

bool RentInvoicesManager::TryPayRent(const PaymentsData& bill) {
    return TryPay(currentRentPaymentList, bill, MoneyPurpose::Rent);
}
bool RentInvoicesManager::TryPayInvoice(const PaymentsData& bill) {
    return TryPay(currentInvoicePaymentList, bill, MoneyPurpose::Invoices);
}

bool RentInvoicesManager::TryPay(Payments& payments, const PaymentsData& bill, MoneyPurpose purpose) {
    // Compares addresses, not values: the caller must pass the very object from the list, as an
    // equal copy isn't found.
    const auto found = std::ranges::find(payments, &bill, [](const auto& payment) { return payment.get(); });
    auto* profile = PlayerDatabase::Instance();
    // TryBuy stands last in the condition, so no money is asked for when the bill isn't in the
    // list.
    if (found == payments.end() || !profile || !profile->TryBuy(bill.paymentPrice, true, purpose)) return false;
    payments.erase(found);  // `bill` may be destroyed here
    // Comes after the erase, so listeners already see the list without this bill.
    OnPaymentMade();
    return true;
}

int RentInvoicesManager::PayOverduePaymentAndRemove_Rent() {
    return PayOverdue(currentRentPaymentList, MoneyPurpose::LateRent);
}
int RentInvoicesManager::PayOverduePaymentAndRemove_Invoices() {
    return PayOverdue(currentInvoicePaymentList, MoneyPurpose::LateInvoices);
}

int RentInvoicesManager::PayOverdue(Payments& payments, MoneyPurpose purpose) {
    // Add appends at the end, so the first match is the one that has waited longest. Only one bill
    // is taken per call; other overdue ones stay for the next.
    const auto due = std::ranges::find_if(payments, [](const auto& bill) { return Today() >= bill->lastPaymentDay; });
    auto* profile = PlayerDatabase::Instance();
    if (due == payments.end() || !profile) return 0;
    // A price of 50 becomes 50 * 105 / 100.0 = 52.5, and that is what the balance loses, while the
    // caller gets a whole number. It must be worked out before the erase, which may destroy the
    // bill.
    const double price = (*due)->paymentPrice * LatePercent / 100.0;  // keeps the cents
    payments.erase(due);
    profile->Change(-price, purpose, false);
    return Engine::ToInt(price);
}

Engine::ValueList RentInvoicesManager::SaveMembers() {
    const auto list = [](const Payments& payments) {
        Engine::ValueList values;
        for (const auto& bill : payments) values.push_back(std::static_pointer_cast<Engine::Record>(bill));
        return values;
    };
    return {list(currentRentPaymentList), list(currentInvoicePaymentList)};
}

void RentInvoicesManager::LoadMembers(const Engine::ValueList& members) {
    // Must keep the order of SaveMembers: rent at 0, invoices at 1.
    Payments* const lists[] = {&currentRentPaymentList, &currentInvoicePaymentList};
    for (std::size_t i = 0; i < std::size(lists); ++i) {
        // A missing member is treated like an unreadable one. Each list is judged by itself, so a
        // bad one doesn't keep the other from loading.
        auto payments = i < members.size() ? ReadPayments(members[i]) : std::nullopt;
        if (payments) *lists[i] = std::move(*payments);
        else Engine::Log::Error("the saved bills can't be read; the present ones stay", this);
    }
}

}  // namespace Velmora::Game::RentInvoices
