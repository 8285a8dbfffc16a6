#include "casino-kits/roulette/AudioManager.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Casino {

void AudioManager::OnStart() {
    soundToggle->OnClick.Add(this, &AudioManager::ToggleSound);
    musicToggle->OnClick.Add(this, &AudioManager::ToggleMusic);
    volumeSlider->OnChanged.Add(this, &AudioManager::ChangeVolume);
    volumeSlider->SetQuietly(AudioSourceBGM->volume);
    ToggleVolumeSlider(false);
}

void AudioManager::SoundPlay(Sound iType) {
    if (iType == Rolling) auxiliarAS->Play();
    else if (SoundVolume > 0) audioEvent.at(iType).Play2D(SoundVolume);
}

void AudioManager::StopAuxiliar() { auxiliarAS->Stop(); }

void AudioManager::ToggleSound() {
    constexpr float Ball = 0.5f;
    SoundVolume = SoundVolume > 0 ? 0.0f : 1.0f;
    auxiliarAS->volume = Ball * SoundVolume;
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
