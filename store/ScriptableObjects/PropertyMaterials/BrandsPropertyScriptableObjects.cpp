/*
 * Finds a brand's material by comparing material names, and logs both gaps in the list and unknown
 * brands.
 */
#include "store/ScriptableObjects/PropertyMaterials/BrandsPropertyScriptableObjects.h"

#include "engine/core/Log.h"
#include "engine/render/Material.h"

namespace Velmora {

std::shared_ptr<Engine::Material> BrandsPropertyScriptableObjects::GetBrandMaterialByBrandName(
    const std::string& brandName) const {
    for (const auto& material : materials) {
        // A null entry is logged and skipped, so the search goes on behind it.
        if (!material) Engine::Log::Error("BRAND MATERIAL NULL", this);
        else if (material->name == brandName) return material;
    }
    Engine::Log::Error("BRAND MATERIAL BULUNAMADI", this);
    // Can still be null: for an empty list, or if the first entry is itself null.
    return materials.empty() ? nullptr : materials.front();
}

}  // namespace Velmora
