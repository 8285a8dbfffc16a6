#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

class CarLamps;

/// The light of the player's headlights on walls and road at night. Belongs on the car's lamps.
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
