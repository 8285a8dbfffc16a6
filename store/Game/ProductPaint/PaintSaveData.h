#pragma once

#include "engine/core/Ref.h"
#include "engine/storage/Record.h"
#include "store/Game/ProductPaint/IPaintedDesign.h"
#include "store/Game/ProductPaint/PaintedPicture.h"

namespace Velmora::Data::ProductPaint {
class PaintSlotScriptableObject;
}
namespace Velmora::Data::Products {
class ProductScriptableObjects;
}

namespace Velmora::Game::ProductPaint {

/// A garment designed by the player. The shop orders, delivers and sells it like any other product, by its paintID.
class PaintSaveData : public Engine::Record, public IPaintedDesign {
public:
    std::string paintID;
    PaintedPicture base64;
    float metalic = 0;
    float smoothness = 0;
    int colorMatIndex = 0;
    std::string SelectedProductScriptableObjectSpecialID;  // the garment that it is painted on
    int slotIndex = 0;

    // Not saved:
    std::shared_ptr<Data::Products::ProductScriptableObjects> ProductScriptableObjectInstanced;
    Engine::Ref<const Data::ProductPaint::PaintSlotScriptableObject> PaintSlotScriptableObject;
    std::shared_ptr<const Engine::Material> cloth;  // below the paint
    std::shared_ptr<Engine::Material> InstancedMaterial;

    std::shared_ptr<Engine::Material> GetProductMaterialByPaintID() override;

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game::ProductPaint
