#include "framework/Wieldables/Firearms/FPFirearmCartridgeCorrector.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmReloaderBehaviour.h"

namespace Trekmont::WieldableSystem {

void FPFirearmCartridgeCorrector::OnWake() { m_Firearm = Owner().GetInParents<Firearm>(); }

std::size_t FPFirearmCartridgeCorrector::VisibleAmmo() const {
    const auto& reloader = *m_Firearm->Reloader.Get();
    const bool brought =
        reloader.IsReloading() && Engine::Time::Now() > reloader.ReloadStartTime() + m_ReloadUpdateDelay;
    return static_cast<std::size_t>(brought ? reloader.AmmoAfterReload() : m_Firearm->AmmoInMagazine());
}

void FPFirearmCartridgeCorrector::OnLateFrame() {
    const auto visible = VisibleAmmo();
    for (std::size_t i = 0; i < m_Cartridges.size(); ++i) m_Cartridges[i]->SetActive(i < visible);
}

}  // namespace Trekmont::WieldableSystem
