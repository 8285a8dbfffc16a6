#pragma once

namespace Trekmont::Surfaces {
class SurfaceManager;
}

namespace Velmora {

/// What is heard and flies off where surfaces are hit by blades and shots.
void AddHitEffects(Trekmont::Surfaces::SurfaceManager& manager);

}  // namespace Velmora
