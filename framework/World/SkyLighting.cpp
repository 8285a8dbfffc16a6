/*
 * Sets the scene's directional light and two ambient colours for a time of day. Sun and moon both
 * go through Shine and overwrite the same fields, so the later call wins.
 */
#include "framework/World/SkyLighting.h"

#include "engine/render/Light.h"

namespace Trekmont::WorldManagement {
namespace {

using Engine::Lighting;
using Engine::Vec3;

/// `way` is the share of its path that lies behind it.
void Shine(const CelestialLight& light, float time, float way) {
    // On a path from -30 to 210, for example, a way of 0.5 gives 90.
    const float angle = light.RiseAngle + way * (light.SetAngle - light.RiseAngle);
    auto& scene = Lighting::Current();
    scene.toSun = -(Engine::FromEuler({angle, light.Tilt, 0}) * Engine::Forward);
    scene.sun = Vec3(light.Color.At(time).ToLinear()) * (light.Intensity * light.IntensityCurve.Evaluate(time));
}

}  // namespace

void SkyLighting::UpdateSun(float time) const { Shine(Sun, time, Engine::Clamp01((time - 0.25f) * 2)); }

void SkyLighting::UpdateMoon(float time) const {
    // The path runs across midnight: 0.875 gives 0.25 of it, and 0.125 gives 0.75.
    Shine(Moon, time, time <= 0.25f ? time * 2 + 0.5f : time >= 0.75f ? (time - 0.75f) * 2 : 0);
}

void SkyLighting::UpdateAmbientLight(float time) const {
    Lighting::Current().skyUp = Vec3(AmbientSkyLight.At(time).ToLinear());
    Lighting::Current().skyDown = Vec3(AmbientGroundLight.At(time).ToLinear());
}

}  // namespace Trekmont::WorldManagement
