#pragma once

#include <vector>

#include "store/Game/Office/Cashier/CashierCustomerPoint.h"

namespace Velmora::Game {

/// A register's queue. Who holds a place says it all: whether the register is occupied follows from it.
class CashierCustomerPointsHolder {
public:
    std::vector<CashierCustomerPoint> customerPoints;  // the head first

    /// The first that is free and can be walked to; none when there isn't one.
    CashierCustomerPoint* GetEmptyPoint();
    CashierCustomerPoint* PointOf(const CustomerShop& customer);
    bool HasCustomer(std::size_t from = 0) const;
    /// None while nobody is first.
    CustomerShop* Head() const;
    /// Whether he follows the head.
    bool IsNext(const CustomerShop& customer) const;

    /// He gives up the place that he had.
    void Take(CashierCustomerPoint& point, CustomerShop& customer);
    /// False when he had none.
    bool Free(const CustomerShop& customer);
};

}  // namespace Velmora::Game
