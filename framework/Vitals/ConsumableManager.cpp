#include "framework/Vitals/ConsumableManager.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Vitals/Consumable.h"

namespace Trekmont {

void ConsumableManager::OnWake() {
    for (auto* consumable : Owner().GetAllInChildren<Consumable>()) {
        const auto index = places.size();
        places.push_back({consumable});
        consumable->onConsumed.Add(this, [this, index](Consumable&) {
            places[index].left = static_cast<float>(Engine::Random::Range(m_RespawnTimeMin, m_RespawnTimeMax));
        });
    }
}

void ConsumableManager::OnFrame() {
    for (auto& place : places) {
        if (place.left <= 0) continue;
        place.left = std::max(place.left - Engine::Time::Delta(), 0.0f);
        if (place.left == 0 && place.consumable) place.consumable->Owner().SetActive(true);
    }
}

Engine::ValueList ConsumableManager::SaveMembers() {
    Engine::ValueList members;
    for (const auto& place : places) members.emplace_back(place.left);
    return members;
}

void ConsumableManager::LoadMembers(const Engine::ValueList& members) {
    for (std::size_t i = 0; i < std::min(places.size(), members.size()); ++i) {
        places[i].left = members[i].As<float>();
        if (places[i].consumable) places[i].consumable->Owner().SetActive(places[i].left <= 0);
    }
}

}  // namespace Trekmont
