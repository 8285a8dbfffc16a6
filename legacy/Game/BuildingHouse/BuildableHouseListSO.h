#pragma once

#include <vector>

namespace Hollwick {

/// A house that the player can build on his own plot.
struct BuildableHouse {
    int houseModel = 0;  // of the settings' house models
    int buildTime_Day = 1;
};

/// All of them, the cheapest first.
struct BuildableHouseListSO {
    std::vector<BuildableHouse> buildableHouseList;

    int GetBuildHousePrice(int houseIndex) const;
    static int LandBuyPrice();
};

}  // namespace Hollwick
