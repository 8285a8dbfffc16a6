/*
 * Eases the rose towards north in OnLateFrame until the item's durability runs out. Equipping
 * picks the item whose durability counts, and later changes of it stop the rose or set it free.
 */
#include "framework/Wieldables/FPCompassModule.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Wieldables/IWieldable.h"

namespace Trekmont::WieldableSystem {

namespace {

constexpr float Broken = 0.01f;

}  // namespace

void FPCompassModule::OnInitialized() {
    m_Wieldable = Owner().GetInParents<IWieldable>();
    m_Wieldable->onEquippingStarted.Add(this, &FPCompassModule::OnEquip);
}

/// The item may be another one each time.
void FPCompassModule::OnEquip() {
    auto* durability = m_Wieldable->ItemDurability();
    if (!durability) return;
    // Removed first, since the same item may be equipped again and would otherwise be heard twice.
    durability->onChanged.Remove(this, &FPCompassModule::OnDurabilityChanged);
    durability->onChanged.Add(this, &FPCompassModule::OnDurabilityChanged);
    m_IsBroken = durability->Float() < Broken;
}

void FPCompassModule::OnDurabilityChanged(InventorySystem::ItemProperty& durability) {
    // Items held earlier are still listened to; their changes mustn't affect this one.
    if (&durability == m_Wieldable->ItemDurability()) m_IsBroken = durability.Float() <= Broken;
}

float FPCompassModule::AngleToNorth() const {
    const auto ahead = Character()->Object().Rotation() * Engine::Forward;
    // Facing along x gives -90, along z 0.
    return -glm::degrees(std::atan2(ahead.x, ahead.z));
}

void FPCompassModule::OnLateFrame() {
    if (m_IsBroken || !IsInitialized()) return;
    // The shorter way round: from 170 to -170 is 20 degrees, not -340.
    const float way = std::remainder(AngleToNorth() - m_Angle, 360.0f);
    // The clamp keeps a long frame from overshooting; at speed 3, a frame of 0.02 s covers 6% of
    // the way.
    m_Angle = std::remainder(m_Angle + way * Engine::Clamp01(m_RotationSpeed * Engine::Time::Delta()), 360.0f);
    m_CompassRose->SetLocalRotation(glm::angleAxis(glm::radians(m_Angle), m_CompassRoseRotationAxis));
}

}  // namespace Trekmont::WieldableSystem
