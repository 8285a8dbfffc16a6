#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Trekmont {

class Consumable;

/// Respawns the consumables below its object some time after they were used. A saved game knows them by their order.
class ConsumableManager : public Engine::Component, public ISaveableComponent {
public:
    int m_RespawnTimeMin = 45, m_RespawnTimeMax = 60;  // seconds; the maximum is never reached

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

    void OnWake() override;
    void OnFrame() override;

private:
    struct RespawnData {
        std::size_t ConsumableIndex;
        float RespawnTime;  // seconds until it is back
    };
    void Wait(std::size_t index, float seconds);

    std::vector<Engine::Ref<Consumable>> m_Consumables;
    std::vector<RespawnData> m_RespawnDatas;  // of those that are gone
};

}  // namespace Trekmont
