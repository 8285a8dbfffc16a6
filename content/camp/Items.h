#pragma once

#include <string>

namespace Engine {
class Scene;
class SceneObject;
class Template;
}  // namespace Engine

namespace Velmora::Items {

/// The numbers of what single items can have.
enum Property : int { Durability = 1, Fuel, CookedAmount, CookedOutput, Hunger, Thirst, Health };

/// Makes the items of assets/data/items.json known, and how each of them looks on the ground.
void AddDatabase(Engine::Scene& scene);

int IdOf(const std::string& item);
/// Lets some of them lie there from the start.
void Lay(Engine::SceneObject& object, const std::string& item, int count = 1);

/// For what has no look of its own, and for several at once.
extern const Engine::Template Sack;

}  // namespace Velmora::Items
