#pragma once

#include "engine/core/Ref.h"
#include "engine/scene/Sequence.h"

namespace Engine {
class SceneObject;
}

namespace Hollwick {

/// Sends somebody away for good. While the player watches him, he goes on along the street. If he can't get there, he
/// disappears after a while anyway.
Engine::Sequence GoAndVanish(Engine::Ref<Engine::SceneObject> person, Engine::Ref<Engine::SceneObject> exit);
/// The same for residents: from the front of the house he goes up the steps and in at the door.
Engine::Sequence GoInAndVanish(Engine::Ref<Engine::SceneObject> person, Engine::Ref<Engine::SceneObject> before,
                               Engine::Ref<Engine::SceneObject> doorway);

}  // namespace Hollwick
