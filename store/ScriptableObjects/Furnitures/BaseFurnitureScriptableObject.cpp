#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"

#include "store/ScriptableObjects/FindOrFirst.h"

namespace Velmora::Data::Furnitures {

FurnitureData* BaseFurnitureScriptableObject::GetFurnitureDataById(const std::string& specialId) const {
    auto* entry =
        FindOrFirst(allFurnitureDataList, specialId, [](const auto& piece) -> auto& { return piece.furnitureData.specialId; });
    return entry ? &entry->furnitureData : nullptr;
}

}  // namespace Velmora::Data::Furnitures
