#pragma once

#include <vector>

#include "store/ScriptableObjects/Paint/PaintScriptableObject.h"

namespace Velmora::Data::Paint {

class BasePaintScriptableObject : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<PaintScriptableObject>> allPaintDataList;

    /// The first paint when no other has that name; none from an empty list.
    PaintData* GetPaintData(const std::string& paintName) const;
};

}  // namespace Velmora::Data::Paint
