#pragma once

#include <vector>

#include "store/ScriptableObjects/Paint/PaintScriptableObject.h"

namespace Velmora::Data::Paint {

class BasePaintScriptableObject : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<PaintScriptableObject>> allPaintDataList;

    /// The first paint if none has that name; none if the list is empty.
    PaintData* GetPaintData(const std::string& paintName) const;
};

}  // namespace Velmora::Data::Paint
