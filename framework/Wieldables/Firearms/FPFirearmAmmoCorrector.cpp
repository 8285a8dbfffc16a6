/*
 * Works out how many rounds should be seen on a firearm and tells the derived class through
 * ShowAmmo, only when that number changes. It runs late in the frame and times the reload itself.
 */
#include "framework/Wieldables/Firearms/FPFirearmAmmoCorrector.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Wieldables/Firearms/IFirearm.h"
#include "framework/Wieldables/Firearms/IFirearmReloader.h"

namespace Trekmont::WieldableSystem {

void FPFirearmAmmoCorrector::OnWake() { m_Firearm = Owner().GetInParents<IFirearm>(); }

int FPFirearmAmmoCorrector::VisibleAmmo() const {
    const auto& reloader = *m_Firearm->Reloader();
    // With 2 rounds in the magazine and 3 to load, this gives 2 until the delay has passed, then
    // 5.
    return reloader.AmmoInMagazine() + (m_ReloadingFor > m_ReloadUpdateDelay ? reloader.AmmoToLoad() : 0);
}

void FPFirearmAmmoCorrector::OnLateFrame() {
    if (!m_Firearm->Reloader()) return;
    m_ReloadingFor = m_Firearm->Reloader()->IsReloading() ? m_ReloadingFor + Engine::Time::Delta() : 0;
    const int currentInMag = VisibleAmmo();
    // The shown count starts at -1, so the first pass reports even an empty magazine.
    if (std::exchange(m_Shown, currentInMag) != currentInMag) ShowAmmo(currentInMag);
}

}  // namespace Trekmont::WieldableSystem
