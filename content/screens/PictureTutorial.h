#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Two pictures and a few words about something that the player meets for the first time.
void AddPictureTutorial(Engine::SceneObject& screen);

}  // namespace Velmora
