#pragma once

#include "engine/physics/Layers.h"
#include "engine/scene/Component.h"

namespace Velmora::Game {

/// An inactive box below a placeable that must touch something, such as the wall behind a picture.
class PlaceableColliders : public Engine::Component {
public:
    Engine::LayerMask touches = Engine::AllLayers;
    bool orStand = false;  // a stand counts too, whatever its layer

    /// Tests again each time, since the player may place things that are still moving.
    bool HasTrigger() const;
};

}  // namespace Velmora::Game
