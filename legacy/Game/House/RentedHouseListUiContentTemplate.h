#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

class PlayerHouses;

/// One of the player's houses.
class RentedHouseListUiContentTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Image> houseImage;
    Engine::Ref<Engine::Button> photosButton;  // on the photo
    Engine::Ref<Engine::Label> houseNoText, districtText, isOnRentedOrNoText, moneyText, daysLeftToRentText,
        daysLeftToContractEndTimeText, daysLeftToComissionContractEndTimeText, numberOfUnpaidRentText;

    void Show(const PlayerHouses& house) const;
};

}  // namespace Hollwick
