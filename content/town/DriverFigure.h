#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// In the seat of the player's car while he drives: the person he has chosen to be.
class DriverFigure : public Engine::Component {
public:
    void OnEnable() override;

private:
    Engine::Ref<Engine::SceneObject> figure;
    int shown = -1;
};

}  // namespace Velmora
