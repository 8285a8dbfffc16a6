/*
 * Limits what is sold here to furniture of type FarmItem, which FurnitureStoreUI::KindOf gives
 * kind 0 and so leaves out of its own shop.
 */
#pragma once

#include "legacy/Game/FurnitureStore/FurnitureStore_ItemSpawnManager.h"
#include "legacy/Game/House/HouseFurnitureHolder.h"

namespace Hollwick {

/// The same for the farm store.
class FarmStore_ItemSpawnManager : public FurnitureStore_ItemSpawnManager {
protected:
    bool IsSoldHere(const HouseFurniture& furniture) const override {
        return furniture.storeListType == ListHouseFurnitureItemTypes::FarmItem;
    }
};

}  // namespace Hollwick
