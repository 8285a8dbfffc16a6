/*
 * Switches its object off once at start, by whichever of two flags matches the reading direction.
 */
#include "framework/SceneHelpers/ActiveDisable.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Utility/ReverseHelperZumo.h"

namespace Trekmont {

void ActiveDisable::OnStart() {
    if (Velmora::ReverseHelperZumo::IsRightToLeft() ? disableIfArabic : disableIfNotArabic) Owner().SetActive(false);
}

}  // namespace Trekmont
