/*
 * Takes one piece of a stack apart and hands its materials to the player, reduced by crafting
 * efficiency and wear. ShareLeft gives the fraction for both the check and the action, so an item
 * with nothing left to give isn't offered.
 */
#include "framework/UISystem/Gameplay/Items/DismantleActionUI.h"

#include <cmath>

#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Trekmont::UISystem {

bool DismantleActionUI::IsViableForItem(const ItemSlotUI& slot) const {
    const auto& item = *slot.ShownItem();
    return item.Info().m_Crafting.AllowDismantle() && ShareLeft(item) > 0;
}

float DismantleActionUI::ShareLeft(const InventorySystem::Item& item) const {
    const auto* durability = item.GetProperty(m_DurabilityProperty);
    // An efficiency of 0.5 at a durability of 60 leaves 0.3. Without durability the efficiency
    // counts alone.
    return item.Info().m_Crafting.DismantleEfficiency() * (durability ? durability->Float() / 100 : 1);
}

float DismantleActionUI::GetDuration(const ItemSlotUI& slot) const {
    // Counts the entries, not their amounts: three entries take 6 by default.
    return m_DurationPerBlueprintItem * static_cast<float>(slot.ShownItem()->Info().m_Crafting.Blueprint().size());
}

void DismantleActionUI::PerformAction(ItemSlotUI& slot) {
    const auto item = slot.ShownItem();
    const auto& crafting = item->Info().m_Crafting;
    if (crafting.Blueprint().empty()) return;
    const float share = ShareLeft(*item);
    slot.Slot()->RemoveFromStack(1);
    GiveOrDrop(*Player(), item->Info().m_Rounds, item->Rounds());
    for (const auto& material : crafting.Blueprint()) {
        // Rounded up: 0.3 of 4 pieces is 1.2 and gives 2, so even a small share returns something
        // of each material.
        const int back = static_cast<int>(std::ceil(share * static_cast<float>(material.Amount)));
        GiveOrDrop(*Player(), material.Item, back);
    }
}

}  // namespace Trekmont::UISystem
