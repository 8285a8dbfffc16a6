#pragma once

namespace Engine {
class Scene;
}
namespace Velmora::Game {
class SkillHolder;
}

namespace Velmora {

/// What can be learnt in the town, and what it costs.
void FillSkills(Game::SkillHolder& skills);
void AddSkillTree(Engine::Scene& scene);

}  // namespace Velmora
