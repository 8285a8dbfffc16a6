#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "store/Game/PlaceableController/PlaceableAreaPropertyData.h"
#include "store/ScriptableObjects/Products/ProductsLocation.h"

namespace Engine {
class SceneObject;
}
namespace Velmora::Game {
class PlaceableAreaController;
class PlaceableInteractInfo;
}  // namespace Velmora::Game

/// What displays are made of.
namespace Velmora {

/// Where people stand to look at the furniture, or reach for what is on it; seen from the furniture.
std::vector<Engine::Ref<Engine::SceneObject>> AddStandingPoints(Engine::SceneObject& object,
                                                                const std::vector<Engine::Vec3>& places);
std::vector<Engine::Ref<Engine::SceneObject>> StandingPointsOf(const Engine::SceneObject& object);
/// Makes the furniture a display. Shoppers stand at `stands`, seen from the furniture.
Game::PlaceableAreaController& MakeDisplay(Engine::SceneObject& object, Game::PlaceableAreaPropertyData properties,
                                           const std::vector<Engine::Vec3>& stands);

struct SlotRecipe {
    Engine::Vec3 place{0};  // of the lowest product
    int capacity = 1;
    Engine::Vec3 step{0, 0.04f, 0};  // from one product to the next; piles adapt to what lies on them
    /// The box that the player aims at, seen from the place.
    Engine::Vec3 reachSize{0.2f};
    Engine::Vec3 reachCentre{0};
    Game::ProductsLocation location = Game::ProductsLocation::None;
    bool hasPose = false;
};
/// A slot in which products lie, with everything the player can do there.
Game::PlaceableInteractInfo& AddSlot(Game::PlaceableAreaController& display, const SlotRecipe& recipe);
/// A label beside the slot, seen from the slot's place.
void AddSign(Game::PlaceableInteractInfo& slot, Engine::Vec3 place, float yaw = 0);
/// Where the two shoes of the first pair stand, seen from their box.
void AddShoePoints(Game::PlaceableInteractInfo& slot, Engine::Vec3 left, float leftYaw, Engine::Vec3 right,
                   float rightYaw);

}  // namespace Velmora
