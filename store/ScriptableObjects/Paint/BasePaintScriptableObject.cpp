#include "store/ScriptableObjects/Paint/BasePaintScriptableObject.h"

#include "store/ScriptableObjects/FindOrFirst.h"

namespace Velmora::Data::Paint {

PaintData* BasePaintScriptableObject::GetPaintData(const std::string& paintName) const {
    auto* entry = FindOrFirst(allPaintDataList, paintName, [](const auto& paint) -> auto& { return paint.paintData.paintName; });
    return entry ? &entry->paintData : nullptr;
}

}  // namespace Velmora::Data::Paint
