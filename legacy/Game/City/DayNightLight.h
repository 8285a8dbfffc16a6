#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Light;
}

namespace Hollwick {

/// Every light below it is on from closing time until the businesses open.
class DayNightLight : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::Light>> lights;

    void OnWake() override;
    void OnEnable() override;

private:
    void Show(bool value);
};

}  // namespace Hollwick
