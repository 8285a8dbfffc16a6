/*
 * Lights an outdoor scene by the WorldManager clock. OnFrame acts when the game minute changes:
 * StormOn gives the cloud cover, and Show writes lamps, sun or moon, ambient light, fog, sky and
 * stars from it. OnStart keeps the window glow that Show puts back by day.
 */
#include "framework/World/DayNightSky.h"

#include <utility>

#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/World/WorldManager.h"

namespace Trekmont::WorldManagement {

void DayNightSky::OnStart() { glow = Engine::Lighting::Current().window; }

void DayNightSky::OnFrame() {
    constexpr float MinutesADay = 24 * 60;
    const auto& clock = WorldManager::Instance;
    if (!clock) return;
    const float time = clock->GetNormalizedTime();
    const int minute = Engine::ToInt(time * MinutesADay);
    if (std::exchange(shownMinute, minute) != minute) Show(time, StormOn(clock->TotalDays(), time));
}

float DayNightSky::StormOn(int day, float time) {
    constexpr int Every = 3;
    const float hour = time * 24;
    // Days 2, 5, 8 and so on are stormy; at 8.5 the first ramp stands at 0.5 and the second factor
    // is still 1.
    return day % Every == Every - 1 ? glm::smoothstep(7.0f, 10.0f, hour) * (1 - glm::smoothstep(17.5f, 19.0f, hour))
                                    : 0;
}

void DayNightSky::Show(float time, float storm) {
    const float hour = time * 24;
    const bool isDay = hour >= m_Sunrise && hour < m_Sunset;
    for (const auto& lamp : m_Lamps) lamp->SetActive(!isDay || hour >= m_Sunset - 1);
    if (isDay) m_Lighting.UpdateSun(time, storm);
    else m_Lighting.UpdateMoon(time, storm);
    m_Lighting.UpdateAmbientLight(time, storm);
    auto& light = Engine::Lighting::Current();
    light.window = isDay ? glow : Engine::Vec3(0);
    light.fog = Engine::Vec3(m_Fog.At(time, storm).ToLinear());
    Owner().Get<Engine::MeshRenderer>()->OwnMaterial().tint = m_Sky.At(time, storm);
    // With the default hours the ramps do not overlap: stars are half out at 20.25 and half gone
    // at 5.25.
    const float night =
        glm::smoothstep(m_Sunset, m_Sunset + 1.5f, hour) + 1 - glm::smoothstep(m_Sunrise - 1.5f, m_Sunrise, hour);
    if (m_Stars) m_Stars->OwnMaterial().tint.a = night;
}

}  // namespace Trekmont::WorldManagement
