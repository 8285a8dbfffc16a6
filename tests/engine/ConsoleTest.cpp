/*
 * Drives the developer console through its static functions, first with command lines and then
 * with key presses. Commands are registered before they are run, and what they log lands in the
 * fixture's list. The second test steps the game loop after each key change, since the console
 * opens and hands over the mouse while frames pass.
 */
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/console/DeveloperConsole.h"
#include "engine/input/Input.h"
#include "engine/scene/Loop.h"
#include "tests/engine/EngineTest.h"

namespace Engine {
namespace {

using ConsoleTest = EngineTest;

TEST_F(ConsoleTest, CommandsReceiveTheirArgumentsAndFailuresAreLogged) {
    DeveloperConsole::Arguments heard;
    DeveloperConsole::Command("give", "", [&](const auto& words) { heard = words; });
    DeveloperConsole::Command("fail", "", [](const auto&) { throw std::runtime_error("no money"); });
    // Quotes hold words together and are dropped, and "" still counts as an empty argument.
    EXPECT_TRUE(DeveloperConsole::Run("  give \"red shirt\" 3 \"\" "));
    EXPECT_EQ(heard, (DeveloperConsole::Arguments{"red shirt", "3", ""}));
    EXPECT_TRUE(logged.empty());
    EXPECT_FALSE(DeveloperConsole::Run("fail"));
    EXPECT_FALSE(DeveloperConsole::Run("gvie"));
    EXPECT_FALSE(DeveloperConsole::Run(""));
    // Three runs failed but only two lines were logged, so one was refused silently.
    EXPECT_EQ(logged.size(), 2u);
    EXPECT_EQ(DeveloperConsole::Matches("gi"), std::vector<std::string>{"give"});
}

TEST_F(ConsoleTest, OnlyDevelopersCanOpenIt) {
    Input::Start();
    const auto press = [] {
        // Pressed and released in separate frames, so that the next call is a new press.
        Input::FeedKey(KeyCode::F2, true);
        Loop::Step(0.02f);
        Input::FeedKey(KeyCode::F2, false);
        Loop::Step(0.02f);
        DeveloperConsole::Draw();  // without a window there is nothing to draw on
        return DeveloperConsole::IsOpen();
    };
    EXPECT_FALSE(press());
    DeveloperConsole::Enable();
    Input::CaptureMouse(true);
    EXPECT_TRUE(press());
    EXPECT_FALSE(Input::IsMouseCaptured());
    DeveloperConsole::GiveMouseToGame(true);
    Loop::Step(0.02f);
    EXPECT_TRUE(Input::IsMouseCaptured()) << "one plays beside it";
    EXPECT_FALSE(press());
    EXPECT_TRUE(Input::IsMouseCaptured());
}

}  // namespace
}  // namespace Engine
