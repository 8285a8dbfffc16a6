/*
 * Decides whether using, aiming and reloading may go ahead, and leaves the work to six replaceable
 * parts. Use passes the input to the trigger, whose onShoot event comes back to Shoot; that takes
 * rounds from the reloader and has the shooter fire with the recoil part's force. The Set methods
 * swap parts and announce a change only if there was one. Parts must be fitted before input,
 * equipping or holstering arrives, since those paths call straight into them.
 */
#include "framework/Wieldables/Firearms/Firearm.h"

#include <utility>

#include "engine/render/Camera.h"
#include "engine/scene/Time.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Wieldables/Firearms/IFirearmAimer.h"
#include "framework/Wieldables/Firearms/IFirearmAmmo.h"
#include "framework/Wieldables/Firearms/IFirearmRecoil.h"
#include "framework/Wieldables/Firearms/IFirearmReloader.h"
#include "framework/Wieldables/Firearms/IFirearmShooter.h"
#include "framework/Wieldables/Firearms/IFirearmTrigger.h"
#include "framework/Wieldables/IRayGenerator.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

namespace {

/// The new part is in its place before the old one leaves, so that neither finds it empty.
template <class Part>
bool Fit(Engine::Ref<Part>& place, Part* part, const Engine::Ref<Part>& own) {
    // Null asks for the firearm's own part. If there is none, or the part is already in place,
    // nothing changes and the false result keeps the caller from announcing it.
    const Engine::Ref<Part> next = part ? Engine::Ref<Part>(part) : own;
    if (!next || next == place) return false;
    const auto previous = std::exchange(place, next);
    if (previous) previous->Detach();
    next->Attach();
    return true;
}

}  // namespace

void Firearm::SetAimer(IFirearmAimer* aimer) {
    if (Fit(m_CurrentAimer, aimer, m_BaseAimer)) onAimerChanged(*m_CurrentAimer);
}

void Firearm::SetTrigger(IFirearmTrigger* trigger) {
    // Kept from before the swap, as Fit overwrites the place and the old trigger still has to be
    // unsubscribed. Otherwise it could go on firing this weapon.
    const auto previous = m_CurrentTrigger;
    if (!Fit(m_CurrentTrigger, trigger, m_BaseTrigger)) return;
    if (previous) previous->onShoot.Remove(this, &Firearm::Shoot);
    m_CurrentTrigger->onShoot.Add(this, &Firearm::Shoot);
    onTriggerChanged(*m_CurrentTrigger);
}

void Firearm::SetShooter(IFirearmShooter* shooter) {
    if (Fit(m_CurrentShooter, shooter, m_BaseShooter)) onShooterChanged(*m_CurrentShooter);
}

void Firearm::SetAmmo(IFirearmAmmo* ammo) {
    if (Fit(m_CurrentAmmo, ammo, m_BaseAmmo)) onAmmoChanged(*m_CurrentAmmo);
}

void Firearm::SetReloader(IFirearmReloader* reloader) {
    if (!Fit(m_CurrentReloader, reloader, m_BaseReloader)) return;
    // Comes before the event, so that listeners reading the magazine find the count already cut to
    // the new size.
    ReturnSurplus();
    onReloaderChanged(*m_CurrentReloader);
}

void Firearm::SetRecoil(IFirearmRecoil* recoilHandler) {
    if (Fit(m_CurrentRecoil, recoilHandler, m_BaseRecoil)) onRecoilChanged(*m_CurrentRecoil);
}

bool Firearm::IsReady() const {
    constexpr float Margin = 0.1f;
    // Shoot also sets this time when it is called during a reload. With a holster duration of 0.5
    // s, the firearm is ready again after 0.6 s.
    return IsVisible() && Time::Now() > LastEquipOrHolsterTime + HolsterDuration() + Margin;
}

// --- rounds -----------------------------------------------------------------------------------------------------

InventorySystem::ItemProperty* Firearm::AmmoProperty() const {
    return LastItem() ? LastItem()->GetProperty(m_AmmoProperty.m_Value) : nullptr;
}

int Firearm::KeptAmmo() const {
    const auto* property = AmmoProperty();
    // The loose count stands in when there is no item, and also when the item lacks the property.
    // KeepAmmo makes the same choice, so both use the same place.
    return property ? property->Integer() : m_LooseAmmo;
}

void Firearm::KeepAmmo(int value) {
    if (auto* property = AmmoProperty()) property->SetInteger(value);
    else m_LooseAmmo = value;
}

/// A smaller magazine can't hold what the larger one did.
void Firearm::ReturnSurplus() {
    // Worked out before the magazine is cut: 30 rounds kept and a magazine of 20 give 10, which go
    // back to the ammo part. Zero or less means that all fit.
    const int surplus = KeptAmmo() - m_CurrentReloader->MagazineSize();
    if (surplus <= 0) return;
    m_CurrentReloader->SetAmmoInMagazine(m_CurrentReloader->MagazineSize());
    m_CurrentAmmo->AddAmmo(surplus);
}

