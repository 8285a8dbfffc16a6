#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "legacy/Game/People/HouseSellerData.h"

namespace Engine {
class Button;
class LongList;
}  // namespace Engine

namespace Hollwick {

class AIHouseSellHouseInfoUI;

/// The houses whose owners were waiting at the door when this page was opened.
class HouseAdvertsUI : public Engine::Component {
public:
    Engine::Ref<Engine::LongList> list;  // of HomeAdsEmptySlots
    Engine::Ref<AIHouseSellHouseInfoUI> info;
    Engine::Ref<Engine::SceneObject> nobodySells;  // shown instead of an empty list
    Engine::Ref<Engine::Button> showOnMap;         // the way to the chosen one

    void OnWake() override;
    void OnEnable() override;

private:
    void Fill(Engine::SceneObject& row, int entry);
    void Select(int entry);
    void ShowOnMap();

    std::vector<HouseSellerData> offers;
    int selected = 0;
};

}  // namespace Hollwick
