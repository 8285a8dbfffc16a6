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

/// The store's catalogue. It wakes before everything that looks something up.
class ContainerManager : public Engine::Component {
public:
    static constexpr int WakePriority = -20;
    /// The first one of a scene; later ones stay idle.
    inline static Engine::Ref<ContainerManager> Instance;

    /// Designed products join and leave this list while the game runs; the authored one keeps out of it.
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
