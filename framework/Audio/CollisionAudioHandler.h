#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Trekmont {

/// Makes a sound when its object hits something hard enough.
class CollisionAudioHandler : public Engine::Component, public Engine::IContactListener {
public:
    Engine::Ref<Engine::AudioSource> m_AudioSource;  // else the one on this object or below it, else a temporary one
    int m_MaxPlayCount = 0;                          // 0: no limit
    float m_MinTimeThreshold = 0.5f;
    float m_MinSpeed = 2;
    SoundPlayer m_Audio;

    void OnWake() override;
    void OnCollisionEnter(const Engine::Contact& contact) override;

private:
    int m_CollisionsCount = 0;
    float m_NextTimeCanPlayAudio = 0;
};

}  // namespace Trekmont
