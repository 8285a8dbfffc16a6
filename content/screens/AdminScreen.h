#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The command line and the frame counter, for administrators.
void AddAdminScreen(Engine::SceneObject& screen);

}  // namespace Velmora
