#pragma once

#include <memory>
#include <vector>

#include "store/ScriptableObjects/FindOrFirst.h"
#include "store/ScriptableObjects/ProductPaint/PaintSlotScriptableObject.h"

namespace Velmora::Data::ProductPaint {

/// All design slots, in the order in which the player sees them.
class BasePaintSlotScriptableObject : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<PaintSlotScriptableObject>> allPaintSlotDataList;

    PaintSlotScriptableObject* GetProductPaintSlotScriptableObjectBySpecialId(const std::string& specialId) const {
        return FindOrFirst(allPaintSlotDataList, specialId, [](const auto& slot) { return slot.SpecialId(); });
    }
};

}  // namespace Velmora::Data::ProductPaint
