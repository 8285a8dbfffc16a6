#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Where the town's furniture is bought.
void AddFurnitureStoreScreen(Engine::SceneObject& screen);

}  // namespace Velmora
