#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The contents of a storage, at home or in a car.
void AddStorageScreen(Engine::SceneObject& screen);

}  // namespace Velmora
