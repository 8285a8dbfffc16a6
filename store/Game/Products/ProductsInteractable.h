#pragma once

#include "framework/Interaction/Interactable.h"

namespace Velmora::Game {

class PlaceableAreaController;
class ProductsInfo;

/// A loose product can be taken into the hands, or into the storage box that the player carries.
class ProductsInteractable : public Trekmont::Interactable {
public:
    Engine::Ref<ProductsInfo> productsInfo;  // of the nearest object above, unless set

    /// False when there is no room for it; the player was told so.
    bool CollectProduct(Trekmont::ICharacter& character);
    bool IsCapacityFull(Trekmont::ICharacter& character) const;

    /// A storage box in somebody's arms doesn't take it; he was told why.
    static bool IsPlaceableAndCarryableCapacityFull(const PlaceableAreaController& box, const ProductsInfo& product);
    /// The storage box in somebody's arms, if there is one.
    static PlaceableAreaController* CarriedBox(const Trekmont::ICharacter& character);

    void OnInteract(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnStart() override;
};

}  // namespace Velmora::Game
