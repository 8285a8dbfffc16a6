#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
class Wording;
}  // namespace Engine
namespace Velmora::Data::Products {
struct ProductData;
}
namespace Velmora::Game::ProductPaint {
class ProductDesignSlotData;
}

namespace Velmora::Game::PC {

/// A design slot: locked, empty, or with the product that is sold there.
class ProductDesignSlotTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;
    Engine::Ref<Engine::Label> stockText, unlockPriceText, productBuyPriceText, levelText, dressGenderAndTypeText,
        specialDesignHeaderName, emptyText;
    Engine::Ref<Engine::Image> dressIcon, brandIcon;
    Engine::Ref<Engine::SceneObject> lockedParent, unlockedParent, emptyParent, levelParent;

    /// The slot's name, as the player reads it.
    static Engine::Wording NameOf(int slotIndex);

    /// `product` is the slot's design, or none.
    void Show(const ProductPaint::ProductDesignSlotData& slot, int slotIndex,
              const Data::Products::ProductData* product);
};

}  // namespace Velmora::Game::PC
