#pragma once

namespace Trekmont::Surfaces {

enum class SurfaceEffects : int {
    SoftFootstep = 0,
    HardFootstep = 1,
    FallImpact = 2,
    BulletHit = 3,
    Slash = 4,
    Stab = 5,
    Hit = 6,  // for no surface in particular
};

}  // namespace Trekmont::Surfaces
