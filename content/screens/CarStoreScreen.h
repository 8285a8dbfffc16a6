/*
 * Lets a caller put the car store's screen onto an object.
 */
#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

void AddCarStoreScreen(Engine::SceneObject& screen);

}  // namespace Velmora
