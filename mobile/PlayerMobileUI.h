#pragma once

#include "engine/scene/Component.h"
#include "framework/Input/PlayerActionType.h"

namespace Velmora::Mobile {

/// Shows the on-screen controls that the player can use just now.
class PlayerMobileUI : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> joystick;
    Engine::Ref<Engine::SceneObject> lookPad;
    Engine::Ref<Engine::SceneObject> pausebutton;  // may be none

    void OnEnable() override;

private:
    void OnPlayerInputBlockChanged(Inputs::PlayerActionType type);
};

}  // namespace Velmora::Mobile
