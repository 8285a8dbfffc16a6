#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class LongList;
}

namespace Hollwick {

class HouseAdvertPhotosUI;

/// What each of the player's houses earns, and until when.
class RentedHouseListUI : public Engine::Component {
public:
    Engine::Ref<Engine::LongList> list;  // of RentedHouseListUiContentTemplates
    Engine::Ref<HouseAdvertPhotosUI> photos;
    Engine::Ref<Engine::SceneObject> noHaveHouseInRenText;  // shown if there are none

    void OnWake() override;
    void OnEnable() override { GenerateScrollView(); }

private:
    void GenerateScrollView();
};

}  // namespace Hollwick
