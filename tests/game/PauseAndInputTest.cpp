/*
 * Checks how the input mode, the lockers of the pause handler and custom actions act on one
 * another, using a player built from a few components. Registering a locker or starting an action
 * pauses the game, and when the last cause is gone the input returns to what the player was doing
 * before, by way of Normal. SetUp records mode changes in heard, and Heard() returns and empties
 * that list, so a test calls it once to drop the entries of its own preparation before it
 * compares. Events arrive inside the call that causes them, while key presses and timed actions
 * need Frames or Play to take effect.
 */
#include "engine/input/Input.h"
#include "engine/physics/CharacterController.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/PlayTest.h"
#include "framework/Camera/PlayerLookHandler.h"
#include "framework/Movement/CharacterControllerMotor.h"
#include "framework/_Core/CustomActionManager.h"
#include "framework/_Core/Player.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "store/Game/Input/InputManager.h"

namespace Trekmont {
namespace {

using Engine::KeyCode;
using Velmora::Inputs::InputData;
using Velmora::Inputs::InputManager;
using enum Velmora::Inputs::PlayerActionType;
using Modes = std::vector<Velmora::Inputs::PlayerActionType>;

/// A player with only the components for pausing.
class PauseAndInputTest : public Engine::PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        input = &Engine::Scenes::Add("input").Add<InputManager>();
        const Engine::Template person("person", [](Engine::SceneObject& object) {
            object.Add<Player>();
            object.Add<Engine::CharacterController>();
            object.Add<MovementSystem::CharacterControllerMotor>();
            auto& look = object.Add<PlayerLookHandler>();
            // Both look axes turn the player object itself, because this player has no separate
            // camera object.
            look.m_XTransform = look.m_YTransform = object;
            object.Add<PlayerPauseHandler>();
            object.Add<CustomActionManager>();
        });
        player = person.Make().Get<Player>();
        pause = player->GetModule<IPauseHandler>();
        actions = player->GetModule<ICustomActionManager>();
        // Added last, so that modes announced while the player is built don't end up in heard.
        input->OnPlayerInputBlockChanged.Add(nullptr, [this](auto mode) { heard.push_back(mode); });
    }
    // Empties the list as it returns it, so each comparison covers only the changes since the
    // previous call.
    Modes Heard() { return std::exchange(heard, {}); }

    InputManager* input = nullptr;
    Player* player = nullptr;
    IPauseHandler* pause = nullptr;
    ICustomActionManager* actions = nullptr;
    Modes heard;
};

TEST_F(PauseAndInputTest, InputModeChangesPassThroughNormalAndCanBeUndone) {
    // Each StopInput announces Normal before the new mode, even when the mode was Normal already.
    // Two calls therefore give four entries.
    input->StopInput(CarryPaintRoller);
    input->StopInput(Pause);
    EXPECT_TRUE(input->GamePaused());
    EXPECT_TRUE(player->characterMotor->StopMovement());
    EXPECT_EQ(Heard(), (Modes{Normal, CarryPaintRoller, Normal, Pause}));

    // Only one earlier mode is remembered. The first call goes from Pause back to
    // CarryPaintRoller, and the second has nothing further to return to and leaves it there.
    input->BackOldInput();
    input->BackOldInput();
    EXPECT_EQ(input->CurrentPlayerActionType(), CarryPaintRoller) << "twice doesn't go further back";
    EXPECT_FALSE(input->GamePaused());
    EXPECT_FALSE(player->characterMotor->StopMovement());
}

TEST_F(PauseAndInputTest, GameStaysPausedUntilTheLastScreenCloses) {
    int paused = 0, resumed = 0;
    PlayerPauseParams shown;
    pause->onPause.Add(nullptr, [&] { ++paused; });
    pause->onUnpause.Add(nullptr, [&] { ++resumed; });
    PlayerPauseHandler::Instance->m_PauseParamsChanged.Add(nullptr, [&](const auto& params) { shown = params; });
    // Sets a mode other than Normal before the pause, so that the test can tell a return to the
    // register from a plain reset.
    input->StopInput(ManageCashRegister);
    Heard();

    // A locker is known by the address of an object, so the same object has to be passed to
    // register and unregister it.
    const Engine::Object menu, report;
    pause->RegisterLocker(&menu, {.UnlockCursor = true});
    pause->RegisterLocker(&report, {.BlurBackground = true});
    // The wishes of all open lockers are combined: the cursor comes from the menu and the blur
    // from the report.
    EXPECT_EQ(shown, (PlayerPauseParams{.UnlockCursor = true, .BlurBackground = true}));
    // The current action type still names the work at the register while lockers hold the pause.
    // Only GamePaused tells that the game stands still.
    EXPECT_EQ(input->CurrentPlayerActionType(), ManageCashRegister);

    pause->UnregisterLocker(&menu);
    // The parameters are worked out again from the lockers that are left, so the cursor wish goes
    // away with the menu while the blur remains.
    EXPECT_EQ(shown, (PlayerPauseParams{.BlurBackground = true}));
    EXPECT_TRUE(input->GamePaused()) << "the report is still open";
    EXPECT_TRUE(player->lookHandler->StopLookHandler());

    pause->UnregisterLocker(&report);
    // Pause is heard twice although onPause is called once. Listeners to the mode must cope with a
    // repeated Pause, while onPause and onUnpause mark just the start and the end of the whole
    // pause.
    EXPECT_EQ(Heard(), (Modes{Pause, Pause, Normal, ManageCashRegister}));
    EXPECT_EQ(paused, 1);
    EXPECT_EQ(resumed, 1);

    // Unregistering a locker that is already gone must change nothing. Otherwise it would undo the
    // mode once more and take the player away from the register.
    pause->UnregisterLocker(&report);
    EXPECT_EQ(input->CurrentPlayerActionType(), ManageCashRegister) << "closing twice doesn't leave the register";
}

