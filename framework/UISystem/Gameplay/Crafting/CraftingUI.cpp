#include "framework/UISystem/Gameplay/Crafting/CraftingUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/ICraftingManager.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/UISystem/Gameplay/Crafting/CraftingSlotUI.h"
#include "framework/UISystem/SelectableGroupUI.h"
#include "framework/UISystem/SelectableUI.h"
#include "framework/_Core/ICustomActionManager.h"

namespace Trekmont::UISystem {

void CraftingUI::OnAttachment() {
    auto& crafting = *GetModule<ICraftingManager>();
    const auto recipes = std::ranges::count_if(ItemDatabase::GetAllItems(),
                                               [](const auto& info) { return info.m_Crafting.IsCraftable(); });
    for (int i = 0; i < std::min<int>(m_MaxTemplateInstanceCount, static_cast<int>(recipes)); ++i) {
        auto& slot = *Engine::Ui::AddCopy(*m_TemplateSpawnRect, *m_Template).Get<CraftingSlotUI>();
        slot.onClick.Add(this, [&crafting](const auto& item) { crafting.Craft(item); });
        m_CachedSlots.emplace_back(slot);
    }
    if (m_CraftingLevelsGroup) FindLevels();
    m_CancelBtn->OnClick.Add(this, [&crafting] { crafting.CancelCrafting(); });
    PlayerInventory()->onInventoryChanged.Add(this, &CraftingUI::UpdateRequirements);
    auto& bags = *GetModule<IInventoryInspectManager>();
    bags.onInspectStarted.Add(this, &CraftingUI::UpdateRequirements);
    bags.onInspectEnded.Add(this, [&crafting] { crafting.CancelCrafting(); });
    crafting.onCraftingStart.Add(this, [this](const auto& made) { ShowBusy(&made); });
    crafting.onCraftingEnd.Add(this, [this] { ShowBusy(nullptr); });
    ShowBusy(nullptr);
    ResetCraftingLevel();
}

void CraftingUI::FindLevels() {
    for (auto* tab : m_CraftingLevelsGroup->Owner().GetAllInChildren<SelectableUI>(Engine::Inactive::Include)) {
        m_CraftingLevels.emplace_back(tab);
    }
    m_CraftingLevelsGroup->SetSelectables(m_CraftingLevels);
    m_CraftingLevelsGroup->onSelected.Add(
        this, [this](SelectableUI& tab) { UpdateCraftingLevel(m_CraftingLevelsGroup->GetIndexOfSelectable(&tab)); });
}

void CraftingUI::SetAvailableCraftingLevels(const std::vector<int>& levels) {
    for (std::size_t i = 0; i < m_CraftingLevels.size(); ++i) {
        m_CraftingLevels[i]->Owner().SetActive(std::ranges::count(levels, static_cast<int>(i)) > 0);
    }
    const int highest = std::ranges::max(levels);
    if (m_CraftingLevelsGroup) {
        m_CraftingLevelsGroup->SelectSelectable(*m_CraftingLevels[static_cast<std::size_t>(highest)]);
    } else {
        UpdateCraftingLevel(highest);
    }
}

void CraftingUI::UpdateCraftingLevel(int level) {
    if (level == m_CurrentCraftingLevel) return;
    m_CurrentCraftingLevel = level;
    auto slot = m_CachedSlots.begin();
    for (const auto& info : ItemDatabase::GetAllItems()) {
        const bool shown = info.m_Crafting.IsCraftable() && info.m_Crafting.m_CraftLevel == level;
        if (shown && slot != m_CachedSlots.end()) (*slot++)->DisplayItem(&info);
    }
    while (slot != m_CachedSlots.end()) (*slot++)->DisplayItem(nullptr);
    UpdateRequirements();
}

void CraftingUI::UpdateRequirements() {
    for (const auto& slot : m_CachedSlots) slot->UpdateRequirementsUI(*PlayerInventory());
}

void CraftingUI::OnInterfaceUpdate() {
    if (!busySlot) return;
    busySlot->m_Progress->fillAmount = GetModule<ICustomActionManager>()->Progress();
}

void CraftingUI::ShowBusy(const InventorySystem::ItemInfo* made) {
    m_CancelBtn->Owner().SetActive(made != nullptr);
    if (busySlot) busySlot->m_Progress->fillAmount = 0;
    busySlot = nullptr;
    for (const auto& slot : m_CachedSlots) {
        if (made && slot->ShownItem() == made) busySlot = slot;
    }
}

}  // namespace Trekmont::UISystem
