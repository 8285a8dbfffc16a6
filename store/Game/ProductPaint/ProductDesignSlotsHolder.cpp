/*
 * Pairs the slot records with the slot assets by their position in the list and finds a record by
 * its asset's special ID; a record without an asset is never found.
 */
#include "store/Game/ProductPaint/ProductDesignSlotsHolder.h"

#include "store/ScriptableObjects/ProductPaint/BasePaintSlotScriptableObject.h"

namespace Velmora::Game::ProductPaint {

void ProductDesignSlotsHolder::Link(const Data::ProductPaint::BasePaintSlotScriptableObject& slots) {
    auto& list = productDesignSlotDataList;
    const auto& assets = slots.allPaintSlotDataList;
    // The list grows but never shrinks: with 5 saved records and 3 assets, the last two keep their
    // place and get no asset.
    if (list.size() < assets.size()) list.resize(assets.size());
    for (auto& data : list) {
        if (!data) data = std::make_shared<ProductDesignSlotData>();
    }
    for (std::size_t i = 0; i < assets.size(); ++i) list[i]->PaintSlotScriptableObject = assets[i].get();
}

ProductDesignSlotData* ProductDesignSlotsHolder::GetDataBySpecialId(std::string_view specialId) const {
    for (const auto& data : productDesignSlotDataList)
        if (data->PaintSlotScriptableObject && data->PaintSlotScriptableObject->SpecialId() == specialId)
            return data.get();
    return nullptr;
}

}  // namespace Velmora::Game::ProductPaint
