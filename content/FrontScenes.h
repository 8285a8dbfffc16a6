#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// What lives for the whole run. Every scene that a run can start in has it; the first one stays.
void AddLevelFlow(Engine::Scene& scene);

void BuildSplash(Engine::Scene& scene);
void BuildMainMenu(Engine::Scene& scene);

}  // namespace Velmora
