#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

class CarLamps;

/// What the player's car throws ahead at night, on a wall as on the road. Belongs on its lamps.
class Headlights : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> pools;  // lights, each in its place on a free road

    void OnWake() override;
    void OnFrame() override;

private:
    float FreeAhead() const;
    bool IsRoadAhead() const;

    Engine::Ref<CarLamps> lamps;
    std::vector<float> places;
    float strength = 1;
};

}  // namespace Hollwick
