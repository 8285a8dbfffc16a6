/*
 * Runs the furniture store's screen with farmItemType as the kind, where 0 keeps an item out.
 */
#include "legacy/Game/FurnitureStore/FarmStoreUI.h"

namespace Hollwick {

void FarmStoreUI::OnWake() {
    Instance = this;
    SpawnSlotPrefabs();
}

std::size_t FarmStoreUI::KindOf(const HouseFurniture& furniture) const {
    return static_cast<std::size_t>(furniture.farmItemType);
}

}  // namespace Hollwick
