#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

namespace BuildingSystem {
class BuildablePreview;
}

/// Pays for what is being built out of the character's bags.
class IInventoryMaterialsHandler : public virtual ICharacterModule {
public:
    /// One unit of everything that is missing; or the whole price, where money is asked for.
    virtual void AddMaterial(BuildingSystem::BuildablePreview* preview) = 0;
};

}  // namespace Trekmont
