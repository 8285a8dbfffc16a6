#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Keeps a board in the world readable: it always stands upright and faces the view.
class CanvasLookAtCamera : public Engine::Component {
public:
    static constexpr int WakePriority = 10;  // and with it the late frame: after the view has turned

    void OnLateFrame() override;
};

}  // namespace Trekmont
