#pragma once

#include <vector>

namespace Hollwick {

/// Skills that have to be learnt first.
struct AbilitiesUnlockRequireSettings {
    std::vector<int> unlockedSkillsToUnlock;
};

/// Something that the player can do once he has learnt certain skills.
struct Abilities {
    int ID = 0;
    int groupID = 0;
    AbilitiesUnlockRequireSettings unlockSettings;
};

/// The table of abilities, by group.
struct AbilitiesControllerUI {
    std::vector<std::vector<Abilities>> abilitiesGroups;
};

}  // namespace Hollwick
