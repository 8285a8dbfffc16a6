#pragma once

namespace Engine {
class Scene;
}
namespace Trekmont {
class BuildMaterialsDatabase;
class PlaceableDatabase;
}  // namespace Trekmont

namespace Velmora {

/// What cabins are put together from, and what goes into them.
void AddPieces(Trekmont::PlaceableDatabase& pieces, Trekmont::BuildMaterialsDatabase& materials);
/// A cabin that somebody began, with a roof over one half.
void AddStartedCabin(Engine::Scene& scene);

}  // namespace Velmora
