#pragma once

#include "engine/scene/Component.h"
#include "store/Game/Buildable/BuildArea.h"

namespace Velmora::Game {

/// Marks a surface that furniture can be put on. It belongs on the collider's object.
class BuildableGround : public Engine::Component {
public:
    BuildArea buildArea = BuildArea::All;
    bool snapToThisPivot = false;  // has room for one thing, which takes this object's place and rotation
};

}  // namespace Velmora::Game
