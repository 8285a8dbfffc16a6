#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Math.h"
#include "engine/text/Wording.h"

namespace Engine {
class Material;
class SceneObject;
}  // namespace Engine

namespace Velmora {
namespace TownPlan {
struct Lot;
}

/// A house of the town: a ground floor, up to two storeys and a roof, 5 m wide and 6 m deep, put together from the
/// parts of one kit ("shop", "flowers", "gable").
struct HousePlan {
    static constexpr float Wide = 5, Deep = 6;

    std::vector<std::string> parts;  // from the ground up
    std::string wall = "#F0DDBB", wood = "accent";
    std::string board = "";         // the picture of a shop's name; empty: no shop
    std::string window = "";        // what lies in it: "window_books"
    std::string awning = "";        // its main colour
    Engine::Wording servedBy = {};  // the person who serves in front of the door, which stays shut
    std::string letters = "cream";  // the colour of the board's

    /// One of sixty that differ; the same number is always the same house.
    static HousePlan Numbered(int number);
};

/// Only the visible parts. Returns its height.
float AddHouseModels(Engine::SceneObject& house, const HousePlan& plan);
/// The garden behind it and the fence to its neighbour; the next number's is another one. The last of a row has a fence
/// on its other side as well.
void AddYard(Engine::SceneObject& house, const HousePlan& plan, int number, bool isLast = false);
/// Windows and what climbs between them, on the side wall of any building. `foot` is the middle of its foot.
void AddSideWall(Engine::SceneObject& building, Engine::Vec3 foot, int storeys,
                 const std::shared_ptr<Engine::Material>& look);
/// The same twice, on a building's back wall.
void AddBackWall(Engine::SceneObject& building, float back, float wide, int storeys,
                 const std::shared_ptr<Engine::Material>& look);
/// The same where the house is the first or the last of its row.
void AddEndWall(Engine::SceneObject& house, const HousePlan& plan, const TownPlan::Lot& row);
/// With the middle of its front at `place`. It is solid as long as its ground floor, the first child, is there.
Engine::SceneObject& AddHouse(Engine::SceneObject& parent, const HousePlan& plan, Engine::Vec3 place, float yaw);
/// For a house that is added later: people learn to walk around it.
void AddHouseObstacle(Engine::SceneObject& house);

}  // namespace Velmora