void Firearm::OnEquip() {
    Wieldable::OnEquip();
    ReturnSurplus();  // the parts were changed in the pack
}

/// Whatever was begun ends here, before the item is gone. A drawn bow doesn't shoot.
void Firearm::OnHolster(float holsterSpeed) {
    // The trigger is cancelled, not released, since a release may be what fires a charged shot.
    m_CurrentTrigger->CancelTrigger();
    EndAiming();
    CancelReloading();
    Wieldable::OnHolster(holsterSpeed);
}

// --- shooting ---------------------------------------------------------------------------------------------------

void Firearm::Use(UsePhase usePhase) {
    // Checked ahead of the blockers, so pressing with an empty magazine clicks even when use is
    // blocked. The trigger isn't told of this press; later phases of the same press do go on to
    // the branches below.
    if (usePhase == UsePhase::Start && m_CurrentReloader->IsMagazineEmpty()) {
        if (m_DryFireSound && AudioPlayer) AudioPlayer->PlaySound(m_DryFireSound);
        const auto rounds = m_CurrentAmmo->Rounds();
        // The message needs the storage to be empty as well; with rounds left there, only the
        // click is heard.
        if (m_CurrentAmmo->GetAmmoCount() <= 0 && !rounds.IsEmpty())
            UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General1", "No rounds left", {rounds}}, false);
    } else if (usePhase == UsePhase::Interrupted || m_UseBlockers.Any() || !IsReady() || IsWornOut()) {
        // While use is blocked, even the end of a press cancels, so letting go can't set off a
        // shot.
        m_CurrentTrigger->CancelTrigger();
        // Told at the start only, or holding the button would repeat it.
        if (usePhase == UsePhase::Start && IsWornOut()) TellWornOut();
    } else if (usePhase == UsePhase::End) {
        m_CurrentTrigger->ReleaseTrigger();
    } else {
        m_CurrentTrigger->HoldTrigger();
    }
}

// Checks run from the cheapest refusal to the one with a cost: rounds are taken last, so a refused
// shot uses none. Only a shot that was paid for ends aiming, reaches the shooter and raises onUse.
void Firearm::Shoot(float triggerValue) {
    if (!IsReady()) return;  // the rest of a burst may come too late
    if (m_ReloadOnDryFire && m_CurrentReloader->IsMagazineEmpty()) return StartReloading();
    if (IsReloading()) {
        if (m_CancelReloadOnShoot) CancelReloading();
        // Makes IsReady false for a while, so that a trigger still held doesn't shoot right after
        // the reload is cancelled.
        LastEquipOrHolsterTime = Time::Now();
        return;
    }
    if (!m_CurrentReloader->TryUseAmmo(m_CurrentShooter->AmmoPerShot())) return;
    if (m_CancelAimOnShoot) EndAiming();
    m_CurrentShooter->Shoot(triggerValue * m_CurrentRecoil->RecoilForce());
    onUse();
}

Engine::Ray Firearm::GetShootRay(float spreadMod) const {
    return RayGenerator->GenerateRay(ShootSpread() * spreadMod, {0, 0, 0});
}

float Firearm::ShootSpread() const {
    // The aimer supplies both spreads, so the shot's ray and the crosshair change together when
    // aiming starts or ends.
    return IsAiming() ? m_CurrentAimer->AimShootSpread() : m_CurrentAimer->HipShootSpread();
}

float Firearm::GetCrosshairAccuracy() const { return ShootSpread() * Wieldable::GetCrosshairAccuracy(); }

// --- aiming and reloading ---------------------------------------------------------------------------------------

bool Firearm::IsAiming() const { return m_CurrentAimer->IsAiming(); }

void Firearm::StartAiming() {
    if (m_AimBlockers.Any() || !IsReady()) return;
    if (IsReloading() && !m_CanAimWhileReloading) return;
    if (m_CurrentReloader->IsMagazineEmpty() && !m_CanAimWhileDry) return;
    m_CurrentAimer->TryStartAim();
}

void Firearm::EndAiming() { m_CurrentAimer->TryEndAim(); }

void Firearm::RegisterAimBlocker(const Engine::Object& blocker) {
    // Registering also ends aiming that is under way, while unregistering only lifts the ban: the
    // player has to aim again.
    m_AimBlockers.Register(blocker);
    if (m_CurrentAimer) EndAiming();  // a trigger may come before it
}

bool Firearm::IsReloading() const { return m_CurrentReloader->IsReloading(); }

void Firearm::StartReloading() {
    if (m_ReloadBlockers.Any() || !IsReady()) return;
    // Aiming ends only once the reload has really begun; a refused one leaves the aim as it was.
    if (m_CurrentReloader->TryStartReload(*m_CurrentAmmo) && !m_CanAimWhileReloading) EndAiming();
}

void Firearm::CancelReloading() { m_CurrentReloader->CancelReload(); }

void Firearm::RegisterReloadBlocker(const Engine::Object& blocker) {
    m_ReloadBlockers.Register(blocker);
    // A reload already running is stopped too, and doesn't resume when the blocker goes.
    CancelReloading();
}

}  // namespace Trekmont::WieldableSystem
