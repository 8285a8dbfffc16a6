#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/RentInvoices/PaymentsData.h"
#include "store/Managers/Profile/MoneyPurpose.h"

namespace Velmora::Game::RentInvoices {

/// Bills the shop each morning for rent and electricity. The player pays at the computer; what is unpaid on its last
/// day is taken in the evening, with a surcharge.
class RentInvoicesManager : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    using Payments = std::vector<std::shared_ptr<PaymentsData>>;

    /// The one on the store's game manager.
    static RentInvoicesManager* Instance();
    /// The player has paid a bill himself.
    inline static Engine::StaticEvent<> OnPaymentMade;

    const Payments& CurrentRentPaymentList() const { return currentRentPaymentList; }
    const Payments& CurrentInvoicePaymentList() const { return currentInvoicePaymentList; }
    int TotalPaidRentPrice_InDay() const;
    int TotalPaidInvoicesPrice_InDay() const;
    bool HasInvoiceOrRent() const { return !currentRentPaymentList.empty() || !currentInvoicePaymentList.empty(); }

    void NextDayStarted();
    void AddRentPayment();
    void AddInvoicesPayment();
    int GetRentPaymentPrice() const;
    /// A random price, different each time.
    int GetInvoicesPaymentPrice() const;

    /// False if it is already paid, or there is too little money.
    bool TryPayRent(const PaymentsData& bill);
    bool TryPayInvoice(const PaymentsData& bill);
    /// Takes the oldest bill that is due, whatever the balance, and returns its price with the surcharge; 0 if none is
    /// due.
    int PayOverduePaymentAndRemove_Rent();
    int PayOverduePaymentAndRemove_Invoices();

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnEnable() override;

private:
    static void Add(Payments& payments, PaymentType type, int price);
    static bool TryPay(Payments& payments, const PaymentsData& bill, MoneyPurpose purpose);
    static int PayOverdue(Payments& payments, MoneyPurpose purpose);

    Payments currentRentPaymentList;
    Payments currentInvoicePaymentList;
};

}  // namespace Velmora::Game::RentInvoices
