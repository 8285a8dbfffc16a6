#include "framework/UISystem/Gameplay/Items/ItemWheelUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/UISystem/Gameplay/Items/ItemDragHandler.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"
#include "framework/UISystem/Gameplay/Items/WheelSlotUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"

namespace Trekmont::UISystem {

int ItemWheelUI::OnOpened() {
    ShowOwnItems();
    const int held = GetModule<IWieldableSelectionHandler>()->SelectedIndex();
    m_LastSelectedSlot = std::clamp(held, 0, SlotCount() - 1);
    return m_LastSelectedSlot;
}

void ItemWheelUI::ShowOwnItems() {
    const auto container = PlayerInventory()->GetContainerWithName(m_ContainerName);
    for (std::size_t i = 0; i < m_WheelSlots.size(); ++i) {
        const bool has = container && i < container->Slots().size();
        m_WheelSlots[i]->LinkToSlot(has ? container->Slots()[i] : nullptr, container);
    }
}

void ItemWheelUI::OnClosed(int chosen) {
    for (const auto& slot : m_WheelSlots) slot->UnlinkFromSlot();
    GetModule<IWieldableSelectionHandler>()->SelectAtIndex(chosen, 1);
}

void ItemWheelUI::OnHighlighted(int slot) {
    for (int i = 0; i < SlotCount(); ++i)
        m_WheelSlots[static_cast<std::size_t>(i)]->SetHighlights(i == slot, i == m_LastSelectedSlot);
    m_Texts->UpdateItemInspector(m_WheelSlots[static_cast<std::size_t>(slot)].Get());
}

// --- as a place to put things -----------------------------------------------------------------------------------

bool ItemWheelUI::IsToolDragged() const {
    const auto item = m_Drag && m_Drag->IsDragging() ? m_Drag->m_DraggedSlot->ShownItem() : nullptr;
    const auto container = PlayerInventory()->GetContainerWithName(m_ContainerName);
    return item && container && container->AllowsItem(*item, true);
}

void ItemWheelUI::OnInterfaceUpdate() {
    WheelUI::OnInterfaceUpdate();
    if (!IsVisible()) SetItemWheelState(IsToolDragged() ? ItemWheelState::InsertItems : ItemWheelState::SelectItems);
}

void ItemWheelUI::SetItemWheelState(ItemWheelState wheelState) {
    if (wheelState == m_ItemWheelState) return;
    m_ItemWheelState = wheelState;
    const bool inserts = wheelState == ItemWheelState::InsertItems;
    for (auto* group : {m_Panel->CanvasGroup(), m_Circle->Get<Engine::CanvasGroup>()}) group->blocksPointer = inserts;
    m_Panel->CanvasGroup()->alpha = inserts ? 1.0f : 0.0f;
    m_Page->SetEnabled(!inserts);
    m_Shade->SetActive(!inserts);
    m_Texts->UpdateItemInspector(nullptr);
    m_Circle->Get<Engine::Rect>()->anchoredPosition = inserts ? m_OffsetWhenAssigning : m_OffsetWhenSelecting;
    m_Circle->SetLocalScale(inserts ? m_SizeWhenAssigning : 1.0f);
    if (inserts) ShowOwnItems();
    for (const auto& slot : m_WheelSlots) {
        slot->SetHighlights(false, false);
        if (inserts) slot->m_Ground->colour = Engine::Theme::GetColour("surfaceDarkControl");  // apart from the pack
        else slot->UnlinkFromSlot();
    }
}

}  // namespace Trekmont::UISystem
