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

/// A film in its box, which goes wherever it is wanted, and comes closer while it is pointed at. An OutlinableZumo
/// beside it shows which one that is.
class Dvd_Controller : public Engine::Component {
public:
    Engine::Ref<TV_Controller> tvController;
    std::vector<std::shared_ptr<Engine::Material>> videoClip;  // one frame after the other

    /// Plays it.
    void SelectDVD();
    /// Begins a moment later.
    void GoTo(const Engine::SceneObject& place, float delay);
    /// On the shelf, where it stood at first.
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
    float hovered = 0;  // how far it has come closer
};

}  // namespace Hollwick
