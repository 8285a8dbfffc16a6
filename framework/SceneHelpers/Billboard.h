#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Turns its face to the eye, and stays upright: flames, far trees. Boards with text stand parallel to the picture
/// instead (CanvasLookAtCamera).
class Billboard : public Engine::Component {
public:
    void OnLateFrame() override;
};

}  // namespace Trekmont
