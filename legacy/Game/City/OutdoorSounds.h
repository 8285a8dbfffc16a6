#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// Plays the town's sounds. Outdoors its object follows the listener, so that he hears them all around. In a room it
/// stays over the street in front, where the windows and the door are.
class OutdoorSounds : public Engine::Component {
public:
    void OnLateFrame() override;

private:
    Engine::Vec3 away{0};  // from the listener
};

}  // namespace Hollwick
