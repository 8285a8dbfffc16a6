#pragma once

#include "engine/core/Ref.h"
#include "engine/storage/Record.h"
#include "store/Game/ProductPaint/PaintedPicture.h"

namespace Velmora::Data::ProductPaint {
class PaintSlotScriptableObject;
}

namespace Velmora::Game::ProductPaint {

/// The state of one design slot.
class ProductDesignSlotData : public Engine::Record {
public:
    PaintedPicture productMarketIconBase64;
    bool isUnlocked = false;
    std::string lastPaintSpecialID;  // the paintID of its design; empty before the first
    // Not saved:
    std::string selectedModelScriptableObjectSpecialId;  // of the product that was painted on last
    Engine::Ref<const Data::ProductPaint::PaintSlotScriptableObject> PaintSlotScriptableObject;

    void SaveCustomize(PaintedPicture icon) { productMarketIconBase64 = std::move(icon); }
    bool IsPainted() const { return !productMarketIconBase64.IsEmpty(); }

    void Visit(Engine::Fields& fields) override {
        productMarketIconBase64.Visit(fields, "productMarketIconBase64");
        fields("isUnlocked", isUnlocked)("lastPaintSpecialID", lastPaintSpecialID);
    }
};

}  // namespace Velmora::Game::ProductPaint
