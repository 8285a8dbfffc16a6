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

/// The houses whose owners waited at the door when it was opened.
class HouseAdvertsUI : public Engine::Component {
public:
    Engine::Ref<Engine::LongList> list;  // of HomeAdsEmptySlots
    Engine::Ref<AIHouseSellHouseInfoUI> info;
    Engine::Ref<Engine::SceneObject> nobodySells;  // said in its place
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
