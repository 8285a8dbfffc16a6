/*
 * Gives the town its hours of the day and the things that shine after dark. Four constant looks,
 * from morning to night, are copied into the timetable of one DayNightCycle, which also receives
 * the sky, cloud and star models made for it. Windows and lamplight work separately: they carry a
 * ShinesInTheDark with one mesh for the evening and one for the night. Street bulbs are plain
 * lights with a shared colour.
 */
#include "content/town/Hours.h"

#include <string>

#include "content/furniture/Props.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/Scenes.h"
#include "legacy/Game/City/DayNightCycle.h"
#include "legacy/Game/City/ShinesInTheDark.h"

namespace Velmora {
namespace {

using Engine::Colour;
using Engine::SceneObject;
using Hollwick::DayNightCycle;

const DayNightCycle::Hour Morning{.at = 9,
                                  .isMoon = false,
                                  .toSun = {-0.52f, 0.44f, -0.58f},
                                  .sun = {1.80f, 1.22f, 0.62f},
                                  .skyUp = {0.47f, 0.48f, 0.53f},
                                  .skyDown = {0.40f, 0.34f, 0.29f},
                                  .window = {0.06f, 0.05f, 0.03f},
                                  .occlusionTint = {0.36f, 0.25f, 0.21f},
                                  .indoors = {1, 1, 1},
                                  .rim = 0.09f,
                                  .fog = {0.98f, 0.85f, 0.68f},
                                  .fogDensity = 0.0055f,
                                  .sky = {Colour::FromHex("#FFDCA6"), Colour::FromHex("#FFF0D4"),
                                          Colour::FromHex("#BFE4F3"), Colour::FromHex("#86C6EA")},
                                  .clouds = {Colour::FromHex("#FFFBF2"), Colour::FromHex("#FFE0BC")}};
// The sun has changed sides since the morning, with x now positive, so shadows fall the other way.
// Fog is at its thinnest of the four looks.
const DayNightCycle::Hour Afternoon{.at = 15,
                                    .isMoon = false,
                                    .toSun = {0.52f, 0.50f, 0.52f},
                                    .sun = {1.85f, 1.36f, 0.80f},
                                    .skyUp = {0.50f, 0.51f, 0.54f},
                                    .skyDown = {0.44f, 0.38f, 0.31f},
                                    .window = {0.04f, 0.05f, 0.06f},
                                    .occlusionTint = {0.36f, 0.25f, 0.21f},
                                    .indoors = {1, 1, 1},
                                    .rim = 0.09f,
                                    .fog = {0.93f, 0.87f, 0.76f},
                                    .fogDensity = 0.0050f,
                                    .sky = {Colour::FromHex("#FBE9C8"), Colour::FromHex("#E6F1EC"),
                                            Colour::FromHex("#A9DAF0"), Colour::FromHex("#74BBE6")},
                                    .clouds = {Colour::FromHex("#FFFDF6"), Colour::FromHex("#F5E3CC")}};
// The lowest sun of the four, about 11 degrees up, with red far ahead of blue. From here on
// `indoors` rises above 1.
const DayNightCycle::Hour Dusk{.at = 19,
                               .isMoon = false,
                               .toSun = {0.80f, 0.17f, 0.34f},
                               .sun = {0.95f, 0.38f, 0.20f},
                               .skyUp = {0.27f, 0.25f, 0.38f},
                               .skyDown = {0.30f, 0.21f, 0.22f},
                               .window = {0.03f, 0.03f, 0.06f},
                               .occlusionTint = {0.38f, 0.26f, 0.28f},
                               .indoors = {1.6f, 1.6f, 1.0f},
                               .rim = 0.10f,
                               .fog = {0.80f, 0.44f, 0.36f},
                               .fogDensity = 0.0070f,
                               .sky = {Colour::FromHex("#FFB46E"), Colour::FromHex("#F4937A"),
                                       Colour::FromHex("#9A7BA6"), Colour::FromHex("#4B5A92")},
                               .clouds = {Colour::FromHex("#F7A08A"), Colour::FromHex("#A46C86")}};
// The same fields now describe the moon: `sun` holds its faint bluish light. Against that,
// `indoors` is strongest and warmest here, with red at 4.2 and blue at 1.5.
const DayNightCycle::Hour Night{.at = 21,
                                .isMoon = true,
                                .toSun = {-0.58f, 0.70f, -0.36f},  // where the moon stands
                                .sun = {0.10f, 0.135f, 0.24f},
                                .skyUp = {0.10f, 0.125f, 0.225f},
                                .skyDown = {0.10f, 0.10f, 0.15f},
                                .window = {0.01f, 0.01f, 0.03f},
                                .occlusionTint = {0.42f, 0.38f, 0.46f},
                                .indoors = {4.2f, 3.1f, 1.5f},
                                .rim = 0.12f,
                                .fog = {0.055f, 0.070f, 0.150f},
                                .fogDensity = 0.0080f,
                                .sky = {Colour::FromHex("#3F4C7E"), Colour::FromHex("#2F3D6E"),
                                        Colour::FromHex("#202C57"), Colour::FromHex("#161F45")},
                                .clouds = {Colour::FromHex("#46558A"), Colour::FromHex("#2C386B")}};

/// None where a part has no window that is lit so late.
std::shared_ptr<const Engine::Mesh> LitMesh(const std::string& name) {
    const auto& meshes = Engine::Model::Load("lit")->meshes;
    // Looked up with find, so a missing name gives a null mesh that callers can test for.
    const auto found = meshes.find(name);
    return found == meshes.end() ? nullptr : found->second;
}

}  // namespace

void AddTownDayNight(Engine::Scene& scene) {
    auto& object = scene.Add("hours");
    auto& light = object.Add<DayNightCycle>();
    // Takes the look by value, so a new hour can be set on the copy while the constant stays as it
    // is.
    const auto at = [](float hour, DayNightCycle::Hour like) {
        like.at = hour;
        return like;
    };
    // In rising order of time: 5, 7, 9, 15, 19, 21. Night stands at both 21 and 5, and Morning at
    // both 7 and 9, so those stretches begin and end with the same look. Keep the order when
    // adding an hour.
    light.hours = {at(5, Night), at(7, Morning), Morning, Afternoon, Dusk, Night};
    const auto add = [&object](const char* model) -> Engine::MeshRenderer& {
        auto& renderer = *AddModel(object, model).Get<Engine::MeshRenderer>();
        // These models are the sky itself: they must not shade the town, nor vanish in its fog.
        renderer.castsShadow = renderer.receivesFog = false;
        return renderer;
    };
    light.sky = add("hours/sky");
    light.clouds = add("hours/clouds");
    light.stars = add("hours/stars").Owner();
    // Off to begin with. The cycle keeps the object, not the renderer, so the whole object can be
    // switched.
    light.stars->SetActive(false);
}

void AddLitWindows(SceneObject& model, std::string_view name) {
    const std::string part(name);
    const auto evening = LitMesh(part + "_evening");
    // Without an evening mesh the model gets no child at all, even if a night mesh exists.
    if (!evening) return;
    auto& lit = model.AddChild("lit windows");
    // The renderer gets no mesh here; both go to ShinesInTheDark.
    lit.Add<Engine::MeshRenderer>().castsShadow = false;
    auto& shining = lit.Add<Hollwick::ShinesInTheDark>();
    shining.evening = evening;
    // May be null, for windows that are lit in the evening but dark at night.
    shining.night = LitMesh(part + "_night");
}

SceneObject& AddLamplight(SceneObject& parent, std::string_view model) {
    auto& object = AddModel(parent, model);
    auto& renderer = *object.Get<Engine::MeshRenderer>();
    renderer.castsShadow = false;
    auto& shining = object.Add<Hollwick::ShinesInTheDark>();
    // One mesh for both times, so the light keeps its shape from evening through the night. It is
    // read from the renderer that AddModel has just filled.
    shining.evening = shining.night = renderer.mesh;
    return object;
}

void AddStreetBulb(SceneObject& lamp, Engine::Vec3 place, float range) {
    auto& bulb = lamp.AddChild("bulb");
    bulb.SetLocalPosition(place);
    auto& light = bulb.Add<Engine::Light>();
    // Fixed here so that lamps differ in place and range but not in warmth.
    light.colour = {0.80f, 0.48f, 0.20f};
    light.range = range;
}

}  // namespace Velmora
