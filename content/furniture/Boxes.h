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

/// Closed; CardboardOpener::furnitureSpecialId says what is inside.
extern const Engine::Template FurnitureBox;
/// Open, for the goods of one pack.
extern const Engine::Template CargoBox;
inline constexpr Engine::Vec3 CargoBoxSize{0.8f, 0.38f, 0.7f};

/// Shopping bags, one for each model that the player can design.
Game::MetalBasket& AddMetalBasket(Engine::SceneObject& parent);

}  // namespace Velmora::Boxes
