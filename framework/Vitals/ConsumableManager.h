#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Trekmont {

class Consumable;

/// Brings back, after a while, what was eaten or drunk of all that is below its object. A saved game knows them by
/// their order.
class ConsumableManager : public Engine::Component, public ISaveableComponent {
public:
    int m_RespawnTimeMin = 45, m_RespawnTimeMax = 60;  // seconds; the last is never reached

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

    void OnWake() override;
    void OnFrame() override;

private:
    struct RespawnData {
        Engine::Ref<Trekmont::Consumable> Consumable;
        float RespawnTime = 0;  // seconds until it is back; 0 while it is there
    };
    std::vector<RespawnData> m_RespawnDatas;  // one for each
};

}  // namespace Trekmont
