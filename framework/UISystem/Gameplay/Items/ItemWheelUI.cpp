/*
 * Runs the wheel in two ways. Opened to select, it links its slots to the player's container,
 * marks the one in use, and on closing passes the chosen index to the selection handler. While it
 * isn't visible in that way, OnInterfaceUpdate watches the drag handler instead: a dragged item
 * that the container allows switches it to InsertItems, and the end of the drag switches it back.
 * Both ways share the slots and their container link, so each of them attaches on its start and
 * detaches on its end.
 */
#include "framework/UISystem/Gameplay/Items/ItemWheelUI.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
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
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"

namespace Trekmont::UISystem {

int ItemWheelUI::OnOpened() {
    // The slots must be linked first, since ShownItem is asked below.
    ShowOwnItems();
    const auto& hands = Module<IWieldableSelectionHandler>();
    // An index outside the wheel is brought to its nearest end: with 8 slots, -1 becomes 0 and 9
    // becomes 7. There must be at least one slot, as the upper bound may not lie below the lower.
    const int selected = std::clamp(hands.SelectedIndex(), 0, SlotCount() - 1);
    // Empty hands count as put away only if the selected slot holds something. If it is empty too,
    // it rightly stands for the empty hands and stays marked.
    const bool isPutAway = hands.HasEmptyHands() && m_WheelSlots[static_cast<std::size_t>(selected)]->ShownItem();
    const auto* arms = GetModule<IObjectCarryController>();
    const bool carries = arms && arms->CarriedObjectsCount() > 0;  // the tool may still be on its way to the belt
    m_LastSelectedSlot = isPutAway || carries ? None : selected;
    return m_LastSelectedSlot;
}

void ItemWheelUI::ShowOwnItems() const {
    m_Container->AttachToContainer(PlayerInventory()->GetContainerWithName(m_ContainerName));
}

void ItemWheelUI::OnClosed(int chosen) {
    m_Container->DetachFromContainer();
    // None means that nothing was picked, and the hands keep what they have.
    if (chosen != None) Module<IWieldableSelectionHandler>().SelectAtIndex(chosen, 1);
}

void ItemWheelUI::HandleSlotHighlighting(int targetSlotIndex) const {
    using enum WheelSlotUI::SelectionGraphicState;
    // Goes through all slots, so that the piece highlighted before goes back to normal. The mark
    // for the selected slot is independent of it; one piece can have both.
    for (int i = 0; i < SlotCount(); ++i) {
        m_WheelSlots[static_cast<std::size_t>(i)]->SetSlotHighlights(i == targetSlotIndex ? Highlighted : Normal,
                                                                     i == m_LastSelectedSlot);
    }
}

void ItemWheelUI::OnHighlighted(int slot) {
    HandleSlotHighlighting(slot);
    ShowSlotInfo(slot == None ? nullptr : m_WheelSlots[static_cast<std::size_t>(slot)].Get());
}

void ItemWheelUI::ShowSlotInfo(WheelSlotUI* slot) const {
    m_Texts->UpdateItemInspector(slot);
    // Without a slot, neither the item's texts nor the text for an empty place is shown.
    if (m_EmptyText) m_EmptyText->SetActive(slot && !slot->ShownItem());
}

// --- as a place to put things -----------------------------------------------------------------------------------

bool ItemWheelUI::IsToolDragged() const {
    const auto item = m_Drag && m_Drag->IsDragging() ? m_Drag->m_DraggedSlot->ShownItem() : nullptr;
    const auto container = PlayerInventory()->GetContainerWithName(m_ContainerName);
    return item && container && container->AllowsItem(*item, true);
}

const WheelSlotUI* ItemWheelUI::SlotAt(Engine::Vec2 screenPoint) const {
    const auto& circle = *m_Circle->Get<Engine::Rect>();
    const auto point = circle.FromScreen(screenPoint);
    if (!point) return nullptr;
    const Engine::Vec2 way = *point - circle.LayoutArea().Centre();
    const float away = glm::length(way);
    // Only the ring counts. A point at (30, 40) from the centre is 50 away, so with m_RingFrom at
    // 60 it hits nothing.
    if (away < m_RingFrom || away > m_RingTo) return nullptr;
    // GetHighlightedSlot takes the direction with y reversed: (30, 40) goes in as (30, -40).
    return m_WheelSlots[static_cast<std::size_t>(GetHighlightedSlot({way.x, -way.y}))].Get();
}

void ItemWheelUI::OnInterfaceUpdate() {
    WheelUI::OnInterfaceUpdate();
    if (IsVisible()) return;
    const bool isDragged = IsToolDragged();
    // The state is switched only when the drag begins or ends, not in each update, so a state set
    // from elsewhere in between stays.
    if (std::exchange(wasToolDragged, isDragged) != isDragged)
        SetItemWheelState(isDragged ? ItemWheelState::InsertItems : ItemWheelState::SelectItems);
    // Comes after the switch, which puts all grounds back to normal and would wipe out the mark.
    if (isDragged) MarkPlaceForTool();
}

/// The tool is shown above the finger, not where it would go.
void ItemWheelUI::MarkPlaceForTool() const {
    const auto* place = SlotAt(m_Drag->Finger());
    const auto other = Engine::Theme::GetColour("surfaceDarkControl");  // unlike the pack's
    for (const auto& slot : m_WheelSlots) {
        // Away from the ring, place is null and no piece is highlighted.
        slot->m_Ground->colour = slot.Get() == place ? slot->m_SelectionGraphicHighlightedColor : other;
    }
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
    ShowSlotInfo(nullptr);
    const float side = Engine::Localisation::Selected().rightToLeft ? -1 : 1;  // as the pack is mirrored
    // In a right-to-left language only the offset for assigning is mirrored: (200, 30) becomes
    // (-200, 30).
    m_Circle->Get<Engine::Rect>()->anchoredPosition =
        inserts ? m_OffsetWhenAssigning * Engine::Vec2(side, 1) : m_OffsetWhenSelecting;
    m_Circle->SetLocalScale(inserts ? m_SizeWhenAssigning : 1.0f);
    if (inserts) ShowOwnItems();
    else m_Container->DetachFromContainer();
    // Clears what MarkPlaceForTool coloured, and the mark for the hands as well, which OnOpened
    // and OnHighlighted set for selecting.
    for (const auto& slot : m_WheelSlots) slot->SetSlotHighlights(WheelSlotUI::SelectionGraphicState::Normal, false);
}

}  // namespace Trekmont::UISystem
