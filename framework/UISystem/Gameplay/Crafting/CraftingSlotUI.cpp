/*
 * Fills one recipe slot and reports clicks on it. DisplayItem sets the item that the other methods
 * work on, and UpdateRequirementsUI has to run after it, and again when the inventory changes, to
 * match the marks to what the player owns.
 */
#include "framework/UISystem/Gameplay/Crafting/CraftingSlotUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/UISystem/Gameplay/Crafting/RequirementUI.h"
#include "framework/UISystem/Gameplay/Items/ItemIcon.h"

namespace Trekmont::UISystem {

void CraftingSlotUI::DisplayItem(const InventorySystem::ItemInfo* item) {
    // Stored before the early return, so a hidden slot has no item and the methods below do
    // nothing.
    m_Item = item;
    Owner().SetActive(item != nullptr);
    if (!item) return;
    Owner().name = "recipe " + item->m_Name;
    m_ItemName->SetText(item->DisplayName());
    m_ItemDescription->SetText(item->DisplayDescription());
    ShowIcon(*m_ItemIcon, *item);
}

void CraftingSlotUI::UpdateRequirementsUI(IInventory& inventory) const {
    if (!m_Item) return;
    constexpr float Pale = 0.45f;
    const auto& blueprint = m_Item->m_Crafting.Blueprint();
    const bool isReady = inventory.HasMaterials(blueprint);
    m_ItemIcon->colour.a = isReady ? 1 : Pale;
    if (m_ReadyMark) m_ReadyMark->SetEnabled(isReady);
    for (std::size_t i = 0; i < m_Requirements.size(); ++i) {
        // Requirement lines beyond the blueprint's length are hidden, as the slot may have shown a
        // longer recipe before.
        m_Requirements[i]->Owner().SetActive(i < blueprint.size());
        if (i < blueprint.size()) m_Requirements[i]->Display(blueprint[i], inventory);
    }
}

void CraftingSlotUI::OnPointerClick(Engine::PointerEvent& event) {
    // A pale recipe still reports its click, so the listener can say what is missing.
    if (event.button == 0 && m_Item && IsInteractable()) onClick(*m_Item);
}

}  // namespace Trekmont::UISystem
