#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Belongs beside a button in the corner that Escape presses, and makes room for the key written on it.
class ShiftsForEscapeKey : public Engine::Component {
public:
    void OnLateFrame() override;

private:
    float moved = 0;
};

}  // namespace Velmora
