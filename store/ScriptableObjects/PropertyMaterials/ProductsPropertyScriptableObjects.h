#pragma once

#include <memory>
#include <string>
#include <vector>

#include "store/ScriptableObjects/BaseDataHelper.h"

namespace Engine {
class Material;
}

namespace Velmora {

/// The labels of packets, by the names of their products.
class ProductsPropertyScriptableObjects : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<Engine::Material>> materials;

    /// None for an unknown product.
    std::shared_ptr<Engine::Material> GetProductPropertyMaterialByProductName(const std::string& productName) const;
};

}  // namespace Velmora
