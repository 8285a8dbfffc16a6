#pragma once

#include <functional>
#include <memory>

#include "engine/ui/Pointing.h"
#include "framework/UISystem/Gameplay/Items/DragEventParams.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::InventorySystem {
class Item;
class ItemContainer;
class ItemSlot;
}  // namespace Trekmont::InventorySystem

namespace Trekmont::UISystem {

class ItemAttachmentsUI;
class ItemSlotUI;

/// A dragged item that is dropped here, but on no slot, returns to its own. Elsewhere it falls to the ground.
class ItemDropSafeZone : public Engine::Component {
public:
    /// For slots that are no rectangles: the one at that point of the screen, or none.
    std::function<const ItemSlotUI*(Engine::Vec2)> m_SlotAt;
};

/// For a slot that can only be looked at, or only taken from.
class DisableItemDragAndDrop : public Engine::Component {
public:
    bool m_DisableDragging = false;  // out of it
    bool m_DisableDropping = false;  // of its items into other slots
};

/// Lets items be dragged from slot to slot. A stack is halved if it was held for a moment first, or with the control
/// key. Whatever doesn't fit goes back, or in the end to the ground: nothing is lost. Belongs above all slots.
class ItemDragHandler : public PlayerUIBehaviour, public Engine::IPointerListener {
public:
    /// Follows the finger with what is dragged. In a CanvasGroup.
    Engine::Ref<ItemSlotUI> m_DraggedSlot;
    Engine::Ref<const ItemAttachmentsUI> m_Attachments;  // a part that is dropped on its rifle is attached
    float m_DraggedItemScale = 0.85f;
    float m_DraggedItemAlpha = 0.75f;

    /// The finger took up an item, and let it go.
    DragEvent m_DragStartCallback, m_DragEndCallback;

    bool IsDragging() const;
    /// Where the finger that drags is on the screen, or the mouse.
    Engine::Vec2 Finger() const { return finger; }

    void OnAttachment() override;
    void OnDetachment() override;
    void OnInterfaceUpdate() override;
    void OnDrag(Engine::PointerEvent& event) override;
    void OnDragEnd(Engine::PointerEvent& event) override;

private:
    using Item = InventorySystem::Item;

    bool OnBeginDrag(Engine::PointerEvent& event);
    void Place(Engine::Vec2 screenPoint);
    std::shared_ptr<Item> LetGo();
    void DropOnto(const ItemSlotUI& target, const std::shared_ptr<Item>& item) const;
    void OnItemsStackable(const ItemSlotUI& target, const std::shared_ptr<Item>& item) const;
    void OnItemNotStackable(InventorySystem::ItemSlot& target, const std::shared_ptr<Item>& item) const;
    void PutItemBack(const std::shared_ptr<Item>& item) const;
    /// False if it can't lie there.
    bool DropToGround(const std::shared_ptr<Item>& item) const;

    /// One of the character's bags, so that a game saved meanwhile holds what is dragged.
    std::shared_ptr<InventorySystem::ItemContainer> fingers;
    std::shared_ptr<InventorySystem::ItemSlot> hand;  // its only one
    std::shared_ptr<InventorySystem::ItemSlot> origin;
    std::shared_ptr<InventorySystem::ItemContainer> originContainer;
    DragEventParams drag;
    int pointer = 0;               // the finger, or the mouse
    bool staysAtHome = false;      // it fits no other slot
    Engine::Vec2 m_DragOffset{0};  // glides to the mouse, or above the finger that would hide it
    Engine::Vec2 finger{0};
};

}  // namespace Trekmont::UISystem
