#pragma once

#include "engine/scene/Component.h"
#include "legacy/Game/House/HouseInfoTexts.h"

namespace Engine {
class Image;
class Ring;
}  // namespace Engine

namespace Hollwick {

/// Tells everything about a house that is for sale.
class AIHouseSellHouseInfoUI : public Engine::Component {
public:
    Engine::Ref<Engine::Label> titleText, priceText;
    HouseInfoTexts texts;
    Engine::Ref<Engine::Image> mainPhoto;
    Engine::Ref<Engine::Ring> cleanCircleFill;
    Engine::Ref<Engine::Label> cleanCirclePercentText;

    /// Does nothing for an unknown number.
    void OpenUI(int houseNo, int price);
    void CloseUI();
};

}  // namespace Hollwick
