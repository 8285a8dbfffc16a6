#pragma once

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// What the wood gives to those who look around: apples, a friend's food, and mushrooms that are better left alone.
void AddFinds(Engine::Scene& scene, Engine::SceneObject& player);
/// Has something to eat for the player, once a day.
void MakeGenerous(Engine::SceneObject& person);
/// Buys what the player has to sell.
void MakeBuyer(Engine::SceneObject& person);
/// A torch for the first night, and spring shoes by the stones of the course.
void LeaveThings(Engine::Scene& scene);

}  // namespace Velmora
