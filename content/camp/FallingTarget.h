#pragma once

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Vitals/IDamageReceiver.h"

namespace Velmora {

/// Falls over backwards when it is hit, and stands up again after a while.
class FallingTarget : public Engine::Component, public Trekmont::IDamageReceiver {
public:
    float m_Rest = 2.5f;
    Trekmont::SoundPlayer m_Audio;

    Trekmont::DamageResult HandleDamage(Trekmont::DamageInfo damage) override;

private:
    Engine::Sequence Fall();

    Engine::SequenceHandle m_Fall;
};

}  // namespace Velmora
