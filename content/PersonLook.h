#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

int PersonLookCount();
/// Gives the object a body with that look, clothes and all, and an Animator to move it.
void AddPerson(Engine::SceneObject& object, int look);

}  // namespace Velmora
