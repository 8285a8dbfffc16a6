#pragma once

#include "engine/animation/Curve.h"
#include "engine/core/Gradient.h"
#include "engine/core/Math.h"

namespace Trekmont::WorldManagement {

/// A colour that follows the time of day, as a share of 24 hours. Clouds give it another one.
struct SimpleLightCycleSettings {
    Engine::Gradient Color = {};
    Engine::Gradient StormyColor = {};  // none: the same under clouds

    Engine::Colour At(float time, float storm) const {
        const auto clear = Color.At(time);
        return StormyColor.keys.empty() ? clear : Engine::Colour::Lerp(clear, StormyColor.At(time), storm);
    }
};

struct LightCycleSettings : SimpleLightCycleSettings {
    float Intensity = 1;
    Engine::Curve IntensityCurve{{{0, 1}}};
};

/// A light that crosses the sky.
struct CelestialBodySettings : LightCycleSettings {
    float Tilt = 30;
    float RiseAngle = -30, SetAngle = 210;
};

/// Lights a scene by its time of day, for scenes that call it. There is one light in the sky at a time.
struct LightingSettings {
    CelestialBodySettings SunLight;
    CelestialBodySettings MoonLight{{}, 30, 210, -30};
    SimpleLightCycleSettings AmbientSkyLight, AmbientGroundLight;
    SimpleLightCycleSettings AmbientEquatorLight;  // on what faces the horizon; none: halfway between the two

    // `storm` is how far clouds cover the sky, 0..1.
    /// From a quarter of the day to three quarters.
    void UpdateSun(float time, float storm = 0) const;
    void UpdateMoon(float time, float storm = 0) const;
    void UpdateAmbientLight(float time, float storm = 0) const;
};

}  // namespace Trekmont::WorldManagement
