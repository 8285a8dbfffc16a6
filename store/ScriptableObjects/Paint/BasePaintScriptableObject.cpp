/*
 * Looks up a paint by name through FindOrFirst and returns the data inside the shared catalogue
 * entry.
 */
#include "store/ScriptableObjects/Paint/BasePaintScriptableObject.h"

#include "store/ScriptableObjects/FindOrFirst.h"

namespace Velmora::Data::Paint {

PaintData* BasePaintScriptableObject::GetPaintData(const std::string& paintName) const {
    const auto nameOf = [](const auto& paint) -> auto& { return paint.paintData.paintName; };
    auto* entry = FindOrFirst(allPaintDataList, paintName, nameOf);
    // The pointer doesn't own the paint, so it is valid only while the entry exists.
    return entry ? &entry->paintData : nullptr;
}

}  // namespace Velmora::Data::Paint
