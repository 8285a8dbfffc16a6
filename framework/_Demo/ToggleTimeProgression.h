#pragma once

#include "framework/World/WorldManager.h"

namespace Trekmont::Demo {

/// For a button that stops the clock and lets it go on.
class ToggleTimeProgression : public Engine::Component {
public:
    void ToggleWorldProgrss() {
        auto& clock = *WorldManagement::WorldManager::Instance;
        clock.SetTimeProgressionEnabled(!clock.TimeProgressionEnabled());
    }
};

}  // namespace Trekmont::Demo
