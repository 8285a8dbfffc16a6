#pragma once

#include "engine/core/Colour.h"
#include "engine/render/Light.h"
#include "engine/scene/Component.h"

namespace Trekmont::WorldManagement {

/// Belongs to the sky. Towards closing time the sun sinks: it turns golden and reaches deep into the shop, until the
/// lamps are what lights it. Without a clock it stays afternoon.
class Daylight : public Engine::Component {
public:
    Engine::Colour skyboxStartColor, skyboxNightColor{0.88f, 0.76f, 0.80f};  // of the sky's picture

    void OnStart() override;
    void OnFrame() override;

private:
    void Show(float evening);

    Engine::Lighting afternoon;
    float shown = 0;
};

}  // namespace Trekmont::WorldManagement
