/*
 * Counts the rounds in a magazine and runs a reload as a sequence. TryStartReload remembers where
 * the rounds come from, raises the flag and starts ReloadToTheEnd, which waits for the derived
 * class's Reload and lowers the flag again. The count itself is kept by the firearm, and changes
 * made here go through SetAmmoInMagazine, so listeners hear of them.
 */
#include "framework/Wieldables/Firearms/FirearmReloaderBehaviour.h"

#include <algorithm>

#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/IFirearmAmmo.h"

namespace Trekmont::WieldableSystem {

void FirearmReloaderBehaviour::OnEnable() { m_Firearm->SetReloader(this); }

int FirearmReloaderBehaviour::AmmoInMagazine() const { return m_Firearm->KeptAmmo(); }

void FirearmReloaderBehaviour::SetAmmoInMagazine(int value) {
    const int previous = AmmoInMagazine();
    value = std::clamp(value, 0, m_MagazineSize);
    if (value == previous) return;
    m_Firearm->KeepAmmo(value);
    onAmmoInMagazineChanged(previous, value);
}

bool FirearmReloaderBehaviour::TryUseAmmo(int amount) {
    // The empty check also refuses an amount of 0, which the comparison alone would let through.
    if (IsMagazineEmpty() || AmmoInMagazine() < amount) return false;
    SetAmmoInMagazine(AmmoInMagazine() - amount);
    return true;
}

int FirearmReloaderBehaviour::AmmoToLoad() const {
    // With 5 of 8 in the magazine and 2 in the pack, this is min(3, 2) = 2.
    return m_AmmoModule ? std::min(m_MagazineSize - AmmoInMagazine(), m_AmmoModule->GetAmmoCount()) : 0;
}

bool FirearmReloaderBehaviour::TryStartReload(IFirearmAmmo& ammoModule) {
    if (m_IsReloading || IsMagazineFull()) return false;
    // Has to come before AmmoToLoad, which counts what this source holds.
    m_AmmoModule = ammoModule;
    if (AmmoToLoad() <= 0 && !LooksFirst()) return false;
    SetIsReloading(true);
    m_Reload = StartSequence(ReloadToTheEnd());
    return true;
}

Engine::Sequence FirearmReloaderBehaviour::ReloadToTheEnd() {
    co_await Reload();
    SetIsReloading(false);
}

void FirearmReloaderBehaviour::CancelReload() {
    if (!m_IsReloading) return;
    // Stopped first, or the rest of the sequence could still load rounds after the reload was
    // called off.
    StopSequence(m_Reload);
    SetIsReloading(false);
    OnReloadCancelled();
}

void FirearmReloaderBehaviour::SetIsReloading(bool value) {
    m_IsReloading = value;
    if (value) onReloadStart();
    else onReloadFinish();
}

int FirearmReloaderBehaviour::Load(int amount) {
    // Never asks for more than there is room for: Fill wants 8, but with 5 of 8 loaded only 3 are
    // taken from the pack.
    const int loaded = m_AmmoModule->RemoveAmmo(std::min(amount, m_MagazineSize - AmmoInMagazine()));
    SetAmmoInMagazine(AmmoInMagazine() + loaded);
    return loaded;
}

void FirearmReloaderBehaviour::Fill() { Load(m_MagazineSize); }

}  // namespace Trekmont::WieldableSystem
