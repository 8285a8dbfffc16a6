#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// For scenes with people who talk.
void AddTalkScreen(Engine::SceneObject& screen);

}  // namespace Velmora
