#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"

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
    // A loaded game brings new ones.
    if (auto* bags = GetModule<IInventoryInspectManager>()) bags->onInspectStarted.Add(this, &ItemContainerUI::FindOwn);
}

void ItemContainerUI::FindOwn() { AttachToContainer(PlayerInventory()->GetContainerWithName(m_ContainerName)); }

void ItemContainerUI::AttachToContainer(std::shared_ptr<InventorySystem::ItemContainer> newContainer) {
    if (container == newContainer) return;
    container = std::move(newContainer);
    const std::size_t count = container ? container->Slots().size() : 0;
    while (slots.size() < count) {
        slots.emplace_back(Engine::Ui::AddCopy(Owner(), *m_SlotTemplate).Get<ItemSlotUI>());
    }
    for (std::size_t i = 0; i < slots.size(); ++i) {
        slots[i]->Owner().SetActive(i < count);
        if (i < count) slots[i]->LinkToSlot(container->Slots()[i], container);
        else slots[i]->UnlinkFromSlot();
    }
}

}  // namespace Trekmont::UISystem
