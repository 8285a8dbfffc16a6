#pragma once

#include "engine/core/Ref.h"
#include "engine/scene/Sequence.h"

namespace Engine {
class SceneObject;
}

namespace Hollwick {

/// Sends somebody away for good. Should no way lead there, he isn't seen for long either.
Engine::Sequence GoAndVanish(Engine::Ref<Engine::SceneObject> person, Engine::Ref<Engine::SceneObject> exit);
/// The same for who lives there: from before the house he goes up the steps and in at the door.
Engine::Sequence GoInAndVanish(Engine::Ref<Engine::SceneObject> person, Engine::Ref<Engine::SceneObject> before,
                               Engine::Ref<Engine::SceneObject> doorway);

}  // namespace Hollwick
