#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine

/// Wherever the shop's name stands. It follows what the player writes on the sign outside.
namespace Velmora {

/// The one on the front. `middle` is where its baseline would be if the letters had no size.
void AddShopSign(Engine::SceneObject& front, Engine::Vec3 middle, float yaw);
/// On a wall inside.
void AddShopName(Engine::SceneObject& room, Engine::Vec3 middle, float yaw);
/// For the sign on the front, with the screen that the store manager opens.
void AddSignEditor(Engine::Scene& scene);
void AddBillboard(Engine::Scene& scene, Engine::Vec3 place, float yaw);

}  // namespace Velmora
