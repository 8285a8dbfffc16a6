/*
 * Sets up the camp's time and what follows it. AddCampClock starts the clock, ties a save to the
 * opening of the shops and adds the sounds of the place, while AddCampSky fills the sky with
 * curves and gradients over the day. Both use the same hours, so the clock starts at the very hour
 * for which the evening light is set.
 */
#include "content/camp/Day.h"

#include "content/camp/Birds.h"
#include "content/parts/Stars.h"
#include "content/scenes/SceneServices.h"
#include "content/scenes/Soundscape.h"
#include "engine/audio/AudioSource.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/AmbienceController.h"
#include "framework/World/DayNightSky.h"
#include "framework/World/WorldManager.h"

namespace Velmora {
namespace {

using Trekmont::WorldManagement::WorldManager;

// Hours on a 24-hour clock. The curves need shares of a day, which At works out: Evening becomes
// 17 / 24, about 0.71, and Dusk 0.8125.
constexpr float Evening = 17, Morning = 6, Dusk = 19.5f;
constexpr float Moon = 162;  // where it stands all night, in the sky's own degrees

/// A share of the day.
constexpr float At(float hour) { return hour / 24; }

}  // namespace

void AddCampClock(Engine::Scene& scene) {
    auto& clock = scene.Add("clock").Add<WorldManager>();
    // The start hour is a whole number, so the cast would cut 17.5 down to 17 while the light
    // still used 17.5.
    clock.SetM_Time({.ProgressTime = true,
                     .DayDurationInMinutes = 48,
                     .dayStartHour = static_cast<int>(Evening),
                     .dayEndHour = 20,
                     .runsAtNight = true});
    // Comes after the settings, so that the day begins with them.
    clock.StarDay();
    // A new camp takes the place of an older one on its first morning, even if the player never goes to bed.
    WorldManager::ShopOpens.Add(&clock, [] {
        // Saves just while MaySaveUnasked says no; once it says yes, later mornings pass without a
        // save from here. The level manager may be absent, hence the first test.
        auto* levels = Trekmont::LevelManager::Instance();
        if (levels && !levels->MaySaveUnasked()) levels->SaveGame();
    });
    AddReflections(scene, clock, {0, 2, 6});

    auto& air = AddOutdoorAmbience(scene, "wood_ambience");
    auto& birds = air.Add<Birds>();
    // The birds refer to the day source of the ambience, so the ambience has to exist first. Their
    // song gets a source of its own but the same group, so it is mixed along with the other sounds
    // of the day.
    birds.m_Day = air.Get<Trekmont::WorldManagement::AmbienceController>()->m_DayAudioSrc;
    birds.m_Throat = air.AddChild("birds").Add<Engine::AudioSource>();
    birds.m_Throat->group = birds.m_Day->group;
    birds.m_Song = {"bird"};
    birds.m_Song.m_Volume = 1;
}

void AddCampSky(Engine::SceneObject& sky) {
    auto& open = sky.Add<Trekmont::WorldManagement::DayNightSky>();
    open.m_Sunrise = Morning;
    open.m_Sunset = Dusk;
    // The stars get the same angle as the moon's tilt below, so the light at night agrees with the
    // sky.
    open.m_Stars = AddStars(sky, Moon);
    auto& sun = open.m_Lighting.SunLight;
    sun.Intensity = 1.86f;
    sun.Tilt = 235;
    sun.RiseAngle = 15;
    sun.SetAngle = 160;
    // The higher it stands, the more of it falls on the ground.
    sun.IntensityCurve = {
        {{At(Morning), 0.1f}, {At(8), 0.6f}, {At(12), 0.64f}, {At(15), 0.75f}, {At(Evening), 1}, {At(Dusk), 0.08f}}};
    // Equal colours at 10 and 14 keep the light steady in between; it grows warmer towards dusk.
    sun.Color.keys = {{At(Morning), {1, 0.70f, 0.52f}},
                      {At(10), {1, 0.94f, 0.82f}},
                      {At(14), {1, 0.94f, 0.82f}},
                      {At(Evening), {1, 0.835f, 0.62f}},
                      {At(Dusk), {1, 0.60f, 0.45f}}};
    sun.StormyColor.keys = {{0, {0.44f, 0.47f, 0.52f}}};
    auto& moon = open.m_Lighting.MoonLight;
    moon.Intensity = 0.32f;
    moon.Tilt = Moon;  // the light goes the other way, but the sky is turned round
    moon.RiseAngle = moon.SetAngle = 45;
    // Faint from morning to dusk and full from 21 to 4, with the changes in the hours between.
    moon.IntensityCurve = {{{At(4), 1}, {At(Morning), 0.1f}, {At(Dusk), 0.1f}, {At(21), 1}}};
    moon.Color.keys = {{0, {0.62f, 0.74f, 1}}};

    // Spreads four colours over the day: noon holds from 8 to 14 and evening from 17 to 18, and
    // the afterglow has its peak at 19. The first and last keys are both the night colour, so
    // nothing jumps at midnight.
    const auto hours = [](Engine::Colour night, Engine::Colour noon, Engine::Colour evening, Engine::Colour afterglow) {
        return Engine::Gradient{{{At(4.5f), night},
                                 {At(8), noon},
                                 {At(14), noon},
                                 {At(Evening), evening},
                                 {At(18), evening},
                                 {At(19), afterglow},
                                 {At(20), night}}};
    };
    // A single key gives one colour for the whole day; it fills the second gradient of each pair
    // below.
    const auto always = [](Engine::Colour colour) { return Engine::Gradient{{{0, colour}}}; };
    auto& light = open.m_Lighting;
    light.AmbientSkyLight = {
        hours({0.36f, 0.41f, 0.56f}, {0.90f, 0.92f, 0.95f}, {0.787f, 0.761f, 0.768f}, {0.64f, 0.56f, 0.63f}),
        always({0.74f, 0.77f, 0.82f})};
    light.AmbientGroundLight = {
        hours({0.30f, 0.32f, 0.42f}, {0.80f, 0.78f, 0.70f}, {0.722f, 0.665f, 0.602f}, {0.56f, 0.47f, 0.46f}),
        always({0.64f, 0.65f, 0.66f})};
    light.AmbientEquatorLight = {
        hours({0.33f, 0.38f, 0.52f}, {0.86f, 0.88f, 0.88f}, {0.84f, 0.73f, 0.66f}, {0.70f, 0.54f, 0.52f}),
        always({0.70f, 0.73f, 0.77f})};
    open.m_Fog = {hours({0.20f, 0.23f, 0.36f}, {0.90f, 0.94f, 0.95f}, {0.987f, 0.89f, 0.76f}, {0.90f, 0.60f, 0.50f}),
                  always({0.72f, 0.75f, 0.79f})};
    open.m_Sky = {hours({0.22f, 0.26f, 0.42f}, {0.88f, 0.97f, 1.2f}, {1, 1, 1}, {1, 0.72f, 0.68f}),
                  always({0.72f, 0.75f, 0.80f})};
}

}  // namespace Velmora
