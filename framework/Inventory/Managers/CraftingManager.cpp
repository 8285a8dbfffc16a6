/*
 * Runs one craft at a time as a timed action. Craft checks that storage holds the materials and
 * remembers the item; when the action is done, Complete takes the materials and hands over the
 * item, and End clears the memory. Nothing is taken before that, so a cancelled craft costs
 * nothing.
 */
#include "framework/Inventory/Managers/CraftingManager.h"

#include "framework/Audio/IAudioPlayer.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/ICustomActionManager.h"

namespace Trekmont {

using InventorySystem::ItemInfo;

void CraftingManager::Craft(const ItemInfo& itemInfo) {
    const auto& crafting = itemInfo.m_Crafting;
    if (IsCrafting() || !Character()->Inventory()->HasMaterials(crafting.Blueprint())) return;
    // Only the address is kept, so the info must outlive the action.
    m_CurrentItemToCraft = &itemInfo;
    Module<ICustomActionManager>().StartAction({"Crafting", "Crafting <b>" + itemInfo.m_Name + "</b>...",
                                                crafting.CraftDuration(), true, true, [this] { Complete(); },
                                                [this] { End(); }});
    onCraftingStart(itemInfo);
    if (auto* audio = Character()->AudioPlayer(); audio && m_CraftSound) audio->PlaySound(m_CraftSound);
}

void CraftingManager::CancelCrafting() {
    if (IsCrafting()) Module<ICustomActionManager>().TryCancelAction();
}

void CraftingManager::Complete() {
    auto& inventory = *Character()->Inventory();
    const auto& made = *m_CurrentItemToCraft;
    // Checked again here, because the materials may have left storage while the action ran.
    if (inventory.TakeMaterials(made.m_Crafting.Blueprint())) GiveOrDrop(*Character(), made.m_Id, 1);
    else UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General1", "Not made"}, false);
    End();
}

void CraftingManager::End() {
    m_CurrentItemToCraft = nullptr;
    onCraftingEnd();
}

}  // namespace Trekmont
