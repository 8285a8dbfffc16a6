#pragma once

#include <vector>

namespace Hollwick {

/// What has to be learnt before.
struct AbilitiesUnlockRequireSettings {
    std::vector<int> unlockedSkillsToUnlock;
};

/// Something that the player can do once he has learnt enough.
struct Abilities {
    int ID = 0;
    int groupID = 0;
    AbilitiesUnlockRequireSettings unlockSettings;
};

/// The table of them, by groups.
struct AbilitiesControllerUI {
    std::vector<std::vector<Abilities>> abilitiesGroups;
};

}  // namespace Hollwick
