#pragma once

#include "engine/scene/Component.h"
#include "legacy/Game/House/HouseInfoTexts.h"

namespace Engine {
class Image;
class Texture;
}  // namespace Engine

namespace Hollwick {

/// A card about the house that is being discussed.
class PlayerHouseSellHouseInfoUI : public Engine::Component {
public:
    inline static Engine::Ref<PlayerHouseSellHouseInfoUI> Instance;

    Engine::Ref<Engine::SceneObject> card;
    Engine::Ref<Engine::Image> photo, avatarImage;
    Engine::Ref<Engine::Label> title, priceWord, sellPriceText, cleanStatusText;
    HouseInfoTexts texts;

    /// The avatar is of the person that the player talks to, and may be none.
    void OpenUI(const HouseInfo& house, const std::shared_ptr<const Engine::Texture>& avatar);
    void ChangePrice(int price, bool isRent);
    void ChangeAvatar(const std::shared_ptr<const Engine::Texture>& avatar);
    void CloseUI();

    void OnWake() override;
};

}  // namespace Hollwick
