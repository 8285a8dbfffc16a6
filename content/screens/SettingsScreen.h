#pragma once

namespace Engine {
class SceneObject;
}
namespace Trekmont::UISystem {
class PanelUI;
}

namespace Velmora {

/// The player's settings, on a canvas of ScreenParts; hidden until it is shown.
Trekmont::UISystem::PanelUI& AddSettingsScreen(Engine::SceneObject& canvas);

}  // namespace Velmora
