/*
 * Blends the scene's light and the sky's material each frame between three states: the light found
 * at start, GoldenHour and Dusk. OnFrame turns the hour into two weights, evening and night, and
 * lays the states over one another in that order. Night comes last, so at full weight it hides the
 * golden light.
 */
#include "framework/World/Daylight.h"

#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/World/WorldManager.h"

namespace Trekmont::WorldManagement {
namespace {

using Engine::Lighting;

/// The last sun reaches deep into the shop.
const Lighting GoldenHour{.toSun = {-0.86f, 0.33f, -0.30f},
                          .sun = {2.30f, 1.15f, 0.48f},
                          .skyUp = {0.74f, 0.65f, 0.60f},
                          .skyDown = {0.68f, 0.56f, 0.46f},
                          .window = {0.16f, 0.09f, 0.10f},
                          .outdoors = 0.95f,
                          .fog = {0.86f, 0.56f, 0.44f},
                          .exposure = 1.02f};
/// Blue outside. Inside, the lamps give the light, and the eye gets used to them.
const Lighting Dusk{.toSun = GoldenHour.toSun,
                    .sun = {0, 0, 0},
                    .skyUp = {0.12f, 0.14f, 0.23f},
                    .skyDown = {0.11f, 0.11f, 0.17f},
                    .window = {0.01f, 0.02f, 0.04f},
                    .indoors = {2.25f, 1.8f, 1.0f},
                    .outdoors = 1.1f,
                    .fog = {0.14f, 0.16f, 0.27f},
                    .exposure = 2.4f};

// Mixes just the fields listed here; a field of Lighting that is to follow the hour must be added
// to the list.
void Turn(Lighting& light, const Lighting& to, float share) {
    const auto turn = [&](auto... fields) { ((light.*fields = glm::mix(light.*fields, to.*fields, share)), ...); };
    turn(&Lighting::toSun, &Lighting::sun, &Lighting::skyUp, &Lighting::skyDown, &Lighting::window, &Lighting::indoors,
         &Lighting::outdoors, &Lighting::fog, &Lighting::exposure);
}

}  // namespace

void Daylight::OnStart() { afternoon = Lighting::Current(); }

void Daylight::OnFrame() {
    const auto* clock = WorldManager::Instance.Get();
    if (!clock) return;
    const auto time = clock->GetGameTime();
    const float hour = static_cast<float>(time.Hours) + static_cast<float>(time.Minutes) / 60;
    const float evening = glm::smoothstep(15.5f, 18.5f, hour);
    // After midnight the first ramp is back at 0 and the second keeps the weight at 1 until 5; at
    // 6 it is 0.5.
    const float night = glm::smoothstep(18.0f, 20.5f, hour) + 1 - glm::smoothstep(5.0f, 7.0f, hour);
    auto& light = Lighting::Current();
    // Starts over from the afternoon, because Turn changes the light in place and the blends would
    // pile up from frame to frame.
    Turn(light, afternoon, 1);
    Turn(light, GoldenHour, evening);
    Turn(light, Dusk, night);
    using Engine::Colour;
    auto& material = Owner().Get<Engine::MeshRenderer>()->OwnMaterial();
    material.tint =
        Colour::Lerp(Colour::Lerp(skyboxStartColor, {0.88f, 0.76f, 0.80f}, evening), skyboxNightColor, night);
    // Glows only between the ramps: nothing before 15.5, and nothing once night reaches 1 at 20.5.
    material.emission = {1, 0.62f, 0.42f, 0.35f * evening * (1 - night)};
    if (m_Stars) m_Stars->OwnMaterial().tint.a = night;
}

}  // namespace Trekmont::WorldManagement
