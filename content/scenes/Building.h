#pragma once

#include <memory>
#include <string_view>

#include "content/parts/Facing.h"
#include "engine/core/Bounds.h"
#include "engine/render/RoomLight.h"

namespace Engine {
class Material;
class SceneObject;
}  // namespace Engine
namespace Velmora::Game {
class Doorway;
enum class BuildArea : int;
}  // namespace Velmora::Game

/// What rooms are put together from.
namespace Velmora {

inline constexpr float CeilingHeight = 3.15f, WallThickness = 0.2f;

Engine::SceneObject& AddSolid(Engine::SceneObject& parent, const char* name, int layer, Engine::Vec3 centre,
                              Engine::Vec3 size);

/// What people walk on and furniture can stand on, between two corners (x and z).
struct GroundPlan {
    Engine::Vec2 from{0}, to{0};
    Game::BuildArea area{};
    std::shared_ptr<Engine::Material> stain{};
    float rim = WallThickness;  // how far it reaches below the walls
};
void AddFloorAndCeiling(Engine::SceneObject& room, const GroundPlan& plan);

struct WallPlan {
    static constexpr float NoDoor = -1;
    /// Of the three metres of wall that have the opening in their middle.
    static constexpr float DoorPiece = 3, DoorWidth = 1.8f, DoorHeight = 2.2f;

    const char* name;       // of its own within the room
    Engine::Vec3 start{0};  // the right-hand end, for somebody who faces the wall
    float yaw = 0;
    float length = 1;
    float door = NoDoor;  // where its piece begins, from the start
    std::string_view model = "building/wall_solid";
    std::shared_ptr<Engine::Material> paint{};
};
void AddWall(Engine::SceneObject& room, const WallPlan& plan);

/// The opening in the middle of a wall.
Game::Doorway& AddDoorwayTrigger(Engine::SceneObject& parent, Engine::Vec3 middle, float yaw, float width);

/// Light for a room in a scene outdoors. Openings are in the wall at the object's z = 0, which faces forward.
void AddRoomLight(Engine::SceneObject& room, const Engine::Bounds& inside,
                  std::vector<Engine::RoomLight::Pane> openings = {});
void AddLamp(Engine::SceneObject& room, float x, float z);
/// The glow of a lamp that hangs there.
void AddHalo(Engine::SceneObject& parent, Engine::Vec3 lamp = {});
/// The light of a lamp while it is on, below the hook that it hangs from.
void AddLampLight(Engine::SceneObject& lamp);
/// Whatever is put into it is there from dusk until the next morning.
Engine::SceneObject& AddNightOnly(Engine::SceneObject& parent, Engine::Vec3 place = {});
void AddEveningLight(Engine::SceneObject& parent, Engine::Vec3 place);

}  // namespace Velmora
