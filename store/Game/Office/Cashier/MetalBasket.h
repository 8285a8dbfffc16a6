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
    std::vector<Engine::Ref<Engine::MeshRenderer>> firstBag;         // the first is shown before any design

    /// The bag that the goods go into: the one to be seen. None until it was shown for the first time.
    Engine::MeshRenderer* GetCurrentSkinnedMeshRenderer() const { return current.Get(); }

    /// What was scanned flies through the mouth of the bag, and sinks to its bottom.
    void TakeIn(ProductsInfo& product, const Engine::SceneObject& mouth);
    void Close();
    /// The customer's own bag comes from where the one on the counter was, into the hand that it hangs from.
    void ComeFrom(const Engine::SceneObject& counterBag);

    void OnEnable() override;

private:
    void Swing(float openness, float delay = 0);

    Engine::Ref<Engine::MeshRenderer> current;
};

}  // namespace Velmora::Game
