/*
 * Turns the town's clock into light, sky colours and a level of darkness. On a new hour, Show
 * finds the two entries around it, Light blends them into the current lighting and the sky and
 * cloud materials, and SetDarkness announces a change of level. That level is static, so others
 * can ask for it without holding this object. The list of hours must have at least one entry.
 */
#include "legacy/Game/City/DayNightCycle.h"

#include <algorithm>

#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/World/WorldManager.h"

namespace Hollwick {

using Engine::Colour;
using Engine::Material;
using Trekmont::WorldManagement::WorldManager;

// Half of the day gives 12. Without a world manager it is 0.
float DayNightCycle::Clock() { return WorldManager::Instance ? WorldManager::Instance->GetNormalizedTime() * 24 : 0; }

void DayNightCycle::OnFrame() {
    const float hour = Clock();
    if (hour != shown) Show(hour);
}

void DayNightCycle::Show(float hour) {
    shown = hour;
    const auto next = std::ranges::find_if(hours, [hour](const Hour& one) { return one.at > hour; });
    const auto& to = next == hours.end() ? hours.back() : *next;
    const auto& from = next == hours.begin() ? to : *std::prev(next);
    // Between entries at 6 and 8, hour 7 gives a share of 0.5. Before the first entry and after
    // the last, both ends are the same entry, so the share is 0 and nothing is divided by zero.
    Light(from, to, to.at > from.at ? (hour - from.at) / (to.at - from.at) : 0);
    // With the default limits, 21 and 3 are Night and 12 is None. Both 6 and 19 are Evening, so
    // the twilight of the morning counts as that too.
    const bool isNight = hour < dawn || hour >= night, isDay = hour >= morning && hour < evening;
    SetDarkness(isNight ? Darkness::Night : isDay ? Darkness::None : Darkness::Evening);
}

void DayNightCycle::Light(const Hour& from, const Hour& to, float share) const {
    const auto between = [share](const auto& a, const auto& b) { return a + (b - a) * share; };
    auto& light = Engine::Lighting::Current();
    // The sun doesn't rush across the sky to become the moon: one goes out before the other shines.
    const bool isMoonrise = from.isMoon != to.isMoon;
    // The direction jumps at the half, just where the brightness below reaches 0. At a share of
    // 0.25 the old light still has half its strength, at 0.75 the new one has reached half.
    light.toSun = isMoonrise ? (share < 0.5f ? from.toSun : to.toSun) : between(from.toSun, to.toSun);
    light.sun = !isMoonrise    ? between(from.sun, to.sun)
                : share < 0.5f ? from.sun * (1 - 2 * share)
                               : to.sun * (2 * share - 1);
    light.skyUp = between(from.skyUp, to.skyUp);
    light.skyDown = between(from.skyDown, to.skyDown);
    light.window = between(from.window, to.window);
    light.occlusionTint = between(from.occlusionTint, to.occlusionTint);
    light.indoors = between(from.indoors, to.indoors);
    light.rim = between(from.rim, to.rim);
    light.fog = between(from.fog, to.fog);
    light.fogDensity = between(from.fogDensity, to.fogDensity);

    const auto horizon = Colour::Lerp(from.sky[0], to.sky[0], share);
    light.background = {horizon.r, horizon.g, horizon.b};

    // The order here must match Hour::sky, whose first colour is the horizon's; the fixed size of
    // both lists is 4.
    constexpr std::array FromTheHorizonUp{Material::Second, Material::Main, Material::Skin, Material::Hair};
    for (std::size_t i = 0; i < from.sky.size(); ++i)
        sky->OwnMaterial().slots[FromTheHorizonUp[i]] = Colour::Lerp(from.sky[i], to.sky[i], share);
    for (std::size_t i = 0; i < from.clouds.size(); ++i)
        clouds->OwnMaterial().slots[i] = Colour::Lerp(from.clouds[i], to.clouds[i], share);
}

void DayNightCycle::SetDarkness(Darkness value) {
    if (darkness == value) return;
    // Stored before the event is raised, so a listener that calls CurrentDarkness gets the new
    // level.
    darkness = value;
    stars->SetActive(value == Darkness::Night);
    OnDarknessChanged(value);
}

}  // namespace Hollwick
