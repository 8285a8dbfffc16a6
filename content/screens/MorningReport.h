#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What yesterday brought, told in the town every morning.
void AddMorningReport(Engine::SceneObject& screen);

}  // namespace Velmora
