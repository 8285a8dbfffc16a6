#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
class RoomLight;
}  // namespace Engine

namespace Hollwick {

/// Plays the casino's murmur while the player is inside, however he got there.
class CasinoOpenLeaveDoor : public Engine::Component {
public:
    Engine::Ref<Engine::AudioSource> ambianceCasino;  // plays while it is switched on
    Engine::Ref<Engine::RoomLight> hall;
    bool playerIn = false;

    void OnFrame() override;
};

}  // namespace Hollwick
