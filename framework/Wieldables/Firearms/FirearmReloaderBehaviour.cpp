#include "framework/Wieldables/Firearms/FirearmReloaderBehaviour.h"

#include <algorithm>

#include "engine/scene/Time.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmAmmoBehaviour.h"

namespace Trekmont::WieldableSystem {

void FirearmReloaderBehaviour::OnEnable() { m_Firearm->Reloader.Set(*this); }

bool FirearmReloaderBehaviour::IsMagazineFull() const { return m_Firearm->AmmoInMagazine() >= m_MagazineSize; }
bool FirearmReloaderBehaviour::IsMagazineEmpty() const { return m_Firearm->AmmoInMagazine() <= 0; }

bool FirearmReloaderBehaviour::TryUseAmmo(int amount) {
    const int left = m_Firearm->AmmoInMagazine() - amount;
    if (left < 0 || IsMagazineEmpty()) return false;
    m_Firearm->SetAmmoInMagazine(left);
    return true;
}

int FirearmReloaderBehaviour::AmmoAfterReload() const {
    return std::min(m_MagazineSize, m_Firearm->AmmoInMagazine() + m_Firearm->Ammo->GetAmmoCount());
}

bool FirearmReloaderBehaviour::TryStartReload() {
    if (IsReloading() || IsMagazineFull()) return false;
    if (m_Firearm->Ammo->GetAmmoCount() <= 0 && !LooksFirst()) return false;
    m_ReloadStartTime = Engine::Time::Now();
    m_Reload = StartSequence(Reload());
    return true;
}

void FirearmReloaderBehaviour::CancelReload() {
    if (!IsReloading()) return;
    StopSequence(m_Reload);
    OnReloadCancelled();
}

int FirearmReloaderBehaviour::Load(int amount) {
    const int room = m_MagazineSize - m_Firearm->AmmoInMagazine();
    const int loaded = m_Firearm->Ammo->RemoveAmmo(std::min(amount, room));
    m_Firearm->SetAmmoInMagazine(m_Firearm->AmmoInMagazine() + loaded);
    return loaded;
}

void FirearmReloaderBehaviour::Fill() { Load(m_MagazineSize); }

}  // namespace Trekmont::WieldableSystem
