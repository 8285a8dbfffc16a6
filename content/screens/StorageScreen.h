#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What lies in a storage, at home or in a car.
void AddStorageScreen(Engine::SceneObject& screen);

}  // namespace Velmora
