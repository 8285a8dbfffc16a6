/*
 * Sends a player to random things in the town, lets him tap random buttons there, and checks that
 * Escape always brings him back to free play. PickThing chooses where to go, TapSomething presses
 * what happens to be on the screen, and IsFree tells whether he can move on. All choices come from
 * one generator seeded with the test's parameter, so each of the four runs takes its own path and
 * can be repeated. The names of the things tapped are collected as a story for the failure
 * message.
 */
#include <algorithm>
#include <set>

#include "engine/core/Random.h"
#include "engine/scene/Time.h"
#include "engine/ui/Pointing.h"
#include "engine/ui/Widgets.h"
#include "framework/Interaction/Interactable.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::Random;
using Engine::Scenes;

/// Goes to random usable things, taps about on their screens, and changes his mind.
class TownClumsyTest : public TownPlayTest, public testing::WithParamInterface<int> {
protected:
    static Trekmont::Interactable& PickThing() {
        std::vector<Trekmont::Interactable*> things;
        for (auto* thing : Scenes::FindAll<Trekmont::Interactable>())
            if (thing->Owner().IsActive()) things.push_back(thing);
        // Range leaves out its upper end, so the index stays within the list. If nothing usable is
        // active, `at` throws instead of reading past the end.
        return *things.at(static_cast<std::size_t>(Random::Range(0, static_cast<int>(things.size()))));
    }
    /// Taps a random button in front of the others; returns its name, empty if there is none.
    std::string TapSomething() {
        // These buttons would lead out of the town, and the checks after them would have nothing
        // to work on.
        static const std::set<std::string> leavesTheGame{"main menu", "quit game", "send feedback", "wish list"};
        std::vector<Engine::Button*> buttons;
        for (auto* button : Scenes::FindAll<Engine::Button>())
            if (button->Owner().IsActive() && !leavesTheGame.contains(button->Owner().name)) buttons.push_back(button);
        for (int tries = 0; tries < 20 && !buttons.empty(); ++tries) {
            const int pick = Random::Range(0, static_cast<int>(buttons.size()));
            auto& object = buttons[static_cast<std::size_t>(pick)]->Owner();
            // Copied before the click, since the button may destroy its own object.
            const std::string name = object.name;
            // Click fails for a button that is covered by something else; then another is drawn,
            // up to 20 times, and the same one may come up again.
            if (Engine::Pointing::Click(object)) return name;
        }
        return "";
    }
    // Needs all four: nothing holds the player, no pause is active, time is running, and the pause
    // button is on the screen.
    bool IsFree() {
        const auto& pause = *Trekmont::PlayerPauseHandler::Instance;
        return !pause.StopPauseHandler() && !pause.PauseActive() && Engine::Time::Scale() > 0 && IsShown("pause");
    }
};

TEST_P(TownClumsyTest, EscapeAlwaysFreesThePlayerAfterRandomTaps) {
    Random::Seed(static_cast<std::uint64_t>(GetParam()));
    Profile().BeginWith(300'000);
    for (int visit = 0; visit < 25 && !HasFailure(); ++visit) {
        auto& thing = PickThing();
        std::string story = thing.Owner().name + ":";
        StandBefore(thing.Owner());
        if (IsShown("interact"))
            Engine::Pointing::Click(*Scenes::FindObject("interact"));  // unless the bus is still driving
        // One to seven taps with uneven waits between them, some short enough to catch a screen
        // while it is still opening.
        for (int taps = Random::Range(1, 8); taps > 0; --taps) {
            story += " " + TapSomething();
            Play(Random::Range(0.02f, 0.8f));
        }
        // Asks before each press, so no Escape is sent once he is free. After at most eight, the
        // wait below leaves 5 seconds for screens to close by themselves.
        for (int steps = 0; steps < 8 && !IsFree(); ++steps) PressEscape();
        EXPECT_TRUE(PlayUntil([this] { return IsFree(); }, 5)) << story;
    }
}
INSTANTIATE_TEST_SUITE_P(Days, TownClumsyTest, testing::Range(0, 4));

}  // namespace
}  // namespace Velmora
