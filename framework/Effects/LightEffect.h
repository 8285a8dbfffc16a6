#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Light;
}

namespace Trekmont {

/// Lets the lights on its object and below it come and go softly, and flicker like a fire.
class LightEffect : public Engine::Component {
public:
    struct NoiseSettings {
        bool Enabled = false;
        float Intensity = 0.05f;
        float Speed = 1;
    };

    float IntensityMultiplier = 1;
    bool m_PlayOnAwake = false;
    float m_Intensity = 1;
    float m_Range = 1;
    Engine::Vec3 m_Color{1, 0.83f, 0.001f};
    float m_FadeInTime = 0.5f;
    float m_FadeOutTime = 0.5f;
    NoiseSettings m_Noise;

    void Play(bool fadeIn);
    void Stop(bool fadeOut);
    bool IsPlaying() const { return m_IsPlaying; }

    void OnWake() override;
    void OnFrame() override;

private:
    void Fade();
    void Show(float intensity, float range) const;

    std::vector<Engine::Ref<Engine::Light>> m_Lights;
    bool m_IsPlaying = false;
    float m_Weight = 0;  // how far it has faded in
};

}  // namespace Trekmont
