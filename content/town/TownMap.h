#pragma once

#include <string>
#include <string_view>

#include "engine/text/Wording.h"

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// The town's map, the round piece of it in the corner of the view, and the sign over the player's goal.
void AddTownMap(Engine::SceneObject& screen);
/// The places that everybody knows.
void AddMapPlaces(Engine::Scene& scene);
void MarkOnMap(Engine::SceneObject& object, Engine::Wording name, std::string icon, std::string_view colour);

}  // namespace Velmora
