#pragma once

namespace Engine {
class SceneObject;
}
namespace Velmora::Game {
class OfficeSignCustomizeController;
}

namespace Velmora {

/// The panel below the sign while the player changes it.
void AddSignScreen(Engine::SceneObject& parent, Game::OfficeSignCustomizeController& editor);

}  // namespace Velmora
