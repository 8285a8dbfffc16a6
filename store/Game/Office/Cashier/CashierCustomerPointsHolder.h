#pragma once

#include <vector>

#include "store/Game/Office/Cashier/CashierCustomerPoint.h"

namespace Velmora::Game {

/// A register's queue. Whether the register is occupied depends only on who holds a place.
class CashierCustomerPointsHolder {
public:
    std::vector<CashierCustomerPoint> customerPoints;  // the head first

    /// The first free place that can be walked to; none if there isn't one.
    CashierCustomerPoint* GetEmptyPoint();
    CashierCustomerPoint* PointOf(const CustomerShop& customer);
    bool HasCustomer(std::size_t from = 0) const;
    /// None while the first place is free.
    CustomerShop* Head() const;
    /// Whether he is next after the head.
    bool IsNext(const CustomerShop& customer) const;

    /// He gives up his old place.
    void Take(CashierCustomerPoint& point, CustomerShop& customer);
    /// False when he had none.
    bool Free(const CustomerShop& customer);
};

}  // namespace Velmora::Game
