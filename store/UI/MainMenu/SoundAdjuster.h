#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
class Slider;
}  // namespace Engine

namespace Velmora::UI {

/// The menu's music: it starts after a moment, at the volume that the player last chose.
class SoundAdjuster : public Engine::Component {
public:
    static constexpr const char* VolumePreference = "MenuSound";

    Engine::Ref<Engine::Slider> volumeSlider;
    Engine::Ref<Engine::AudioSource> soundSource;

    void OnStart() override;

private:
    void AdjustVolume(float volumeLevel);
};

}  // namespace Velmora::UI
