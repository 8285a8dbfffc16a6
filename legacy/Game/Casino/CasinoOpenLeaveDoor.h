#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
}

namespace Casino {

/// Fills the casino: its murmur is heard by who is inside.
class CasinoOpenLeaveDoor : public Engine::Component, public Engine::IContactListener {
public:
    Engine::Ref<Engine::AudioSource> ambianceCasino;

    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;
};

}  // namespace Casino
