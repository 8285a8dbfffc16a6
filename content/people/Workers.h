#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The staff's recipes; `look` is a number of PersonLook.
void BuildCashier(Engine::SceneObject& object, int look);
void BuildStocker(Engine::SceneObject& object, int look);
void BuildStorageWorker(Engine::SceneObject& object, int look);

}  // namespace Velmora
