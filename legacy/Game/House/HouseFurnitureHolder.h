/*
 * Describes the furniture and finds it by id. The template and both amounts are read through the
 * same search, so an unknown id gives null or 0 and not an error.
 */
#pragma once

#include <vector>

#include "engine/core/Ref.h"
#include "store/ScriptableObjects/Picture.h"

namespace Engine {
class Template;
}

namespace Hollwick {

enum class ListHouseFurnitureItemTypes { All, Table, Chair, Decoration, Plants, Armchair, Bed, Others, FarmItem, None };

/// The shelves of the farm store.
enum class FarmItemType { All, Fences, Crops, Trees, Flowers, Homes, Feed, Water, Tools, Ornaments };

struct HouseFurniture {
    Velmora::Data::Picture sprite;
    int ID = 0;
    int price = 0;
    int addedToRentPrice = 0;  // what tenants pay extra for it
    Engine::Ref<const Engine::Template> prefab;
    ListHouseFurnitureItemTypes storeListType = ListHouseFurnitureItemTypes::None;
    FarmItemType farmItemType = FarmItemType::All;
};

/// What houses can be furnished with.
struct HouseFurnitureHolder {
    // Lookups return pointers into this vector, so they must not be kept while entries are added
    // or removed.
    std::vector<HouseFurniture> furnitures;

    /// None for an unknown id.
    const HouseFurniture* GetHouseFurniture(int ID) const {
        for (const auto& furniture : furnitures) {
            // If two entries share an id, the first one wins and the second can't be reached by
            // id.
            if (furniture.ID == ID) return &furniture;
        }
        return nullptr;
    }
    const Engine::Template* GetPrefab(int ID) const {
        const auto* furniture = GetHouseFurniture(ID);
        return furniture ? furniture->prefab.Get() : nullptr;
    }
    /// 0 for an unknown id.
    int GetFurniturePrice(int ID) const {
        const auto* furniture = GetHouseFurniture(ID);
        return furniture ? furniture->price : 0;
    }
    // A 0 can mean an unknown id as well as a piece without extra rent; GetHouseFurniture tells
    // the two apart.
    int GetAddedToRentPrice(int ID) const {
        const auto* furniture = GetHouseFurniture(ID);
        return furniture ? furniture->addedToRentPrice : 0;
    }
};

}  // namespace Hollwick
