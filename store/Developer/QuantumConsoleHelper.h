#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Brings the developers' console into a scene, and keeps the player still while somebody types there. In the game
/// that players have it removes its object.
class QuantumConsoleHelper : public Engine::Component {
public:
    void OnEnable() override;

private:
    static void OnToggled(bool open);
};

}  // namespace Velmora
