/*
 * Finds, fills and frees the places of one register's queue, whose order in the vector is the
 * order of service. Customers are matched by identity. Nobody moves up by himself here: after
 * Free, the gap stays until a caller uses Take.
 */
#include "store/Game/Office/Cashier/CashierCustomerPointsHolder.h"

#include <algorithm>
#include <ranges>

#include "store/Game/Customer/CustomerShop.h"

namespace Velmora::Game {

CashierCustomerPoint* CashierCustomerPointsHolder::GetEmptyPoint() {
    const auto isFree = [](auto& point) { return point.pointWalkable && !point.HasCustomer(); };
    const auto found = std::ranges::find_if(customerPoints, isFree);
    return found == customerPoints.end() ? nullptr : &*found;
}

CashierCustomerPoint* CashierCustomerPointsHolder::PointOf(const CustomerShop& customer) {
    const auto found = std::ranges::find_if(customerPoints, [&](auto& point) { return point.customer == &customer; });
    return found == customerPoints.end() ? nullptr : &*found;
}

// With 1 it asks only about those behind the head; a number past the end gives false.
bool CashierCustomerPointsHolder::HasCustomer(std::size_t from) const {
    return std::ranges::any_of(customerPoints | std::views::drop(from), &CashierCustomerPoint::HasCustomer);
}

CustomerShop* CashierCustomerPointsHolder::Head() const {
    return customerPoints.empty() ? nullptr : customerPoints.front().customer.Get();
}

bool CashierCustomerPointsHolder::IsNext(const CustomerShop& customer) const {
    return customerPoints.size() > 1 && customerPoints[1].customer == &customer;
}

void CashierCustomerPointsHolder::Take(CashierCustomerPoint& point, CustomerShop& customer) {
    // Comes before the new place is set: when he moves from place 2 to 1, a later Free would find
    // place 1 first and clear it.
    Free(customer);
    point.customer = customer;
}

bool CashierCustomerPointsHolder::Free(const CustomerShop& customer) {
    auto* point = PointOf(customer);
    if (point) point->customer = nullptr;
    return point;
}

}  // namespace Velmora::Game
