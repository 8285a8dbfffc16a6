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
    Engine::Ref<Placeable> placeable;                              // the nearest above, unless set
    Engine::Ref<PlaceableAreaController> placeableAreaController;  // likewise
    Engine::Ref<PlaceableInteractInfo> placeableInteractInfo;      // of the same object, unless set
    /// The display is carried in the arms instead of being moved in build mode.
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
    /// Why he can't fill the slot or, with a box in his arms, empty it; none if he can.
    const char* WhyNot(const Trekmont::ICharacter& character) const;
    void TakeProductHand(Trekmont::ICharacter& character);
    void ActiveBuildMove(Trekmont::ICharacter& character);
    /// The line is drawn around what the buttons are about: the slot, all of a display that can only be carried, or
    /// what a mannequin wears.
    void Outline();
    void OutlineWorn(bool value);
    /// An empty slot shows what the product in hand would look like there.
    void ShowHologram();

    ProductsInfo* InHands() const;

    Engine::Ref<IProductsHandler> interactProductsHandler;
    Engine::Ref<Trekmont::ICharacter> viewer;
    // What the buttons speak of:
    Engine::Ref<ProductsInfo> shownInHands, shownHere;
    bool hasProductOnHand = false;
    bool hasProductOnPlaceableArea = false;
    Engine::Ref<Engine::SceneObject> hologram;
};

}  // namespace Velmora::Game
