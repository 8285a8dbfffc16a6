#pragma once

#include "engine/scene/Component.h"
#include "framework/World/LightingSettings.h"

namespace Trekmont::WorldManagement {

/// Belongs to the sky of a place outdoors: sun and moon take turns, and the air and the sky follow them.
class OpenSky : public Engine::Component {
public:
    LightingSettings m_Lights;
    float m_Sunrise = 6, m_Sunset = 19.5f;  // hours
    Engine::Gradient m_Fog, m_Sky;          // by the share of 24 hours

    void OnStart() override;
    void OnFrame() override;

private:
    void Show(float time);
    int shownMinute = -1;  // of the day
    Engine::Vec3 glow{0};  // that the scene begins with
};

}  // namespace Trekmont::WorldManagement
