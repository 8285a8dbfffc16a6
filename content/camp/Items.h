#pragma once

#include <string>
#include <vector>

namespace Engine {
class SceneObject;
class Template;
}  // namespace Engine

namespace Velmora::Items {

/// The ids of the properties that items can have.
enum Property : int {
    Durability = 1,
    Fuel,
    CookedAmount,
    CookedOutput,
    Hunger,
    Thirst,
    Health,
    Sight,
    Magazine,
    Ammo,
    FireMode
};

/// Makes the items of assets/data/items.json known, and how each of them looks on the ground. The scene must have its
/// settings already.
void FillDatabase();

int IdOf(const std::string& item);
/// What a weapon is loaded with.
int RoundsOf(const std::string& weapon);
/// The pickup of an item that has a look of its own.
const Engine::Template& PickupOf(const std::string& item);
/// Puts some of them there from the start.
void Lay(Engine::SceneObject& object, const std::string& item, int count = 1);

/// How an item looks when it is worn: a part of the people's models, and its cloth.
struct Garment {
    int item = 0;
    std::string part, main, second;
};
std::vector<Garment> Garments();

/// For items without a look of their own, and for several at once.
extern const Engine::Template Sack;

}  // namespace Velmora::Items
