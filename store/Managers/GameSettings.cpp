#include "store/Managers/GameSettings.h"

#include <algorithm>

namespace Velmora::Game::Settings {

int GameSettings::SkillPointsFrom(int level) const {
    // The table's last entry is out of use: its level already counts as beyond.
    if (level >= static_cast<int>(levelUpSkillPoints.size())) return BeyondTheTable;
    return levelUpSkillPoints[static_cast<std::size_t>(std::max(level, 1) - 1)];
}

}  // namespace Velmora::Game::Settings
