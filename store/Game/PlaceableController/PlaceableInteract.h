#pragma once

#include "store/Game/Input/KeyedInteractable.h"

namespace Velmora::Game {

class IProductsHandler;
class Placeable;
class PlaceableAreaController;
class PlaceableInteractInfo;
class ProductsInfo;

/// What the player can do at a slot: fill it, take something from it, or move the whole display.
class PlaceableInteract : public Inputs::KeyedInteractable {
public:
    Engine::Ref<Placeable> placeable;                              // if not set, the nearest one above
    Engine::Ref<PlaceableAreaController> placeableAreaController;  // likewise
    Engine::Ref<PlaceableInteractInfo> placeableInteractInfo;      // if not set, that of the same object
    /// Carries the display instead of moving it in build mode.
    bool carryOnInteract = false;

    PlaceableInteract();

    void OnHoverStart(Trekmont::ICharacter& character) override;
    void OnHoverEnd(Trekmont::ICharacter& character) override;
    void OnInteract(Trekmont::ICharacter& character) override;
    void OnInteractSecondButton(Trekmont::ICharacter& character) override;
    void OnInteractThirdButton(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnStart() override;
    void OnLateFrame() override;

private:
    void UpdateKeys() override;
    void UpdateHoverStatus(Trekmont::ICharacter& character);
    /// Why he can't fill the slot or, with a box in his arms, take from it; none if he can.
    const char* WhyNot(const Trekmont::ICharacter& character) const;
    void TakeProductHand(Trekmont::ICharacter& character);
    void ActiveBuildMove(Trekmont::ICharacter& character);
    /// Outlines what the buttons act on: the slot, the whole of a display that can only be carried, or a mannequin's
    /// clothes.
    void Outline();
    void OutlineWorn(bool value);
    /// An empty slot previews the product in the player's hands.
    void ShowHologram();

    ProductsInfo* InHands() const;

    Engine::Ref<IProductsHandler> interactProductsHandler;
    Engine::Ref<Trekmont::ICharacter> viewer;
    // What the buttons refer to:
    Engine::Ref<ProductsInfo> shownInHands, shownHere;
    bool hasProductOnHand = false;
    bool hasProductOnPlaceableArea = false;
    Engine::Ref<Engine::SceneObject> hologram;
};

}  // namespace Velmora::Game
