#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// Somebody who stands about steps aside for the player's car, and for the player who walks into him, and comes back
/// when there is room again.
class MakesRoom : public Engine::Component {
public:
    void OnFrame() override;
    void OnDisable() override;

private:
    /// Out of the player's way, on the side where there is room.
    Engine::Vec3 WayOut();

    std::optional<Engine::Vec3> place;  // that he has left
    float side = 0;                     // of the player's way to which he goes, 1 for its right
    float hindered = 0;                 // seconds for which he has been in that way
};

}  // namespace Hollwick
