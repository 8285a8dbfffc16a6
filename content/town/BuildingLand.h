#pragma once

#include <array>
#include <memory>

#include "engine/core/Math.h"

namespace Engine {
class Material;
class Scene;
class SceneObject;
class Template;
}  // namespace Engine
namespace Hollwick {
class BuildProgress;
}

namespace Velmora {

/// Plots to buy and to build a house on.
void AddBuildingLand(Engine::Scene& scene);
/// The see-through look of what is still to be built.
std::shared_ptr<Engine::Material> ConstructionHologram();
/// Two people who hammer where they stand.
const std::array<Engine::Template, 2>& StandingBuilders();
/// A ring that fills up over whatever is being built, and turns to the player.
Hollwick::BuildProgress& AddBuildProgress(Engine::SceneObject& site, Engine::Vec3 place);

}  // namespace Velmora
