/*
 * Sets the slider to the stored volume, or to the source's own if none is stored, and applies it
 * to the music, which starts after a delay. From then on the slider drives the volume.
 */
#include "store/UI/MainMenu/SoundAdjuster.h"

#include "engine/audio/AudioSource.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Widgets.h"

namespace Velmora::UI {

void SoundAdjuster::OnStart() {
    // Without a slider the music isn't started here either.
    if (!volumeSlider) return;
    if (soundSource) {
        volumeSlider->Set(Engine::Preferences::GetFloat(VolumePreference, soundSource->volume));
        // Needed because the slider's listener is added only further down.
        AdjustVolume(volumeSlider->Value());
        After(8, [this] { soundSource->Play(); });
    }
    volumeSlider->OnChanged.Add(this, &SoundAdjuster::AdjustVolume);
}

void SoundAdjuster::AdjustVolume(float volumeLevel) {
    if (soundSource) soundSource->volume = volumeLevel;
}

}  // namespace Velmora::UI
