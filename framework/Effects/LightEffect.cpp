/*
 * Builds a fresh glow from the settings on each frame, in a fixed order: pulse, noise, fade, and
 * then out to the lights. Since nothing is read back from the lights, changes don't pile up. Play
 * and Stop steer the weight, which scales the intensity but leaves range and colour alone.
 */
#include "framework/Effects/LightEffect.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/render/Light.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Trekmont {

using Engine::Time;

void LightEffect::OnWake() {
    // Collected once, so lights that are added below later are not driven.
    for (auto* light : Owner().GetAllInChildren<Engine::Light>(Engine::Inactive::Include)) m_Lights.push_back(light);
    Show({0, m_Range, m_Color});
    if (m_PlayOnAwake) Play(true);
}

void LightEffect::Play(bool fadeIn) {
    if (m_IsPlaying) return;
    m_IsPlaying = true;
    m_PulseTimer = 0;
    m_Weight = fadeIn ? 0 : 1;
}

void LightEffect::Stop(bool fadeOut) {
    m_IsPlaying = false;
    if (fadeOut) return;
    m_Weight = 0;
    Show({0, m_Range, m_Color});
}

void LightEffect::OnFrame() {
    Glow glow{m_Intensity, m_Range, m_Color};
    if (m_IsPlaying && m_Pulse.Enabled) Pulse(glow);
    const float noise = m_Noise.Now();
    // Taken from the plain intensity, so a pulse doesn't make the flicker stronger.
    glow.intensity += m_Intensity * noise;
    glow.range += m_Range * noise;
    Fade();
    glow.intensity *= m_Weight;
    Show(glow);
}

void LightEffect::Pulse(Glow& glow) {
    const float progress = m_PulseTimer / std::max(m_Pulse.Duration, 0.001f);
    // Runs from 0 up to 1 and back: progress 0 gives 0, 0.5 gives 1, and 1 gives 0 again, so a
    // loop starts over without a jump.
    const float wave = (std::sin(std::numbers::pi_v<float> * (2 * progress - 0.5f)) + 1) / 2;
    glow.intensity += glow.intensity * wave * m_Pulse.IntensityAmplitude;
    glow.range += glow.range * wave * m_Pulse.RangeAmplitude;
    glow.colour = Engine::Lerp(glow.colour, m_Pulse.Color, m_Pulse.ColorWeight * wave);
    m_PulseTimer += Time::Delta();
    if (m_PulseTimer <= m_Pulse.Duration) return;
    m_PulseTimer = 0;
    if (m_Pulse.Mode == PlayMode::Once) Stop(true);
}

void LightEffect::Fade() {
    // The lower bound keeps a fade time of 0 from dividing by zero.
    const float time = std::max(m_IsPlaying ? m_FadeInTime : m_FadeOutTime, 0.001f);
    m_Weight = Engine::MoveTowards(m_Weight, m_IsPlaying ? 1.0f : 0.0f, Time::Delta() / time);
}

void LightEffect::Show(const Glow& glow) const {
    for (const auto& light : m_Lights) {
        light->intensity = IntensityMultiplier * glow.intensity;
        light->range = glow.range;
        light->colour = glow.colour;
    }
}

}  // namespace Trekmont
