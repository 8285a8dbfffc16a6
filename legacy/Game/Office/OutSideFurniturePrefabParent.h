#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {
class Door;
}

namespace Hollwick {

/// What stands before the office; its door comes with it.
class OutSideFurniturePrefabParent : public Engine::Component {
public:
    Engine::Ref<Trekmont::Door> door;
};

}  // namespace Hollwick
