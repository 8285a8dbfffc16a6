#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What the player sees of the weapon in his hands: its rounds, how far a bow is drawn, and the view through a scope.
void AddWeaponHud(Engine::SceneObject& page, Engine::SceneObject& controls);

}  // namespace Velmora
