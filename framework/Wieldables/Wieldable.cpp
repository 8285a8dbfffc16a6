#include "framework/Wieldables/Wieldable.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Events/ITMQEventHandler.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Wieldables/IRayGenerator.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

void Wieldable::OnWake() {
    m_EventHandler = Owner().Get<ITMQEventHandler>();
    m_CurrentCrosshairIndex = m_BaseCrosshair;
    m_CurrentWeight = m_BaseWeight;
}

ICharacter* Wieldable::Character() const {
    return m_Character ? m_Character.Get() : Owner().GetInParents<ICharacter>();
}

void Wieldable::SetWielder(ICharacter& wielder) { m_Character = wielder; }

void Wieldable::AttachItem(InventorySystem::Item* item) { m_AttachedItem = item; }

InventorySystem::ItemProperty* Wieldable::ItemDurability() const {
    return m_AttachedItem ? m_AttachedItem->GetProperty("Durability") : nullptr;
}

void Wieldable::SetVisibility(bool visible) {
    m_IsVisible = visible;
    Owner().SetActive(visible);
}

void Wieldable::OnEquip() {
    if (AudioPlayer) AudioPlayer->PlaySounds(m_Equipping.Sounds);
    onEquippingStarted();
    Announce(m_EquipEvent);
    LastEquipOrHolsterTime = Engine::Time::Now();
}

void Wieldable::OnHolster(float holsterSpeed) {
    DetachItem();
    if (AudioPlayer) {
        AudioPlayer->ClearAllQueuedSounds();
        AudioPlayer->PlaySounds(m_Holstering.Sounds);
    }
    onHolsteringStarted(holsterSpeed);
    Announce(m_HolsterEvent);
    LastEquipOrHolsterTime = Engine::Time::Now();
}

void Wieldable::Announce(const TMQEventReference& event, const std::shared_ptr<ISound>& sound) const {
    if (AudioPlayer) AudioPlayer->PlaySound(sound);
    if (m_EventHandler) m_EventHandler->TriggerAction(event);
}

void Wieldable::AddWeight(float weight) {
    if (weight == 0) return;
    m_CurrentWeight += weight;
    onWeightChanged();
}

void Wieldable::SetCrosshairIndex(int value) {
    if (value == m_CurrentCrosshairIndex) return;
    m_CurrentCrosshairIndex = value;
    onCrosshairIndexChanged(value);
}

float Wieldable::GetCrosshairAccuracy() const { return RayGenerator ? RayGenerator->GetRaySpread() : 1; }

}  // namespace Trekmont::WieldableSystem