TEST_F(PauseAndInputTest, TopmostFocusHandlesEscapeAndTheRestStay) {
    std::string escaped;
    // Press and release are both fed before a single frame runs, so one call stands for one short
    // key press.
    const auto escape = [this] {
        Engine::Input::FeedKey(KeyCode::Escape, true);
        Engine::Input::FeedKey(KeyCode::Escape, false);
        Frames(1);
    };
    ViewParts shown;
    input->OnViewChanged.Add(nullptr, [&](const ViewParts& parts, bool isHidden) {
        // Calls with isHidden set are skipped, so shown keeps the last parts announced for a
        // visible view.
        if (!isHidden) shown = parts;
    });
    auto box = Focus::Take(Carryable);
    // Declared empty beforehand because the escape handler below refers to it and empties it.
    Focus::Hold question;
    // This handler only notes the key and keeps its hold, so the map is still open after its
    // escape.
    auto map = Focus::Take(Pause, {.hud = true}, [&] { escaped += "map "; });
    question = Focus::Take(Pause, ViewParts::All(), [&] {
        escaped += "question ";
        // Gives up the focus from inside its own handler, so Take's callback must survive the
        // removal of the entry it belongs to.
        question = {};
    });
    // Occupation looks past the two Pause entries on top and names what the player carries.
    EXPECT_EQ(input->Occupation(), Carryable);
    escape();
    EXPECT_EQ(escaped, "question ") << "one press, one screen";
    // The parts given to Take are the ones to hide. The question hid all of them. Once it is
    // closed only the map's wish counts, so the crosshair is back and the hud is not.
    EXPECT_TRUE(shown.crosshair);
    EXPECT_FALSE(shown.hud) << "the map hides it, too";
    escape();
    EXPECT_EQ(escaped, "question map ");

    const Engine::Object action;
    // The locker goes on top of the map and has no escape handler. The key stops there and is not
    // passed down to the map.
    pause->RegisterLocker(&action, {});
    escape();
    EXPECT_EQ(escaped, "question map ") << "the last one doesn't want it, and nobody else gets it";
    // A hold can be released although it isn't the topmost one. The locker of the action keeps the
    // game paused.
    map = {};
    EXPECT_TRUE(input->GamePaused());
    Heard();
    pause->RemoveAllLockers();
    EXPECT_FALSE(pause->PauseActive());
    // With the last pause gone the input goes through Normal to the box that is still held, not to
    // Normal for good.
    EXPECT_EQ(Heard(), (Modes{Normal, Carryable}));

    input->StopInput(Pause);
    // The reset clears the pause set by StopInput but not the focus that box still holds. Only
    // releasing the hold makes the input free.
    input->ResetInputs();
    EXPECT_EQ(input->CurrentPlayerActionType(), Carryable) << "it was never put down";
    box = {};
    EXPECT_TRUE(input->IsFree());
}

TEST_F(PauseAndInputTest, StoppedPauseHandlerIgnoresLockerChanges) {
    const Engine::Object menu;
    // The stop freezes the present state instead of ending the pause. While it is set, a new
    // locker starts no pause, and removing a registered one doesn't end the pause that is running.
    pause->SetStopPauseHandler(true);
    pause->RegisterLocker(&menu, {});
    EXPECT_FALSE(pause->PauseActive());
    pause->SetStopPauseHandler(false);
    pause->RegisterLocker(&menu, {});
    pause->SetStopPauseHandler(true);
    pause->UnregisterLocker(&menu);
    EXPECT_TRUE(pause->PauseActive());
}

