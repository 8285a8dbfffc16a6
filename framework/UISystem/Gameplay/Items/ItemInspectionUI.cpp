/*
 * Fades a description in beside the mouse while it is over a slot worth describing, and out again
 * otherwise. OnPointerMoved notes the slot; each interface update then checks that the mouse is
 * still over it, refreshes the text and moves the alpha one step. While fading out, text and place
 * stay as they were. Once the inventory is closed the updates do nothing, so the end of the
 * inspection has to clear the slot and the alpha at once.
 */
#include "framework/UISystem/Gameplay/Items/ItemInspectionUI.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Pointing.h"
#include "engine/ui/Rect.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/UISystem/Gameplay/Items/PointerRaycastEventParams.h"
#include "framework/UISystem/PanelUI.h"

namespace Trekmont::UISystem {

void ItemInspectionUI::OnAttachment() {
    m_CanvasGroup->alpha = 0;
    m_InventoryInspection = GetModule<IInventoryInspectManager>();
    m_InventoryInspection->onInspectEnded.Add(this, &ItemInspectionUI::OnInventoryInspectionEnded);
}

void ItemInspectionUI::OnInventoryInspectionEnded() {
    m_SlotUI = nullptr;
    m_CanvasGroup->alpha = 0;
}

void ItemInspectionUI::OnPointerMoved(const PointerRaycastEventParams& pointerParams) {
    m_SlotUI = pointerParams.SlotUI;
}

void ItemInspectionUI::OnInterfaceUpdate() {
    constexpr float FullFade = 0.2f;  // seconds
    if (!m_InventoryInspection->InventoryOpen()) return;
    const bool isPressed = Engine::Input::Pointers()[0].down;  // perhaps something is dragged
    const bool isEmpty = m_SlotUI && !m_SlotUI->ShownItem();
    // An empty slot is described only if it has a hint to show.
    const bool isTold = IsAtMouse() && !isPressed && !(isEmpty && m_SlotUI->m_Hint.IsEmpty());
    if (isTold) {
        m_Texts->UpdateItemInspector(m_SlotUI.Get());  // meat may get done while he looks
        m_Hint->Owner().SetActive(isEmpty);
        m_Hint->SetText(m_SlotUI->m_Hint);
        UpdatePosition();
    }
    // A frame of 0.02 s gives a step of 0.1, so a full fade takes ten such frames.
    const float step = Engine::Time::UnscaledDelta() / FullFade;
    m_CanvasGroup->alpha = Engine::Clamp01(m_CanvasGroup->alpha + (isTold ? step : -step));
}

bool ItemInspectionUI::IsAtMouse() const {
    const auto* over = Engine::Pointing::Over();
    return m_SlotUI && over && over->GetInParents<ItemSlotUI>() == m_SlotUI.Get();
}

/// Beside the arrow, and within the slot's own panel: the next panel may describe the chosen item.
void ItemInspectionUI::UpdatePosition() const {
    constexpr Engine::Vec2 FromArrow{18, 22};
    constexpr float Above = 12;
    auto& rect = *m_CanvasGroup->Owner().Get<Engine::Rect>();
    const auto& parent = *m_CanvasGroup->Owner().Parent()->Get<Engine::Rect>();
    const auto point = parent.FromScreen(Engine::Input::Pointers()[0].position);
    if (!point) return;
    const auto page = parent.LayoutArea();
    const auto* own = m_SlotUI->Owner().GetInParents<PanelUI>();
    const auto panel = own ? own->Owner().Get<Engine::Rect>()->LayoutArea() : page;
    const Engine::Vec2 size = rect.LayoutSize();
    Engine::Vec2 place = *point + FromArrow;
    // Kept within the panel's right edge: with that at 800, a text 200 wide starts at 600 at most.
    place.x = std::min(place.x, panel.max.x - size.x);
    // y grows downward here: with the page ending at 1000, a pointer at 900 and a height of 150,
    // 922 + 150 is too far, so it goes up to 738.
    if (place.y + size.y > page.max.y) place.y = point->y - Above - size.y;
    rect.At({0, 1}, {place.x - page.min.x, page.min.y - place.y});
}

}  // namespace Trekmont::UISystem
