#pragma once

#include <array>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"
#include "legacy/Game/Skills/SkillPointValues.h"
#include "store/Managers/Profile/SkillHolder.h"

namespace Hollwick {

/// The skills that the player has learnt, and what others cost. The skills of a chain are learnt in order.
class SkillTree : public Engine::Component {
public:
    using Skill = Velmora::Game::Skill;
    using SkillHolder = Velmora::Game::SkillHolder;
    /// One of the profile's lists, such as &SkillHolder::bankSkill.
    using Skills = std::vector<Skill> SkillHolder::*;
    struct Chain {
        const char* name;  // begins the names of its texts
        const char* icon;
        Skills skills;
    };
    static constexpr std::size_t FirstOfFarm = 7;  // these have a page of their own
    static constexpr std::array<Chain, 10> Chains{{{"Pet", "animal", &SkillHolder::petSkill},
                                                   {"Land", "plot", &SkillHolder::landSkill},
                                                   {"OfficeWorker", "staff", &SkillHolder::officeWorkerSkill},
                                                   {"Bank", "bank", &SkillHolder::bankSkill},
                                                   {"Lawyer", "scales", &SkillHolder::lawyerSkill},
                                                   {"Casino", "buoy", &SkillHolder::casinoSkill},
                                                   {"Newspaper", "news", &SkillHolder::newsPaperSkill},
                                                   {"FarmAnimal", "animal", &SkillHolder::farmAnimalSkill},
                                                   {"FarmAreaUpgrade", "plot", &SkillHolder::farmAreaUpgradeSkill},
                                                   {"PlantSkill", "sprout", &SkillHolder::plantSkill}}};
    /// The skills of a new game; older games get those that they lack.
    SkillHolder authored;
    int firstPoints = 0;

    static int Points();
    static const std::vector<Skill>& SkillsOf(const Chain& chain);
    static bool Has(Skills skills, std::size_t id = 0);
    /// A message with the name of the missing skill.
    static Engine::Wording Missing(Skills skills, std::size_t id = 0);
    /// Whether he has the skill; if not, a message tells him.
    static bool MayUse(Skills skills, std::size_t id = 0);

    /// Whether all skills before it have been learnt.
    static bool IsNext(const Chain& chain, std::size_t id);
    static bool Unlock(const Chain& chain, std::size_t id);
    static void AddNewSkillPoint(SkillPointType type);

    void OnEnable() override;

private:
    void Complete();
};

}  // namespace Hollwick
