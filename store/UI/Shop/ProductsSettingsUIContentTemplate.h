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

/// A product with its stock and its price.
class ProductsSettingsUIContentTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Image> brandIcon, dressIcon;
    Engine::Ref<Engine::Label> dressNameText, countValueText, priceText;

    void Show(const Data::Products::ProductData& product, float price);
};

}  // namespace Velmora::Game::PC
