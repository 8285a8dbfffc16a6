#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Stands to the left of a button that Escape presses, and makes room for the key that is written on it.
class BesideEscape : public Engine::Component {
public:
    void OnLateFrame() override;

private:
    float moved = 0;
};

}  // namespace Velmora
