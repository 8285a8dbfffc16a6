/*
 * Binds a list of slot widgets to the slots of one container, index by index. A named container is
 * looked up in the player's inventory at attachment and again whenever an inspection starts;
 * without a name it waits for AttachToContainer. Widgets are made or collected before linking, and
 * those beyond the container's count are unlinked so that they don't keep showing an old slot.
 */
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Trekmont::UISystem {

void ItemContainerUI::OnAttachment() {
    if (m_ContainerName.empty()) return;
    FindOwn();
    // A loaded game brings new containers.
    if (auto* bags = GetModule<IInventoryInspectManager>()) bags->onInspectStarted.Add(this, &ItemContainerUI::FindOwn);
}

void ItemContainerUI::FindOwn() { AttachToContainer(PlayerInventory()->GetContainerWithName(m_ContainerName)); }

void ItemContainerUI::GenerateSlots(std::size_t count) {
    if (m_SlotLinkMethod == SlotLinkMethod::LinkChildSlots) {
        // Each new container collects the children afresh, so without this they would be listed
        // twice.
        m_SlotInterfaces.clear();
        for (auto* slot : Owner().GetAllInChildren<ItemSlotUI>(Engine::Inactive::Include)) {
            m_SlotInterfaces.emplace_back(slot);
        }
        return;
    }
    if (!m_SlotTemplate) return Engine::Log::Error("No slot template is provided, can't generate any slots.", this);
    // Widgets are only added, and are used again for the next container: after one of 20 slots,
    // one of 12 leaves 8 to be hidden.
    while (m_SlotInterfaces.size() < count) {
        m_SlotInterfaces.emplace_back(Engine::Ui::AddCopy(Owner(), *m_SlotTemplate).Get<ItemSlotUI>());
    }
}

void ItemContainerUI::Select(std::size_t index) {
    // An index out of range leaves the present mark as it is.
    if (index >= m_SlotInterfaces.size()) return;
    DeselectAll();
    m_SlotInterfaces[index]->SetSelected(true);
}
void ItemContainerUI::DeselectAll() {
    for (const auto& slot : m_SlotInterfaces) slot->SetSelected(false);
}

void ItemContainerUI::AttachToContainer(std::shared_ptr<InventorySystem::ItemContainer> newContainer) {
    if (m_ItemContainer == newContainer) return;
    m_ItemContainer = std::move(newContainer);
    const std::size_t count = m_ItemContainer ? m_ItemContainer->Slots().size() : 0;
    GenerateSlots(count);
    for (std::size_t i = 0; i < m_SlotInterfaces.size(); ++i) {
        const auto& slot = m_SlotInterfaces[i];
        if (m_SlotLinkMethod == SlotLinkMethod::GenerateAndLinkSlots) slot->Owner().SetActive(i < count);
        if (i < count) slot->LinkToSlot(m_ItemContainer->Slots()[i], m_ItemContainer);
        else slot->UnlinkFromSlot();
    }
}

}  // namespace Trekmont::UISystem
