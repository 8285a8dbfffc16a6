/*
 * Checks that a player who is moving a piece of furniture gets it back after something else has
 * taken the screen. SetUp places a chair in the player's home and starts moving it, and
 * IsStillMoving is the measure that both tests return to. One test opens the screens one after
 * another, the other opens two at once and closes them in turn.
 */
#include <functional>

#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "framework/Input/Focus.h"
#include "legacy/Game/Atm/Atm.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/CityAI_PeopleTalk.h"
#include "store/Game/Buildable/BuildableController.h"
#include "store/Game/Buildable/Placeable.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::KeyCode;
using Engine::Scenes;
using Trekmont::Focus;
using Trekmont::Player;

/// Moving furniture in the town while other things happen.
class FocusTest : public TownPlayTest {
protected:
    void SetUp() override {
        TownPlayTest::SetUp();
        const auto& chair = *Hollwick::GameSettings::Instance->houseFurnitureHolder.GetHouseFurniture(1)->prefab;
        moved = chair.Make(GoHome().PointToWorld({0, 0.1f, -3})).Get<Game::Placeable>();
        moved->StartMove(false);
        Play(0.5f);
    }
    // All four have to agree: the chair is in hand, nothing is paused, the focus is on building,
    // and the button for placing is shown. While a screen covers the game this is false, although
    // the chair hasn't been let go.
    bool IsStillMoving() {
        const auto& hands = *Player::LocalPlayer()->Owner().Get<Game::BuildableController>();
        return hands.BuildableObject() == moved.Get() && !Focus::IsPaused() &&
               Focus::Current->CurrentPlayerActionType() == Focus::Mode::Buildable && IsShown("Place");
    }

    Engine::Ref<Game::Placeable> moved;
};

TEST_F(FocusTest, PlayerStillHoldsFurnitureAfterClosingAScreen) {
    ASSERT_TRUE(IsStillMoving());
    // The same key opens the map and closes it; the screens below are closed with Escape instead.
    Tap(KeyCode::M);
    Play(0.5f);
    EXPECT_FALSE(IsStillMoving());
    Tap(KeyCode::M);
    Play(0.5f);
    EXPECT_TRUE(IsStillMoving()) << "after the map";

    auto& player = *Player::LocalPlayer();
    const std::pair<const char*, std::function<void()>> screens[]{
        {"map", [&] { Press("map"); }},
        {"pause menu", [&] { PressEscape(); }},
        {"cash machine", [&] { Scenes::FindFirst<Hollwick::Atm>()->OnInteract(player); }},
        {"talk", [&] { Scenes::FindFirst<Hollwick::CityAI_PeopleTalk>()->OnInteract(player); }},
    };
    // Every round must end with the chair in hand, because the next one starts from there.
    for (const auto& [name, open] : screens) {
        open();
        Play(0.5f);
        EXPECT_TRUE(Focus::IsPaused()) << name;
        PressEscape();
        EXPECT_TRUE(IsStillMoving()) << name;
    }
    // Once the chair is given up, nothing may hold the focus any longer, so none of the screens
    // has left a claim behind.
    player.GetModule<Game::IPlaceableController>()->HandOver();
    EXPECT_TRUE(Focus::Current->IsFree());
}

TEST_F(FocusTest, OneEscapeClosesOneScreen) {
    auto& atm = *Scenes::FindFirst<Hollwick::Atm>();
    atm.OnInteract(*Player::LocalPlayer());
    Play(0.5f);
    EXPECT_FALSE(IsShown("pause"));
    auto* neighbour = Scenes::FindFirst<Hollwick::CityAI_PeopleTalk>();
    // The talk starts while the cash machine is still open, so the first Escape may end only the
    // talk and the second only the machine.
    neighbour->OnInteract(*Player::LocalPlayer());
    Play(0.5f);
    PressEscape();
    EXPECT_FALSE(neighbour->IsTalking());
    EXPECT_TRUE(atm.IsOpen());
    PressEscape();
    EXPECT_FALSE(atm.IsOpen());
    EXPECT_GT(Engine::Time::Scale(), 0) << "the pause menu didn't hear of it";
    EXPECT_TRUE(IsStillMoving());
}

}  // namespace
}  // namespace Velmora
