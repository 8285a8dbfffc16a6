/*
 * Finds a piece of furniture by id and hands out the data inside the catalogue entry, not a copy.
 */
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"

#include "store/ScriptableObjects/FindOrFirst.h"

namespace Velmora::Data::Furnitures {

FurnitureData* BaseFurnitureScriptableObject::GetFurnitureDataById(const std::string& specialId) const {
    // Returning auto& avoids copying a string for each entry compared.
    const auto idOf = [](const auto& piece) -> auto& { return piece.furnitureData.specialId; };
    auto* entry = FindOrFirst(allFurnitureDataList, specialId, idOf);
    return entry ? &entry->furnitureData : nullptr;
}

}  // namespace Velmora::Data::Furnitures
