/*
 * Declares the character's part in putting material into a buildable preview: one public call
 * takes the preview, and the private helpers work on it. Only Deliver needs the handler itself,
 * and it can't change it.
 */
#pragma once

#include "framework/Building/IInventoryMaterialsHandler.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::InventorySystem {
struct ItemInfo;
}

namespace Trekmont::BuildingSystem {

class BuildRequirement;

class InventoryMaterialsHandler : public CharacterBehaviour, public IInventoryMaterialsHandler {
public:
    void AddMaterial(BuildablePreview* preview) override;

private:
    static void Buy(BuildablePreview& preview);
    static const InventorySystem::ItemInfo* ItemOf(const BuildRequirement& requirement);
    bool Deliver(BuildablePreview& preview, const BuildRequirement& requirement) const;
};

}  // namespace Trekmont::BuildingSystem
