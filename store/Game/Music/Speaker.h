#pragma once

#include "store/Game/Buildable/Placeable.h"

namespace Engine {
class AudioSource;
}

namespace Velmora::Game {

/// Plays the shop's music while it is placed, and moves its membrane to it.
class Speaker : public Placeable {
public:
    Engine::Ref<Engine::AudioSource> audioSource;
    /// Moves with the music.
    Engine::Ref<Engine::SceneObject> membrane;

    void PlaySpeakerAnim();
    void StopSpeakerAnim();

    void StartMove(bool resetLastPosition) override;
    void PlaceOperation() override;
    void OnStart() override;
    void OnDisable() override;

protected:
    void Setup() override;

private:
    void Join();
    void Leave();

    bool isPulsing = false;
};

}  // namespace Velmora::Game
