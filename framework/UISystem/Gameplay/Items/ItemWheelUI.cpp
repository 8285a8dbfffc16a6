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
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"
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

void ItemWheelUI::ShowOwnItems() const {
    m_Container->AttachToContainer(PlayerInventory()->GetContainerWithName(m_ContainerName));
}

void ItemWheelUI::OnClosed(int chosen) {
    m_Container->DetachFromContainer();
    if (chosen != None) GetModule<IWieldableSelectionHandler>()->SelectAtIndex(chosen, 1);
}

void ItemWheelUI::HandleSlotHighlighting(int targetSlotIndex) const {
    using enum WheelSlotUI::SelectionGraphicState;
    for (int i = 0; i < SlotCount(); ++i) {
        m_WheelSlots[static_cast<std::size_t>(i)]->SetSlotHighlights(i == targetSlotIndex ? Highlighted : Normal,
                                                                     i == m_LastSelectedSlot);
    }
}

void ItemWheelUI::OnHighlighted(int slot) {
    HandleSlotHighlighting(slot);
    ShowSlotInfo(*m_WheelSlots[static_cast<std::size_t>(slot)]);
}

void ItemWheelUI::ShowSlotInfo(WheelSlotUI& slot) const {
    m_Texts->UpdateItemInspector(&slot);
    if (m_EmptyText) m_EmptyText->SetActive(!slot.ShownItem());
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
    m_GroundWhenAssigning->SetActive(inserts);
    if (m_DirectionArrow) m_DirectionArrow->SetActive(!inserts);
    m_Texts->UpdateItemInspector(nullptr);
    if (m_EmptyText) m_EmptyText->SetActive(false);
    m_Circle->Get<Engine::Rect>()->anchoredPosition = inserts ? m_OffsetWhenAssigning : m_OffsetWhenSelecting;
    m_Circle->SetLocalScale(inserts ? m_SizeWhenAssigning : 1.0f);
    if (inserts) ShowOwnItems();
    else m_Container->DetachFromContainer();
    for (const auto& slot : m_WheelSlots) {
        slot->SetSlotHighlights(WheelSlotUI::SelectionGraphicState::Normal, false);
        if (inserts) slot->m_Ground->colour = Engine::Theme::GetColour("surfaceDarkControl");  // unlike the pack's
    }
}

}  // namespace Trekmont::UISystem
