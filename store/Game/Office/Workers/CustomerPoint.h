#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Where a worker stands who has nothing to do and found no chair.
class CustomerPoint : public Engine::Component {
public:
    bool isFull = false;  // somebody stands there, or is on the way
};

}  // namespace Velmora::Game
