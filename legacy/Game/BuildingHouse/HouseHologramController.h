#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

/// A house under construction: what already stands, and a glimpse of what is still to come.
class HouseHologramController : public Engine::Component {
public:
    struct Part {
        Engine::Ref<Engine::SceneObject> built, hologram;
    };
    std::vector<Part> parts;  // from the ground up

    /// Gives how many parts stand.
    int Show(float done) const;
};

}  // namespace Hollwick
