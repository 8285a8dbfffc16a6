#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Velmora {

namespace Data {
class BaseWorkersScriptableObject;
}
namespace Data::Brands {
class BaseBrandsScriptableObjects;
}
namespace Data::Furnitures {
class BaseFurnitureScriptableObject;
}
namespace Data::Paint {
class BasePaintScriptableObject;
}
namespace Data::Products {
class BaseProductsScriptableObjects;
}
class BasePropertyScriptableObjects;

/// The store's catalogue. It wakes before everything that uses it.
class ContainerManager : public Engine::Component {
public:
    static constexpr int WakePriority = -20;
    /// The scene's first one; others do nothing.
    inline static Engine::Ref<ContainerManager> Instance;

    /// The player's designs are added to and removed from this copy while the game runs; the authored list doesn't
    /// change.
    std::shared_ptr<Data::Products::BaseProductsScriptableObjects> baseProductsScriptableObjects;
    std::shared_ptr<Data::Brands::BaseBrandsScriptableObjects> baseBrandsScriptableObjects;
    std::shared_ptr<BasePropertyScriptableObjects> basePropertyMaterialsScriptableObjects;
    std::shared_ptr<Data::Paint::BasePaintScriptableObject> basePaintScriptableObject;
    std::shared_ptr<Data::Furnitures::BaseFurnitureScriptableObject> baseFurnituresScriptableObjects;
    std::shared_ptr<Data::BaseWorkersScriptableObject> baseCashierWorkerData;
    std::shared_ptr<Data::BaseWorkersScriptableObject> baseAisleWorkerData;
    std::shared_ptr<Data::BaseWorkersScriptableObject> baseStorageWorkerData;

    void OnWake() override;
};

}  // namespace Velmora
