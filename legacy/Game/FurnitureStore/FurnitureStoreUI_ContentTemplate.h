#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

/// The card of a piece of furniture. Its price is the button.
class FurnitureStoreUI_ContentTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> buyButton;
    Engine::Ref<Engine::Image> furnitureImage;
    Engine::Ref<Engine::Label> nameText;
};

}  // namespace Hollwick
