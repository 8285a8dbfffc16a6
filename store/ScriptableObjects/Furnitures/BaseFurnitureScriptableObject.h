#pragma once

#include <vector>

#include "store/ScriptableObjects/Furnitures/FurnitureScriptableObject.h"

namespace Velmora::Data::Furnitures {

class BaseFurnitureScriptableObject : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<FurnitureScriptableObject>> allFurnitureDataList;

    /// The first piece when no other has that id; none from an empty list.
    FurnitureData* GetFurnitureDataById(const std::string& specialId) const;
};

}  // namespace Velmora::Data::Furnitures
