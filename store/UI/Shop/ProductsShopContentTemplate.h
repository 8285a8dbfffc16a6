#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game::PC {

/// A pack of a product that can be ordered.
class ProductsShopContentTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> brandIcon, dressIcon;
    Engine::Ref<Engine::Label> dressGenderAndTypeText, priceText, stockText;

    void Show(const Data::Products::ProductData& product);
};

}  // namespace Velmora::Game::PC
