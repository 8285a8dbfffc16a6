#include "store/Managers/GameSettings.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/ui/Widgets.h"

namespace Velmora::Game::Settings {

bool GameSettings::DeveloperPressed(Engine::KeyCode key) {
    return Instance && Instance->isAdmin && Engine::Input::WentDown(key) && !Engine::InputField::IsTyping();
}

int GameSettings::SkillPointsFrom(int level) const {
    // The table's last entry is never used: its level already counts as beyond.
    if (level >= static_cast<int>(levelUpSkillPoints.size())) return BeyondTheTable;
    return levelUpSkillPoints[static_cast<std::size_t>(std::max(level, 1) - 1)];
}

}  // namespace Velmora::Game::Settings
