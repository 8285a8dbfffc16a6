/*
 * Gives boxed furniture a third button that sells it, next to the carry or move button of its base
 * class. The price and label are worked out at the start and again whenever carrying begins.
 * Selling pays the price into the player's money and destroys the box.
 */
#include "store/Game/Furniture/CardboardBoxInteract.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "legacy/Utility/GameUtility.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Opener/CardboardOpener.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Furnitures/FurnitureData.h"

namespace Velmora::Game {

void CardboardBoxInteract::OnWake() {
    FurnitureInteract::OnWake();
    cardboardOpener = Owner().Get<CardboardOpener>();
}

void CardboardBoxInteract::OnEnable() {
    FurnitureInteract::OnEnable();
    // The base class's OnWake must have run by now, as it finds carryable.
    if (carryable) WhileEnabled(carryable->OnCarryStarting, this, &CardboardBoxInteract::UpdateSellInfo);
}

void CardboardBoxInteract::OnStart() {
    FurnitureInteract::OnStart();
    UpdateSellInfo();
}

void CardboardBoxInteract::UpdateSellInfo() {
    const auto* furniture = cardboardOpener ? cardboardOpener->Furniture() : nullptr;
    // Fractions are dropped: a market price of 25 gives 12. A box without known furniture is worth
    // 0.
    sellPrice = furniture ? furniture->marketPrice / 2 : 0;
    hasThirdButton = true;
    m_InteractionTextThirdButton = GetSellButtonText();
}

Engine::Wording CardboardBoxInteract::GetSellButtonText() const {
    // The price is fixed in the text here, so UpdateSellInfo has to build a new label after each
    // change of sellPrice.
    const auto text = Engine::Wording("KeyboardManagement", "Sell") + ": " + Engine::FormatDollars(sellPrice);
    // The lambda keeps its own copy of the text, because the colour is added only when the label
    // is read, after this method has returned.
    return Engine::Wording([text] { return GameUtility::SetColor(text.Read(), {0, 1, 0}); });
}

void CardboardBoxInteract::OnInteractThirdButton(Trekmont::ICharacter& character) {
    Interactable::OnInteractThirdButton(character);
    SetInteractionEnabled(false);
    SellFurniture();
}

void CardboardBoxInteract::SellFurniture() {
    if (Owner().IsBeingDestroyed()) return;  // already sold
    if (auto* profile = PlayerDatabase::Instance()) profile->UpdatePocketMoneyCount(sellPrice, true);
    Owner().Destroy();
}

void CardboardBoxInteract::ResetWhenSendingPool() {
    SetInteractionEnabled(false);
    if (carryable) carryable->ResetCarry();
    if (placeable) placeable->ResetPlaceable();
    if (cardboardOpener) cardboardOpener->ResetOpenable();
}

}  // namespace Velmora::Game
