#pragma once

#include "engine/core/Math.h"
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
    bool IsShowing() const;
    /// Whether somebody there would hide the one who talks.
    bool IsInTheWay(Engine::Vec3 place) const;

    void OnWake() override { Instance = this; }

private:
    Engine::Vec3 shown{0};  // where the talking one stands
};

}  // namespace Hollwick
