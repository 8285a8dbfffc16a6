#pragma once

#include <array>

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class AudioSource;
class Button;
class Slider;
}  // namespace Engine

namespace Casino {

/// What is heard of a roulette table. Who sits there may turn it off.
class AudioManager : public Engine::Component {
public:
    enum Sound : std::size_t { Win, Bounce, Rolling, Chip };

    std::array<Trekmont::SoundPlayer, 4> audioEvent;  // by Sound; Rolling is the source's own clip
    Engine::Ref<Engine::AudioSource> auxiliarAS;      // of the ball
    Engine::Ref<Engine::AudioSource> AudioSourceBGM;  // music, for who wants some
    Engine::Ref<Engine::Button> soundToggle, musicToggle;
    Engine::Ref<Engine::Slider> volumeSlider;  // of the music, while it plays

    void SoundPlay(Sound iType);
    void StopAuxiliar();
    void ToggleSound();
    bool MusicIsPlaying() const;
    void MusicPlay();
    void MusicStop();

    void OnStart() override;

private:
    void ToggleMusic();
    void ToggleVolumeSlider(bool isShown) const;
    void ChangeVolume(float MusicVolume);

    float SoundVolume = 1;
};

}  // namespace Casino
