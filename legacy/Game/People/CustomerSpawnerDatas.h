#pragma once

#include "engine/storage/Record.h"

namespace Hollwick {

/// How many people come for a house on offer, and how often: the dearer it is, the fewer.
class CustomerSpawnerDatas : public Engine::Record {
public:
    CustomerSpawnerDatas() = default;
    /// From 0 for the cheapest to 1 for the dearest.
    CustomerSpawnerDatas(int houseNo, float expensivenessRate);

    int houseNo = 0;
    int currentCustomerCount = 0;
    int maxCustomerCount = 0;
    float currentSpawnTimer = 0;
    float customerSpawnTimer = 0;
    float expensivenessRate = 0;

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Hollwick
