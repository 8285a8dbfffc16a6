#pragma once

namespace Velmora::Game {

/// Where furniture may stand, and what kind of ground there is. Flags.
enum class BuildArea : int {
    All = 0,  // furniture: may stand anywhere; ground: takes any furniture
    StorageArea = 1,
    ShopArea = 2,
    CantBuildArea = 4,  // furniture with only this value can't stand anywhere
    Stand = 8,
    MannequinStand = 16,
    Computer = 32,
    None = 64,  // the same
    StoreFront = 128,
    StorageBoxArea = 256,
};
constexpr BuildArea operator|(BuildArea a, BuildArea b) {
    return static_cast<BuildArea>(static_cast<int>(a) | static_cast<int>(b));
}
constexpr bool LiesWithin(BuildArea ground, BuildArea furniture) {
    return (static_cast<int>(ground) & ~static_cast<int>(furniture)) == 0;
}

}  // namespace Velmora::Game
