#pragma once

#include <array>

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class AudioSource;
class Button;
}  // namespace Engine

namespace Casino {

/// What is heard of a roulette table. Who sits there may turn it off.
class AudioManager : public Engine::Component {
public:
    enum Sound : std::size_t { Win, Bounce, Rolling, Chip };

    std::array<Trekmont::SoundPlayer, 4> audioEvent;  // by Sound; Rolling is the source's own clip
    Engine::Ref<Engine::AudioSource> auxiliarAS;      // of the ball
    Engine::Ref<Engine::Button> soundToggle;

    void SoundPlay(Sound iType);
    void StopAuxiliar();
    void ToggleSound();

    void OnStart() override;

private:
    float SoundVolume = 1;
};

}  // namespace Casino
