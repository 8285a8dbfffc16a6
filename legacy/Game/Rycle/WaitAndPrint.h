#pragma once

#include "engine/core/Ref.h"
#include "engine/scene/Sequence.h"

namespace Engine {
class SceneObject;
class Template;
}  // namespace Engine

namespace Hollwick {

/// Something goes up in smoke, and is gone.
Engine::Sequence WaitAndPrint(Engine::Ref<Engine::SceneObject> thing, Engine::Ref<const Engine::Template> smokePrefab);

}  // namespace Hollwick
