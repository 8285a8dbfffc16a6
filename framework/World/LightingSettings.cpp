/*
 * Turns a share of the day into light and ambient colours in Lighting::Current(). UpdateSun and
 * UpdateMoon both write through Shine to the same fields, so the later call wins.
 * UpdateAmbientLight touches other fields and needs no order.
 */
#include "framework/World/LightingSettings.h"

#include "engine/render/Light.h"

namespace Trekmont::WorldManagement {
namespace {

using Engine::Lighting;
using Engine::Vec3;

/// `way` is the share of its path that lies behind it.
void Shine(const CelestialBodySettings& light, float time, float way, float storm) {
    const float angle = light.RiseAngle + way * (light.SetAngle - light.RiseAngle);
    auto& scene = Lighting::Current();
    scene.toSun = -(Engine::FromEuler({angle, light.Tilt, 0}) * Engine::Forward);
    scene.sun = Vec3(light.At(time, storm).ToLinear()) * (light.Intensity * light.IntensityCurve.Evaluate(time));
}

}  // namespace

void LightingSettings::UpdateSun(float time, float storm) const {
    // The path starts at 0.25, is half done at noon and ends at 0.75; outside these hours it is
    // held at an end.
    Shine(SunLight, time, Engine::Clamp01((time - 0.25f) * 2), storm);
}

void LightingSettings::UpdateMoon(float time, float storm) const {
    // Runs across midnight: 0.75 gives 0, both 1 and 0 give 0.5, and 0.25 gives 1.
    Shine(MoonLight, time, time <= 0.25f ? time * 2 + 0.5f : time >= 0.75f ? (time - 0.75f) * 2 : 0, storm);
}

void LightingSettings::UpdateAmbientLight(float time, float storm) const {
    auto& light = Lighting::Current();
    light.skyUp = Vec3(AmbientSkyLight.At(time, storm).ToLinear());
    light.skyDown = Vec3(AmbientGroundLight.At(time, storm).ToLinear());
    // skyAside is an offset from this middle, so 0 means halfway.
    const Vec3 between = (light.skyUp + light.skyDown) * 0.5f;
    light.skyAside = AmbientEquatorLight.Color.keys.empty()
                         ? Vec3(0)
                         : Vec3(AmbientEquatorLight.At(time, storm).ToLinear()) - between;
}

}  // namespace Trekmont::WorldManagement
