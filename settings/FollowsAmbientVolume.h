#pragma once

#include "engine/scene/Component.h"

namespace Tunewell {

/// Keeps the surroundings on its object as loud as the player chose: those that follow the clock, or a single sound.
class FollowsAmbientVolume : public Engine::Component {
public:
    void OnEnable() override;

private:
    void Follow();
};

}  // namespace Tunewell
