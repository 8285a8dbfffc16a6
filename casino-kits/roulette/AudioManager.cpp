#include "casino-kits/roulette/AudioManager.h"

#include "engine/audio/AudioSource.h"
#include "engine/ui/Widgets.h"

namespace Casino {

void AudioManager::OnStart() { soundToggle->OnClick.Add(this, &AudioManager::ToggleSound); }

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

}  // namespace Casino
