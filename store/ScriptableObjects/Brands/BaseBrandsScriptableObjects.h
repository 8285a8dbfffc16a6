#pragma once

#include "store/ScriptableObjects/Brands/BrandsScriptableObjects.h"

namespace Velmora::Data::Brands {

/// In the order in which they are unlocked.
class BaseBrandsScriptableObjects : public BaseDataHelper {
public:
    std::vector<std::shared_ptr<BrandsScriptableObjects>> allBrandsDataList;
};

}  // namespace Velmora::Data::Brands
