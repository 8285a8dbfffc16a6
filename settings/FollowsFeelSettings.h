#pragma once

#include "engine/scene/Component.h"

namespace Tunewell {

/// Gives the character on its object the look speed, the steps and the swaying that the player chose.
class FollowsFeelSettings : public Engine::Component {
public:
    void OnEnable() override;

private:
    void Follow();
};

}  // namespace Tunewell
