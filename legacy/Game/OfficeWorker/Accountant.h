#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
}

namespace Hollwick {

/// Types at the office's desk, and walks away when he is dismissed.
class Accountant : public Engine::Component {
public:
    Engine::Ref<Engine::AudioSource> audioSource;  // the keyboard

    void GoToExit(Engine::SceneObject& exitPoint);

    void OnEnable() override;
    void OnStart() override;

private:
    /// Removes him if he is still on his way home in the morning.
    void TurnOffIfActiveWhenWakeUp();
    Engine::Sequence Type();

    bool movingExit = false;
};

}  // namespace Hollwick
