/*
 * Loads rounds one at a time, with a wait after each. An empty magazine is opened first: the
 * standard way then fills it whole and ends there, while the progressive way puts in one round and
 * goes on with the usual start, loop and end.
 */
#include "framework/Wieldables/Firearms/FirearmProgressiveReloader.h"

#include "framework/Audio/IAudioPlayer.h"
#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

Engine::Sequence FirearmProgressiveReloader::Reload() {
    if (IsMagazineEmpty()) {
        PlaySounds(m_EmptyReloadSounds);
        m_Firearm->Announce(m_EmptyReloadEvent);
        co_await Engine::Seconds(m_EmptyReloadDuration);
        DoEffect(m_EmptyReloadEffect);
        if (m_EmptyReloadType == ReloadType::Standard) {
            Fill();
            co_return;
        }
        Load(1);
    }
    PlaySounds(m_ReloadStartSounds);
    m_Firearm->Announce(m_ReloadStartEvent);
    co_await Engine::Seconds(m_ReloadStartDuration);
    // Load tells how many rounds went in, so the first call that adds none ends the loop. The
    // round is in before its sound and wait begin.
    while (Load(1) > 0) {
        PlaySounds(m_ReloadLoopSounds);
        m_Firearm->Announce(m_ReloadLoopEvent);
        co_await Engine::Seconds(m_ReloadLoopDuration);
    }
    EndReload();
}

void FirearmProgressiveReloader::OnReloadCancelled() {
    // Has to come before EndReload, or the closing sounds could be cleared along with the rest.
    if (m_Firearm->AudioPlayer) m_Firearm->AudioPlayer->ClearAllQueuedSounds();
    EndReload();
}

void FirearmProgressiveReloader::EndReload() const {
    PlaySounds(m_ReloadEndSounds);
    m_Firearm->Announce(m_ReloadEndEvent);
}

}  // namespace Trekmont::WieldableSystem
