/*
 * Builds the bag's material on first request, keeps it until DestroyMaterial, and saves the
 * design.
 */
#include "store/Game/ProductPaint/ShoppingBagPaintSaveData.h"

#include "store/Game/ProductPaint/PaintedMaterial.h"

namespace Velmora::Game::ProductPaint {

std::shared_ptr<Engine::Material> ShoppingBagPaintSaveData::GetShoppingBagMaterial() {
    // Without a cloth the result is null, and a later call tries again.
    if (!InstancedMaterial && cloth) InstancedMaterial = PaintedMaterial(*cloth, base64);
    return InstancedMaterial;
}

void ShoppingBagPaintSaveData::Visit(Engine::Fields& fields) {
    base64.Visit(fields, "base64");
    fields("shoppingBagPrefabID", shoppingBagPrefabID)("colorMatIndex", colorMatIndex);
}

}  // namespace Velmora::Game::ProductPaint
