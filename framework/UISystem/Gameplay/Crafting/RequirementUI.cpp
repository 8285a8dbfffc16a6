#include "framework/UISystem/Gameplay/Crafting/RequirementUI.h"

#include "engine/ui/Ui.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"

namespace Trekmont::UISystem {

void RequirementUI::Display(const InventorySystem::CraftRequirement& requirement, IInventory& inventory) {
    const auto& info = *ItemDatabase::GetItemById(requirement.Item);
    const int owned = inventory.GetItemCount(requirement.Item, InventorySystem::ItemContainerFlags::Everything);
    m_Icon->icon = info.m_Icon;
    const std::string amount = "x" + std::to_string(requirement.Amount);
    m_Amount->SetText(m_WithName ? info.DisplayName() + " " + amount : Engine::Wording(amount));
    m_Amount->colour = Engine::Theme::GetColour(owned < requirement.Amount ? "dangerOnDark" : "textOnDark");
}

}  // namespace Trekmont::UISystem
