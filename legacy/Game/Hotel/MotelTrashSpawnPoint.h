#pragma once

#include "engine/scene/Component.h"

namespace Hollwick::Motel {

/// A place where guests drop things.
class MotelTrashSpawnPoint : public Engine::Component {
public:
    bool hasTrash = false;
};

}  // namespace Hollwick::Motel
