#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class FirstPersonController;
class LookArea;
class MoveStick;
class NavAgent;
class Template;
}  // namespace Engine

namespace Velmora {

/// Connects the thumbs (and through them keys and mouse) with the player's legs and eyes.
class WalkingPlayer : public Engine::Component {
public:
    Engine::Ref<Engine::MoveStick> stick;
    Engine::Ref<Engine::LookArea> look;

    void OnEnable() override;
    void OnFrame() override;

    /// The player with camera and on-screen controls.
    static const Engine::Template Recipe;

private:
    void Move(Engine::Vec2 way);
    void Turn(Engine::Vec2 degrees);

    Engine::Ref<Engine::FirstPersonController> legs;
    Engine::Ref<Engine::NavAgent> place;  // makes others walk around the player
};

}  // namespace Velmora
