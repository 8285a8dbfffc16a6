#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Velmora::Game {

/// Holds the bag that customers get at the register: the player's own design, once there is one.
class MetalBasket : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::MeshRenderer>> shoppingBagList;  // by the bag model's index
    std::vector<Engine::Ref<Engine::MeshRenderer>> firstBag;         // the first is shown before any design

    /// The bag that the goods go into: the one to be seen. None until it was shown for the first time.
    Engine::MeshRenderer* GetCurrentSkinnedMeshRenderer() const { return current.Get(); }

    void OnEnable() override;

private:
    Engine::Ref<Engine::MeshRenderer> current;
};

}  // namespace Velmora::Game
