#pragma once

#include <optional>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Camera;
}

namespace Hollwick {

/// Shows the player whom he talks to, or fights with.
class PlayerCamChange : public Engine::Component {
public:
    inline static Engine::Ref<PlayerCamChange> Instance;

    // Each on an object of its own, which is switched off until it is needed.
    Engine::Ref<Engine::Camera> peopleTalkCamera, fightCamera;
    Engine::Ref<Engine::Camera> normalCamera;  // none: the player's eyes

    /// He stands in the left third, so that there is room for what they talk about.
    void ActivePeopleTalkCam(Engine::SceneObject& peopleTransform);
    /// The front of a house, over passing cars and without the tree before it: its letterbox has no face.
    void ActiveHouseCam(const Engine::SceneObject& plot);
    void ClosePeopleTalkCam();
    /// A fight is over.
    void OpenNormalCamera();
    // For what shows the world in its own way.
    void CloseMainCameraSystem();
    void ActiveMainCameraSystem();
    bool IsShowing() const;

    void OnWake() override { Instance = this; }
    /// For a moment nobody is seen who comes between the player and whom he talks to.
    void OnLateFrame() override;

private:
    Engine::SceneObject& Eyes() const;
    /// With what is shown beside the page about the house, which lies on the side where one reads last.
    void Show(Engine::Vec3 from, Engine::Vec3 way, float aside);

    /// Whether somebody there would hide the one who talks.
    bool IsInTheWay(Engine::Vec3 place) const;

    std::optional<Engine::Vec3> shown;  // where the talking one stands
    std::vector<Engine::Ref<Engine::SceneObject>> unseen;
};

}  // namespace Hollwick
