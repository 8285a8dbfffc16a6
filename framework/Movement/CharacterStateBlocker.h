#pragma once

#include "framework/Movement/MotionStateType.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::MovementSystem {

/// Blocks one way of moving when the character is out of breath, until he has got some of it back.
class CharacterStateBlocker : public CharacterBehaviour {
public:
    float m_DisableOnStaminaValue = 0.1f;
    float m_EnableOnStaminaValue = 0.3f;

protected:
    explicit CharacterStateBlocker(MotionStateType type) : type(type) {}
    void OnInitialized() override;

private:
    void OnStaminaChanged(float stamina);

    MotionStateType type;
    bool disabled = false;
};

}  // namespace Trekmont::MovementSystem
