/*
 * Builds the texts of a skill from its chain and its index there. Three farm chains are recognised
 * by their member pointer and follow their own patterns; for the others, the chain's name and the
 * index form all three keys.
 */
#include "legacy/Game/Skills/SkillTexts.h"

#include <array>
#include <string>

namespace Hollwick {

using Engine::Wording;

namespace {

Wording Farm(const std::string& entry) { return {"SkillTableFarm", entry}; }

// Each plant is looked up by itself, so id 1 joins the words for Redbeet, Radish and Carrot. From
// id 4 on the text is empty.
Wording Plants(std::size_t id) {
    static constexpr std::array<std::array<const char*, 3>, 4> Names{{{"Corn", "Sunflower", "Wheat"},
                                                                      {"Redbeet", "Radish", "Carrot"},
                                                                      {"Onion", "Garlic", "Potato"},
                                                                      {"Pumpkin", "Watermelon", "Cabbage"}}};
    if (id >= Names.size()) return {};
    const auto& [first, second, third] = Names[id];
    return Wording("PlantsTable", first) + " - " + Wording("PlantsTable", second) + " - " +
           Wording("PlantsTable", third);
}

}  // namespace

SkillTexts SkillTexts::Of(const SkillTree::Chain& chain, std::size_t id) {
    using Holder = SkillTree::SkillHolder;
    // Keys count from 0 but the numbers shown to the player from 1: id 2 gives "2" and " 3".
    const std::string name = chain.name, number = std::to_string(id), next = " " + std::to_string(id + 1);
    if (chain.skills == &Holder::farmAnimalSkill)
        return {Farm(name + number), Farm("FarmAnimalDesc"), Farm("FarmAnimalDescLong")};
    if (chain.skills == &Holder::farmAreaUpgradeSkill)
        return {Farm(name) + next, Farm("FarmAreaUpgradeDesc"), Farm("FarmAreaUpgradeDescLong")};
    if (chain.skills == &Holder::plantSkill) return {Farm("Plant") + next, Plants(id), Farm("PlantSkillDescLong")};
    // With id 1, a chain's name is followed by 1, Desc1 and DescLong1.
    return {{"SkillTable", name + number},
            {"SkillTable", name + "Desc" + number},
            {"SkillTable", name + "DescLong" + number}};
}

}  // namespace Hollwick
