#include "framework/UISystem/Gameplay/Items/BeltUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Wieldables/WieldableInventorySelectionHandler.h"

namespace Trekmont::UISystem {

void BeltUI::OnAttachment() {
    m_Selection = Player()->Object().Get<WieldableSystem::WieldableInventorySelectionHandler>();
    auto& selection = *m_Selection;
    for (int i = 0; i < static_cast<int>(m_Slots.size()); ++i) {
        m_Slots[static_cast<std::size_t>(i)]->OnClick.Add(&selection, [&selection, i] {
            const bool holdsIt = selection.SelectedIndex() == i && !selection.HasEmptyHands();
            if (holdsIt) selection.EmptyHands(1);
            else selection.SelectAtIndex(i, 1);
        });
    }
}

void BeltUI::OnInterfaceUpdate() {
    const auto belt = PlayerInventory()->GetContainerWithName(m_ContainerName);
    for (int i = 0; i < static_cast<int>(m_Slots.size()); ++i) {
        auto& slot = *m_Slots[static_cast<std::size_t>(i)];
        const auto item = i < belt->Count() ? (*belt)[i].Item() : nullptr;
        slot.Owner().SetActive(item != nullptr);
        if (item) ShowItem(i, *item);
        slot.SetSelected(m_Selection->SelectedIndex() == i && !m_Selection->HasEmptyHands());
    }
}

void BeltUI::ShowItem(int index, const InventorySystem::Item& item) {
    constexpr float Whole = 100;
    m_Slots[static_cast<std::size_t>(index)]->SetIcon(item.Info().m_Icon);
    auto& bar = m_DurabilityBars[static_cast<std::size_t>(index)];
    const auto* durability = item.GetProperty("Durability");
    bar.SetActive(durability != nullptr);
    if (durability) bar.SetFillAmount(Engine::Clamp01(durability->Float() / Whole));
}

}  // namespace Trekmont::UISystem
