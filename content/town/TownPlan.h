#pragma once

#include "content/parts/Facing.h"
#include "engine/core/Math.h"

/// Where everything in the town stands. One street runs round a block of houses; its north side is Main Street.
namespace Velmora::TownPlan {

/// Halves of the road and of road and pavements. Roads lie a kerb below the pavement, whose top is at 0.
inline constexpr float Road = 3.5f, Street = 6.1f, Kerb = 0.12f;
inline constexpr float Meadow = -0.16f;   // below the pavements
inline constexpr float FrontAway = 6.3f;  // from the middle of the street to the fronts of the houses

/// The middles of the two long streets, which run east, and how far they are straight.
inline constexpr float MainStreet = 0, BackStreet = -42.93f;
inline constexpr float West = -56, East = 56;

/// A place whose buildings face `yaw`.
struct Lot {
    float from, to;  // x
    float front;     // z of the fronts
    float yaw;
    constexpr float Middle() const { return (from + to) / 2; }
    Engine::Vec3 At(float x, float behind = 0) const { return {x, 0, front + (yaw == 0 ? -behind : behind)}; }
};

// North of Main Street, from west to east.
inline constexpr Lot Casino{-55, -40, MainStreet + FrontAway, FacingSouth};
inline constexpr Lot Office{-35, -25, MainStreet + FrontAway, FacingSouth};
inline constexpr Lot ModelHouses{-25, -20, MainStreet + FrontAway, FacingSouth};
inline constexpr Lot Shops{-20, 20, MainStreet + FrontAway, FacingSouth};  // Velmora, the lawyer, furniture, ...
inline constexpr Lot HousesForSale{25, 55, MainStreet + FrontAway, FacingSouth};
// South of it, within the block.
inline constexpr Lot Cars{-55, -25, MainStreet - FrontAway, FacingNorth};
inline constexpr Lot BuildingLand{-25, -5, MainStreet - FrontAway, FacingNorth};
inline constexpr Lot FarmMarket{-5, 0, MainStreet - FrontAway, FacingNorth};
inline constexpr Lot Park{0, 12, MainStreet - FrontAway, FacingNorth};
inline constexpr Lot Motel{16, 54, MainStreet - FrontAway, FacingNorth};
inline constexpr float MotelBay = 3.6f, MotelYard = 7;  // how wide a room is; how far it is set back
// On both sides of the back street.
inline constexpr Lot HousesToLet{-50, 50, BackStreet + FrontAway, FacingSouth};
inline constexpr Lot Gardens{-50, 50, BackStreet - FrontAway, FacingNorth};

/// On the outer side of the street that leads from Main Street to the back street.
inline constexpr Engine::Vec3 PetrolPump{71, 0, -13.5f};

/// Where a new game begins: in front of the shop.
inline constexpr Engine::Vec3 Start{-14, 0.05f, MainStreet + 4.6f};

}  // namespace Velmora::TownPlan
