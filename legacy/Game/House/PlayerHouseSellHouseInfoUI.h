#pragma once

#include "engine/scene/Component.h"
#include "legacy/Game/House/HouseInfoTexts.h"

namespace Engine {
class Image;
}

namespace Hollwick {

/// The card of the house that somebody talks about.
class PlayerHouseSellHouseInfoUI : public Engine::Component {
public:
    inline static Engine::Ref<PlayerHouseSellHouseInfoUI> Instance;

    Engine::Ref<Engine::SceneObject> card;
    Engine::Ref<Engine::Image> photo;
    Engine::Ref<Engine::Label> title;
    HouseInfoTexts texts;

    void OpenUI(const HouseInfo& house);
    void CloseUI();

    void OnWake() override;
};

}  // namespace Hollwick
