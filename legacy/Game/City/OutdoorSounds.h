#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// Out of doors its object is wherever the listener is, so that he hears the town all around. In a room it is over the
/// street in front, where the windows and the door are.
class OutdoorSounds : public Engine::Component {
public:
    void OnLateFrame() override;

private:
    Engine::Vec3 away{0};  // from the listener
};

}  // namespace Hollwick
