/*
 * Sets up the skills as chains with their costs, and a scene object that carries them.
 * AddSkillTree() fills the authored skills of its new tree through FillSkills(), which replaces
 * whatever the chains of a holder contained.
 */
#include "content/town/Skills.h"

#include "engine/scene/Scenes.h"
#include "legacy/Game/Skills/SkillTree.h"

namespace Velmora {
namespace {

/// Skills that cost nothing are everybody's from the start.
std::vector<Game::Skill> MakeChain(std::initializer_list<int> costs) {
    // The place in the list becomes the ID: {0, 40, 80} gives skill 0, already unlocked, then 1
    // for 40 and 2 for 80. Putting a cost in the middle renumbers those after it.
    std::vector<Game::Skill> chain;
    for (const int cost : costs) {
        auto& skill = chain.emplace_back();
        skill.ID = static_cast<int>(chain.size()) - 1;
        skill.xp = cost;
        skill.isUnlocked = cost == 0;
    }
    return chain;
}

}  // namespace

void FillSkills(Game::SkillHolder& skills) {
    skills.petSkill = MakeChain({20});
    skills.landSkill = MakeChain({0});
    skills.officeWorkerSkill = MakeChain({0, 40, 80});
    skills.bankSkill = MakeChain({0, 40, 80});
    skills.lawyerSkill = MakeChain({30});
    skills.casinoSkill = MakeChain({50});
    skills.newsPaperSkill = MakeChain({0});
    skills.farmAnimalSkill = MakeChain({20, 40, 60});
    skills.farmAreaUpgradeSkill = MakeChain({30, 50, 80});
    skills.plantSkill = MakeChain({10, 20, 30});
}

void AddSkillTree(Engine::Scene& scene) {
    auto& tree = scene.Add("skill tree").Add<Hollwick::SkillTree>();
    tree.firstPoints = 60;
    FillSkills(tree.authored);
}

}  // namespace Velmora
