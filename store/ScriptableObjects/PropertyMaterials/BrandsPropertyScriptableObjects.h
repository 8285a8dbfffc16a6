#pragma once

#include <memory>
#include <string>
#include <vector>

#include "store/ScriptableObjects/BaseDataHelper.h"

namespace Engine {
class Material;
}

namespace Velmora {

/// Materials that are named after brands.
class BrandsPropertyScriptableObjects : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<Engine::Material>> materials;

    /// For an unknown brand it logs an error and returns the first one.
    std::shared_ptr<Engine::Material> GetBrandMaterialByBrandName(const std::string& brandName) const;
};

}  // namespace Velmora
