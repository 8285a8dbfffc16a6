#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// On the player: his arms are those of whom he has chosen to be.
class OwnArms : public Engine::Component {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    void Update();
};

}  // namespace Velmora
