#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

/// Hard landings hurt.
class FallDamageHandler : public CharacterBehaviour {
public:
    bool m_EnableDamage = true;
    float m_MinFallSpeed = 12;    // metres a second
    float m_FatalFallSpeed = 30;  // costs 100 health

protected:
    void OnInitialized() override;

private:
    void OnFallImpact(float impactSpeed);
};

}  // namespace Trekmont
