/*
 * Brings used consumables back after a random wait. OnWake lists the children and listens to each;
 * a use leads to Wait, which adds a timer, and OnFrame counts the timers down. Saving and loading
 * carry the running timers, with each consumable known by its index in the list.
 */
#include "framework/Vitals/ConsumableManager.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Vitals/Consumable.h"

namespace Trekmont {

void ConsumableManager::OnWake() {
    for (auto* consumable : Owner().GetAllInChildren<Consumable>()) {
        // The handler keeps the index, as does the saved game, so entries must not be moved or
        // removed later.
        const auto index = m_Consumables.size();
        m_Consumables.emplace_back(consumable);
        consumable->onConsumed.Add(this, [this, index](Consumable&) {
            Wait(index, static_cast<float>(Engine::Random::Range(m_RespawnTimeMin, m_RespawnTimeMax)));
        });
    }
}

void ConsumableManager::Wait(std::size_t index, float seconds) {
    m_RespawnDatas.push_back({index, seconds});
    // Already off after a use, but loading comes through here too and may find the object still
    // active.
    if (m_Consumables[index]) m_Consumables[index]->Owner().SetActive(false);
}

void ConsumableManager::OnFrame() {
    // The predicate runs once for each entry, so it can count down and decide on removal in the
    // same pass.
    std::erase_if(m_RespawnDatas, [this](RespawnData& data) {
        data.RespawnTime -= Engine::Time::Delta();
        const bool isBack = data.RespawnTime <= 0;
        if (isBack && m_Consumables[data.ConsumableIndex]) m_Consumables[data.ConsumableIndex]->Owner().SetActive(true);
        return isBack;
    });
}

/// Each that is gone, with the seconds until it is back.
Engine::ValueList ConsumableManager::SaveMembers() {
    Engine::ValueList gone;
    for (const auto& [index, seconds] : m_RespawnDatas) {
        // Stored as an int because LoadMembers reads it back as one.
        gone.emplace_back(Engine::ValueList{static_cast<int>(index), seconds});
    }
    return {gone};
}

void ConsumableManager::LoadMembers(const Engine::ValueList& members) {
    m_RespawnDatas.clear();
    for (const auto& saved : members.at(0).As<Engine::ValueList>()) {
        const auto& data = saved.As<Engine::ValueList>();
        const auto index = static_cast<std::size_t>(data.at(0).As<int>());
        // Skips an index that the present scene doesn't have; a negative one turns into a huge
        // number in the cast and fails the test as well.
        if (index < m_Consumables.size()) Wait(index, data.at(1).As<float>());
    }
}

}  // namespace Trekmont
