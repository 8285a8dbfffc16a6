#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Keeps an upright sign turned to whoever looks at it.
class FacesCamera : public Engine::Component {
public:
    void OnLateFrame() override;
};

}  // namespace Velmora
