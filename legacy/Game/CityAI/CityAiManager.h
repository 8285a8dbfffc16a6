#pragma once

#include <chrono>
#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

class WalkPath;

/// All passers-by and traffic. At night the streets are empty.
class CityAiManager : public Engine::Component {
public:
    inline static Engine::Ref<CityAiManager> Instance;

    std::vector<Engine::Ref<WalkPath>> peopleWalkPath, carWalkPath;
    bool open = true;  // by day
    std::chrono::system_clock::time_point lastTriggerTime;

    /// Sends everybody away; a second later others are there.
    void Populate();
    /// The same, at most every two minutes.
    void Repair();
    /// Moves everybody to another place, as after a night or a ride.
    void GenerateCityAI();
    /// Shows who is out at this time of day.
    void OpenClose();

    void OnWake() override {
        if (!Instance) Instance = this;
    }
    void OnEnable() override;

private:
    std::vector<WalkPath*> Paths() const;
    void SetOpen(bool value);
    void GoHome();
    Engine::Sequence ShowAfterLoading();
};

}  // namespace Hollwick
