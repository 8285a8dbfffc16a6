#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/Effects/NoiseSettings.h"

namespace Engine {
class Light;
}

namespace Trekmont {

/// Fades the lights on and below its object in and out, and makes them pulse, and flicker like a fire.
class LightEffect : public Engine::Component {
public:
    enum class PlayMode { Once, Loop };
    struct PulseSettings {
        bool Enabled = false;
        PlayMode Mode = PlayMode::Once;
        float Duration = 1;
        Engine::Vec3 Color{1};
        float IntensityAmplitude = 0;
        float RangeAmplitude = 0;
        float ColorWeight = 0;
    };

    float IntensityMultiplier = 1;
    bool m_PlayOnAwake = false;
    float m_Intensity = 1;
    float m_Range = 1;
    Engine::Vec3 m_Color{1, 0.83f, 0.001f};
    float m_FadeInTime = 0.5f;
    float m_FadeOutTime = 0.5f;
    PulseSettings m_Pulse;
    NoiseSettings m_Noise;

    void Play(bool fadeIn);
    void Stop(bool fadeOut);
    bool IsPlaying() const { return m_IsPlaying; }

    void OnWake() override;
    void OnFrame() override;

private:
    struct Glow {
        float intensity;
        float range;
        Engine::Vec3 colour;
    };
    void Pulse(Glow& glow);
    void Fade();
    void Show(const Glow& glow) const;

    std::vector<Engine::Ref<Engine::Light>> m_Lights;
    bool m_IsPlaying = false;
    float m_PulseTimer = 0;
    float m_Weight = 0;  // how far it has faded in
};

}  // namespace Trekmont
