#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What can be done at a thing of the camp. The object has its model and its collider already.
void MakeCrate(Engine::SceneObject& object);
void MakeWorkbench(Engine::SceneObject& object);
void MakeRepairBench(Engine::SceneObject& object);
void MakeSellTable(Engine::SceneObject& object);
/// `flames` show while it burns, and everything below them.
void MakeCampfire(Engine::SceneObject& object, Engine::SceneObject& flames);
void MakeTorch(Engine::SceneObject& object, Engine::SceneObject& flames);
/// One leaf, closed.
void MakeDoor(Engine::SceneObject& object);
inline constexpr int BeltSize = 6;
/// A backpack, a belt, clothes, and what goes with them.
void AddBags(Engine::SceneObject& player);

}  // namespace Velmora
