/*
 * Holds the tutorial's progress as plain flags and a step number, which other classes read and set
 * directly. Seen finds the flag of a picture tutorial by the number of its type, and Visit hands
 * each field with its name to the storage code. A new picture tutorial therefore needs a flag, a
 * place in Seen and a line in Visit.
 */
#pragma once

#include <array>

#include "engine/storage/Record.h"
#include "legacy/Game/Tutorial/VisualTutorialType.h"

namespace Hollwick {

/// How far the player got in the town's tutorial, and which picture tutorials he has seen.
class TutorialData : public Engine::Record {
public:
    bool tutorialCompleted = false;
    // SkillsUI compares this with 3 when its page closes, so renumbering the steps affects that
    // page too.
    int currentTutorialIndex = 0;
    // Lessons that are given once:
    bool moneyBagOpened = false;
    bool mapOpened = false;
    bool officeOpened = false;
    bool qMenuOpened = false;
    bool sleepCompletedFirstTime = false;
    bool skillUIOpened = false;
    bool tabMenuOpened = false;
    bool firstMoveHouseItem = false;
    // Picture tutorials:
    bool bagajVisualTutorialCompleted = false;
    bool esyaVisualTutorialCompleted = false;
    bool evVisualTutorialCompleted = false;
    bool garajVisualTutorialCompleted = false;
    bool evKiralamaVisualTutorialCompleted = false;
    bool temizlikVisualTutorialCompleted = false;
    bool yukiiVisualTutorialCompleted = false;

    // Returns a reference, so the same call serves to ask and to mark: VisualTutorialUI assigns
    // true through it.
    bool& Seen(VisualTutorialType type) {
        // The order must be that of the numbers in VisualTutorialType. Letting, for example, is 4
        // and finds evKiralamaVisualTutorialCompleted, the fifth entry.
        const std::array seen{&bagajVisualTutorialCompleted,      &esyaVisualTutorialCompleted,
                              &evVisualTutorialCompleted,         &garajVisualTutorialCompleted,
                              &evKiralamaVisualTutorialCompleted, &temizlikVisualTutorialCompleted,
                              &yukiiVisualTutorialCompleted};
        // A number above 6 makes at() throw instead of reaching a foreign flag.
        return *seen.at(static_cast<std::size_t>(type));
    }

    // A field that isn't named here never reaches the visitor. The text is the field's key, so it
    // has to stay the same even if the member is renamed.
    void Visit(Engine::Fields& fields) override {
        fields("tutorialCompleted", tutorialCompleted)("currentTutorialIndex", currentTutorialIndex);
        fields("moneyBagOpened", moneyBagOpened)("mapOpened", mapOpened)("officeOpened", officeOpened);
        fields("qMenuOpened", qMenuOpened)("sleepCompletedFirstTime", sleepCompletedFirstTime);
        fields("skillUIOpened", skillUIOpened)("tabMenuOpened", tabMenuOpened);
        fields("firstMoveHouseItem", firstMoveHouseItem);
        fields("bagajVisualTutorialCompleted", bagajVisualTutorialCompleted);
        fields("esyaVisualTutorialCompleted", esyaVisualTutorialCompleted);
        fields("evVisualTutorialCompleted", evVisualTutorialCompleted);
        fields("garajVisualTutorialCompleted", garajVisualTutorialCompleted);
        fields("evKiralamaVisualTutorialCompleted", evKiralamaVisualTutorialCompleted);
        fields("temizlikVisualTutorialCompleted", temizlikVisualTutorialCompleted);
        fields("yukiiVisualTutorialCompleted", yukiiVisualTutorialCompleted);
    }
};

}  // namespace Hollwick
