#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The player's office as a house that can be walked into, with its light, its door and all that its owner chooses.
/// Local places are seen from the middle of the front; z leads to the street.
void AddOfficeRoom(Engine::SceneObject& office);

}  // namespace Velmora
