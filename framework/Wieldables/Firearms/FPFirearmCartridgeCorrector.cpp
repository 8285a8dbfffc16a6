/*
 * Makes one cartridge at each given place on waking, then marks them loaded or spent whenever the
 * base class reports a new count.
 */
#include "framework/Wieldables/Firearms/FPFirearmCartridgeCorrector.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Wieldables/Firearms/FPFirearmCartridge.h"

namespace Trekmont::WieldableSystem {

void FPFirearmCartridgeCorrector::OnWake() {
    FPFirearmAmmoCorrector::OnWake();
    if (!m_CartridgeTemplate) return;
    for (const auto& place : m_SpawnTransforms) {
        m_FPCartridges.emplace_back(m_CartridgeTemplate->Make(place.Get()).Get<FPFirearmCartridge>());
    }
}

void FPFirearmCartridgeCorrector::ShowAmmo(int count) {
    // With five cartridges and a count of 2, the first two look loaded and the other three spent;
    // a count above five leaves all loaded.
    for (int i = 0; const auto& cartridge : m_FPCartridges) cartridge->ChangeState(i++ < count);
}

}  // namespace Trekmont::WieldableSystem
