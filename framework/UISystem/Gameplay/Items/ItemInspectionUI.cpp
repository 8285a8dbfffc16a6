#include "framework/UISystem/Gameplay/Items/ItemInspectionUI.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Pointing.h"
#include "engine/ui/Rect.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Trekmont::UISystem {

void ItemInspectionUI::OnAttachment() {
    m_CanvasGroup->alpha = 0;
    m_InventoryInspection = GetModule<IInventoryInspectManager>();
    m_InventoryInspection->onInspectEnded.Add(this, [this] { m_CanvasGroup->alpha = 0; });
}

/// None while something is dragged, or pressed.
ItemSlotUI* ItemInspectionUI::PointedAt() const {
    const auto* over = Engine::Input::Pointers()[0].down ? nullptr : Engine::Pointing::Over();
    auto* slot = over ? over->GetInParents<ItemSlotUI>() : nullptr;
    return slot && slot->ShownItem() ? slot : nullptr;
}

void ItemInspectionUI::OnInterfaceUpdate() {
    constexpr float FullFade = 0.2f;  // seconds
    if (!m_InventoryInspection->InventoryOpen()) return;
    m_SlotUI = PointedAt();
    if (m_SlotUI) {
        m_Texts->UpdateItemInspector(m_SlotUI.Get());  // meat gets done while one looks
        UpdatePosition();
    }
    const float step = Engine::Time::UnscaledDelta() / FullFade;
    m_CanvasGroup->alpha = Engine::Clamp01(m_CanvasGroup->alpha + (m_SlotUI ? step : -step));
}

/// Beside the arrow, and whole on the screen.
void ItemInspectionUI::UpdatePosition() const {
    constexpr Engine::Vec2 FromArrow{18, 22};
    auto& rect = *m_CanvasGroup->Owner().Get<Engine::Rect>();
    const auto* parent = m_CanvasGroup->Owner().Parent()->Get<Engine::Rect>();
    const auto point = parent->FromScreen(Engine::Input::Pointers()[0].position);
    if (!point) return;
    const Engine::Vec2 room = parent->LaidSize() - rect.LaidSize();
    const Engine::Vec2 place = glm::min(*point - parent->Laid().min + FromArrow, room);
    rect.At({0, 1}, {place.x, -place.y});
}

}  // namespace Trekmont::UISystem
