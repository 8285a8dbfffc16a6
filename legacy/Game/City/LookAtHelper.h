#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Turns towards the player, but stays upright.
class LookAtHelper : public Engine::Component {
public:
    Engine::Ref<const Engine::SceneObject> target;
    float xAngle = 0;

    /// The player is on foot again.
    void PlayerExitOnVehicle();
    /// Nothing to do: the player is where his car is.
    void PlayerEnteredVehicle() {}

    void OnEnable() override { StartSequence(FindPlayer()); }
    void OnFrame() override;

private:
    Engine::Sequence FindPlayer();
};

}  // namespace Hollwick
