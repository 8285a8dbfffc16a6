/*
 * Carries an item from one slot to another by way of a one-slot container, the hand. OnDrag takes
 * the item, or half its stack, out of its origin into the hand; Place and OnInterfaceUpdate move
 * the picture; OnDragEnd empties the hand again and decides between another slot, the origin and
 * the ground. The origin and its container are remembered from the start of the drag, for
 * PutItemBack to return to. Once LetGo has run, the item is in no slot, so whoever called it has
 * to place the item somewhere.
 */
#include "framework/UISystem/Gameplay/Items/ItemDragHandler.h"

#include "engine/core/Log.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Rect.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/IItemDropHandler.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/UISystem/Gameplay/Items/ItemAttachmentsUI.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/UISystem/PositionAtScreenPoint.h"

namespace Trekmont::UISystem {

void ItemDragHandler::OnAttachment() {
    fingers = std::make_shared<InventorySystem::ItemContainer>("Fingers", 0, 1,
                                                               InventorySystem::ItemContainerFlags::External);
    fingers->CanAddItems = false;
    hand = fingers->Slots()[0];
    PlayerInventory()->AddContainer(fingers, true);
    m_DraggedSlot->LinkToSlot(hand, nullptr);
    m_DraggedSlot->Owner().SetLocalScale(m_DraggedItemScale);
    m_DraggedSlot->Owner().Get<Engine::CanvasGroup>()->alpha = m_DraggedItemAlpha;
    m_DraggedSlot->Owner().SetActive(false);
    if (auto* bags = GetModule<IInventoryInspectManager>()) {
        // Closing the inventory in mid-drag returns the item. With nothing dragged LetGo gives
        // null, and PutItemBack stops before it touches origin, which is unset until the first
        // drag.
        bags->onInspectEnded.Add(this, [this] { PutItemBack(LetGo()); });
    }
}

void ItemDragHandler::OnDetachment() {
    if (auto* bags = PlayerInventory()) bags->AddContainer(fingers, false);
}

bool ItemDragHandler::IsDragging() const { return hand && hand->HasItem(); }

void ItemDragHandler::OnDrag(Engine::PointerEvent& event) {
    if (IsDragging() ? event.pointer != pointer : !OnBeginDrag(event)) {
        event.passedOn = true;
        return;
    }
    Place(event.position);
}

bool ItemDragHandler::OnBeginDrag(Engine::PointerEvent& event) {
    constexpr float HeldToSplit = 0.35f;
    const auto* slot = event.pressed ? event.pressed->GetInParents<ItemSlotUI>() : nullptr;
    const auto item = slot ? slot->ShownItem() : nullptr;
    if (!item || !slot->CanBeTakenFrom()) return false;
    const auto* marked = slot->Owner().Get<DisableItemDragAndDrop>();
    if (marked && marked->m_DisableDragging) return false;
    pointer = event.pointer;
    staysAtHome = marked && marked->m_DisableDropping;
    origin = slot->Slot();
    originContainer = slot->Container();

    const bool control =
        Engine::Input::IsDown(Engine::KeyCode::LeftControl) || Engine::Input::IsDown(Engine::KeyCode::RightControl);
    const bool split = control || slot->PressedFor() > HeldToSplit;
    // Of 7, 3 go to the hand and 4 stay. A single item halves to 0 and is therefore taken whole.
    const int half = split ? item->CurrentStackSize() / 2 : 0;
    if (half > 0) {
        hand->SetItem(std::make_shared<Item>(item->Info(), half, item->Properties()));
        origin->RemoveFromStack(half);
    } else {
        origin->SetItem(nullptr);
        hand->SetItem(item);
    }
    m_DraggedSlot->Owner().SetActive(true);
    // Starts the picture at the slot's own position, so that it doesn't jump to the pointer.
    m_DragOffset = slot->Owner().Get<Engine::Rect>()->ScreenPosition() - event.position;
    drag = {event.pressed.Get(), event.over.Get(), event.position, half > 0};
    m_DragStartCallback(drag);
    return true;
}

void ItemDragHandler::Place(Engine::Vec2 screenPoint) {
    // Kept so that OnInterfaceUpdate can go on gliding while the pointer rests and no drag events
    // come.
    finger = screenPoint;
    PositionAtScreenPoint(m_DraggedSlot->Owner(), screenPoint + m_DragOffset);
}

void ItemDragHandler::OnInterfaceUpdate() {
    if (!IsDragging()) return;
    constexpr float Glide = 12, FingerTip = 90;  // in the interface's units
    const Engine::Vec2 rests{0, Engine::Input::UsesTouch() ? -FingerTip * Engine::Canvas::Scale() : 0};
    // Covers a share of the remaining way: at 60 frames a second 12 / 60, a fifth. The clamp keeps
    // a frame longer than 1/12 second from overshooting.
    m_DragOffset += (rests - m_DragOffset) * Engine::Clamp01(Engine::Time::UnscaledDelta() * Glide);
    Place(finger);
}

std::shared_ptr<InventorySystem::Item> ItemDragHandler::LetGo() {
    const auto item = hand->Item();
    // Emptied before the callback, so that IsDragging is already false there.
    hand->SetItem(nullptr);
    m_DraggedSlot->Owner().SetActive(false);
    if (item) m_DragEndCallback(drag);
    return item;
}

void ItemDragHandler::OnDragEnd(Engine::PointerEvent& event) {
    if (event.pointer != pointer) return;
    drag.CurrentRaycast = event.over.Get();
    drag.CurrentPointerPosition = event.position;
    const auto item = LetGo();
    // The drag may have ended already because the inventory was closed.
    if (!item) return;
    const auto* target = event.over ? event.over->GetInParents<ItemSlotUI>() : nullptr;
    const auto* safe = event.over ? event.over->GetInParents<ItemDropSafeZone>() : nullptr;
    if (!target && safe && safe->m_SlotAt) target = safe->m_SlotAt(event.position);
    const bool attached = target && target->Container();
    if (target && !attached) Engine::Log::Error("You tried to drop an item over a Slot which is not attached.", this);
    if (attached) DropOnto(*target, item);
    else if (target || safe || item->Info().cannotBeThrownGround) PutItemBack(item);
    else if (!DropToGround(item)) PutItemBack(item);
}

void ItemDragHandler::DropOnto(const ItemSlotUI& target, const std::shared_ptr<Item>& item) const {
    const auto there = target.Slot()->Item();
    // A part dropped on its holder is attached even where the holder's container would refuse the
    // part, so this comes before AllowsItem.
    const bool isAttached = there && !staysAtHome && m_Attachments && m_Attachments->Attach(*there, *item);
    if (isAttached) return PutItemBack(item);
    if (staysAtHome || !target.Container()->AllowsItem(*item, true)) return PutItemBack(item);
    auto& slot = *target.Slot();
    if (!there) slot.SetItem(item);
    else if (there->Name() == item->Name()) OnItemsStackable(target, item);
    else OnItemNotStackable(slot, item);
}

/// What doesn't fit on the stack goes back. If half a stack was dragged, the rest of it first tries the slots beside.
void ItemDragHandler::OnItemsStackable(const ItemSlotUI& target, const std::shared_ptr<Item>& item) const {
    // If 5 are dropped and the stack takes 2, 3 are left on the item. A stack that takes none is
    // treated like a different item and may be swapped.
    const int merged = target.Slot()->AddToStack(item->CurrentStackSize());
    if (merged == 0) return OnItemNotStackable(*target.Slot(), item);
    item->SetCurrentStackSize(item->CurrentStackSize() - merged);
    if (origin->HasItem()) target.Container()->AddItem(item);
    PutItemBack(item);
}

/// Swaps the two, if both fit.
void ItemDragHandler::OnItemNotStackable(InventorySystem::ItemSlot& target, const std::shared_ptr<Item>& item) const {
    const auto there = target.Item();
    // After a split the origin still holds the other half, so there is no free slot to swap into.
    if (origin->HasItem() || !originContainer->AllowsItem(*there, true)) return PutItemBack(item);
    target.SetItem(item);
    origin->SetItem(there);
}

/// Puts the item back into its slot, else anywhere in its container.
void ItemDragHandler::PutItemBack(const std::shared_ptr<Item>& item) const {
    if (!item || item->CurrentStackSize() <= 0) return;
    if (!origin->HasItem()) return origin->SetItem(item);
    const int before = item->CurrentStackSize();
    int back = 0;
    if (origin->Item()->Name() == item->Name()) back = origin->AddToStack(before);
    // With 5 to return and an origin that takes 2, the container is asked for the other 3; if it
    // takes fewer, the remainder goes to the ground.
    item->SetCurrentStackSize(before - back);
    if (back < before && originContainer->AddItem(item) < before - back) DropToGround(item);
}

bool ItemDragHandler::DropToGround(const std::shared_ptr<Item>& item) const {
    // DropItem works on a slot, so the hand serves once more, and finding it empty afterwards is
    // the sign of success. It is cleared in either case: on false the item rests with the caller.
    hand->SetItem(item);
    if (auto* ground = GetModule<IItemDropHandler>()) ground->DropItem(*hand, 0);
    const bool dropped = !hand->HasItem();
    hand->SetItem(nullptr);
    return dropped;
}

}  // namespace Trekmont::UISystem
