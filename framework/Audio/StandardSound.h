/*
 * Answers ISound's questions from its settings: a random clip from the list, volume and pitch
 * passed through Jitter, and no delay.
 */
#pragma once

#include "framework/Audio/AudioClipList.h"
#include "framework/Audio/ISound.h"
#include "framework/Utilities/GenericExtensions.h"
#include "framework/Utilities/ItemSelection.h"

namespace Trekmont {

/// One of several clips, a little different each time.
class StandardSound : public ISound {
public:
    AudioClipList m_Clips;
    float m_Volume = 0.65f;
    float m_Pitch = 1;
    float m_VolumeJitter = 0.1f;
    float m_PitchJitter = 0.1f;

    std::shared_ptr<const Engine::AudioClip> AudioClip() override {
        // Select gives a pointer to an entry of m_Clips, or null; callers then get an empty
        // pointer and must check for it.
        const auto* clip = ItemSelection::Select(m_Clips, m_LastSelected, SelectionType::RandomExcludeLast);
        return clip ? *clip : nullptr;
    }
    float Volume() override { return Jitter(m_Volume, m_VolumeJitter); }
    float Pitch() override { return Jitter(m_Pitch, m_PitchJitter); }
    float Delay() const override { return 0; }

private:
    int m_LastSelected = 0;
};

}  // namespace Trekmont
