/*
 * Holds one design slot and offers the slot's name as the id to look it up by.
 */
#pragma once

#include "store/ScriptableObjects/BaseDataHelper.h"
#include "store/ScriptableObjects/ProductPaint/SlotData.h"

namespace Velmora::Data::ProductPaint {

class PaintSlotScriptableObject : public BaseDataHelper {
public:
    SlotData slotData;
    // Refers to the name inside slotData, so it follows a renamed slot and lives no longer than
    // this object.
    const std::string& SpecialId() const { return slotData.name; }
};

}  // namespace Velmora::Data::ProductPaint
