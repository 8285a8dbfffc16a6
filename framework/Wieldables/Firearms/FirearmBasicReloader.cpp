/*
 * Reloads in one timed step, with the sounds and the event at the start and the rounds at the end.
 */
#include "framework/Wieldables/Firearms/FirearmBasicReloader.h"

#include "framework/Audio/IAudioPlayer.h"
#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

Engine::Sequence FirearmBasicReloader::Reload() {
    PlaySounds(m_ReloadSounds);
    m_Firearm->Announce(m_ReloadEvent);
    co_await Engine::Seconds(m_ReloadDuration);
    Fill();
}

void FirearmBasicReloader::OnReloadCancelled() {
    // Sounds of this reload that are still queued would otherwise play on after it has stopped.
    if (m_Firearm->AudioPlayer) m_Firearm->AudioPlayer->ClearAllQueuedSounds();
    m_Firearm->Announce(m_ReloadCancelEvent);
}

}  // namespace Trekmont::WieldableSystem
