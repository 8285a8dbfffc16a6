#include "store/Managers/ContainerManager.h"

#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora {

void ContainerManager::OnWake() {
    if (!Instance) Instance = this;
    using Data::Products::BaseProductsScriptableObjects;
    baseProductsScriptableObjects = baseProductsScriptableObjects
                                        ? std::make_shared<BaseProductsScriptableObjects>(*baseProductsScriptableObjects)
                                        : std::make_shared<BaseProductsScriptableObjects>();
}

}  // namespace Velmora
