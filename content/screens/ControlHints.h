#pragma once

#include <vector>

#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What can be done with the things in the pack, while it is open. Meanwhile the keys for walking make way.
void AddControlHints(Engine::SceneObject& pack, std::vector<Engine::Ref<Engine::SceneObject>> walking);

}  // namespace Velmora
