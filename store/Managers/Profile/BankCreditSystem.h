#pragma once

#include "engine/storage/Record.h"

namespace Velmora::Game {

/// How a loan is paid back, instalment by instalment.
class BankCreditSystem : public Engine::Record {
public:
    int installCount = 0;
    float InstallmentMoney = 0;
    int paidTotalMoney = 0;
    int paymentDay = 0;

    void Visit(Engine::Fields& fields) override {
        fields("installCount", installCount)("InstallmentMoney", InstallmentMoney);
        fields("paidTotalMoney", paidTotalMoney)("paymentDay", paymentDay);
    }
};

}  // namespace Velmora::Game
