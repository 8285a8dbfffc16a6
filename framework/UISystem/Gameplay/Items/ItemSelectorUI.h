#pragma once

#include <memory>

#include "engine/ui/Pointing.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::InventorySystem {
class ItemSlot;
}

namespace Trekmont::UISystem {

class ItemSlotUI;

/// For a slot that belongs to the chosen item, and so can't be chosen itself.
class DisableSlotSelection : public Engine::Component {};

/// Keeps the slot that the player chose with a tap, even until he opens his pack again. A double tap sends its item to
/// where it most likely belongs. Belongs above all slots.
class ItemSelectorUI : public PlayerUIBehaviour, public Engine::IPointerListener {
public:
    /// None when nothing is chosen any more. Also raised when the contents of the chosen slot change.
    Engine::Event<ItemSlotUI*> m_SelectedSlotChangedCallback;
    using SlotEvent = Engine::Event<ItemSlotUI&>;
    SlotEvent m_AutoMoveItemCallback;

    ItemSlotUI* SelectedSlot() const { return m_SelectedSlot.Get(); }
    void SelectSlot(ItemSlotUI* slot);

    void OnAttachment() override;
    void OnPointerClick(Engine::PointerEvent& event) override;

private:
    void SelectAgain();
    void OnSlotChanged();

    Engine::Ref<ItemSlotUI> m_SelectedSlot;
    std::shared_ptr<InventorySystem::ItemSlot> watched;  // what it showed when it was chosen
    Engine::Ref<ItemSlotUI> tapped;
    float tappedAt = -1;
};

}  // namespace Trekmont::UISystem
