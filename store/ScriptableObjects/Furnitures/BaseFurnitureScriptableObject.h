#pragma once

#include <vector>

#include "store/ScriptableObjects/Furnitures/FurnitureScriptableObject.h"

namespace Velmora::Data::Furnitures {

class BaseFurnitureScriptableObject : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<FurnitureScriptableObject>> allFurnitureDataList;

    /// The first piece if no piece has that id; none if the list is empty.
    FurnitureData* GetFurnitureDataById(const std::string& specialId) const;
};

}  // namespace Velmora::Data::Furnitures
