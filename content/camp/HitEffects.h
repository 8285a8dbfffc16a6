#pragma once

namespace Trekmont::Surfaces {
class SurfaceManager;
}

namespace Velmora {

/// The sounds and flying bits where blades and shots hit surfaces.
void AddHitEffects(Trekmont::Surfaces::SurfaceManager& manager);

}  // namespace Velmora
