#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// Somebody who stands in the street steps aside for the player's car, and comes back when it has gone.
class MakesRoom : public Engine::Component {
public:
    void OnFrame() override;

private:
    /// Out of the car's way, on the side where there is room.
    Engine::Vec3 WayOut();

    std::optional<Engine::Vec3> place;  // that he has left for it
    float side = 0;                     // of the car to which he goes, 1 for its right
};

}  // namespace Hollwick
