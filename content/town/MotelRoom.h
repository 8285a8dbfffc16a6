#pragma once

#include <memory>

#include "engine/core/Math.h"

namespace Engine {
class Material;
class SceneObject;
}  // namespace Engine
namespace Hollwick::Motel {
class Room;
class MotelRoomBuilding;
}  // namespace Hollwick::Motel

namespace Velmora {

/// One that can be entered, at a place in the world. Every second one has the same colour.
Hollwick::Motel::Room& AddMotelRoom(Engine::SceneObject& motel, int index, Engine::Vec3 place);
/// Closes a building at one end.
enum class MotelEnd { Left, Right };
void AddGable(Engine::SceneObject& building, MotelEnd end, Engine::Vec3 place, std::shared_ptr<Engine::Material> look);
/// The same for the row of rooms.
Engine::SceneObject& AddMotelEnd(Engine::SceneObject& motel, MotelEnd end, Engine::Vec3 place);
/// Where the next room grows.
Hollwick::Motel::MotelRoomBuilding& AddMotelSite(Engine::SceneObject& motel);

}  // namespace Velmora
