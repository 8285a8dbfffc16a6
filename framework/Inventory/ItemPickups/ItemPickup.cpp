/*
 * Turns a world object into something a character can take. The item comes from the scene's id and
 * count on start, or from a load or another caller; either way it passes through LinkWithItem,
 * which alone sets m_ItemInstance. An interaction goes from OnInteract to PickUp and on to the
 * single or the stack variant. Both move the goods with GiveTo, and Vanish ends the object when
 * nothing is left.
 */
#include "framework/Inventory/ItemPickups/ItemPickup.h"

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

using InventorySystem::ItemContainerFlags;
using UISystem::MessageDisplayerUI;

void ItemPickup::OnStart() {
    Interactable::OnStart();
    const auto* info = ItemDatabase::GetItemById(m_Item);
    const bool known = info && info->m_Id != ItemDatabase::NullItem.m_Id;
    // An item linked earlier wins over the scene's id. With neither that nor a known id there is
    // nothing to take, and the object removes itself.
    if (!m_ItemInstance && known) LinkWithItem(std::make_shared<InventorySystem::Item>(*info, m_ItemCount));
    if (!m_ItemInstance) Owner().Destroy();
}

void ItemPickup::LinkWithItem(std::shared_ptr<InventorySystem::Item> item) {
    m_ItemInstance = std::move(item);
    if (!m_ItemInstance) return;
    m_Item = m_ItemInstance->Id();
    const auto& info = m_ItemInstance->Info();
    SetInteractionText({"VelmoraGeneralTable", "TakeTheDress"});
    // Negative numbers count as 0, and one past the last child switches nothing on: with three
    // children, 2 shows the last and 3 shows none.
    const auto look = static_cast<std::size_t>(std::max(0, info.automatID));
    if (look < Owner().ChildCount()) Owner().Child(look).SetActive(true);
    const auto tell = [this, &linked = *m_ItemInstance] { onCountChanged(linked.CurrentStackSize()); };
    m_ItemInstance->onStackChanged.Add(this, tell);
    // The first call gives listeners the starting count; later ones follow each change of the
    // stack.
    tell();
}

void ItemPickup::OnInteract(ICharacter& character) {
    // Half a second must pass between two tries, whether or not the last one took anything.
    if (Engine::Time::Now() < m_NextTimeCanInteract) return;
    Interactable::OnInteract(character);
    if (InteractionEnabled()) PickUp(character);
    m_NextTimeCanInteract = Engine::Time::Now() + 0.5f;
}

void ItemPickup::PickUp(ICharacter& character) {
    if (!m_ItemInstance) return Engine::Log::Error("Item Instance is null, can't pick up anything.", this);
    const int count = m_ItemInstance->CurrentStackSize();
    if (count == 1) PickUpSingleItem(character);
    if (count > 1) PickUpItemStack(character);
}

void ItemPickup::PickUpSingleItem(ICharacter& character) {
    if (GiveTo(character) == 0) return;
    Tell({"General1", "Picked up", {m_ItemInstance->Info().DisplayName()}});
    Vanish();
}

void ItemPickup::PickUpItemStack(ICharacter& character) {
    // Kept from before GiveTo, to compare with what was taken: 3 of 5 gives a message about 3 and
    // the object stays.
    const int count = m_ItemInstance->CurrentStackSize();
    const int taken = GiveTo(character);
    if (taken == 0) return;
    Tell({"General1", "Picked up many", {m_ItemInstance->Info().DisplayName(), std::to_string(taken)}});
    if (taken == count) Vanish();
}

int ItemPickup::GiveTo(ICharacter& character) const {
    const int count = m_ItemInstance->CurrentStackSize();
    auto& inventory = character.Module<IInventory>();
    int taken = inventory.AddItem(m_ItemInstance, m_PrimaryFlags);
    // The second try covers all containers and its result is added: 3 placed at first and 2 now
    // make 5.
    if (taken < count) taken += inventory.AddItem(m_ItemInstance, ItemContainerFlags::Everything);
    if (taken == 0) TellPackIsFull();
    return taken;
}

void ItemPickup::Tell(const Engine::Wording& message) {
    MessageDisplayerUI::PushMessageByStringMessage(message, false);
    m_PickUpSound.Play2D(1, SelectionType::Random);
}

void ItemPickup::Vanish() {
    // Listeners run first, while the object has not yet been told to go.
    onPickedUp();
    Owner().Destroy();
}

Engine::ValueList ItemPickup::SaveMembers() { return {std::static_pointer_cast<Engine::Record>(m_ItemInstance)}; }
void ItemPickup::LoadMembers(const Engine::ValueList& members) {
    LinkWithItem(members.at(0).AsRecord<InventorySystem::Item>());
}

}  // namespace Trekmont
