#pragma once

#include "store/Game/ProductPaint/ImportedStickersData.h"
#include "store/Game/ProductPaint/PaintSaveData.h"
#include "store/Game/ProductPaint/ShoppingBagPaintSaveData.h"
#include "store/Game/ProductPaint/WorkerPaintSaveData.h"

namespace Velmora::Game::ProductPaint {

/// Everything that the player has painted, or imported to paint with.
class PaintedProductDatasHolder : public Engine::Record {
public:
    std::vector<std::shared_ptr<PaintSaveData>> paintList;
    std::vector<std::shared_ptr<ImportedStickersData>> importedStickers;
    std::shared_ptr<ShoppingBagPaintSaveData> shoppingBagPaintData = std::make_shared<ShoppingBagPaintSaveData>();
    std::shared_ptr<WorkerPaintSaveData> maleWorkerPaintData = std::make_shared<WorkerPaintSaveData>();
    std::shared_ptr<WorkerPaintSaveData> femaleWorkerPaintData = std::make_shared<WorkerPaintSaveData>();

    /// The new design's id.
    std::string SaveNewPaint(PaintedPicture picture);
    /// None for an unknown id.
    std::shared_ptr<PaintSaveData> GetPaintByID(const std::string& paintID) const;
    WorkerPaintSaveData& WorkerPaintOf(PersonType person) const;

    // --- designs as products: an entry in the catalogue, and a price in the profile ---
    /// Gives the copied entry the design's own id, and the name and brand of its slot.
    static void UpdateProductScriptableObjectSettings(const PaintSaveData& design);
    /// Keeps a price that the player has set.
    static void AddScriptableObjectToProductList(const PaintSaveData& design);
    /// Removes its price as well.
    static void RemoveScriptableObjectFromList(const PaintSaveData& design);

    void AddNewImportedSticker(PaintedPicture picture);
    void RemoveImportedSticker(int ID);

    void Visit(Engine::Fields& fields) override;
    /// Old saves lack some records.
    void OnLoaded() override;
};

}  // namespace Velmora::Game::ProductPaint
