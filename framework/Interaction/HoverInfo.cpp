/*
 * Tells whether something usable lies under the crosshair, counting a thing on cooldown too.
 */
#include "framework/Interaction/HoverInfo.h"

#include "framework/Interaction/IInteractable.h"

namespace Trekmont {

bool HoverInfo::IsInteractable() const {
    return Interactable && (Interactable->InteractionEnabled() || Interactable->IsOnCooldown());
}

}  // namespace Trekmont
