#pragma once

#include <vector>

#include "legacy/Game/House/PortableObject.h"

namespace Hollwick {

/// Furniture that makes a house worth more to tenants, wherever the player puts it down.
class HouseFurniturePortable : public PortableObject {
public:
    int furnitureID = 0;

    /// The piece that the player is moving; none while he moves none.
    static HouseFurniturePortable* Moved();
    /// A new one, for the player to put down.
    static void HandOut(int furnitureID);
    /// The ids of all that is moved: its own, and those of what stands on it.
    std::vector<int> MovedIDs() const;
    /// Somebody takes all of that from the player, and it is gone.
    void TakeAway();

    /// Notes anew what stands in each of the player's houses.
    static void UpdateHouses();

private:
    bool IsMoved() const;
    bool StandsIn(const Engine::SceneObject& plot) const;
};

}  // namespace Hollwick
