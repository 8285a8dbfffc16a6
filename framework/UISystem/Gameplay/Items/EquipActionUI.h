#pragma once

#include <string>
#include <vector>

#include "framework/Inventory/Containers/ItemContainerFlags.h"
#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"

namespace Trekmont::UISystem {

/// Puts it where it belongs: a tool on the belt, a coat on the body, or back into the pack.
class EquipActionUI : public ItemActionUI {
public:
    std::vector<std::string> m_ValidTags;
    InventorySystem::ItemContainerFlags m_Place = InventorySystem::ItemContainerFlags::Holster;
    InventorySystem::ItemContainerFlags m_From = InventorySystem::ItemContainerFlags::Everything;

    bool IsViableForItem(const ItemSlotUI& slot) const override;

protected:
    void PerformAction(ItemSlotUI& slot) override;
};

}  // namespace Trekmont::UISystem
