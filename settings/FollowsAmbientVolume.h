#pragma once

#include "engine/scene/Component.h"

namespace Tunewell {

/// Keeps the ambient sound on its object as loud as the player chose: an AmbienceController, or else a single sound.
class FollowsAmbientVolume : public Engine::Component {
public:
    void OnEnable() override;

private:
    void Follow();
};

}  // namespace Tunewell
