#pragma once

#include <string>

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// An empty canvas at that height of a figure, which faces the player. It shows what is put below its object.
Engine::SceneObject& AddSign(Engine::SceneObject& figure, std::string name, float height, Engine::Vec2 size);

}  // namespace Velmora
