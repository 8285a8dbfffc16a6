/*
 * Leaves a bin highlighted only for a character who carries rubbish, and hands its use on to the
 * manager, which decides whether the menu opens.
 */
#include "legacy/Game/Rycle/RycleInteract.h"

#include "framework/Interaction/MaterialChanger.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Game/Rycle/RycleManager.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Hollwick {

void RycleInteract::OnHoverStart(Trekmont::ICharacter& character) {
    Interactable::OnHoverStart(character);
    const bool usableRycle = character.IsHaveRycle();
    // The base class has already reacted to the hover, so the highlight is taken back here.
    if (usableRycle) return;
    if (m_MaterialChanger) m_MaterialChanger->SetDefaultMaterial();
    if (outlinableZumo) outlinableZumo->DisableOutline();
}

void RycleInteract::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    if (outlinableZumo) outlinableZumo->DisableOutline();
    rycleManager->OpenWhellMenu(character);
}

}  // namespace Hollwick
