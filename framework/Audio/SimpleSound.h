/*
 * Answers what a player asks about a sound from two fixed fields, at normal pitch and without
 * delay unless a derived type overrides it.
 */
#pragma once

#include "framework/Audio/ISound.h"

namespace Trekmont {

/// One clip, the same each time.
class SimpleSound : public ISound {
public:
    std::shared_ptr<const Engine::AudioClip> m_Clip;
    float m_Volume = 0.5f;

    std::shared_ptr<const Engine::AudioClip> AudioClip() override { return m_Clip; }
    float Volume() override { return m_Volume; }
    float Pitch() override { return 1; }
    float Delay() const override { return 0; }
};

}  // namespace Trekmont
