/*
 * Shows one crafting requirement as an icon and a text, coloured by whether the player owns
 * enough. The first Display only sets icon and text; the second works them out from the inventory
 * and calls it.
 */
#include "framework/UISystem/Gameplay/Crafting/RequirementUI.h"

#include "engine/ui/Ui.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/UISystem/Gameplay/Items/ItemIcon.h"

namespace Trekmont::UISystem {

void RequirementUI::Display(const std::string& icon, const Engine::Wording& amount) {
    m_Icon->icon = icon;
    m_Amount->SetText(amount);
}

void RequirementUI::Display(const InventorySystem::CraftRequirement& requirement, IInventory& inventory) {
    const auto& info = *ItemDatabase::GetItemById(requirement.Item);
    const int owned = inventory.GetItemCount(requirement.Item, InventorySystem::ItemContainerFlags::Everything);
    const std::string amount = "x" + std::to_string(requirement.Amount);
    // The text gives the amount needed, not owned: "x3", or the item's name before it if
    // m_WithName is set.
    Display(info.m_Icon, m_WithName ? info.DisplayName() + " " + amount : Engine::Wording(amount));
    // Owning exactly the amount is enough: 3 of 3 passes, 2 of 3 doesn't.
    const bool isEnough = owned >= requirement.Amount;
    m_Amount->colour = isEnough ? m_HasEnoughColor : m_NotEnoughColor;
    if (m_EnoughMark) m_EnoughMark->SetEnabled(isEnough);
}

}  // namespace Trekmont::UISystem
