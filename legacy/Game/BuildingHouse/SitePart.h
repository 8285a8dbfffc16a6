#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// A part of a building site that a worker puts up with his hammer.
class SitePart : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> built, hologram;  // one of the two is active
    Engine::Ref<Engine::SceneObject> workPoint;        // where the worker stands

    void SetBuilt(bool value) const;
    void CompleteBuilding() const { SetBuilt(true); }
};

}  // namespace Hollwick
