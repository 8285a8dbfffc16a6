#pragma once

#include <memory>
#include <optional>

#include "engine/core/Ref.h"
#include "store/ScriptableObjects/Products/PersonType.h"

namespace Engine {
class Material;
}

namespace Velmora::Game {

/// The shopping bag as the player designed it.
struct DesignedBag {
    int prefabIndex = 0;  // index of the bag's model
    std::shared_ptr<Engine::Material> material;
};

/// Keeps the player's designs. There is one in each store.
class IProductPaintsManager {
public:
    virtual ~IProductPaintsManager() = default;
    inline static Engine::Ref<IProductPaintsManager> Instance;

    /// None until one is bought.
    virtual std::optional<DesignedBag> GetDesignedBag() const { return std::nullopt; }
    /// The staff's shirt; none until one is bought.
    virtual std::shared_ptr<Engine::Material> GetWorkerMaterial(PersonType /*wearer*/) const { return nullptr; }
};

}  // namespace Velmora::Game
