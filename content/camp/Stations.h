#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What can be done with the things of the camp. The object has its model and its collider already.
/// `lid` opens with it.
void MakeCrate(Engine::SceneObject& object, Engine::SceneObject& lid);
void MakeWorkbench(Engine::SceneObject& object);
void MakeRepairBench(Engine::SceneObject& object);
void MakeSellTable(Engine::SceneObject& object);
/// `flames` are there while it burns; `wood` chars, and `glow` lights and sounds.
void MakeCampfire(Engine::SceneObject& object, Engine::SceneObject& flames, Engine::SceneObject& wood,
                  Engine::SceneObject& glow);
/// With its flame. Burns until somebody puts it out.
void MakeTorch(Engine::SceneObject& object);
/// The light of a fire.
void AddFlicker(Engine::SceneObject& object, float intensity, float range);
void MakeSleepingBag(Engine::SceneObject& object);

}  // namespace Velmora
