#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Hollwick {

/// What the player's car throws ahead at night: on a wall as on the road.
class Headlights : public Engine::Component {
public:
    Engine::Ref<Engine::MeshRenderer> beams;              // drawn flat on the road ahead
    std::vector<Engine::Ref<Engine::SceneObject>> pools;  // lights, each in its place on a free road

    void OnWake() override;
    void OnFrame() override;

private:
    float FreeAhead() const;
    bool IsRoadAhead() const;

    std::vector<float> places;
    float strength = 1;
};

}  // namespace Hollwick
