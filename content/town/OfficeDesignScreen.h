#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// On which the player designs his office, with the views of it. The office has its room already.
void AddOfficeDesignScreen(Engine::SceneObject& office);

}  // namespace Velmora
