#include "framework/Effects/LightEffect.h"

#include <algorithm>

#include "engine/render/Light.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Trekmont {

using Engine::Time;

void LightEffect::OnWake() {
    for (auto* light : Owner().GetAllInChildren<Engine::Light>(Engine::Inactive::Include)) m_Lights.push_back(light);
    Show(0, m_Range);
    if (m_PlayOnAwake) Play(true);
}

void LightEffect::Play(bool fadeIn) {
    if (m_IsPlaying) return;
    m_IsPlaying = true;
    m_Weight = fadeIn ? 0 : 1;
}

void LightEffect::Stop(bool fadeOut) {
    m_IsPlaying = false;
    if (!fadeOut) m_Weight = 0;
}

void LightEffect::OnFrame() {
    const float noise = m_Noise.Enabled ? Engine::PerlinNoise(Time::Now() * m_Noise.Speed, 0) * m_Noise.Intensity : 0;
    Fade();
    Show(m_Intensity * (1 + noise) * m_Weight, m_Range * (1 + noise));
}

void LightEffect::Fade() {
    const float time = std::max(m_IsPlaying ? m_FadeInTime : m_FadeOutTime, 0.001f);
    m_Weight = Engine::MoveTowards(m_Weight, m_IsPlaying ? 1.0f : 0.0f, Time::Delta() / time);
}

void LightEffect::Show(float intensity, float range) const {
    for (const auto& light : m_Lights) {
        light->intensity = IntensityMultiplier * intensity;
        light->range = range;
        light->colour = m_Color;
    }
}

}  // namespace Trekmont
