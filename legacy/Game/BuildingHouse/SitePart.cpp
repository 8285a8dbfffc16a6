/*
 * Shows either the finished part or its hologram, never both.
 */
#include "legacy/Game/BuildingHouse/SitePart.h"

#include "engine/scene/SceneObject.h"

namespace Hollwick {

void SitePart::SetBuilt(bool value) const {
    built->SetActive(value);
    hologram->SetActive(!value);
}

}  // namespace Hollwick
