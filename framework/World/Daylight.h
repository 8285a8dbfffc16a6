#pragma once

#include "engine/core/Colour.h"
#include "engine/render/Light.h"
#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
}

namespace Trekmont::WorldManagement {

/// Belongs to the sky. Towards closing time the sun sinks: it turns golden and reaches deep into the shop, until the
/// lamps are what lights it and the street lies in the dusk. Without a clock it stays afternoon.
class Daylight : public Engine::Component {
public:
    Engine::Colour skyboxStartColor, skyboxNightColor{0.36f, 0.34f, 0.46f};  // of the sky's picture

    Engine::Ref<Engine::MeshRenderer> m_Stars;

    void OnStart() override;
    void OnFrame() override;

private:
    Engine::Lighting afternoon;
};

}  // namespace Trekmont::WorldManagement
