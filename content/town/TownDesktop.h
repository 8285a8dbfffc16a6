#pragma once

namespace Engine {
class SceneObject;
}
namespace Hollwick {
class ComputerUISystemManager;
}

namespace Velmora {

struct DesktopLook;

/// The town's applications, on a desktop of that look. Returns the place for the windows of further ones.
Engine::SceneObject& AddTownDesktop(Engine::SceneObject& canvas, Engine::SceneObject& page,
                                    Hollwick::ComputerUISystemManager& computer, const DesktopLook& look);

/// New letters, money, and the first letter of the player's name.
void AddOwner(Engine::SceneObject& row);

}  // namespace Velmora
