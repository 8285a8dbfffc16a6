#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
class Template;
}  // namespace Engine
namespace Velmora::Game {
class MetalBasket;
}

/// What goods come in, and what they leave in.
namespace Velmora::Boxes {

/// Closed; CardboardOpener::furnitureSpecialId tells what is inside.
extern const Engine::Template FurnitureBox;
/// Open, for the goods of one pack.
extern const Engine::Template CargoBox;

/// The register's shopping bags, one for each model that the player can design. Hidden until it is activated.
Game::MetalBasket& AddMetalBasket(Engine::SceneObject& counter, Engine::Vec3 place);

}  // namespace Velmora::Boxes
