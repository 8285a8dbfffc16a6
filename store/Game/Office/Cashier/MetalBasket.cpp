#include "store/Game/Office/Cashier/MetalBasket.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/ProductPaint/IProductPaintsManager.h"

namespace Velmora::Game {

void MetalBasket::OnEnable() {
    auto& basket = Owner();
    current = nullptr;
    for (std::size_t i = 0; i < basket.ChildCount(); ++i) basket.Child(i).SetActive(false);

    const auto* designs = IProductPaintsManager::Instance.Get();
    const auto design = designs ? designs->GetDesignedBag() : std::nullopt;
    if (!design) {
        if (firstBag.empty()) return;
        current = firstBag.front();
        current->Owner().SetActive(true);
        return;
    }
    if (shoppingBagList.empty()) return;
    const auto index = static_cast<std::size_t>(design->prefabIndex);
    current = shoppingBagList[index < shoppingBagList.size() ? index : 0];
    current->SetSharedMaterial(design->material);
    current->Owner().Parent()->SetActive(true);
}

}  // namespace Velmora::Game
