#pragma once

#include "engine/physics/Layers.h"
#include "engine/scene/Component.h"

namespace Velmora::Game {

/// A box below a placeable, switched off, that must touch something: the wall behind a picture.
class PlaceableColliders : public Engine::Component {
public:
    Engine::LayerMask touches = Engine::AllLayers;
    bool orStand = false;  // furniture made to carry others counts, too, on whatever layer

    /// Looks anew each time, as quick fingers place things that are still on their way.
    bool HasTrigger() const;
};

}  // namespace Velmora::Game
