#pragma once

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine
namespace Velmora::Game::ProductPaint {
class PaintingHand;
}

namespace Velmora {

/// Where the player paints clothes and bags: a room of its own, far below the shop, and its screen.
void AddStudio(Engine::Scene& scene);
/// The screen alone. Returns the hand that paints, which lies below its tools.
Game::ProductPaint::PaintingHand& AddStudioScreen(Engine::SceneObject& parent);

}  // namespace Velmora
