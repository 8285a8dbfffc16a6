#pragma once

#include "engine/core/Math.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::InputSystem {

/// Gathers how far fingers and mouse turn the character's eyes from one look to the next.
class PlayerLookInput : public CharacterBehaviour {
public:
    /// x right, y up.
    void Turn(Engine::Vec2 degrees) { turned += degrees; }

protected:
    void OnInitialized() override;

private:
    Engine::Vec2 GetInput();

    Engine::Vec2 turned{0};
};

}  // namespace Trekmont::InputSystem
