#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Dropdown;
}
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game::PC {

/// Two dropdowns above a list of products: men's or women's, and the category.
class ProductFilter : public Engine::Component {
public:
    Engine::Ref<Engine::Dropdown> genderDropDown, clothTypeDropDown;
    Engine::Event<> OnChanged;

    bool Matches(const Data::Products::ProductData& product) const;

    void OnWake() override;
};

}  // namespace Velmora::Game::PC
