#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Something of a building site that somebody puts up with his hammer.
class SitePart : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> built, hologram;  // one of them is there
    Engine::Ref<Engine::SceneObject> workPoint;        // where one stands for it

    void SetBuilt(bool value) const;
    void CompleteBuilding() const { SetBuilt(true); }
};

}  // namespace Hollwick
