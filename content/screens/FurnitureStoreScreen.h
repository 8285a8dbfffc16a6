#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Where furniture for houses and farms is bought.
void AddFurnitureStoreScreen(Engine::SceneObject& screen);

}  // namespace Velmora
