#pragma once

#include "engine/scene/Component.h"
#include "framework/Effects/NoiseSettings.h"

namespace Engine {
class AudioSource;
}

namespace Trekmont {

/// Fades the source on its object in and out. A source that has faded out plays on, silently.
class AudioEffect : public Engine::Component {
public:
    bool m_PlayOnAwake = false;
    float m_Volume = 1;
    float m_FadeDuration = 0.5f;
    NoiseSettings m_Noise;

    void Play() { m_IsPlaying = true; }
    void Stop(bool fadeOut);

    void OnWake() override;
    void OnFrame() override;

private:
    Engine::Ref<Engine::AudioSource> m_AudioSource;
    bool m_IsPlaying = false;
    float m_Weight = 0;
};

}  // namespace Trekmont
