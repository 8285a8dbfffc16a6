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

    void GoToExit(const Engine::SceneObject& exitPoint);

    void OnStart() override;
    void OnEnable() override;

private:
    Engine::Sequence Type();
    Engine::Sequence WalkOut(Engine::Ref<const Engine::SceneObject> exitPoint);
};

}  // namespace Hollwick
