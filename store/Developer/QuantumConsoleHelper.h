#pragma once

#include "framework/Input/Focus.h"

namespace Velmora {

/// Brings the developers' console into a scene, and keeps the player still while somebody types there. In the released
/// game it removes its object.
class QuantumConsoleHelper : public Engine::Component {
public:
    void OnEnable() override;

private:
    void OnToggled(bool open);

    Trekmont::Focus::Hold focus;
};

}  // namespace Velmora
