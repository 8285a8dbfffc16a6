/*
 * Holds one unpaid bill as plain values, which Visit passes on by name for saving and loading;
 * paying and charging are done by the manager that lists it.
 */
#pragma once

#include "engine/storage/Record.h"

namespace Velmora::Game::RentInvoices {

enum class PaymentType : int { None = 0, Invoices = 1, Rent = 2 };

/// A bill.
class PaymentsData : public Engine::Record {
public:
    PaymentType paymentType = PaymentType::None;
    int lastPaymentDay = 0;  // in days since the game began
    int paymentPrice = 0;

    void Visit(Engine::Fields& fields) override {
        fields("paymentType", paymentType)("lastPaymentDay", lastPaymentDay)("paymentPrice", paymentPrice);
    }
};

}  // namespace Velmora::Game::RentInvoices
