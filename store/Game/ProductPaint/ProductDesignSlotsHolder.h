#pragma once

#include <string_view>

#include "store/Game/ProductPaint/ProductDesignSlotData.h"

namespace Velmora::Data::ProductPaint {
class BasePaintSlotScriptableObject;
}

namespace Velmora::Game::ProductPaint {

/// One record for each design slot, in order.
class ProductDesignSlotsHolder : public Engine::Record {
public:
    std::vector<std::shared_ptr<ProductDesignSlotData>> productDesignSlotDataList;

    /// Gives every slot a record; slots that are new since the game was saved are locked.
    void Link(const Data::ProductPaint::BasePaintSlotScriptableObject& slots);
    /// The slot with that name, if there is one.
    ProductDesignSlotData* GetDataBySpecialId(std::string_view specialId) const;

    void Visit(Engine::Fields& fields) override { fields("productDesignSlotDataList", productDesignSlotDataList); }
};

}  // namespace Velmora::Game::ProductPaint
