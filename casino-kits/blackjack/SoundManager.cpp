/*
 * Plays one-shot sounds through one source and music through another. Muting sets both alike, so
 * reading the music's state is enough.
 */
#include "casino-kits/blackjack/SoundManager.h"

#include "engine/audio/AudioSource.h"

namespace Casino::Kit {

bool SoundManager::IsMute() const { return musicAudio->mute; }

void SoundManager::SetMute(bool mute) const { uiAudio->mute = musicAudio->mute = mute; }

void SoundManager::Play(const std::shared_ptr<const Engine::AudioClip>& clip) const { uiAudio->PlayOneShot(clip); }

}  // namespace Casino::Kit
