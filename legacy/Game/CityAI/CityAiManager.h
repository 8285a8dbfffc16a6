#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

class WalkPath;

/// Everybody who is only passing through. At night the pavements are empty.
class CityAiManager : public Engine::Component {
public:
    inline static Engine::Ref<CityAiManager> Instance;

    std::vector<Engine::Ref<WalkPath>> peopleWalkPath, carWalkPath;

    /// Lets all of them begin anew.
    void Populate();

    void OnWake() override { Instance = this; }
    void OnEnable() override;
};

}  // namespace Hollwick
