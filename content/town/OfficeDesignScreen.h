#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The screen on which the player designs his office, with the views of it. The office must have its room already.
void AddOfficeDesignScreen(Engine::SceneObject& office);

}  // namespace Velmora
