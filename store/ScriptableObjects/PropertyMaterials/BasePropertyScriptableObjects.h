#pragma once

#include "store/ScriptableObjects/PropertyMaterials/ProductsPropertyScriptableObjects.h"

namespace Velmora {

class BasePropertyScriptableObjects : public BaseDataHelper {
public:
    std::shared_ptr<ProductsPropertyScriptableObjects> productsPropertScriptableObjects;
    std::shared_ptr<Engine::Material> packetPlasticMat;
};

}  // namespace Velmora
