/*
 * Passes drags on to the scene's look pad, found when first needed, while that is enabled.
 */
#include "mobile/AimingKey.h"

#include "engine/scene/Scenes.h"
#include "mobile/FP_Lookpad.h"

namespace Velmora {

void AimingKey::OnDrag(Engine::PointerEvent& event) {
    if (!pad) pad = Engine::Scenes::FindFirst<FP_Lookpad>();
    if (pad && pad->IsActiveAndEnabled()) pad->OnDrag(event);
}

}  // namespace Velmora
