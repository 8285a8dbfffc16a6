#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Engine {
class Material;
}

namespace Hollwick {

/// A film in its box, which goes wherever it is wanted, and comes closer while it is pointed at. An OutlinableZumo
/// beside it shows which one that is.
class Dvd_Controller : public Engine::Component {
public:
    Engine::Wording title;
    std::vector<std::shared_ptr<Engine::Material>> videoClip;  // one frame after the other

    /// Begins a moment later.
    void GoTo(const Engine::SceneObject& place, float delay);
    /// At once.
    void PutAt(const Engine::SceneObject& place);
    void RayEnter();
    void RayExit();

    void OnFrame() override;

private:
    Engine::Ref<const Engine::SceneObject> place;
    float waits = 0;
    bool hoverActive = false;
};

}  // namespace Hollwick
