#pragma once

#include "engine/scene/Component.h"

namespace Tunewell {

/// Keeps the surroundings on its object as loud as the player chose.
class FollowsAmbientVolume : public Engine::Component {
public:
    void OnEnable() override;

private:
    void Follow();
};

}  // namespace Tunewell
