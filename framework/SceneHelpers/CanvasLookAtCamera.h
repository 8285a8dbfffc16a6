#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Keeps a board in the world readable: it always stands upright and faces the view.
class CanvasLookAtCamera : public Engine::Component {
public:
    static void Turn(Engine::SceneObject& board);

    void OnLateFrame() override { Turn(Owner()); }
};

}  // namespace Trekmont
