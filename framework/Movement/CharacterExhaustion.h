#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::MovementSystem {

/// Who is out of breath neither runs nor jumps, until he has got some of it back.
class CharacterExhaustion : public CharacterBehaviour {
public:
    float m_DisableOnStaminaValue = 0.1f;
    float m_EnableOnStaminaValue = 0.3f;

protected:
    void OnInitialized() override;

private:
    void OnStaminaChanged(float stamina);

    bool exhausted = false;
};

}  // namespace Trekmont::MovementSystem
