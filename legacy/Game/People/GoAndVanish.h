#pragma once

#include "engine/core/Ref.h"
#include "engine/scene/Sequence.h"

namespace Engine {
class SceneObject;
}

namespace Hollwick {

/// Sends somebody away for good. Should no way lead there, he isn't seen for long either.
Engine::Sequence GoAndVanish(Engine::Ref<Engine::SceneObject> person, Engine::Ref<Engine::SceneObject> exit);

}  // namespace Hollwick
