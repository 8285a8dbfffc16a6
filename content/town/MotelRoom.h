#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}
namespace Hollwick::Motel {
class Room;
class MotelRoomBuilding;
}  // namespace Hollwick::Motel

namespace Velmora {

/// One that can be entered, at a place in the world. Every second one has the same colour.
Hollwick::Motel::Room& AddMotelRoom(Engine::SceneObject& motel, int index, Engine::Vec3 place);
/// Closes the row at one end.
enum class MotelEnd { Left, Right };
Engine::SceneObject& AddMotelEnd(Engine::SceneObject& motel, MotelEnd end, Engine::Vec3 place);
/// Where the next room grows.
Hollwick::Motel::MotelRoomBuilding& AddMotelSite(Engine::SceneObject& motel);

}  // namespace Velmora
