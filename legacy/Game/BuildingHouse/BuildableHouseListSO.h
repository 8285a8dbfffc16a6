#pragma once

#include <vector>

namespace Hollwick {

/// A house that can be built on a plot of one's own.
struct BuildableHouse {
    int houseModel = 0;  // of the settings' house models
    int buildTime_Day = 1;
};

/// All of them, from the cheapest on.
struct BuildableHouseListSO {
    std::vector<BuildableHouse> buildableHouseList;

    int GetBuildHousePrice(int houseIndex) const;
    static int LandBuyPrice();
};

}  // namespace Hollwick
