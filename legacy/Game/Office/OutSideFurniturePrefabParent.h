#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {
class Door;
}

namespace Hollwick {

/// A set of things in front of the office, with a door of its own.
class OutSideFurniturePrefabParent : public Engine::Component {
public:
    Engine::Ref<Trekmont::Door> door;
};

}  // namespace Hollwick
