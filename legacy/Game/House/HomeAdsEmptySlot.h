#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

/// An advert in the list of houses.
class HomeAdsEmptySlot : public Engine::Component {
public:
    Engine::Ref<Engine::Label> houseNoText, advertTitleText, grossText, roomNumberText, statusText, priceText;
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> houseImage;
};

}  // namespace Hollwick
