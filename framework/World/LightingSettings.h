#pragma once

#include "engine/animation/Curve.h"
#include "engine/core/Gradient.h"

namespace Trekmont::WorldManagement {

/// A light that crosses the sky. Its colour and strength follow the time of day, as a share of 24 hours.
struct CelestialBodySettings {
    float Tilt = 30;
    float RiseAngle = -30, SetAngle = 210;
    float Intensity = 1;
    Engine::Curve IntensityCurve{{{0, 1}}};
    Engine::Gradient Color = {};
};

/// Lights a scene by its time of day, for scenes that call it. There is one light in the sky at a time.
struct LightingSettings {
    CelestialBodySettings SunLight;
    CelestialBodySettings MoonLight{.RiseAngle = 210, .SetAngle = -30};
    Engine::Gradient AmbientSkyLight, AmbientGroundLight;
    Engine::Gradient AmbientEquatorLight;  // on what faces the horizon; none: halfway between the two

    /// From a quarter of the day to three quarters.
    void UpdateSun(float time) const;
    void UpdateMoon(float time) const;
    void UpdateAmbientLight(float time) const;
};

}  // namespace Trekmont::WorldManagement
