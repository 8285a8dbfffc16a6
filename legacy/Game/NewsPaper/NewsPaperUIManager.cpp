/*
 * Prints the texts at full strength if the first entry of the newspaper skill is unlocked; if it
 * isn't, or there is no entry, their alpha is 10 of 255.
 */
#include "legacy/Game/NewsPaper/NewsPaperUIManager.h"

#include "engine/ui/Label.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

void NewsPaperUIManager::OnStart() { GetNewsPaper(*Velmora::Game::PlayerDatabase::Instance()); }

void NewsPaperUIManager::GetNewsPaper(const Velmora::Game::PlayerDatabase& playerData) const {
    constexpr float Faint = 10 / 255.0f;
    const auto& skill = playerData.skillHolder.newsPaperSkill;
    const bool cares = !skill.empty() && skill.front().isUnlocked;
    for (const auto& text : newsPaperTexts) text->colour = text->colour.WithAlpha(cares ? 1 : Faint);
}

}  // namespace Hollwick
