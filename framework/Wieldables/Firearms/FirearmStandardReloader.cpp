/*
 * Chooses between two reloads by whether the magazine is empty at the start. The empty one plays
 * its sounds and raises its event, waits, and only then fills the magazine.
 */
#include "framework/Wieldables/Firearms/FirearmStandardReloader.h"

#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

Engine::Sequence FirearmStandardReloader::Reload() {
    return IsMagazineEmpty() ? ReloadEmpty() : FirearmBasicReloader::Reload();
}

Engine::Sequence FirearmStandardReloader::ReloadEmpty() {
    PlaySounds(m_EmptyReloadSounds);
    m_Firearm->Announce(m_EmptyReloadEvent);
    co_await Engine::Seconds(m_EmptyReloadDuration);
    DoEffect(m_EmptyReloadEffect);  // not before, or each interrupted reload would drop one
    Fill();
}

}  // namespace Trekmont::WieldableSystem
