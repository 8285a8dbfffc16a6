#include "framework/Vitals/ConsumableManager.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Vitals/Consumable.h"

namespace Trekmont {

void ConsumableManager::OnWake() {
    for (auto* consumable : Owner().GetAllInChildren<Consumable>()) {
        const auto index = m_RespawnDatas.size();
        m_RespawnDatas.push_back({consumable});
        consumable->onConsumed.Add(this, [this, index](Consumable&) {
            m_RespawnDatas[index].RespawnTime =
                static_cast<float>(Engine::Random::Range(m_RespawnTimeMin, m_RespawnTimeMax));
        });
    }
}

void ConsumableManager::OnFrame() {
    for (auto& data : m_RespawnDatas) {
        if (data.RespawnTime <= 0) continue;
        data.RespawnTime = std::max(data.RespawnTime - Engine::Time::Delta(), 0.0f);
        if (data.RespawnTime == 0 && data.Consumable) data.Consumable->Owner().SetActive(true);
    }
}

Engine::ValueList ConsumableManager::SaveMembers() {
    Engine::ValueList members;
    for (const auto& data : m_RespawnDatas) members.emplace_back(data.RespawnTime);
    return members;
}

void ConsumableManager::LoadMembers(const Engine::ValueList& members) {
    for (std::size_t i = 0; i < std::min(m_RespawnDatas.size(), members.size()); ++i) {
        m_RespawnDatas[i].RespawnTime = members[i].As<float>();
        if (m_RespawnDatas[i].Consumable)
            m_RespawnDatas[i].Consumable->Owner().SetActive(m_RespawnDatas[i].RespawnTime <= 0);
    }
}

}  // namespace Trekmont
