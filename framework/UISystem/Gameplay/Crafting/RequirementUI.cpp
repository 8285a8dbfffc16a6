#include "framework/UISystem/Gameplay/Crafting/RequirementUI.h"

#include "engine/ui/Ui.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/UISystem/Gameplay/Items/ItemIcon.h"

namespace Trekmont::UISystem {

void RequirementUI::Display(const InventorySystem::CraftRequirement& requirement, IInventory& inventory) {
    const auto& info = *ItemDatabase::GetItemById(requirement.Item);
    const int owned = inventory.GetItemCount(requirement.Item, InventorySystem::ItemContainerFlags::Everything);
    ShowIcon(*m_Icon, info);
    const std::string amount = "x" + std::to_string(requirement.Amount);
    m_Amount->SetText(m_WithName ? info.DisplayName() + " " + amount : Engine::Wording(amount));
    m_Amount->colour = Engine::Theme::GetColour(owned < requirement.Amount ? "dangerOnDark" : "textOnDark");
}

}  // namespace Trekmont::UISystem
