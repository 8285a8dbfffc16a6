#pragma once

#include "engine/core/Ref.h"
#include "engine/scene/Sequence.h"

namespace Engine {
class SceneObject;
class Template;
}  // namespace Engine

namespace Hollwick {

/// The thing disappears in a puff of smoke.
Engine::Sequence WaitAndPrint(Engine::Ref<Engine::SceneObject> thing, Engine::Ref<const Engine::Template> smokePrefab);

}  // namespace Hollwick
