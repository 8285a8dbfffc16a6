#pragma once

#include <optional>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Camera;
}

namespace Hollwick {

/// Shows the person that the player talks to, or fights with.
class PlayerCamChange : public Engine::Component {
public:
    inline static Engine::Ref<PlayerCamChange> Instance;

    // Each on an object of its own, which is switched off until it is needed.
    Engine::Ref<Engine::Camera> peopleTalkCamera, fightCamera;
    Engine::Ref<Engine::Camera> normalCamera;  // none: the player's eyes

    /// The person is in the left third of the picture, which leaves room for what they talk about.
    void ActivePeopleTalkCam(Engine::SceneObject& peopleTransform);
    /// Shows the front of a house from above passing cars, and without the tree in front of it. For the letterbox,
    /// which has no face to show.
    void ActiveHouseCam(const Engine::SceneObject& plot);
    void ClosePeopleTalkCam();
    /// A fight is over.
    void OpenNormalCamera();
    // For screens that show the world in their own way.
    void CloseMainCameraSystem();
    void ActiveMainCameraSystem();
    bool IsShowing() const;

    void OnWake() override { Instance = this; }
    /// Hides people for a moment who come between the camera and the person talking.
    void OnLateFrame() override;

private:
    Engine::SceneObject& Eyes() const;
    /// Leaves room for the card about the house, on the side where reading ends.
    void Show(Engine::Vec3 from, Engine::Vec3 way, float aside);

    /// Whether somebody there would hide the person talking.
    bool IsInTheWay(Engine::Vec3 place) const;

    std::optional<Engine::Vec3> shown;  // the position of the person talking
    std::vector<Engine::Ref<Engine::SceneObject>> unseen;
};

}  // namespace Hollwick
