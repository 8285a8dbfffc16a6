#pragma once

namespace Hollwick {

/// A house that can be built on a plot of one's own.
struct BuildableHouse {
    int houseModel = 0;  // of the settings' house models
    int buildTime_Day = 1;

    /// Dearer from one to the next.
    static int GetBuildHousePrice(int houseIndex, int houseCount);
    static int LandBuyPrice();
};

}  // namespace Hollwick