TEST_F(PauseAndInputTest, ScreenCanCloseWhileItsPauseIsAnnounced) {
    const Engine::Object menu;
    input->OnPlayerInputBlockChanged.Add(nullptr, [&](auto mode) {
        // This runs while RegisterLocker is still announcing Pause. The locker is removed before
        // the registration has returned, and neither the pause handler nor the input may stay
        // paused afterwards.
        if (mode == Pause) pause->UnregisterLocker(&menu);
    });
    pause->RegisterLocker(&menu, {});
    EXPECT_FALSE(pause->PauseActive());
    EXPECT_FALSE(input->GamePaused());
}

TEST_F(PauseAndInputTest, TimedActionEndsOnTimeAndUntimedActionWhenCancelled) {
    std::string told;
    // The duration is 1 second in each case, and the two callbacks write down in told which way
    // the action ended.
    const auto action = [&](bool timed, bool canCancel) {
        return CustomActionParams(
            "", "", 1, timed, canCancel, [&] { told += "done "; }, [&] { told += "cancelled "; });
    };
    actions->StartAction(action(true, false));
    // Ignored, as this action can't be cancelled. If it weren't, told would begin with
    // "cancelled".
    actions->TryCancelAction();
    Play(0.5f);
    EXPECT_TRUE(actions->CustomActionActive());
    EXPECT_TRUE(pause->PauseActive());
    // 0.5 and 0.6 seconds make 1.1, just past the duration of 1.
    Play(0.6f);
    EXPECT_FALSE(pause->PauseActive());

    actions->StartAction(action(false, true));
    // Two seconds are more than the duration of 1, which doesn't end an untimed action. It lasts
    // until it is cancelled.
    Play(2);
    EXPECT_TRUE(actions->CustomActionActive());
    actions->TryCancelAction();
    EXPECT_EQ(told, "done cancelled ");
}

TEST_F(PauseAndInputTest, FinishedActionCanStartAnotherAction) {
    int ended = 0, finished = 0;
    actions->onActionEnd.Add(nullptr, [&] { ++ended; });
    const CustomActionParams second("", "", 1, true, false, [&] { ++finished; }, {});
    // The first action has a duration of 0 and starts the second from its own finish callback. The
    // manager must not clear its state after that callback, or the second action would be lost.
    actions->StartAction({"", "", 0, true, false, [&] { actions->StartAction(second); }, {}});
    Play(0.5f);
    EXPECT_TRUE(actions->CustomActionActive());
    EXPECT_EQ(ended, 0) << "the progress panel stays for the second";
    Play(1);
    EXPECT_EQ(finished, 1);
    // Two actions ran, but the end is announced once, when no other action follows.
    EXPECT_EQ(ended, 1);
    EXPECT_FALSE(pause->PauseActive());
}

TEST_F(PauseAndInputTest, SecondPlayerComponentIsRemoved) {
    auto& copy = Engine::Scenes::Add("copy");
    copy.Add<Player>();
    Frames(2);
    // Only the component is taken away. The object stays, which is why it can still be asked for
    // its Player.
    EXPECT_EQ(copy.Get<Player>(), nullptr);
    EXPECT_EQ(Player::LocalPlayer(), player);

    bool gone = false;
    // Losing the player is announced with a null pointer, so listeners must check it before use.
    Player::onLocalPlayerChanged.Add(nullptr, [&](Player* now) { gone = !now; });
    player->Owner().Destroy();
    Frames(1);
    EXPECT_TRUE(gone);
}

TEST_F(PauseAndInputTest, KeyBindingsAreSavedInThePreferences) {
    const std::string path = "INPUT:Throw";
    InputData binding;
    binding.keycode = KeyCode::G;
    // Nothing is stored yet, so loading takes the default from keycode and writes it to the
    // preferences.
    binding.LoadKeybinds();
    EXPECT_EQ(Engine::Preferences::GetString(path), Engine::NameOf(KeyCode::G)) << "the first start writes the default";

    binding.ChangeKeybindAndSave(KeyCode::T);
    // The rows are the text stored and the key it must load as. "None" is a valid choice and
    // leaves the action without a key, while an unknown name falls back to the default G.
    for (const auto& [stored, key] : {std::pair{std::string(Engine::NameOf(KeyCode::T)), KeyCode::T},
                                      {"None", KeyCode::None},
                                      {"no such key", KeyCode::G}}) {
        if (stored != Engine::Preferences::GetString(path)) Engine::Preferences::SetString(path, stored);
        binding.LoadKeybinds();
        EXPECT_EQ(binding.selectedKeycode, key) << stored;
    }
}

}  // namespace
}  // namespace Trekmont
