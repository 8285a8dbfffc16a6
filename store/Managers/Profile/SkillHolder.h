/*
 * Holds the player's skills as separate lists of records and passes each list to the save under
 * its own name.
 */
#pragma once

#include "engine/storage/Record.h"

namespace Velmora::Game {

class Skill : public Engine::Record {
public:
    std::string name;
    int ID = 0;
    bool isUnlocked = false;
    int xp = 0;

    void Visit(Engine::Fields& fields) override { fields("name", name)("ID", ID)("isUnlocked", isUnlocked)("xp", xp); }
};

/// The skills that the player has learnt, in chains; empty in scenes without skills.
class SkillHolder : public Engine::Record {
public:
    // A new list must also be added to Visit, or it isn't saved.
    std::vector<Skill> petSkill, landSkill, bankSkill, lawyerSkill, casinoSkill, newsPaperSkill, officeWorkerSkill,
        farmAnimalSkill, farmAreaUpgradeSkill, plantSkill;

    // Checks landSkill alone: a holder with only petSkill filled counts as unused.
    bool IsUsed() const { return !landSkill.empty(); }

    // The quoted names are the keys of the saved fields, so they should stay even if a member is
    // renamed.
    void Visit(Engine::Fields& fields) override {
        fields("petSkill", petSkill)("landSkill", landSkill)("bankSkill", bankSkill)("lawyerSkill", lawyerSkill);
        fields("casinoSkill", casinoSkill)("newsPaperSkill", newsPaperSkill)("officeWorkerSkill", officeWorkerSkill);
        fields("farmAnimalSkill", farmAnimalSkill)("farmAreaUpgradeSkill", farmAreaUpgradeSkill);
        fields("plantSkill", plantSkill);
    }
};

}  // namespace Velmora::Game
