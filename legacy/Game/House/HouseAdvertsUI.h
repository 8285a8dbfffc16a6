#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class LongList;
}

namespace Hollwick {

class AIHouseSellHouseInfoUI;
class HouseSeller;

/// The houses whose owners wait at the door today.
class HouseAdvertsUI : public Engine::Component {
public:
    Engine::Ref<Engine::LongList> list;  // of HomeAdsEmptySlots
    Engine::Ref<AIHouseSellHouseInfoUI> info;
    Engine::Ref<Engine::SceneObject> nobodySells;  // said in its place

    void OnWake() override;
    void OnEnable() override;

private:
    void Fill(Engine::SceneObject& row, int entry);
    void Select(int entry);

    std::vector<Engine::Ref<HouseSeller>> sellers;
    int selected = 0;
};

}  // namespace Hollwick
