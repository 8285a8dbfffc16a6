/*
 * Publishes the first catalogue to wake, and swaps each one's product list for a copy, or for an
 * empty list where none is set.
 */
#include "store/Managers/ContainerManager.h"

#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora {

void ContainerManager::OnWake() {
    if (!Instance) Instance = this;
    using Products = Data::Products::BaseProductsScriptableObjects;
    auto& products = baseProductsScriptableObjects;
    products = products ? std::make_shared<Products>(*products) : std::make_shared<Products>();
}

}  // namespace Velmora
