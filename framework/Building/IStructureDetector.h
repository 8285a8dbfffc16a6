#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

namespace BuildingSystem {
class BuildablePreview;
}

/// Knows which unfinished piece the character stands in front of.
class IStructureDetector : public virtual ICharacterModule {
public:
    /// May repeat the same one; none when there is none ahead.
    Engine::Event<BuildingSystem::BuildablePreview*> onStructureChanged;

    virtual BuildingSystem::BuildablePreview* StructureInView() const = 0;
    virtual void CancelStructureInView() = 0;
};

}  // namespace Trekmont
