#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::MovementSystem {

/// Slows a character who is hungry or heavily loaded.
class CharacterVelocityHandler : public CharacterBehaviour {
public:
    // How strongly, 0..1.
    float m_LowVitalsVelocityMod = 1;
    float m_CarriablesCountVelocityMod = 1;
    float m_WieldableWeightVelocityMod = 1;
    float m_VitalsCheckDelay = 3;  // seconds

    void OnFrame() override;

protected:
    void OnInitialized() override;

private:
    void Recompute();
    float HeldWeight() const;
    float Load() const;
    float Vitals() const;

    float m_NextTimeCanCheckVitals = 0;
};

}  // namespace Trekmont::MovementSystem
