/*
 * Splits a house's parts at a share of completion: the first ones appear built, the rest as
 * holograms.
 */
#include "legacy/Game/BuildingHouse/HouseHologramController.h"

#include "engine/scene/SceneObject.h"

namespace Hollwick {

int HouseHologramController::Show(float done) const {
    // Rounds down: with 8 parts, 0.99 gives 7, so the last one waits for a full 1.
    const int standing = static_cast<int>(done * static_cast<float>(parts.size()));
    int number = 0;
    for (const auto& [built, hologram] : parts) {
        const bool isBuilt = number++ < standing;
        built->SetActive(isBuilt);
        hologram->SetActive(!isBuilt);
    }
    return standing;
}

}  // namespace Hollwick
