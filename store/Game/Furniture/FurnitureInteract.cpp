/*
 * Lets the player move or carry furniture with the second button. OnWake finds the parts to act
 * on, the button picks one of the two actions, and both switch off the outline.
 */
#include "store/Game/Furniture/FurnitureInteract.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"

namespace Velmora::Game {

void FurnitureInteract::OnWake() {
    // Looks in the parents too, so that it also works on a child part of the furniture. Derived
    // classes must call this before they use either reference.
    carryable = Owner().GetInParents<Game::Carryable>();
    placeable = Owner().GetInParents<Placeable>();
}

void FurnitureInteract::OnStart() {
    Interactable::OnStart();
    // The outline belongs to the placed object as a whole, not to the part aimed at.
    if (placeable) outlinableZumo = placeable->Owner().Get<OutlinableZumo>();
    hasFirstButton = false;
    hasSecondButton = true;
    m_InteractionTextSecondButton = {"General", "Carry"};
}

void FurnitureInteract::OnInteractSecondButton(Trekmont::ICharacter& character) {
    Interactable::OnInteractSecondButton(character);
    if (carryOnInteract) Carry(character);
    else ActiveBuildMove();
}

void FurnitureInteract::Carry(Trekmont::ICharacter& character) {
    if (carryable) carryable->Carry(character);
    if (outlinableZumo) outlinableZumo->DisableOutline();
}

void FurnitureInteract::ActiveBuildMove() {
    if (placeable) placeable->StartMove(false);
    if (outlinableZumo) outlinableZumo->DisableOutline();
}

}  // namespace Velmora::Game
