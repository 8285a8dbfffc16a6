#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

struct SpawnPointData;

/// A place where the player may appear.
class SpawnPoint : public Engine::Component {
public:
    /// For the very first start of a profile. There the player looks the way the point does, elsewhere anywhere.
    bool firstSpawnPoint = false;

    SpawnPointData GetSpawnPoint() const;
};

}  // namespace Trekmont
