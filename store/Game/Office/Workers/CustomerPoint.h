#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Where a worker stands who has nothing to do and found no chair.
class CustomerPoint : public Engine::Component {
public:
    Engine::Ref<const Engine::Component> worker;  // he stands there, or is on the way

    bool IsFull() const { return static_cast<bool>(worker); }
};

}  // namespace Velmora::Game
