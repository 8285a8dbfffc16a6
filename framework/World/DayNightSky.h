#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/World/LightingSettings.h"

namespace Engine {
class MeshRenderer;
}

namespace Trekmont::WorldManagement {

/// Belongs to the sky of a place outdoors: sun and moon take turns, and the air and the sky follow them.
class DayNightSky : public Engine::Component {
public:
    LightingSettings m_Lighting;
    float m_Sunrise = 6, m_Sunset = 19.5f;  // hours
    SimpleLightCycleSettings m_Fog, m_Sky;
    Engine::Ref<Engine::MeshRenderer> m_Stars;              // come out after sunset
    std::vector<Engine::Ref<Engine::SceneObject>> m_Lamps;  // lit from an hour before sunset until sunrise

    /// Every third day clouds draw up in the morning; by nightfall the sky is clear again.
    static float StormOn(int day, float time);

    void OnStart() override;
    void OnFrame() override;

private:
    void Show(float time, float storm);
    int shownMinute = -1;  // of the day
    Engine::Vec3 glow{0};  // that the scene begins with
};

}  // namespace Trekmont::WorldManagement
