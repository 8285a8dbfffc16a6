#pragma once

#include "framework/Audio/StandardSound.h"

namespace Trekmont {

/// One of several clips, always at the same volume and pitch.
class DelayedSoundRandom : public StandardSound {
public:
    float m_Delay = 0;

    DelayedSoundRandom() {
        m_Volume = 0.5f;
        m_VolumeJitter = m_PitchJitter = 0;
    }
    float Delay() const override { return m_Delay; }
};

}  // namespace Trekmont
