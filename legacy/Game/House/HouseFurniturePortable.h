#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

class PlayerHouses;

/// Furniture that makes a house worth more to tenants, wherever the player puts it down.
class HouseFurniturePortable : public Engine::Component {
public:
    int furnitureID = 0;

    /// The piece that the player is moving; none while he moves none.
    static HouseFurniturePortable* Moved();
    /// A new one, for the player to put down.
    static void HandOut(int furnitureID);
    /// Somebody takes it from the player, and it is gone.
    void TakeAway();

    void OnStart() override;

    /// Notes anew what stands in each of the player's houses.
    static void UpdateHouses();

private:
    bool StandsIn(const PlayerHouses& house) const;
};

}  // namespace Hollwick
