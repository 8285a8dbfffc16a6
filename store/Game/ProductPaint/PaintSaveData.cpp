/*
 * Saves a painted garment's fields and makes its material when first asked.
 */
#include "store/Game/ProductPaint/PaintSaveData.h"

#include "engine/render/Material.h"
#include "store/Game/ProductPaint/PaintedMaterial.h"

namespace Velmora::Game::ProductPaint {

std::shared_ptr<Engine::Material> PaintSaveData::GetProductMaterialByPaintID() {
    // Without cloth the result is null, and a later call tries again. Once made, the material is
    // shared by all callers and isn't rebuilt until InstancedMaterial is cleared.
    if (!InstancedMaterial && cloth) InstancedMaterial = PaintedMaterial(*cloth, base64, metalic, smoothness);
    return InstancedMaterial;
}

void PaintSaveData::Visit(Engine::Fields& fields) {
    fields("paintID", paintID);
    base64.Visit(fields, "base64");
    fields("metalic", metalic)("smoothness", smoothness)("colorMatIndex", colorMatIndex)(
        "SelectedProductScriptableObjectSpecialID", SelectedProductScriptableObjectSpecialID)("slotIndex", slotIndex);
}

}  // namespace Velmora::Game::ProductPaint
