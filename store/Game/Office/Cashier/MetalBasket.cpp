#include "store/Game/Office/Cashier/MetalBasket.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/ProductPaint/IProductPaintsManager.h"

namespace Velmora::Game {

void MetalBasket::OnEnable() {
    auto& basket = Owner();
    for (std::size_t i = 0; i < basket.ChildCount(); ++i) basket.Child(i).SetActive(false);

    const auto* designs = IProductPaintsManager::Instance.Get();
    const auto design = designs ? designs->GetDesignedBag() : std::nullopt;
    if (!design) {
        if (!firstBag.empty()) firstBag.front()->Owner().SetActive(true);
        return;
    }
    prefabIndex = static_cast<std::size_t>(design->prefabIndex);
    auto* bag = GetCurrentSkinnedMeshRenderer();
    if (!bag) return;
    bag->SetSharedMaterial(design->material);
    bag->Owner().Parent()->SetActive(true);
}

Engine::MeshRenderer* MetalBasket::GetCurrentSkinnedMeshRenderer() const {
    if (shoppingBagList.empty()) return nullptr;
    return shoppingBagList[prefabIndex < shoppingBagList.size() ? prefabIndex : 0].Get();
}

}  // namespace Velmora::Game
