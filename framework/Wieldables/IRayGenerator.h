#pragma once

#include "engine/core/Math.h"

namespace Engine {
struct Ray;
}

namespace Trekmont::WieldableSystem {

/// Where a held item points.
class IRayGenerator {
public:
    virtual ~IRayGenerator() = default;
    /// Strays at random within the spread; the offset is in the item's own space.
    virtual Engine::Ray GenerateRay(float raySpreadMod, Engine::Vec3 localOffset) = 0;
    /// In degrees.
    virtual float GetRaySpread() const = 0;
};

}  // namespace Trekmont::WieldableSystem
