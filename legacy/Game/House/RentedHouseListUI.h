#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class LongList;
}

namespace Hollwick {

class HouseAdvertPhotosUI;

/// What the player's houses bring him, and until when.
class RentedHouseListUI : public Engine::Component {
public:
    Engine::Ref<Engine::LongList> list;  // of RentedHouseListUiContentTemplates
    Engine::Ref<HouseAdvertPhotosUI> photos;

    void OnWake() override;
    void OnEnable() override;
};

}  // namespace Hollwick
