#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Turns round to the player, upright.
class LookAtHelper : public Engine::Component {
public:
    Engine::Ref<const Engine::SceneObject> target;
    float xAngle = 0;

    /// He is on foot again.
    void PlayerExitOnVehicle();
    /// He is still where his car is.
    void PlayerEnteredVehicle() {}

    void OnEnable() override { StartSequence(FindPlayer()); }
    void OnFrame() override;

private:
    Engine::Sequence FindPlayer();
};

}  // namespace Hollwick
