#include "legacy/Game/City/DayNightLight.h"

#include "engine/render/Light.h"
#include "engine/scene/SceneObject.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/Managers/ShopHours.h"

namespace Hollwick {

using Trekmont::WorldManagement::WorldEvents;

void DayNightLight::OnWake() {
    for (auto* light : Owner().GetAllInChildren<Engine::Light>(Engine::Inactive::Include)) lights.emplace_back(light);
}

void DayNightLight::OnEnable() {
    WhileEnabled(WorldEvents::ShopIsClosing, [this] { Show(true); });
    WhileEnabled(WorldEvents::ShopOpens, [this] { Show(false); });
    // No event follows if this is enabled at night, by a saved game or by a driver who gets into his car.
    Show(!ShopHours::AreOpen());
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, [this] { Show(!ShopHours::AreOpen()); });
}

void DayNightLight::Show(bool value) {
    for (const auto& light : lights) light->Owner().SetActive(value);
}

}  // namespace Hollwick
