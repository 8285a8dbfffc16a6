#include "store/Game/Office/Cashier/CashierInteract.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/UI/Refusal.h"

namespace Velmora::Game {

void CashierInteract::OnWake() {
    placeable = Owner().Get<Placeable>();
    cashier = Owner().Get<CashierController>();
    SetInteractionText({"VelmoraGeneralTable", "Use"});
    m_InteractionTextSecondButton = {"General", "Carry"};
}

void CashierInteract::OfferMove(bool value) {
    const bool before = std::exchange(hasSecondButton, value);
    if (before && !value) DisableActiveInteractable();  // also removes the button if the player is looking at it
}

/// Without a button, the player may still press its key: he is told why nothing happens.
void CashierInteract::OnFrame() {
    if (hasSecondButton || !HoverActive() || !Engine::Input::WentDown(interactKeySecond)) return;
    UI::Refusal::Say(cashier->HasWorker() ? "CashierServes" : "ServeFirst");
}

void CashierInteract::OnHoverStart(Trekmont::ICharacter& character) {
    if (InteractionEnabled()) Interactable::OnHoverStart(character);
}

void CashierInteract::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    cashier->PlayerEnterCashier();
}

void CashierInteract::OnInteractSecondButton(Trekmont::ICharacter& character) {
    Interactable::OnInteractSecondButton(character);
    placeable->StartMove(false);
    if (outlinableZumo) outlinableZumo->DisableOutline();
}

}  // namespace Velmora::Game
