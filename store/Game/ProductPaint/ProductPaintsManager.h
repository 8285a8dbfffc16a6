#pragma once

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/ProductPaint/IProductPaintsManager.h"
#include "store/Game/ProductPaint/PaintSceneEvents.h"

namespace Engine {
class Texture;
}
namespace Velmora::Data::ProductPaint {
class BasePaintSlotScriptableObject;
class ProductPaintSettingsScriptableObject;
struct PaintableShoppingBagData;
}  // namespace Velmora::Data::ProductPaint
namespace Velmora::Data::Products {
class BaseProductsScriptableObjects;
class ProductScriptableObjects;
}  // namespace Velmora::Data::Products

namespace Velmora::Game::ProductPaint {

class PaintedProductDatasHolder;
class PaintSaveData;
class ProductDesignSlotsHolder;

/// Keeps all the player's designs and makes them part of the shop: garments are added to the catalogue, the staff wears
/// the uniform, customers carry the bag.
class ProductPaintsManager : public Engine::Component,
                             public Trekmont::ISaveableComponent,
                             public IProductPaintsManager,
                             public PaintSceneEvents {
public:
    inline static Engine::Ref<ProductPaintsManager> Instance;

    std::shared_ptr<const Data::ProductPaint::BasePaintSlotScriptableObject> baseSlotScriptableObject;
    /// What can be painted on, one for each kind of garment and person.
    std::shared_ptr<const Data::Products::BaseProductsScriptableObjects> basePaintableProductsScriptableObjecet;
    std::shared_ptr<const Data::ProductPaint::ProductPaintSettingsScriptableObject>
        productPaintSettingsScriptableObject;

    std::shared_ptr<ProductDesignSlotsHolder> productDesignSlotDatas;
    std::shared_ptr<PaintedProductDatasHolder> paintDatasHolder;

    // Designs bought in the studio. `painted` is the model's material with the picture.

    /// `product` is the garment, or the design itself if it was painted over.
    void SaveProductDesign(int slotIndex, const Data::Products::ProductScriptableObjects& product, int colorMatIndex,
                           const Engine::Material& painted, const Engine::Texture& marketIcon);
    void SaveWorkerDesign(PersonType wearer, const Engine::Material& painted);
    void SaveShoppingBagDesign(const Data::ProductPaint::PaintableShoppingBagData& model, int colorMatIndex,
                               const Engine::Material& painted);

    std::optional<DesignedBag> GetDesignedBag() const override;
    std::shared_ptr<Engine::Material> GetWorkerMaterial(PersonType wearer) const override;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;
    void OnFrame() override;
    void OnDestroy() override { ReleaseDesigns(); }

private:
    void ReleaseDesigns();
    void Restore(const std::shared_ptr<PaintSaveData>& design);
    void PutInCatalogue(const std::shared_ptr<PaintSaveData>& design,
                        const Data::Products::ProductScriptableObjects& product);
    void LoadPaint(int slotIndex);
    void DressWorkers(PersonType wearer);
    void FindBag();
    bool loaded = false;
};

}  // namespace Velmora::Game::ProductPaint
