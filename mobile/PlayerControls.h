#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class DesktopControls;
class LookArea;
class MoveStick;
}  // namespace Engine
namespace Trekmont::InputSystem {
class PlayerLookInput;
}
namespace Trekmont::MovementSystem {
class PlayerMotionInput;
}

namespace Velmora {

/// Connects the on-screen controls (and through them keys and mouse) with the player's movement and view.
class PlayerControls : public Trekmont::UISystem::PlayerUIBehaviour {
public:
    Engine::Ref<Engine::MoveStick> stick;
    Engine::Ref<Engine::LookArea> look;
    Engine::Ref<Engine::DesktopControls> desktop;

    void OnAttachment() override;
    void OnDetachment() override;
    void OnEnable() override;

private:
    void ReadKeys();
    void Move(Engine::Vec2 way);

    Engine::Ref<Trekmont::MovementSystem::PlayerMotionInput> legs;
    Engine::Ref<Trekmont::InputSystem::PlayerLookInput> eyes;
};

}  // namespace Velmora
