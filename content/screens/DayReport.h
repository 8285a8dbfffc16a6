#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The evening's report, and the button that offers it.
void AddReport(Engine::SceneObject& hud);

}  // namespace Velmora
