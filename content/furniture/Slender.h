#pragma once

#include "engine/core/Bounds.h"

namespace Engine {
class Mesh;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// The bounds of the part of the mesh between two heights.
Engine::Bounds SliceOf(const Engine::Mesh& mesh, float from, float to);
/// Lets the player look past a slender thing where there is nothing of it. On the floor it keeps all of its room.
void FitSlender(Engine::SceneObject& object);
/// Its box keeps its lowest part. Above that each slice is as large as the mesh is there.
void FitSlices(Engine::SceneObject& object, const Engine::Mesh& mesh, int slices);
/// For things that are never moved: solid exactly like the model, down to the foot, where a sign is only a post.
void MakeSolidAsSeen(Engine::SceneObject& object, bool isObstacle = true);
/// People can step in, but nothing can be put there, and no car gets in.
void KeepFree(Engine::SceneObject& object, const Engine::Bounds& place);
/// The part of a tree above that height. It stops nobody, but a driver's view stays out of the leaves, and no wall can
/// be built through them.
Engine::SceneObject& AddCrown(Engine::SceneObject& tree, float above);
/// A driver's view comes from above everybody's head: things as high as that never get between him and his car.
void BlockCarCamera(Engine::SceneObject& object);
/// The same for awnings, and roofs over doors: whatever juts out of a wall.
void BlockCarCameraAtFront(Engine::SceneObject& front);

}  // namespace Velmora
