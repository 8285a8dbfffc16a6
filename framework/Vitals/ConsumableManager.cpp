#include "framework/Vitals/ConsumableManager.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Vitals/Consumable.h"

namespace Trekmont {

void ConsumableManager::OnWake() {
    for (auto* consumable : Owner().GetAllInChildren<Consumable>()) {
        const auto index = m_Consumables.size();
        m_Consumables.emplace_back(consumable);
        consumable->onConsumed.Add(this, [this, index](Consumable&) {
            Wait(index, static_cast<float>(Engine::Random::Range(m_RespawnTimeMin, m_RespawnTimeMax)));
        });
    }
}

void ConsumableManager::Wait(std::size_t index, float seconds) {
    m_RespawnDatas.push_back({index, seconds});
    if (m_Consumables[index]) m_Consumables[index]->Owner().SetActive(false);
}

void ConsumableManager::OnFrame() {
    std::erase_if(m_RespawnDatas, [this](RespawnData& data) {
        data.RespawnTime -= Engine::Time::Delta();
        const bool isBack = data.RespawnTime <= 0;
        if (isBack && m_Consumables[data.ConsumableIndex]) m_Consumables[data.ConsumableIndex]->Owner().SetActive(true);
        return isBack;
    });
}

/// For each the seconds until it is back; 0 for one that is there.
Engine::ValueList ConsumableManager::SaveMembers() {
    Engine::ValueList members(m_Consumables.size(), 0.0f);
    for (const auto& data : m_RespawnDatas) members[data.ConsumableIndex] = data.RespawnTime;
    return members;
}

void ConsumableManager::LoadMembers(const Engine::ValueList& members) {
    m_RespawnDatas.clear();
    for (std::size_t i = 0; i < std::min(m_Consumables.size(), members.size()); ++i) {
        const float seconds = members[i].As<float>();
        if (seconds > 0) Wait(i, seconds);
        else if (m_Consumables[i]) m_Consumables[i]->Owner().SetActive(true);
    }
}

}  // namespace Trekmont
