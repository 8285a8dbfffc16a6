#include "framework/UISystem/Gameplay/Items/ItemWheelUI.h"

#include <algorithm>
#include <cmath>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"
#include "framework/UISystem/Gameplay/Items/WheelSlotUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont::UISystem {

using Engine::Vec2;

void ItemWheelUI::OnAttachment() { m_Page->OnClick.Add(this, &ItemWheelUI::EndInspection); }

bool ItemWheelUI::IsVisible() const { return m_Panel->IsVisible(); }

void ItemWheelUI::StartInspection() {
    auto& pause = *GetModule<IPauseHandler>();
    if (IsVisible() || pause.PauseActive()) return;
    ShowOwnItems();
    m_Panel->Show(true);
    openedAt = Engine::Time::UnscaledNow();
    pointed = false;
    m_DirectionOfSelection = Vec2(0);
    const int held = GetModule<IWieldableSelectionHandler>()->SelectedIndex();
    m_LastSelectedSlot = std::clamp(held, 0, static_cast<int>(m_WheelSlots.size()) - 1);
    HandleSlotHighlighting(m_LastSelectedSlot);
    pause.RegisterLocker(
        this, {.UnlockCursor = true, .BlurBackground = true, .BlurForeground = true, .EnableColorTweaks = true});
}

void ItemWheelUI::ShowOwnItems() {
    const auto container = PlayerInventory()->GetContainerWithName(m_ContainerName);
    for (std::size_t i = 0; i < m_WheelSlots.size(); ++i) {
        const bool has = container && i < container->Slots().size();
        m_WheelSlots[i]->LinkToSlot(has ? container->Slots()[i] : nullptr, container);
    }
}

void ItemWheelUI::EndInspection() {
    if (!IsVisible()) return;
    m_Panel->Show(false);
    GetModule<IPauseHandler>()->UnregisterLocker(this);
    for (const auto& slot : m_WheelSlots) slot->UnlinkFromSlot();
    GetModule<IWieldableSelectionHandler>()->SelectAtIndex(m_HighlightedSlot, 1);
}

void ItemWheelUI::LetGo() {
    constexpr float Tap = 0.3f;  // seconds
    if (pointed || Engine::Time::UnscaledNow() > openedAt + Tap) EndInspection();
}

void ItemWheelUI::OnInterfaceUpdate() {
    if (!IsVisible()) return;
    const auto& pointer = Engine::Input::MainPointer();
    const Vec2 way = pointer.position - m_Page->Owner().Get<Engine::Rect>()->ScreenPosition();
    pointed = pointed || pointer.delta != Vec2(0) || pointer.wentDown;
    if (pointed) UpdateSelection({way.x, -way.y});
}

void ItemWheelUI::UpdateSelection(Vec2 input) {
    if (!IsVisible() || glm::length(input) < 1) return;
    const float share = Engine::Clamp01(Engine::Time::UnscaledDelta() * m_Sensitivity);
    m_DirectionOfSelection += (glm::normalize(input) - m_DirectionOfSelection) * share;
    const int slot = GetHighlightedSlot(m_DirectionOfSelection);
    if (slot != m_HighlightedSlot) HandleSlotHighlighting(slot);
}

int ItemWheelUI::GetHighlightedSlot(Vec2 direction) const {
    const int count = static_cast<int>(m_WheelSlots.size());
    const float sector = 360.0f / static_cast<float>(count);
    float toTheLeft = glm::degrees(std::atan2(-direction.x, direction.y));
    if (toTheLeft <= 0) toTheLeft += 360;
    if (toTheLeft > 360 - sector / 2) return 0;
    return std::min(Engine::RoundToInt(toTheLeft / sector), count - 1);
}

void ItemWheelUI::HandleSlotHighlighting(int slot) {
    m_HighlightedSlot = slot;
    for (int i = 0; i < static_cast<int>(m_WheelSlots.size()); ++i) {
        m_WheelSlots[static_cast<std::size_t>(i)]->SetHighlights(i == slot, i == m_LastSelectedSlot);
    }
    m_Texts->UpdateItemInspector(m_WheelSlots[static_cast<std::size_t>(slot)].Get());
}

}  // namespace Trekmont::UISystem
