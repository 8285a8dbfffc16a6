#pragma once

namespace Engine {
class SceneObject;
}
namespace Trekmont::UISystem {
class PanelUI;
}

namespace Velmora {

/// The player's clothes, and a picture of him in them. `screen` also holds the model that is photographed.
Trekmont::UISystem::PanelUI& AddCharacterPanel(Engine::SceneObject& place, Engine::SceneObject& screen);

}  // namespace Velmora
