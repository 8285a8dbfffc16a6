/*
 * Lights an outdoor scene by the clock, without clouds, lamps or stars. When the game minute
 * changes, OnFrame calls Show, which picks sun or moon and then sets ambient light, fog and sky
 * tint.
 */
#include "framework/World/OpenSky.h"

#include <utility>

#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/World/WorldManager.h"

namespace Trekmont::WorldManagement {

void OpenSky::OnStart() { glow = Engine::Lighting::Current().window; }

void OpenSky::OnFrame() {
    constexpr float MinutesADay = 24 * 60;
    const auto& clock = WorldManager::Instance;
    if (!clock) return;
    const float time = clock->GetNormalizedTime();
    const int minute = Engine::ToInt(time * MinutesADay);
    // shownMinute starts at -1, which no minute of the day equals, so the first frame with a clock
    // calls Show.
    if (std::exchange(shownMinute, minute) != minute) Show(time);
}

void OpenSky::Show(float time) {
    const bool isDay = time * 24 >= m_Sunrise && time * 24 < m_Sunset;
    if (isDay) m_Lights.UpdateSun(time);
    else m_Lights.UpdateMoon(time);
    m_Lights.UpdateAmbientLight(time);
    auto& light = Engine::Lighting::Current();
    light.window = isDay ? glow : Engine::Vec3(0);
    light.fog = Engine::Vec3(m_Fog.At(time).ToLinear());
    Owner().Get<Engine::MeshRenderer>()->OwnMaterial().tint = m_Sky.At(time);
}

}  // namespace Trekmont::WorldManagement
