#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace Velmora::Game::PC {

struct CartItem;

/// One line of the cart: a picture, and the number of units.
class ItemShopCartContentItem : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> icon;
    Engine::Ref<Engine::Label> unitText;

    void Show(const CartItem& item, bool isSelected);
};

}  // namespace Velmora::Game::PC
