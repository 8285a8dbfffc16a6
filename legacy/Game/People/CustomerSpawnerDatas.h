#pragma once

namespace Hollwick {

/// How many people come for a house on offer, and how often: the more expensive, the fewer.
struct CustomerSpawnerDatas {
    /// From 0 for the cheapest to 1 for the most expensive.
    CustomerSpawnerDatas(int houseNo, float expensivenessRate);

    int houseNo = 0;
    int currentCustomerCount = 0;
    int maxCustomerCount = 0;
    float currentSpawnTimer = 0;
    float customerSpawnTimer = 0;
    float expensivenessRate = 0;
};

}  // namespace Hollwick
