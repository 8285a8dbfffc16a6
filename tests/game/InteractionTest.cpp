/*
 * Plays a field scene and checks how the player finds, uses and loses the things in front of him.
 * A test places boxes, steers his view and keys, lets frames run, and then compares the hover held
 * by his interaction handler, the counters in the thing and the prompts on screen. These follow a
 * change of scene or view as frames go by, so most checks come a few frames after the change, and
 * where none run in between, that gap is what is tested. The input mode and a pause also decide
 * whether a thing in view can be used.
 */
#include "content/Game.h"
#include "content/scenes/PlayMode.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Interaction/Interactable.h"
#include "framework/UISystem/GenericInteractionUI.h"
#include "framework/UISystem/InteractableInfoDisplayUI.h"
#include "framework/UISystem/PlanterInteractionUI.h"
#include "framework/UISystem/PlayerUIBehavioursManager.h"
#include "framework/_Core/Player.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "store/Game/Input/InputManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "tests/game/FieldPlayTest.h"

namespace Trekmont {
namespace {

using Engine::Vec3;
using Velmora::Inputs::InputManager;
using Velmora::Inputs::PlayerActionType;

/// Counts how it is used.
class Thing : public Interactable {
public:
    int uses[3]{};
    int interactions = 0;
    // The pointer is captured by value before it moves on, so the first, second and third button
    // count in uses[0], uses[1] and uses[2]. The listeners point into this object, which therefore
    // must not be copied or moved.
    Thing() {
        int* use = uses;
        for (auto* button : {&onInteracted, &onInteractedSecondButton, &onInteractedThirdButton}) {
            button->Add(this, [use] { ++*use; });
            ++use;
        }
        // Raised whichever button was used: one press of the first and one of the second make two
        // interactions.
        m_OnInteractCallback.Add(this, [this](ICharacter&) { ++interactions; });
    }
};

/// With usable things in front of the player.
class InteractionTest : public Velmora::FieldPlayTest {
protected:
    // The default place is straight ahead at the height of his eyes, 1.5 m away. The reference
    // stays valid only as long as the object in the scene does.
    static Thing& Add(Vec3 place = {0, 1.65f, 1.5f}) {
        auto& object = Engine::Scenes::Add("thing");
        object.SetPosition(place);
        object.Add<Engine::BoxCollider>().SetSize(Vec3(0.5f));
        auto& thing = object.Add<Thing>();
        thing.SetInteractionText("Use");
        return thing;
    }
    // Turns relative to the present view and keeps the pitch; LookAngle holds the yaw in y and the
    // pitch in x, while SetLook takes the yaw first. The two frames let hover and prompts catch
    // up, so Turn(0) just refreshes them.
    void Turn(float degrees) {
        auto& view = *Player::LocalPlayer()->lookHandler;
        view.SetLook(view.LookAngle().y + degrees, view.LookAngle().x);
        Frames(2);
    }
    static IInteractionHandler& Hand() { return *Player::LocalPlayer()->interactionHandler; }
    static bool Sees(const Thing& thing) { return Hand().Hover() && Hand().Hover()->Interactable == &thing; }
};

TEST_F(InteractionTest, ActionsOfTheObjectInViewAreOfferedAndWork) {
    auto& thing = Add();
    thing.hasSecondButton = true;
    thing.m_InteractionTextSecondButton = "Take back";
    Frames(2);
    EXPECT_TRUE(thing.HoverActive());
    // Only the second button was switched on, so the third must not be offered.
    EXPECT_FALSE(IsShown("interact 3"));
    Press("interact");
    Press("interact 2");
    EXPECT_EQ(thing.uses[0], 1);
    EXPECT_EQ(thing.uses[1], 1);
    EXPECT_EQ(thing.interactions, 2);

    Tap(Engine::KeyCode::E);
    EXPECT_EQ(thing.uses[0], 2) << "its key presses the button";

    Turn(90);
    EXPECT_FALSE(thing.HoverActive());
    EXPECT_FALSE(IsShown("interact"));
    EXPECT_FALSE(IsShown("prompt"));
}

TEST_F(InteractionTest, HoldActionTakesItsTimeAndStopsWhenThePlayerLooksAway) {
    auto& thing = Add();
    thing.m_HoldDuration = 1;
    Frames(2);
    Press("interact");
    Play(0.5f);
    EXPECT_NEAR(Hand().InteractProgress(), 0.5f, 0.1f);
    // A second press in the middle of a hold must neither finish it nor leave another one waiting.
    Press("interact");  // impatient
    Play(0.2f);
    Turn(90);
    EXPECT_EQ(Hand().InteractProgress(), 0);
    // Longer than a whole hold of 1 s, so a hold that went on unseen would have ended by now and
    // been counted.
    Play(1.5f);
    EXPECT_EQ(thing.uses[0], 0) << "neither press goes on after he looked away";

    Turn(-90);
    Press("interact");
    Play(0.5f);
    Press("interact");
    // With the 0.5 s before, 2.5 s have passed since the first press, enough for two holds of 1 s.
    // One use shows that the second press did not queue up.
    Play(2);
    EXPECT_EQ(thing.uses[0], 1);

    Press("interact");
    Play(0.5f);
    // From here on the reference is dead; only the handler may be asked, and it must have let go
    // of the object in the middle of the hold.
    thing.Owner().Destroy();  // sold, or taken by somebody else
    Frames(3);
    EXPECT_EQ(Hand().InteractProgress(), 0);
}

TEST_F(InteractionTest, KeyPressAppliesToTheObjectShownInTheLastFrame) {
    auto& thing = Add();
    Frames(2);
    ASSERT_TRUE(IsShown("interact"));
    // No frame runs between the move and the key, so the handler still has the hover that the
    // player saw on screen. The press counts for that object, and the prompt goes away afterwards.
    thing.Owner().SetPosition({9, 1.65f, 1.5f});
    Tap(Engine::KeyCode::E);
    EXPECT_EQ(thing.interactions, 1);
    EXPECT_FALSE(IsShown("interact"));
}

TEST_F(InteractionTest, PlayerTargetsTheObjectNearTheCrosshair) {
    // The box is 0.5 m wide around x = 0.35 and so begins at x = 0.1: the line straight ahead
    // misses it by 0.1 m.
    auto& beside = Add({0.35f, 1.65f, 1.8f});
    Frames(2);
    EXPECT_TRUE(Sees(beside)) << "a hand's breadth away is near enough";
    // Straight ahead but out of reach at 4 m, it gives no hover itself and yet keeps the nearer
    // box at the side from being chosen.
    auto& goal = Add({0, 1.65f, 4}).Owner();
    Frames(2);
    EXPECT_FALSE(Hand().Hover()) << "he wants what he is on his way to";
    goal.Destroy();
    Frames(2);
    EXPECT_TRUE(Sees(beside));
    // The sideways distance is the same, but the angle grows from about 11 degrees at 1.8 m to 35
    // degrees at 0.5 m. Nearness to the crosshair thus depends on the angle and not on metres
    // alone.
    beside.Owner().SetPosition({0.35f, 1.65f, 0.5f});
    Frames(2);
    EXPECT_FALSE(Hand().Hover()) << "so close, it is at the picture's edge";

    beside.Owner().SetPosition({0.35f, 1.65f, 2.2f});
    auto& wall = Engine::Scenes::Add("wall");
    wall.Add<Engine::BoxCollider>().SetSize({4, 4, 0.2f});
    // The box reaches from 1.95 m to 2.45 m and the wall's front is 0.1 m before its centre. At
    // 2.3 m the wall cuts through the box, at 2.65 m it stands just 0.1 m behind it, and in both
    // cases the player means the wall. Only the wall at 4 m is far enough behind.
    for (const auto& [away, isSeen] : {std::pair{2.3f, false}, {2.65f, false}, {4.0f, true}}) {
        wall.SetPosition({0, 1.65f, away});
        Frames(2);
        EXPECT_EQ(Sees(beside), isSeen) << "he looks at a wall " << away << " m away";
    }
}

TEST_F(InteractionTest, RepeatsWhileTheButtonIsHeld) {
    auto& thing = Add();
    thing.interactInputType = InteractInputTypeEnum::GetKey;
    thing.interactDelayFirstButton = 0.25f;
    Frames(2);
    Hold("interact", 1.1f);
    Play(1);
    // 1.1 s hold four whole delays of 0.25 s, the last ending at 1.0 s. The rest of 0.1 s adds
    // nothing, and neither does the second played after the release.
    EXPECT_EQ(thing.uses[0], 4);
    Press("interact");
    EXPECT_EQ(thing.uses[0], 5) << "a tap is one use, however short";
}

TEST_F(InteractionTest, TapUsesTheObjectInViewWhenItBegan) {
    auto& first = Add();
    auto& next = Add({1.5f, 1.65f, 0});
    for (auto* thing : {&first, &next}) thing->interactInputType = InteractInputTypeEnum::GetKey;
    Frames(2);
    // The key goes down, one frame lets the handler notice it, then the change happens while the
    // key is still down. The release comes last, so the use must go to the object remembered from
    // the start of the tap.
    const auto tapDuring = [this](const auto& change) {
        Engine::Input::FeedKey(Engine::KeyCode::E, true);
        Frames(1);
        change();
        Engine::Input::FeedKey(Engine::KeyCode::E, false);
        Frames(3);
    };
    tapDuring([this] { Turn(90); });
    EXPECT_EQ(first.uses[0], 1);
    EXPECT_TRUE(Sees(next));
    tapDuring([this] { Turn(90); });
    EXPECT_EQ(next.uses[0], 1) << "though nothing lies where he looks now";

    // He has turned by 90 degrees twice, so another 180 bring the first object back into view.
    Turn(180);
    // No frame runs between switching the object off and releasing the key; the handler has to
    // notice at the release that the remembered object is gone.
    tapDuring([&] { first.Owner().SetActive(false); });
    EXPECT_EQ(first.uses[0], 1) << "somebody else took it";
}

TEST_F(InteractionTest, EachModeAllowsOnlyItsOwnInteractions) {
    using enum InteractionType;
    auto& thing = Add();
    thing.Owner().SetLayer(Engine::Layers::Wall);  // the layer that can be painted
    const struct {
        PlayerActionType mode;
        InteractionType type;
        bool usable;
    } cases[]{
        {PlayerActionType::Normal, None, true},
        {PlayerActionType::ManageCashRegister, Default, false},
        {PlayerActionType::ProductCarrying, Trash, true},
        {PlayerActionType::ProductCarrying, Default, false},
        {PlayerActionType::ProductCarrying, Trash | Door, false},
        {PlayerActionType::Carryable, Door, true},
        {PlayerActionType::Carryable, None, false},
        {PlayerActionType::CarryPaintRoller, Paintable, true},
        {PlayerActionType::PlaceableAndCarryable, StorageBox, false},
    };
    for (const auto& [mode, type, usable] : cases) {
        thing.interactType = type;
        // Sets the mode for this case, and it stays until the next one sets its own. The type is
        // set first so that both are in place when the frames run.
        InputManager::Instance->StopInput(mode);
        Frames(2);
        EXPECT_EQ(Sees(thing), usable) << "mode " << int(mode) << ", type " << int(type);
    }
}

TEST_F(InteractionTest, HoverEndsWhenTheModeChangesInTheSameFrame) {
    auto& left = Add({0, 1.65f, 1.5f});
    auto& right = Add({1.5f, 1.65f, 0});
    Frames(2);
    ASSERT_TRUE(left.HoverActive());
    // The mode changes in the same frame as the target.
    Hand().onHoverInfoChanged.Add(nullptr, [&](const auto& hover) {
        // Switches the mode from inside the notification, while the handler is still passing from
        // the left object to the right one. Both must end without hover, or one would stay lit
        // during the pause.
        if (hover && hover->Interactable == &right) InputManager::Instance->StopInput(PlayerActionType::Pause);
    });
    Turn(90);
    EXPECT_FALSE(left.HoverActive());
    EXPECT_FALSE(right.HoverActive());
    EXPECT_FALSE(IsShown("interact"));
}

TEST_F(InteractionTest, BrieflyDisabledObjectStaysInViewAndThenWorksAgain) {
    auto& thing = Add();
    Frames(2);
    const auto before = Hand().Hover();
    thing.SetInteractionText("Close");
    thing.DisableActiveInteractable();
    // Disabling twice in a row must not lengthen the wait or leave the object disabled for good.
    thing.DisableActiveInteractable();
    InputManager::Instance->StopInput(PlayerActionType::ProductCarrying);  // as when taking the first product
    // Back to the first mode before a frame has run, so the hover must survive the detour.
    InputManager::Instance->StopInput(PlayerActionType::Normal);
    for (int i = 0; i < 3; ++i) {
        Frames(1);
        EXPECT_TRUE(thing.HoverActive() && IsShown("interact")) << i;
        EXPECT_EQ(Engine::Scenes::FindFirst<UISystem::GenericInteractionUI>()->m_InteractableNameText->Text(), "Close");
        // The object is still shown but does not accept a use; the count after the loop proves
        // that these three attempts did nothing.
        Hand().StartInteraction();
    }
    EXPECT_EQ(thing.uses[0], 0);
    EXPECT_TRUE(PlayUntil([&] { return thing.InteractionEnabled(); }, 0.1f));
    Frames(1);
    // Once enabled again the object gets a new hover, and with it the buttons take over the
    // changed text.
    EXPECT_NE(Hand().Hover(), before);
    EXPECT_EQ(Engine::Scenes::FindObject("interact")->Find("label")->Get<Engine::Label>()->Text(), "Close");

    thing.DisableActiveInteractable();
    // Switching the object off ends the waiting time at once, without a frame. Otherwise it could
    // come back disabled with nothing left to enable it.
    thing.Owner().SetActive(false);  // as if carried away
    thing.Owner().SetActive(true);
    EXPECT_TRUE(thing.InteractionEnabled());

    thing.DisableActiveInteractable();
    constexpr float Slow = 0.1f;
    // With frames of 0.1 s the wait may take two of them at most.
    EXPECT_TRUE(PlayUntil([&] { return thing.InteractionEnabled(); }, 2 * Slow, Slow)) << "also at few frames a second";
}

TEST_F(InteractionTest, ObjectAboveThePlayersLevelIsShownAsLocked) {
    auto& locked = Add();
    auto& open = Add({1.5f, 1.65f, 0});
    locked.needLevelForInteract = open.needLevelForInteract = true;
    locked.unlockLevel = 5;
    Turn(0);
    EXPECT_TRUE(IsShown("locked"));
    // The result is true when the player's level is high enough: false here below level 5, and
    // true further down at exactly 5.
    EXPECT_FALSE(locked.IsLevelRequired());
    Frames(1);
    EXPECT_TRUE(IsShown("toast"));
    Frames(6);
    Turn(90);
    EXPECT_TRUE(open.HoverActive());
    EXPECT_FALSE(IsShown("locked"));

    Velmora::Game::PlayerDatabase::Instance()->level = 5;
    EXPECT_TRUE(locked.IsLevelRequired());
}

TEST_F(InteractionTest, NothingIsUsedDuringAPause) {
    auto& thing = Add();
    thing.m_HoldDuration = 0.5f;
    Frames(2);
    Press("interact");
    const Engine::Object menu;
    PlayerPauseHandler::Instance->RegisterLocker(&menu, {});
    // Twice the hold time, so a hold that ran on during the pause would show up as a use.
    Play(1);
    EXPECT_FALSE(thing.HoverActive());
    EXPECT_EQ(thing.uses[0], 0);
    // The lock is known by the address it was registered with, so the same object must be passed
    // to lift it.
    PlayerPauseHandler::Instance->UnregisterLocker(&menu);
    Frames(2);
    EXPECT_TRUE(thing.HoverActive());
}

class ThingPanel : public UISystem::PlanterInteractionUI {
public:
    // Decides for which types this panel replaces the general prompt. The set is static because a
    // reference to it is returned.
    const Kinds& InteractableTypes() const override {
        static const Kinds things{typeid(Thing)};
        return things;
    }
};

TEST_F(InteractionTest, AKindOfThingCanHaveItsOwnPanel) {
    auto& prompts = *Engine::Scenes::FindFirst<UISystem::InteractableInfoDisplayUI>();
    auto& panel = prompts.Owner().Add<ThingPanel>();
    auto& group = prompts.Owner().AddChild("panel").Add<Engine::CanvasGroup>();
    group.alpha = 0;
    panel.m_CanvasGroup = group;
    panel.m_InteractProgressImg = group.Owner().Add<Engine::Ring>();
    Engine::Scenes::FindFirst<UISystem::PlayerUIBehavioursManager>()->AddBehaviour(panel);
    // The prompts were attached before this panel existed. Detaching and attaching them again
    // makes them take it in, so this must follow once the panel has its parts and is registered.
    prompts.OnDetachment();
    prompts.OnAttachment();
    Add();
    Play(0.5f);
    EXPECT_GT(group.alpha, 0.9f);
    EXPECT_FALSE(IsShown("prompt"));
    Turn(90);
    Play(0.5f);
    EXPECT_LT(group.alpha, 0.1f);
}

}  // namespace
}  // namespace Trekmont
