#pragma once

#include <initializer_list>

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// A board on its post, for something that is on offer. It says one of these in the player's language: "sale",
/// "rent", "sold" or "soon".
Engine::SceneObject& AddSaleBoard(Engine::SceneObject& parent, Engine::Vec3 place, float yaw,
                                  std::initializer_list<const char*> prints = {"sale"});

}  // namespace Velmora
