#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

/// Belongs on the driver's camera: makes other cars transparent where they hide his own.
class SeeThroughCars : public Engine::Component {
public:
    void OnLateFrame() override;
    void OnDisable() override;

private:
    struct Faded {
        Engine::Ref<const Engine::SceneObject> car;
        float opacity = 1;
    };
    std::vector<const Engine::SceneObject*> Between() const;

    std::vector<Faded> faded;
};

}  // namespace Hollwick
