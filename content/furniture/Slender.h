#pragma once

#include "engine/core/Bounds.h"

namespace Engine {
class Mesh;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// What of the mesh is between two heights.
Engine::Bounds SliceOf(const Engine::Mesh& mesh, float from, float to);
/// One looks past a slender thing where nothing of it is. On the floor it keeps all of its room.
void FitSlender(Engine::SceneObject& object);
/// Its box keeps its lowest part. Above that each slice is as large as the mesh is there.
void FitSlices(Engine::SceneObject& object, const Engine::Mesh& mesh, int slices);
/// For what is never moved: exactly its own model, down to the foot, where a sign or a lamp is but a post.
void MakeSolidAsSeen(Engine::SceneObject& object, bool isObstacle = true);
/// One steps in, but puts nothing there, and no car gets in.
void KeepFree(Engine::SceneObject& object, const Engine::Bounds& place);
/// What a tree has above that height. Nobody is stopped by it, but no view goes and no wall is built through leaves.
Engine::SceneObject& AddCrown(Engine::SceneObject& tree, float above);
/// Whoever drives looks from above everybody's head: what is as high as that never comes between him and his car.
void KeepOutOfView(Engine::SceneObject& object);
/// The same for awnings, and roofs over doors: what juts out of a wall.
void KeepFrontOutOfView(Engine::SceneObject& front);

}  // namespace Velmora
