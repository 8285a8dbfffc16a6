#pragma once

#include <array>
#include <vector>

#include "casino-kits/roulette/AudioEvent.h"
#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
class Button;
class Slider;
}  // namespace Engine

namespace Casino {

/// The sounds of a roulette table, which the player who sits there can turn off. A few sources take turns, so that no
/// sound cuts off the one before.
class AudioManager : public Engine::Component {
public:
    enum Sound : std::size_t { Win, Bounce, Rolling, Chip };

    std::array<AudioEvent, 4> audioEvent;  // by Sound
    int maxAudioSourcePool = 15;
    Engine::Ref<Engine::AudioSource> AudioSourceBGM;  // music, if the player wants some
    Engine::Ref<Engine::Button> soundToggle, musicToggle;
    Engine::Ref<Engine::Slider> volumeSlider;  // of the music, while it plays

    void SoundPlay(Sound iType);
    Engine::Sequence SoundPlayCoroutine(Sound iType, float fDelay);
    /// Stops the sound of the rolling ball.
    void StopAuxiliar();
    void ToggleSound();
    bool MusicIsPlaying() const;
    void MusicPlay();
    void MusicStop();

    void OnWake() override;
    void OnStart() override;

private:
    void AudioSourceAlloc();
    Engine::AudioSource& AudioSourcePop();
    void ToggleMusic();
    void ToggleVolumeSlider(bool isShown) const;
    void ChangeVolume(float MusicVolume);

    std::vector<Engine::Ref<Engine::AudioSource>> AudioSourcePool;  // the first has rested longest
    Engine::Ref<Engine::AudioSource> auxiliarAS;                    // plays the ball; none before the first spin
    float SoundVolume = 1;
};

}  // namespace Casino
