#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
}

namespace Hollwick {

/// In the casino's doorway: its murmur is heard by whoever is inside. Belongs on a trigger that looks out at the
/// street.
class CasinoOpenLeaveDoor : public Engine::Component, public Engine::IContactListener {
public:
    Engine::Ref<Engine::AudioSource> ambianceCasino;
    bool playerIn = false;

    /// He may turn round on the threshold, so that only the side counts on which he leaves it.
    void OnTriggerExit(Engine::Collider& other) override;
};

}  // namespace Hollwick
