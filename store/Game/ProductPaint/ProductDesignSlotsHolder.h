#pragma once

#include <string_view>

#include "store/Game/ProductPaint/ProductDesignSlotData.h"

namespace Velmora::Data::ProductPaint {
class BasePaintSlotScriptableObject;
}

namespace Velmora::Game::ProductPaint {

/// One record for each place for a design, in the order of the places.
class ProductDesignSlotsHolder : public Engine::Record {
public:
    std::vector<std::shared_ptr<ProductDesignSlotData>> productDesignSlotDataList;

    /// Gives every place its record; those that are new since the game was saved are locked.
    void Link(const Data::ProductPaint::BasePaintSlotScriptableObject& slots);
    /// Of the place with that name; none when there isn't one.
    ProductDesignSlotData* GetDataBySpecialId(std::string_view specialId) const;

    void Visit(Engine::Fields& fields) override { fields("productDesignSlotDataList", productDesignSlotDataList); }
};

}  // namespace Velmora::Game::ProductPaint
