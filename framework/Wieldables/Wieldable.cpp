/*
 * Keeps the state of one held item: who wields it, its durability, weight, crosshair and
 * visibility. OnWake sets weight and crosshair to their base values, and later changes raise an
 * event only if the value differs. OnEquip and OnHolster play their sounds, call the direct
 * listeners and then raise the named event through Announce.
 */
#include "framework/Wieldables/Wieldable.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Events/ITMQEventHandler.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Wieldables/IRayGenerator.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

void Wieldable::OnWake() {
    m_EventHandler = Owner().Get<ITMQEventHandler>();
    m_CurrentCrosshairIndex = m_BaseCrosshair;
    m_CurrentWeight = m_BaseWeight;
}

ICharacter* Wieldable::Character() const {
    // A wielder that was set goes before one found among the parents.
    return m_Character ? m_Character.Get() : Owner().GetInParents<ICharacter>();
}

void Wieldable::SetWielder(ICharacter& wielder) { m_Character = wielder; }

void Wieldable::AttachItem(InventorySystem::Item* item) {
    m_AttachedItem = item;
    // Kept when the item is detached or null is attached, so durability can still be read after
    // holstering.
    if (item) m_LastItem = item;
}

InventorySystem::ItemProperty* Wieldable::ItemDurability() const {
    // Null stands for an item that cannot wear: IsWornOut is then false and TakeDurability does
    // nothing.
    return m_LastItem ? m_LastItem->GetProperty("Durability") : nullptr;
}

bool Wieldable::IsWornOut() const {
    const auto* durability = ItemDurability();
    return durability && durability->Float() <= 0;
}

void Wieldable::TakeDurability(float amount) const {
    auto* durability = ItemDurability();
    // Leaving early when already worn out means the message comes once from here, at the step to
    // 0: 3 left minus 5 gives 0 and tells; the next call does nothing.
    if (!durability || IsWornOut()) return;
    durability->SetFloat(std::max(durability->Float() - amount, 0.0f));
    if (IsWornOut()) TellWornOut();
}

/// The description of a worn-out item says what helps.
void Wieldable::TellWornOut() const {
    UISystem::MessageDisplayerUI::PushMessageByStringMessage(m_LastItem->DisplayDescription(), false);
}

void Wieldable::SetVisibility(bool visible) {
    m_IsVisible = visible;
    Owner().SetActive(visible);
}

void Wieldable::OnEquip() {
    if (AudioPlayer) AudioPlayer->PlaySounds(m_Equipping.Sounds);
    onEquippingStarted();
    m_Equipping.Event();
    Announce(m_EquipEvent);
    LastEquipOrHolsterTime = Engine::Time::Now();
}

void Wieldable::OnHolster(float holsterSpeed) {
    // Comes before the events, so their listeners must not count on AttachedItem().
    DetachItem();
    if (AudioPlayer) {
        AudioPlayer->ClearAllQueuedSounds();
        AudioPlayer->PlaySounds(m_Holstering.Sounds);
    }
    onHolsteringStarted(holsterSpeed);
    m_Holstering.Event();
    Announce(m_HolsterEvent);
    LastEquipOrHolsterTime = Engine::Time::Now();
}

void Wieldable::Announce(const TMQEventReference& event, const std::shared_ptr<ISound>& sound, float value) const {
    if (AudioPlayer) AudioPlayer->PlaySound(sound);
    if (m_EventHandler) m_EventHandler->TriggerAction(event, value);
}

void Wieldable::AddWeight(float weight) {
    const float before = std::exchange(m_CurrentWeight, m_CurrentWeight + weight);
    // Adding 0, or too little to change the float, raises nothing.
    if (m_CurrentWeight != before) onWeightChanged();
}

void Wieldable::SetCrosshairIndex(int value) {
    if (value == m_CurrentCrosshairIndex) return;
    m_CurrentCrosshairIndex = value;
    onCrosshairIndexChanged(value);
}

float Wieldable::GetCrosshairAccuracy() const { return RayGenerator ? RayGenerator->GetRaySpread() : 1; }

}  // namespace Trekmont::WieldableSystem
