#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Velmora::Game {

class ProductsInfo;

/// Holds the bag that customers get at the register: the player's own design, once there is one.
class MetalBasket : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::MeshRenderer>> shoppingBagList;  // by the bag model's index
    std::vector<Engine::Ref<Engine::MeshRenderer>> firstBag;         // the first is shown until there is a design

    /// The visible bag, which the products go into. None until one has been shown.
    Engine::MeshRenderer* GetCurrentSkinnedMeshRenderer() const { return current.Get(); }

    /// Makes a scanned product fly into the mouth of the bag and sink to its bottom.
    void TakeIn(ProductsInfo& product, const Engine::SceneObject& mouth);
    void Close();
    /// The customer's own bag moves from the counter into his hand, where it hangs.
    void ComeFrom(const Engine::SceneObject& counterBag);

    void OnEnable() override;

private:
    void Swing(float openness, float delay = 0);

    Engine::Ref<Engine::MeshRenderer> current;
};

}  // namespace Velmora::Game
