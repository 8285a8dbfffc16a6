#pragma once

#include <vector>

#include "legacy/Game/House/PortableObject.h"

namespace Hollwick {

/// Furniture for which tenants pay more, wherever the player puts it down.
class HouseFurniturePortable : public PortableObject {
public:
    int furnitureID = 0;

    /// The piece that the player is moving, if any.
    static HouseFurniturePortable* Moved();
    /// Gives the player a new piece to put down.
    static void HandOut(int furnitureID);
    /// Its own id, and those of everything on it.
    std::vector<int> MovedIDs() const;
    /// Removes all of that from the player's hands and from the game.
    void TakeAway();

    /// Updates the list of furniture in each of the player's houses.
    static void UpdateHouses();

    void ActiveDefaultHologram() override;

private:
    bool IsMoved() const;
    bool StandsIn(const Engine::SceneObject& plot) const;
};

}  // namespace Hollwick
