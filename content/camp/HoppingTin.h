#pragma once

#include "engine/scene/Component.h"
#include "framework/Vitals/IDamageReceiver.h"

namespace Velmora {

/// Jumps when it is hit. A player who stands close shoots down at it, which alone would only press it onto its support.
class HoppingTin : public Engine::Component, public Trekmont::IDamageReceiver {
public:
    float m_Speed = 1.6f;  // upwards

    Trekmont::DamageResult HandleDamage(Trekmont::DamageInfo damage) override;
};

}  // namespace Velmora
