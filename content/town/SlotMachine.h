#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// One of the slot machines with its screen, on an object that stands where it does.
void MakeSlotMachine(Engine::SceneObject& machine, const char* colour);

}  // namespace Velmora
