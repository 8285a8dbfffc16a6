#pragma once

#include <memory>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Material;
}

namespace Hollwick {

class TV_Controller;

/// A film in its box, which moves to where it is needed, and comes closer while it is pointed at. An OutlinableZumo
/// beside it outlines the one pointed at.
class Dvd_Controller : public Engine::Component {
public:
    Engine::Ref<TV_Controller> tvController;
    std::vector<std::shared_ptr<Engine::Material>> videoClip;  // the frames, in order

    /// Plays it, if the player is choosing.
    void SelectDVD();
    /// Moves there after the delay.
    void GoTo(const Engine::SceneObject& place, float delay);
    /// To its first place on the shelf.
    void GoBack(float delay);
    /// The same at once.
    void Reset();
    void RayEnter();
    void RayExit();

    void OnWake() override;
    void OnFrame() override;

private:
    void GoTo(Engine::Vec3 newPlace, Engine::Quat newRotation, float delay);

    Engine::Vec3 StartPosition{0}, place{0};
    Engine::Quat StartRotation = Engine::NoRotation, rotation = Engine::NoRotation;
    float waits = 0;
    bool hoverActive = false;
    float hovered = 0;  // how far it has come closer, 0..1
};

}  // namespace Hollwick
