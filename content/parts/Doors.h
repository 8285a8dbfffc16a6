#pragma once

namespace Engine {
class SceneObject;
}
namespace Trekmont {
class Door;
}

namespace Velmora {

/// Hangs a leaf, which has its model and its collider already. Closed. The second leaf is none for most.
Trekmont::Door& MakeDoor(Engine::SceneObject& leaf, Engine::SceneObject* secondLeaf = nullptr);
/// For a door that may stand open across a pavement: it can still be used there, but stops nobody.
void LetPassWhenOpen(Trekmont::Door& door);
/// Stays shut at night.
void MakeStoreDoor(Engine::SceneObject& leaf);

}  // namespace Velmora
