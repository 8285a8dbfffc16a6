#pragma once

#include <string>
#include <vector>

#include "framework/UISystem/WheelUI.h"

namespace Trekmont::UISystem {

class ItemContainerUI;
class ItemDragHandler;
class ItemInspectorUI;
class WheelSlotUI;

/// The things on the belt, in a circle, to take one into the hands. While a tool is dragged in the pack, the wheel
/// appears so that it can be hung on the belt.
class ItemWheelUI : public WheelUI {
public:
    enum class ItemWheelState : int { SelectItems = 0, InsertItems = 1, None = 0 };

    inline static Engine::Ref<ItemWheelUI> Instance;

    std::string m_ContainerName;
    std::vector<Engine::Ref<WheelSlotUI>> m_WheelSlots;
    Engine::Ref<ItemContainerUI> m_Container;  // above them
    Engine::Ref<ItemInspectorUI> m_Texts;
    Engine::Ref<Engine::SceneObject> m_EmptyText;  // shown instead for an empty place; may be none
    Engine::Ref<Engine::SceneObject> m_Circle, m_Shade;
    Engine::Ref<Engine::SceneObject> m_GroundWhenAssigning;  // hides the page below
    Engine::Vec2 m_OffsetWhenAssigning{0}, m_OffsetWhenSelecting{0};
    float m_SizeWhenAssigning = 0.6f;
    Engine::Ref<ItemDragHandler> m_Drag;

    ItemWheelState WheelState() const { return m_ItemWheelState; }
    /// Dragging a tool changes it, too.
    void SetItemWheelState(ItemWheelState wheelState);
    /// The piece at that point of the screen; none in the middle and beside the wheel.
    const WheelSlotUI* SlotAt(Engine::Vec2 screenPoint) const;

    void OnWake() override { Instance = this; }
    void OnInterfaceUpdate() override;

protected:
    int SlotCount() const override { return static_cast<int>(m_WheelSlots.size()); }
    int OnOpened() override;
    void OnHighlighted(int slot) override;
    void OnClosed(int chosen) override;

private:
    void ShowOwnItems() const;
    void HandleSlotHighlighting(int targetSlotIndex) const;
    void ShowSlotInfo(WheelSlotUI* slot) const;

    bool IsToolDragged() const;
    void MarkPlaceForTool() const;

    int m_LastSelectedSlot = None;
    ItemWheelState m_ItemWheelState = ItemWheelState::SelectItems;
    bool wasToolDragged = false;
};

}  // namespace Trekmont::UISystem
