#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Camera;
}

namespace Hollwick {

/// Shows the player whom he talks to.
class PlayerCamChange : public Engine::Component {
public:
    inline static Engine::Ref<PlayerCamChange> Instance;

    Engine::Ref<Engine::Camera> peopleTalkCamera;  // on an object that is switched off

    /// He stands in the left third, so that there is room for what they talk about.
    void ActivePeopleTalkCam(const Engine::SceneObject& people);
    void ClosePeopleTalkCam();

    void OnWake() override { Instance = this; }
};

}  // namespace Hollwick
