/*
 * Plays effects on a pool of sources made on waking, and music on a source of its own. Effects are
 * muted by a factor, SoundVolume, which is 0 or 1 and scales each sound as it starts. Whether
 * music is on isn't stored: it is read from the source, and MusicPlay and MusicStop bring the
 * toggle and the slider into line.
 */
#include "casino-kits/roulette/AudioManager.h"

#include <algorithm>

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Casino {

void AudioManager::OnWake() {
    for (int i = 0; i < maxAudioSourcePool; ++i) AudioSourceAlloc();
}

void AudioManager::OnStart() {
    soundToggle->OnClick.Add(this, &AudioManager::ToggleSound);
    musicToggle->OnClick.Add(this, &AudioManager::ToggleMusic);
    volumeSlider->OnChanged.Add(this, &AudioManager::ChangeVolume);
    volumeSlider->SetQuietly(AudioSourceBGM->volume);
    ToggleVolumeSlider(false);
}

void AudioManager::AudioSourceAlloc() { AudioSourcePool.emplace_back(Owner().Add<Engine::AudioSource>()); }

Engine::AudioSource& AudioManager::AudioSourcePop() {
    // Moves the first source to the back and hands it out, so the pool stays in order of last use:
    // A, B, C becomes B, C, A, and A plays. It doesn't ask whether that source is still busy. The
    // pool must not be empty, which SoundPlay checks.
    std::ranges::rotate(AudioSourcePool, AudioSourcePool.begin() + 1);
    return *AudioSourcePool.back();
}

void AudioManager::SoundPlay(Sound iType) {
    if (AudioSourcePool.empty()) return;
    auto& source = AudioSourcePop();
    if (iType == Rolling) auxiliarAS = source;
    // A muted sound is played too, at volume 0, so that a ball already rolling can be heard when
    // sound is turned on again.
    audioEvent.at(iType).PlayIn(source, SoundVolume);
}

Engine::Sequence AudioManager::SoundPlayCoroutine(Sound iType, float fDelay) {
    co_await Engine::Seconds(fDelay);
    SoundPlay(iType);
}

void AudioManager::StopAuxiliar() {
    if (auxiliarAS) auxiliarAS->Stop();
    auxiliarAS = nullptr;
}

void AudioManager::ToggleSound() {
    SoundVolume = SoundVolume > 0 ? 0.0f : 1.0f;
    // The same product that PlayIn works out. Other sounds that have already begun keep the volume
    // they started with.
    if (auxiliarAS) auxiliarAS->volume = audioEvent[Rolling].volume * SoundVolume;
    soundToggle->SetSelected(SoundVolume > 0);
}

// --- music --------------------------------------------------------------------------------------------------------

bool AudioManager::MusicIsPlaying() const { return AudioSourceBGM->IsPlaying(); }

void AudioManager::MusicPlay() {
    AudioSourceBGM->Play();
    ToggleVolumeSlider(true);
}

void AudioManager::MusicStop() {
    AudioSourceBGM->Stop();
    ToggleVolumeSlider(false);
}

void AudioManager::ToggleMusic() {
    if (MusicIsPlaying()) MusicStop();
    else MusicPlay();
}

void AudioManager::ToggleVolumeSlider(bool isShown) const {
    musicToggle->SetSelected(isShown);
    volumeSlider->Owner().SetActive(isShown);
}

void AudioManager::ChangeVolume(float MusicVolume) { AudioSourceBGM->volume = MusicVolume; }

}  // namespace Casino
