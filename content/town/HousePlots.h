#pragma once

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine
namespace Hollwick {
class HouseOwnerSpawnPoint;
}

namespace Velmora {

/// The houses that can be bought and let, with the lawyer and everybody who comes because of them.
void AddHousePlots(Engine::Scene& scene);
/// What the player has had built on his land: a house like the others.
Hollwick::HouseOwnerSpawnPoint& AddBuiltHouse(Engine::SceneObject& land, int houseNo, int model);
/// Called once, when it is finished. From then on the houses' own records know whose it is.
void SaveBuildedHouseData(int houseNo, int paid);

}  // namespace Velmora
