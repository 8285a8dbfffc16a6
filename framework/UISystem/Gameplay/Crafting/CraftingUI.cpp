/*
 * Lists craftable items by level in a fixed set of reused slots, and starts or cancels their
 * making. Attachment sorts the item database into levels, makes the slots and then opens level 0;
 * choosing a tab only puts other items into the same slots. A click on a slot goes to Make, which
 * checks the materials before it calls the crafting manager. That manager's start and end events,
 * not the click, decide which slot shows progress.
 */
#include "framework/UISystem/Gameplay/Crafting/CraftingUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/ICraftingManager.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/UISystem/Gameplay/Crafting/CraftingSlotUI.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "framework/UISystem/SelectableGroupUI.h"
#include "framework/UISystem/SelectableUI.h"
#include "framework/_Core/ICustomActionManager.h"

namespace Trekmont::UISystem {

void CraftingUI::OnAttachment() {
    m_CraftingManager = GetModule<ICraftingManager>();
    for (const auto& info : ItemDatabase::GetAllItems()) {
        // Keeps pointers into the database, so its items must not move while this panel lives.
        if (info.m_Crafting.IsCraftable()) m_CraftableItemsDictionary[info.m_Crafting.CraftLevel()].push_back(&info);
    }
    // Slots and tabs must exist before ResetCraftingLevel() below, which fills the one and selects
    // among the other.
    AddSlots();
    if (m_CraftingLevelsGroup) FindLevels();
    m_CancelBtn->OnClick.Add(this, [this] { m_CraftingManager->CancelCrafting(); });
    m_CraftingPanel->onToggled.Add(this, &CraftingUI::OnPanelToggled);
    m_CraftingManager->onCraftingStart.Add(this, [this](const auto& made) { ShowBusy(&made); });
    m_CraftingManager->onCraftingEnd.Add(this, [this] { ShowBusy(nullptr); });
    ShowBusy(nullptr);
    ResetCraftingLevel();
}

/// As many as the longest level needs.
void CraftingUI::AddSlots() {
    std::size_t most = 0;
    for (const auto& [level, items] : m_CraftableItemsDictionary) most = std::max(most, items.size());
    // With levels of 4 and 14 items and the default limit of 10, ten slots are made, and the last
    // four items of the longer level aren't shown.
    most = std::min(most, static_cast<std::size_t>(m_MaxTemplateInstanceCount));
    while (m_CachedSlots.size() < most) {
        auto& slot = *RightToLeftMirror::Make(*m_Template, *m_TemplateSpawnRect).Get<CraftingSlotUI>();
        // Hidden until a level gives it an item.
        slot.DisplayItem(nullptr);
        slot.onClick.Add(this, &CraftingUI::Make);
        m_CachedSlots.emplace_back(slot);
    }
}

void CraftingUI::ShowPanel(bool show) const { m_CraftingPanel->Show(show); }

void CraftingUI::OnPanelToggled(bool shown) {
    auto& changes = PlayerInventory()->onInventoryChanged;
    if (shown) {
        // Listens only while the panel is open; the call after it catches up with changes made
        // while it was closed.
        changes.Add(this, &CraftingUI::UpdateRequirements);
        UpdateRequirements();
    } else {
        changes.Remove(this, &CraftingUI::UpdateRequirements);
        // The message is only for closing in the middle of the work.
        if (!m_CraftingManager->IsCrafting()) return;
        m_CraftingManager->CancelCrafting();
        MessageDisplayerUI::PushMessageByStringMessage({"General1", "Not made"}, false);
    }
}

void CraftingUI::FindLevels() {
    // Includes inactive tabs, since a tab's position in this list is its level and a skipped one
    // would shift those after it.
    for (auto* tab : m_CraftingLevelsGroup->Owner().GetAllInChildren<SelectableUI>(Engine::Inactive::Include)) {
        m_CraftingLevels.emplace_back(tab);
    }
    m_CraftingLevelsGroup->SetSelectables(m_CraftingLevels);
    m_CraftingLevelsGroup->onSelected.Add(
        this, [this](SelectableUI& tab) { UpdateCraftingLevel(m_CraftingLevelsGroup->GetIndexOfSelectable(&tab)); });
}

void CraftingUI::SetAvailableCraftingLevels(const std::vector<int>& levels) {
    for (std::size_t i = 0; i < m_CraftingLevels.size(); ++i) {
        // Tab 0 stands for level 0, tab 1 for level 1, and so on.
        m_CraftingLevels[i]->Owner().SetActive(std::ranges::count(levels, static_cast<int>(i)) > 0);
    }
    // Without tabs the highest level opens directly.
    if (!m_CraftingLevelsGroup && !levels.empty()) return UpdateCraftingLevel(std::ranges::max(levels));
    // There may be no tab for the highest level.
    const auto last = std::ranges::find_if(m_CraftingLevels.rbegin(), m_CraftingLevels.rend(),
                                           [](const auto& tab) { return tab->Owner().ActiveSelf(); });
    // Searched from the back: for levels 0, 1 and 5 with three tabs, tabs 0 and 1 are active and
    // tab 1 is selected. The onSelected handler then changes the level.
    if (last != m_CraftingLevels.rend()) m_CraftingLevelsGroup->SelectSelectable(**last);
}

void CraftingUI::UpdateCraftingLevel(int level) {
    const auto found = m_CraftableItemsDictionary.find(level);
    // A level without items leaves the former list in place. The current level starts at -1, so
    // the first call for level 0 gets through.
    if (level == m_CurrentCraftingLevel || found == m_CraftableItemsDictionary.end()) return;
    m_CurrentCraftingLevel = level;
    const auto& items = found->second;
    for (std::size_t i = 0; i < m_CachedSlots.size(); ++i) {
        m_CachedSlots[i]->DisplayItem(i < items.size() ? items[i] : nullptr);
    }
    // The slots hold other items now, so the busy one must be found again. If the item being made
    // belongs to another level, none is busy, but the cancel button stays.
    ShowBusy(m_CraftingManager->CurrentItemToCraft());
    UpdateRequirements();
}

void CraftingUI::UpdateRequirements() {
    for (const auto& slot : m_CachedSlots) slot->UpdateRequirementsUI(*PlayerInventory());
}

/// Or says what is missing.
void CraftingUI::Make(const InventorySystem::ItemInfo& item) {
    for (const auto& material : item.m_Crafting.Blueprint()) {
        // Asks for one material at a time, so that the message can name the first one that falls
        // short.
        if (PlayerInventory()->HasMaterials({material})) continue;
        const auto& missing = *ItemDatabase::GetItemById(material.Item);
        return MessageDisplayerUI::PushMessageByStringMessage({"General1", "Pack is short", {missing.DisplayName()}},
                                                              true);
    }
    m_CraftingManager->Craft(item);
}

void CraftingUI::OnInterfaceUpdate() {
    if (!busySlot) return;
    // Progress comes from the custom action manager, not from the crafting manager.
    busySlot->m_Progress->fillAmount = Module<ICustomActionManager>().Progress();
}

void CraftingUI::ShowBusy(const InventorySystem::ItemInfo* made) {
    m_CancelBtn->Owner().SetActive(made != nullptr);
    // Emptied before the slot is let go, or its bar would stay partly filled.
    if (busySlot) busySlot->m_Progress->fillAmount = 0;
    busySlot = nullptr;
    for (const auto& slot : m_CachedSlots) {
        if (made && slot->ShownItem() == made) busySlot = slot;
    }
}

}  // namespace Trekmont::UISystem
