#pragma once

#include <memory>

#include "engine/text/Wording.h"
#include "framework/UISystem/FillBarUI.h"
#include "framework/UISystem/Gameplay/Items/SlotUI.h"

namespace Trekmont::InventorySystem {
class Item;
class ItemContainer;
class ItemSlot;
}  // namespace Trekmont::InventorySystem

namespace Trekmont::UISystem {

/// Shows one slot: what lies in it, how many, and how worn it is.
class ItemSlotUI : public SlotUI {
public:
    using Item = InventorySystem::Item;
    using ItemContainer = InventorySystem::ItemContainer;
    using ItemSlot = InventorySystem::ItemSlot;

    Engine::Ref<Engine::Image> m_Icon;
    Engine::Ref<Engine::Image> m_BackgroundIcon;  // while it is empty; may be none
    Engine::Wording m_Hint;                       // shown at the mouse then; may be empty
    Engine::Ref<Engine::Label> m_Stack;           // on a badge; may be none
    Engine::Colour m_NormalStackColor{0.5f, 0.5f, 0.5f, 1};
    Engine::Colour m_HighlightStackColor{0, 0, 0, 1};  // while the slot is pointed at
    FillBarUI m_DurabilityBar;
    int m_DurabilityProperty = 0;
    float m_FullDurability = 100;

    void LinkToSlot(std::shared_ptr<ItemSlot> slot, std::shared_ptr<ItemContainer> parent);
    void UnlinkFromSlot() { LinkToSlot(nullptr, nullptr); }
    const std::shared_ptr<ItemSlot>& Slot() const { return itemSlot; }
    /// What the slot belongs to.
    const std::shared_ptr<ItemContainer>& Container() const { return container; }
    std::shared_ptr<Item> ShownItem() const;
    /// Some containers only show what they hold.
    bool CanBeTakenFrom() const;
    /// Seconds since the finger came down on it.
    float PressedFor() const;

    void OnPointerDown(Engine::PointerEvent& event) override;

protected:
    void Restyle() override;

private:
    void DoRefresh();

    std::shared_ptr<ItemSlot> itemSlot;
    std::shared_ptr<ItemContainer> container;
    float pressedAt = 0;
};

}  // namespace Trekmont::UISystem
