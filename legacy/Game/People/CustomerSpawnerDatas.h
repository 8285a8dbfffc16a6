#pragma once

namespace Hollwick {

/// How many people come to see a house, and how often.
struct CustomerSpawnerDatas {
    int houseNo = 0;
    int currentCustomerCount = 0;
    int maxCustomerCount = 0;
    float currentSpawnTimer = 0;
    float customerSpawnTimer = 0;  // seconds
    float expensivenessRate = 0;   // from 0, the cheapest, to 1

    CustomerSpawnerDatas(int houseNo, float expensivenessRate);
};

}  // namespace Hollwick
