#pragma once

#include "engine/core/Math.h"

namespace Trekmont {

/// Where the player appears.
struct SpawnPointData {
    Engine::Vec3 Position{0};
    Engine::Quat Rotation = Engine::NoRotation;

    /// As good as the same place: less than a third of a metre and a tenth of a degree apart.
    bool operator==(const SpawnPointData& other) const;
    /// Nobody chose a place.
    bool IsDefault() const { return *this == SpawnPointData{}; }
};

}  // namespace Trekmont
