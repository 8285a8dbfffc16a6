/*
 * Turns a rate from 0 to 1 into 10 to 40 seconds between customers and a limit on their number.
 */
#include "legacy/Game/People/CustomerSpawnerDatas.h"

#include <cmath>

#include "engine/core/Math.h"

namespace Hollwick {

CustomerSpawnerDatas::CustomerSpawnerDatas(int houseNo, float expensivenessRate)
    : houseNo(houseNo), customerSpawnTimer(expensivenessRate * 30 + 10), expensivenessRate(expensivenessRate) {
    const double rate = expensivenessRate;
    const bool isDearButFair = rate > 0.6 && rate < 0.9;
    // A rate of 0 allows 3 customers and 1 none; 0.75 would round to 1 but gets 2.
    maxCustomerCount = isDearButFair ? 2 : Engine::RoundToInt(std::abs((expensivenessRate - 1) * 3));
}

}  // namespace Hollwick
