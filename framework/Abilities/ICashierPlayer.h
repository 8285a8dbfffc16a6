#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Velmora::Game {

class CashierController;
class ProductsInfo;

/// The player at the register.
class ICashierPlayer : public virtual Trekmont::ICharacterModule {
public:
    virtual void PlayerEnteredCashier(CashierController& cashier) = 0;
    /// Only while seated.
    virtual void PlayerExitOnCashier() = 0;
    /// Where he sits; none while he stands.
    virtual CashierController* CashierBase() const = 0;
    /// A customer stands at the register and all his goods are scanned.
    virtual bool CanCompleteOrder() const = 0;
    /// What the mouse points at, else the uppermost on the counter; none when there is nothing to scan.
    virtual const ProductsInfo* NextToScan() const = 0;
};

}  // namespace Velmora::Game
