#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Where a worker stands if he has nothing to do and no chair is free.
class CustomerPoint : public Engine::Component {
public:
    Engine::Ref<const Engine::Component> worker;  // he stands there, or is on the way

    bool IsFull() const { return static_cast<bool>(worker); }
};

}  // namespace Velmora::Game
