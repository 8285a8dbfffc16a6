/*
 * Tells which skills the player has learnt and sells him the next one of a chain for skill points.
 * Points and skills live in the profile, one list for each chain, reached through a member
 * pointer. When enabled and after each load, the lists are filled up from the authored ones, so
 * that every skill on offer has an entry.
 */
#include "legacy/Game/Skills/SkillTree.h"

#include <algorithm>
#include <string>

#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Player/PlayerStatsManager.h"
#include "legacy/Game/Skills/SkillTexts.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::Game::PlayerDatabase;

int SkillTree::Points() { return PlayerDatabase::Instance()->skillPoint; }

const std::vector<SkillTree::Skill>& SkillTree::SkillsOf(const Chain& chain) {
    return PlayerDatabase::Instance()->skillHolder.*chain.skills;
}

// An id past the end of the list counts as not learnt.
bool SkillTree::Has(Skills skills, std::size_t id) {
    const auto& learnt = PlayerDatabase::Instance()->skillHolder.*skills;
    return id < learnt.size() && learnt[id].isUnlocked;
}

Engine::Wording SkillTree::Missing(Skills skills, std::size_t id) {
    // The skills must belong to one of the Chains, since the search result is used directly.
    const auto name = SkillTexts::Of(*std::ranges::find(Chains, skills, &Chain::skills), id).name;
    return {"MessageDisplayerTable", "Message9", {name}};
}

bool SkillTree::MayUse(Skills skills, std::size_t id) {
    if (Has(skills, id)) return true;
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(Missing(skills, id), true);
    return false;
}

bool SkillTree::IsNext(const Chain& chain, std::size_t id) {
    const auto& skills = SkillsOf(chain);
    // The first locked skill is the next one: with ids 0 and 1 learnt, only id 2 passes. When all
    // are learnt the search yields the size, which the second condition refuses.
    const auto learnt = std::ranges::find(skills, false, &Skill::isUnlocked) - skills.begin();
    return id == static_cast<std::size_t>(learnt) && id < skills.size();
}

bool SkillTree::Unlock(const Chain& chain, std::size_t id) {
    auto& profile = *PlayerDatabase::Instance();
    // Both refusals come before the first change, so a failed attempt costs no points. A skill
    // that costs exactly what he has can be bought.
    if (!IsNext(chain, id)) return false;
    auto& skill = (profile.skillHolder.*chain.skills)[id];
    if (profile.skillPoint < skill.xp) return false;
    profile.skillPoint -= skill.xp;
    skill.isUnlocked = true;
    if (auto* levels = Trekmont::LevelManager::Instance()) levels->NotePurchase();
    if (chain.skills == &SkillHolder::farmAreaUpgradeSkill) Velmora::EventManager::OnFarmAreaLevelSkillUnlock();
    Velmora::GAZumo::SendEvent("SkillUnlocked" + std::string(chain.name) + std::to_string(id));
    return true;
}

void SkillTree::AddNewSkillPoint(SkillPointType type) {
    // The action is counted even if the settings give no experience for it.
    if (PlayerStatsManager::Instance) PlayerStatsManager::Instance->Count(type);
    const auto& values = GameSettings::Instance->skillPointExperience;
    const auto found = std::ranges::find(values, type, &SkillPointValues::type);
    if (found != values.end()) PlayerDatabase::AddNewSkillPoint(found->addSkillPointValue);
}

void SkillTree::OnEnable() {
    // A load replaces the profile's values, so the lists have to be completed again.
    WhileEnabled(Velmora::EventManager::OnPlayerDatabaseLoad, this, &SkillTree::Complete);
    Complete();
}

void SkillTree::Complete() {
    auto& profile = *PlayerDatabase::Instance();
    // This is asked before the loop, which changes the holder in question.
    if (!profile.skillHolder.IsUsed()) profile.skillPoint += firstPoints;
    for (const auto& chain : Chains) {
        auto& skills = profile.skillHolder.*chain.skills;
        const auto& all = authored.*chain.skills;
        // With 3 saved and 5 authored skills, only those with index 3 and 4 are appended. Saved
        // ones keep their state, and a longer saved list isn't cut.
        if (skills.size() < all.size()) {
            skills.insert(skills.end(), all.begin() + static_cast<std::ptrdiff_t>(skills.size()), all.end());
        }
    }
}

}  // namespace Hollwick
