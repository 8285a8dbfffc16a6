#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// On the player: gives him the arms of the person he has chosen to be.
class PlayerArmsLook : public Engine::Component {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    void Update();
};

}  // namespace Velmora
