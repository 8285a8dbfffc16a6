/*
 * Finds a packet's label by the name of its material, passing over null entries.
 */
#include "store/ScriptableObjects/PropertyMaterials/ProductsPropertyScriptableObjects.h"

#include "engine/render/Material.h"

namespace Velmora {

std::shared_ptr<Engine::Material> ProductsPropertyScriptableObjects::GetProductPropertyMaterialByProductName(
    const std::string& productName) const {
    for (const auto& material : materials) {
        if (material && material->name == productName) return material;
    }
    // Unlike the lookup for brands, this has no fallback and logs nothing, so callers must handle
    // null.
    return nullptr;
}

}  // namespace Velmora
