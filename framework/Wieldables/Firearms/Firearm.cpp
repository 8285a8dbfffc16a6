#include "framework/Wieldables/Firearms/Firearm.h"

#include "engine/scene/Time.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Wieldables/Firearms/FirearmAimerBehaviour.h"
#include "framework/Wieldables/Firearms/FirearmAmmoBehaviour.h"
#include "framework/Wieldables/Firearms/FirearmRecoilBehaviour.h"
#include "framework/Wieldables/Firearms/FirearmReloaderBehaviour.h"
#include "framework/Wieldables/Firearms/FirearmShooterBehaviour.h"
#include "framework/Wieldables/Firearms/FirearmTriggerBehaviour.h"
#include "framework/Wieldables/IRayGenerator.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

void Firearm::OnWake() {
    Wieldable::OnWake();
    Reloader.onChanged.Add(this, &Firearm::ReturnSurplus);
}

bool Firearm::IsReady() const {
    constexpr float Margin = 0.1f;
    return IsVisible() && Time::Now() > LastEquipOrHolsterTime + HolsterDuration() + Margin;
}

bool Firearm::IsWornOut() const {
    const auto* durability = ItemDurability();
    return durability && durability->Float() <= 0;
}

// --- rounds -----------------------------------------------------------------------------------------------------

InventorySystem::ItemProperty* Firearm::KeptAmmo() const {
    return m_CountedIn ? m_CountedIn->GetProperty(m_AmmoProperty.m_Value) : nullptr;
}

int Firearm::AmmoInMagazine() const {
    const auto* kept = KeptAmmo();
    return kept ? kept->Integer() : m_LooseAmmo;
}

void Firearm::SetAmmoInMagazine(int value) {
    if (auto* kept = KeptAmmo()) kept->SetInteger(value);
    else m_LooseAmmo = value;
}

/// A smaller magazine can't hold what the larger one did.
void Firearm::ReturnSurplus() {
    const int surplus = AmmoInMagazine() - Reloader->m_MagazineSize;
    if (surplus <= 0) return;
    SetAmmoInMagazine(Reloader->m_MagazineSize);
    Ammo->AddAmmo(surplus);
}

void Firearm::AttachItem(InventorySystem::Item* item) {
    m_CountedIn = item;
    Wieldable::AttachItem(item);
}

void Firearm::OnEquip() {
    Wieldable::OnEquip();
    ReturnSurplus();  // the parts were changed in the pack
}

/// Whatever was begun ends here, before the item is gone. A drawn bow doesn't shoot.
void Firearm::OnHolster(float holsterSpeed) {
    Trigger->CancelTrigger();
    EndAiming();
    CancelReloading();
    Wieldable::OnHolster(holsterSpeed);
}

// --- shooting ---------------------------------------------------------------------------------------------------

void Firearm::Use(UsePhase usePhase) {
    if (usePhase == UsePhase::Start && Reloader->IsMagazineEmpty()) {
        if (m_DryFireSound && AudioPlayer) AudioPlayer->PlaySound(m_DryFireSound);
    } else if (usePhase == UsePhase::Interrupted || m_UseBlockers.Any() || !IsReady() || IsWornOut()) {
        Trigger->CancelTrigger();
    } else if (usePhase == UsePhase::End) {
        Trigger->ReleaseTrigger();
    } else {
        Trigger->HoldTrigger();
    }
}

void Firearm::Shoot(float triggerValue) {
    if (!IsReady()) return;  // the rest of a burst
    if (m_ReloadOnDryFire && Reloader->IsMagazineEmpty()) return StartReloading();
    if (IsReloading()) {
        if (m_CancelReloadOnShoot) CancelReloading();
        LastEquipOrHolsterTime = Time::Now();
        return;
    }
    if (!Reloader->TryUseAmmo(Shooter->m_AmmoPerShot)) return;
    if (m_CancelAimOnShoot) EndAiming();
    Shooter->Shoot(triggerValue * Recoil->m_RecoilForce);
    onUse();
}

Engine::Ray Firearm::GetShootRay(float spreadMod) const {
    return RayGenerator->GenerateRay(Aimer->ShootSpread() * spreadMod, {0, 0, 0});
}

float Firearm::GetCrosshairAccuracy() const { return Aimer->ShootSpread() * Wieldable::GetCrosshairAccuracy(); }

// --- aiming and reloading ---------------------------------------------------------------------------------------

bool Firearm::IsAiming() const { return Aimer->IsAiming(); }

void Firearm::StartAiming() {
    if (m_AimBlockers.Any() || !IsReady()) return;
    if (IsReloading() && !m_CanAimWhileReloading) return;
    if (Reloader->IsMagazineEmpty() && !m_CanAimWhileDry) return;
    Aimer->TryStartAim();
}

void Firearm::EndAiming() { Aimer->TryEndAim(); }

void Firearm::RegisterAimBlocker(const Engine::Object& blocker) {
    m_AimBlockers.Register(blocker);
    EndAiming();
}

bool Firearm::IsReloading() const { return Reloader->IsReloading(); }

void Firearm::StartReloading() {
    if (m_ReloadBlockers.Any() || !IsReady()) return;
    if (Reloader->TryStartReload() && !m_CanAimWhileReloading) EndAiming();
}

void Firearm::CancelReloading() { Reloader->CancelReload(); }

void Firearm::RegisterReloadBlocker(const Engine::Object& blocker) {
    m_ReloadBlockers.Register(blocker);
    CancelReloading();
}

}  // namespace Trekmont::WieldableSystem
