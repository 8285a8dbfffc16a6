#pragma once

#include "engine/scene/Component.h"
#include "store/Game/Buildable/BuildArea.h"

namespace Velmora::Game {

/// Marks what furniture can be put on. It belongs on the collider's object.
class BuildableGround : public Engine::Component {
public:
    BuildArea buildArea = BuildArea::All;
    bool snapToThisPivot = false;  // room for one thing, which stands as this object does
};

}  // namespace Velmora::Game
