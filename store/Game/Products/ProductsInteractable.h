#pragma once

#include "framework/Interaction/Interactable.h"

namespace Velmora::Game {

class PlaceableAreaController;
class ProductsInfo;

/// A loose product that can be picked up, or put into a storage box that the player carries.
class ProductsInteractable : public Trekmont::Interactable {
public:
    Engine::Ref<ProductsInfo> productsInfo;  // if not set, that of the nearest object above

    /// False when there is no room for it; the player was told so.
    bool CollectProduct(Trekmont::ICharacter& character);
    bool IsCapacityFull(Trekmont::ICharacter& character) const;

    /// Whether a storage box in somebody's arms can't take it; he is told why.
    static bool IsPlaceableAndCarryableCapacityFull(const PlaceableAreaController& box, const ProductsInfo& product);
    /// The storage box that somebody carries, if any.
    static PlaceableAreaController* CarriedBox(const Trekmont::ICharacter& character);

    void OnInteract(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnStart() override;
};

}  // namespace Velmora::Game
