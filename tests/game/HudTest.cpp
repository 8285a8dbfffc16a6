/*
 * Plays the game's screen the way a player does and checks what it shows: the buttons for a
 * carried box, the messages, the pause menu and the page for choosing keys. A test raises a game
 * event or feeds input, lets frames or seconds pass, then finds objects by name and looks at their
 * state, place or text. HudTest works in the store, KeybindsTest builds just an InputManager and
 * the key page, and ShownKeysTest goes through several scenes. Where a check follows an event with
 * no frame between, the result is wanted at once, so frames added there would make it test less.
 */
#include <algorithm>
#include <set>

#include "content/data/KeyBindings.h"
#include "content/furniture/Props.h"
#include "content/screens/Hud.h"
#include "content/screens/KeybindsTemplate.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Label.h"
#include "engine/ui/Ui.h"
#include "engine/ui/Widgets.h"
#include "framework/Building/IBuildingController.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Input/KeyboardEvents.h"
#include "framework/Interaction/Interactable.h"
#include "framework/UISystem/FeedbackFormEvents.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/UISystem/MessagePlace.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/CarryEvents.h"
#include "store/Game/Carryable/ICarryable.h"
#include "store/Game/Input/InputManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/KeyboardUI/BoundKey.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"
#include "store/UI/Notifications/NotificationTemplateUI.h"
#include "store/UI/Notifications/NotificationUI.h"
#include "store/UI/PauseMenu/PauseMenuUI.h"
#include "store/UI/Settings/InputInfoText.h"
#include "store/UI/Settings/KeybindUI_Template.h"
#include "store/UI/Settings/KeybindsUI.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::Input;
using Engine::KeyCode;
using Engine::Scenes;
using Inputs::InputKeyType;
using Trekmont::UISystem::MessageDisplayerUI;
using Trekmont::UISystem::MessagePlace;

// Allows each carrying action, so that the buttons for all of them can appear. A test that changes
// opened raises OnCarry again to let the hud know.
class Box : public Game::ICarryable {
public:
    bool canOpen = true, opened = false;
    bool CanOpenable() const override { return canOpen; }
    bool IsOpened() const override { return opened; }
    bool CanPlaceable() const override { return true; }
    bool CanBeThrow() const override { return true; }
    bool CanSell() const override { return true; }
    Engine::Wording GetSellButtonText() const override { return "Sell $45"; }
};

/// The shop's screen with its player.
class HudTest : public GamePlayTest {
protected:
    void SetUp() override {
        GamePlayTest::SetUp();
        Load("Store");
        PassWelcome();
    }
};

TEST_F(HudTest, OffersWhatCanBeDoneWithTheBox) {
    Box box;
    int opened = 0;
    Trekmont::KeyboardEvents::Carry_OpenClose_ButtonClickEvent.Add(nullptr, [&] { ++opened; });
    Game::CarryEvents::OnCarry(box);
    Frames(1);
    Press("Open box");
    EXPECT_FALSE(IsShown("Close box"));
    box.opened = true;
    Game::CarryEvents::OnCarry(box);
    Frames(1);
    Press("Close box");
    EXPECT_EQ(opened, 2);
    EXPECT_TRUE(IsShown("Sell") && IsShown("Throw") && IsShown("Place"));
    Game::CarryEvents::OnCaryEnd();
    EXPECT_FALSE(IsShown("Sell") || IsShown("Throw") || IsShown("Place") || IsShown("Close box"));
}

TEST_F(HudTest, ActionButtonsShowTheirKeysImmediately) {
    Box box;
    // Moving the mouse makes mouse and keyboard the last used device before the box is picked up.
    // No frame runs between OnCarry and the check.
    Input::FeedMouseMove({1, 0});
    Frames(2);
    Game::CarryEvents::OnCarry(box);
    EXPECT_TRUE(Scenes::FindObject("Throw")->Find("key")->ActiveSelf()) << "from the first moment";
}

TEST_F(HudTest, ActionButtonsAdaptToTheLastUsedInputDevice) {
    Box box;
    int thrown = 0;
    Trekmont::KeyboardEvents::CarryThrowButtonClickEvent.Add(nullptr, [&] { ++thrown; });
    Game::CarryEvents::OnCarry(box);
    // Gives the place as a fraction of the screen, so the limits don't depend on its size. The two
    // frames let the layout follow the last input first.
    const auto place = [this] {
        Frames(2);
        return Scenes::FindObject("Throw")->Get<Engine::Rect>()->ScreenPosition() / Engine::Application::ScreenPixels();
    };
    EXPECT_GT(place().x, 0.5f);

    Input::FeedMouseMove({1, 0});
    EXPECT_LT(place().x, 0.2f);
    // The key and the button lead to the same event, so one use of each makes 2.
    Tap(KeyCode::G);
    Press("Throw");
    EXPECT_EQ(thrown, 2);

    Input::FeedPointer(1, Engine::Application::ScreenPixels() * 0.3f, true);
    EXPECT_GT(place().x, 0.5f);
}

TEST_F(HudTest, MKeyFreesTheMouseAndCapturesItAgain) {
    Input::FeedMouseMove({1, 0});
    ASSERT_TRUE(PlayUntil([] { return Input::IsMouseCaptured(); }, 1));
    for (const bool isBack : {false, true}) {
        Tap(KeyCode::M);
        Frames(5);
        EXPECT_EQ(Input::IsMouseCaptured(), isBack);
    }
}

TEST_F(HudTest, ButtonIgnoresTapsRightAfterReplacingAnother) {
    struct Crate : Box {
        bool CanPlaceable() const override { return false; }
    };
    Box box;
    Crate crate;
    int opened = 0;
    Trekmont::KeyboardEvents::Carry_OpenClose_ButtonClickEvent.Add(nullptr, [&] { ++opened; });
    Game::CarryEvents::OnCarry(crate);
    Frames(2);
    // A crate can't be placed, so its "Open box" sits in the corner where a box has "Place". Taps
    // on this one spot therefore hit different buttons as the carried thing changes.
    const auto corner = Scenes::FindObject("Open box")->Get<Engine::Rect>()->ScreenPosition();
    Game::CarryEvents::OnCarry(box);
    Frames(2);
    Tap(corner);  // "Place"
    Game::CarryEvents::OnCarry(crate);
    Frames(2);
    // "Open box" took over this corner only two frames ago, so the tap must not count. After
    // another 0.6 seconds the same tap does, and opened becomes 1.
    Tap(corner);
    EXPECT_EQ(opened, 0);
    Play(0.6f);
    Tap(corner);
    EXPECT_EQ(opened, 1);
}

TEST_F(HudTest, HudExceptItsActionButtonsIsMirroredForRightToLeftLanguages) {
    const auto isLeft = [](const char* part) {
        const auto place = Scenes::FindObject("hud")->FindDeep(part)->Get<Engine::Rect>()->ScreenPosition();
        return place.x < Engine::Application::ScreenPixels().x / 2;
    };
    // Arabic comes first, so the round in English also proves that the mirroring is undone. The
    // clock, for example, has to be in the left half in Arabic and in the right half in English,
    // and the money the other way round.
    for (const char* language : {"ar", "en"}) {
        Engine::Localisation::Select(language);
        Frames(2);
        const bool isArabic = language == std::string_view("ar");
        for (const char* part : {"pause", "time"}) EXPECT_EQ(isLeft(part), isArabic) << part;
        for (const char* part : {"level", "money", "quest", "messages"}) EXPECT_NE(isLeft(part), isArabic) << part;
        EXPECT_FALSE(isLeft("actions")) << "the thumbs stay where they are";
    }
}

TEST_F(HudTest, GemsStayBesideTheClockInEveryLanguage) {
    const auto laid = [](const char* part) { return Scenes::FindObject(part)->Get<Engine::Rect>()->LayoutArea(); };
    for (const char* language : {"fr", "en", "ar"}) {
        Engine::Localisation::Select(language);
        Frames(3);
        const auto clock = laid("time"), gems = laid("exchange gems");
        const bool isArabic = language == std::string_view("ar");
        // The gems are to the right of the clock in Arabic and to its left otherwise, so the gap
        // lies between different edges. If the clock ended at 200 in Arabic, the gems would have
        // to start at about 210.
        EXPECT_NEAR(isArabic ? gems.min.x - clock.max.x : clock.min.x - gems.max.x, 10, 0.5f) << language;
        EXPECT_EQ(gems.Centre().y, clock.Centre().y);
    }
}

TEST_F(HudTest, OlderMessagesDisappearWhenTheGemExchangeOpens) {
    MessageDisplayerUI::PushMessageByStringMessage("closed early", false);
    Play(0.5f);
    const auto isShown = [] { return Scenes::FindObject("messages")->GetInChildren<Engine::Label>() != nullptr; };
    EXPECT_TRUE(isShown());
    Press("exchange gems");
    EXPECT_FALSE(isShown());
    // Opening the exchange clears the old messages but must not block new ones: this press brings
    // its own.
    Press("10 gems");
    EXPECT_TRUE(isShown()) << "why not";
}

TEST_F(HudTest, MessageStaysItsFullTimeAfterReplacingAnother) {
    const auto shown = [] {
        int count = 0;
        auto* messages = Scenes::FindObject("messages");
        for (std::size_t i = 0; i < messages->ChildCount(); ++i) count += messages->Child(i).ActiveSelf();
        return count;
    };
    for (const char* early : {"one", "two", "three", "three"})  // a message that is already visible isn't shown twice
        MessageDisplayerUI::PushMessageByStringMessage(early, false);
    Play(2);
    // Three messages are up, so the new one replaces one of them and the count stays 3. Two
    // seconds later the early ones are 4 seconds old and gone, while this one is 2 seconds old and
    // remains. Had it inherited the time of the message it replaced, it would have vanished with
    // them.
    MessageDisplayerUI::PushMessageByLocalizationIndex(12, true);
    EXPECT_EQ(shown(), 3);
    Play(2);
    EXPECT_EQ(shown(), 1);
    Play(2);
    EXPECT_EQ(shown(), 0);
    Engine::Localisation::Select("ar");
    for (int i = 0; i < 2; ++i) MessageDisplayerUI::PushMessageByLocalizationIndex(12, false);
    EXPECT_EQ(shown(), 1) << "nor in letters that are joined";
}

TEST_F(HudTest, DelayedMessageAppearsOnTheCurrentPage) {
    // Messages wait until hold is reset. The page is added after the push but before the release,
    // so the message has to cope with a place that didn't exist when it was pushed.
    auto hold = MessageDisplayerUI::HoldBack();
    MessageDisplayerUI::PushMessageByStringMessage("the rent is due", false);
    Scenes::Add("page").Add<MessagePlace>();
    Frames(2);
    EXPECT_EQ(MessageDisplayerUI::Shown(), 0);
    hold.reset();
    Frames(2);
    EXPECT_EQ(MessageDisplayerUI::Shown(), 1);
}

TEST_F(HudTest, LatestOpenPageDecidesWhereMessagesAppear) {
    const auto top = [] { return Scenes::FindObject("messages")->Get<Engine::Rect>()->ScreenPosition().y; };
    const float usual = top();
    const auto isInHeader = [this] { return IsShown("messages in the header") && !IsShown("messages"); };
    // Of the enabled places the one enabled last counts, and disabling it falls back to the one
    // enabled before it, or to the usual place if there is none.
    auto& table = Scenes::Add("table").Add<MessagePlace>();
    EXPECT_TRUE(isInHeader());
    table.SetEnabled(false);
    table.AtTheSide(500).SetEnabled(true);
    const float below = top();
    EXPECT_GT(below, usual);
    auto& book = Scenes::Add("book").Add<MessagePlace>();
    EXPECT_TRUE(isInHeader());
    book.SetEnabled(false);
    EXPECT_EQ(top(), below);
    // The table is now closed while the book is on top of it. The book still decides, and closing
    // it must lead to the usual place, not back to the table's.
    book.SetEnabled(true);
    table.SetEnabled(false);
    EXPECT_TRUE(isInHeader()) << "the table was left first";
    book.SetEnabled(false);
    EXPECT_EQ(top(), usual);
}

TEST_F(HudTest, RepeatedMessageStaysReadable) {
    // The same message comes every 0.1 seconds for 2 seconds. Any effect of a repeat on the size
    // must not add up: the scale has to end between 0.85 and 1.15.
    for (int i = 0; i < 20; ++i) {
        MessageDisplayerUI::PushMessageByStringMessage("burning", false);
        Play(0.1f);
    }
    const auto& frame = *Scenes::FindObject("messages")->GetInChildren<Engine::Label>()->Owner().Parent();
    EXPECT_NEAR(frame.LocalScale().x, 1, 0.15f);
}

TEST_F(HudTest, GamePausesWhileItsWindowIsInTheBackground) {
    using Engine::Application, Engine::Time;
    Input::FeedPointer(0, Application::ScreenPixels() * 0.4f, true);
    Frames(1);
    Input::FeedPointer(0, Application::ScreenPixels() * 0.4f, false);
    Frames(1);
    ASSERT_TRUE(Input::IsMouseCaptured());

    Application::SetInBackground(true);
    EXPECT_GT(Scenes::FindObject("resume")->Get<Engine::Rect>()->ScreenPosition().x, 0) << "all of the menu is there";
    const float left = Time::UnscaledNow();
    // Even unscaled time stands still in the background, so playing for 5 seconds adds nothing to
    // it.
    Play(5);
    EXPECT_EQ(Time::UnscaledNow(), left);
    Application::SetInBackground(false);
    Play(0.5f);
    EXPECT_EQ(Time::Scale(), 0) << "the menu is up";
    EXPECT_FALSE(Input::IsMouseCaptured());
    // Leaving again while the menu is already up must not pause twice: a single resume has to
    // bring back both the scale of 1 and the mouse.
    Application::SetInBackground(true);
    Application::SetInBackground(false);
    Press("resume");
    Play(0.1f);
    EXPECT_EQ(Time::Scale(), 1);
    EXPECT_TRUE(Input::IsMouseCaptured());
}

TEST_F(HudTest, PauseMenuHidesWhileTheFeedbackFormIsOpen) {
    using Trekmont::UISystem::FeedbackFormEvents;
    std::string told;
    auto& menu = *Scenes::FindFirst<Trekmont::UISystem::PauseMenuUI>();
    // The callbacks write down their order. Hiding the menu for the form must not resume the game,
    // so "go" is expected only once the form is closed, and the pause button then adds the second
    // "stop".
    menu.m_PauseCallback.Add(nullptr, [&] { told += "stop "; });
    menu.m_ResumeCallback.Add(nullptr, [&] { told += "go "; });
    Play(1);
    FeedbackFormEvents::OnToggleRequested();
    Play(0.5f);
    EXPECT_TRUE(IsShown("resume"));
    menu.OpeningFeedbackPanel();
    EXPECT_FALSE(IsShown("resume"));
    EXPECT_EQ(Engine::Time::Scale(), 0);
    FeedbackFormEvents::OnToggleRequested();  // the form's own close button
    Play(0.5f);
    Press("pause");
    Play(0.5f);
    EXPECT_TRUE(IsShown("resume")) << "it is there the next time";
    EXPECT_EQ(told, "stop go stop ");
}

class KeybindsTest : public Engine::PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        input = &Scenes::Add("input").Add<Inputs::InputManager>();
        // KeyBindings() supplies the initial keys and LoadKeyboinds puts the saved choices over
        // them, so the order matters. The page is made last, when there are keys to show.
        input->inputDataHolder = KeyBindings();
        input->inputDataHolder.LoadKeyboinds();
        KeybindsTemplate.Make(&Engine::Ui::AddScreen("settings"));
        Frames(2);
    }
    KeyCode Of(InputKeyType type) const { return input->GetInputKeycodeByType(type); }
    Inputs::InputManager* input = nullptr;
};

TEST_F(KeybindsTest, NextKeyPressIsBoundAndClashesAreResolved) {
    using enum InputKeyType;
    Press("change");  // the first row, for throwing
    // A mouse button isn't accepted and leaves the question open, while Escape ends it without a
    // change.
    Tap(KeyCode::Mouse1);
    EXPECT_TRUE(IsShown("waiting"));
    Tap(KeyCode::Escape);
    EXPECT_FALSE(IsShown("waiting"));
    EXPECT_EQ(Of(Throw), KeyCode::G);
    Engine::Input::SetTouchScreen(true);
    Press("change");
    EXPECT_TRUE(IsShown("waiting"));
    Press("waiting");
    EXPECT_FALSE(IsShown("waiting")) << "a finger has no Escape";
    Engine::Input::SetTouchScreen(false);

    auto& page = Scenes::FindFirst<UI::KeybindsUI>()->Owner();
    auto& close = Engine::Ui::AddButton(*page.Parent(), "close", Engine::ControlStyle::Dark, "close");
    // The close button listens to the same Escape that cancels the question. While the question
    // waits, the key must not reach the button as well, or the page would close.
    close.key = KeyCode::Escape;
    close.OnClick.Add(&close, [&page] { page.SetActive(false); });
    Frames(1);
    Press("change");
    Tap(KeyCode::Escape);
    EXPECT_TRUE(page.IsActive()) << "the key was meant for the question";
    Press("change");
    // Hiding the page has to drop the waiting question, so K is not bound although the page is
    // visible again.
    page.SetActive(false);
    page.SetActive(true);
    Tap(KeyCode::K);
    EXPECT_EQ(Of(Throw), KeyCode::G) << "who left doesn't choose any more";

    Press("change");
    Tap(KeyCode::F);
    EXPECT_EQ(Of(Throw), KeyCode::F);
    EXPECT_EQ(Of(StartPlaceModeAndCarryButton), KeyCode::G) << "they changed places";
    // A fresh holder that loads the saved keys shows what was stored, not just what the running
    // InputManager has in memory.
    Inputs::InputDataHolder kept = KeyBindings();
    kept.LoadKeyboinds();
    EXPECT_EQ(kept.inputs[0].selectedKeycode, KeyCode::F);

    // A third action has the old key, so the second gets a spare one.
    input->inputDataHolder.inputs[2].selectedKeycode = KeyCode::F;
    Press("reset");
    EXPECT_EQ(Of(Throw), KeyCode::G);
    EXPECT_EQ(Of(StartPlaceModeAndCarryButton), KeyCode::Y);
}

TEST_F(KeybindsTest, KeysNeverClashWhateverThePlayerChooses) {
    using enum InputKeyType;
    auto& inputs = input->inputDataHolder.inputs;
    // Finds the row by its action, since the name "change" is the same in several rows, and calls
    // the button's handler directly before pressing the key.
    const auto choose = [&](InputKeyType type, KeyCode key) {
        for (const auto* row : Scenes::FindAll<UI::KeybindUI_Template>())
            if (row->currentInputText->inputType == type) row->selectKeycodeButton->OnClick();
        Tap(key);
    };
    // F goes to one action after another and stays on those that may share it, so each choice
    // meets what earlier ones left behind. An action that lists the chosen one in
    // cantBeSameKeyList must have moved off F, and one without such an entry may keep it.
    for (const auto& chosen : inputs) {
        if (!chosen.showInKeybindsUI) continue;
        choose(chosen.inputKeyType, KeyCode::F);
        for (const auto& other : inputs) {
            const auto& apart = other.cantBeSameKeyList;
            if (!other.showInKeybindsUI || std::ranges::find(apart, chosen.inputKeyType) == apart.end()) continue;
            EXPECT_NE(other.selectedKeycode, KeyCode::F) << NameOf(chosen.inputKeyType) << NameOf(other.inputKeyType);
        }
    }
    choose(FurnitureSellButton, KeyCode::Y);
    choose(StartPlaceModeAndCarryButton, KeyCode::Y);
    EXPECT_NE(Of(FurnitureSellButton), KeyCode::Y) << "a stool would be sold instead of placed";

    choose(Jump, Of(Throw));
    EXPECT_NE(Of(Throw), Of(Jump)) << "one jumps with full hands, too";

    const auto turn = Of(Turn);
    choose(Turn, KeyCode::X);
    EXPECT_EQ(Of(Turn), turn) << "it would also put back";
    // No new click is needed, as the refusal of X left the question open. It is still open after
    // LeftAlt, so Escape has to end it before the next choice.
    Tap(KeyCode::LeftAlt);
    EXPECT_EQ(Of(Turn), turn) << "it would also free the mouse";
    EXPECT_TRUE(IsShown("waiting"));
    Tap(KeyCode::Escape);
    choose(PutAway, KeyCode::X);
    EXPECT_EQ(Of(PutAway), KeyCode::X) << "its own from the beginning";
}

/// They could be chosen before an update added another action.
TEST_F(KeybindsTest, ClashesOfOlderSettingsAreSettledOnLoading) {
    using enum InputKeyType;
    auto& holder = input->inputDataHolder;
    // Changing the entry directly bypasses the page, so nothing settles the clash until the keys
    // are loaded. The saved choice then stays, and the other action moves to Y.
    holder.inputs[0].ChangeKeybindAndSave(KeyCode::E);
    holder.LoadKeyboinds();
    EXPECT_EQ(Of(Throw), KeyCode::E) << "the player's own choice";
    EXPECT_EQ(Of(ShelfAddItemButton), KeyCode::Y);

    auto& run = *std::ranges::find(holder.inputs, Run, &Inputs::InputData::inputKeyType);
    run.ChangeKeybindAndSave(KeyCode::RightAlt);  // has become a fixed key
    holder.LoadKeyboinds();
    EXPECT_EQ(Of(Run), KeyCode::LeftShift);
}

class ShownKeysTest : public TownPlayTest {
protected:
    /// For any choice of keys.
    void ExpectDifferentLetters() {
        Play(1);
        std::set<InputKeyType> shown;
        for (const auto* key : Scenes::FindAll<BoundKey>())
            if (!key->isOther) shown.insert(key->binding);
        for (const auto* key : Scenes::FindAll<Trekmont::UISystem::KeyboardUI_Template>())
            if (key->binding) shown.insert(*key->binding);
        // This is a copy, because actions that aren't on screen are erased from it and the game's
        // own list must stay whole.
        auto keys = Inputs::InputManager::Instance->inputDataHolder.inputs;
        std::erase_if(keys, [&](const auto& key) { return !shown.contains(key.inputKeyType); });
        // Compares the rules instead of the current keys: two shown actions that must differ can't
        // end up with one letter later. Both orders of a pair are checked, so 3 actions give 9
        // rounds, of which 3 compare an action with itself and pass.
        for (const auto& one : keys)
            for (const auto& other : keys)
                EXPECT_TRUE(&one == &other || one.MustDiffer(other))
                    << Scenes::ActiveName() << ": " << NameOf(one.inputKeyType) << " and "
                    << NameOf(other.inputKeyType);
    }
};

// Covers three situations: furniture in the hands, a placeable being moved in the store and a wall
// being built in the camp. Each check sees only the keys on screen at that moment, so it has to
// come after the action that brings them up.
TEST_F(ShownKeysTest, HaveDifferentLetters) {
    constexpr int Chair = 1;
    Hollwick::HouseFurniturePortable::HandOut(Chair);
    ExpectDifferentLetters();
    Load("Store");
    Play(1);
    Scenes::FindFirst<Game::Placeable>()->StartMove(false);
    ExpectDifferentLetters();
    Load("Camp");
    Play(1);
    Trekmont::Player::LocalPlayer()->GetModule<Trekmont::IBuildingController>()->StartBuilding(
        Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
    ExpectDifferentLetters();
}

class HudPictureTest : public HudTest {
protected:
    void PlayAndTakePicture(float seconds, const char* name) {
        Play(seconds, 0.05f);
        TakePicture(name);
    }
};

TEST_F(HudPictureTest, TellsOfANewLevel) {
    Game::PlayerDatabase::AddNewSkillPoint(500);
    const auto& notice = *UI::NotificationUI::Instance->leftTopNotificationTemplates[0];
    EXPECT_EQ(notice.meesageText->Text(), "Level 2. See what is new at the computer");
    PlayAndTakePicture(0.8f, "hud-level");
}

TEST_F(HudPictureTest, HudShowsTheAvailableActions) {
    auto& player = *Trekmont::Player::LocalPlayer();
    const auto* view = player.ViewTransform();
    auto& object = Scenes::Add("thing");
    // Puts the shelf 2.4 ahead of the view and 1.65 below it, turned like the player, so that it
    // is in sight wherever the player starts.
    object.SetPose(view->Position() + view->Forward() * 2.4f - Engine::Vec3(0, 1.65f, 0), player.Object().Rotation());
    AddModel(object, "shoe_shelf");
    object.Add<Engine::BoxCollider>().SetSize({1, 4, 0.9f});
    object.Add<OutlinableZumo>();
    auto& thing = object.Add<Trekmont::Interactable>();
    thing.SetInteractionText("Put on shelf");
    thing.SetDescriptionText("Shoe shelf");
    PlayAndTakePicture(0.5f, "hud-empty-hands");
    thing.needLevelForInteract = true;
    thing.unlockLevel = 5;
    Box box;
    box.opened = true;
    Game::CarryEvents::OnCarry(box);
    // The shelf has needLevelForInteract set and an unlockLevel of 5, yet with the opened box in
    // hand no level may be asked for.
    EXPECT_FALSE(thing.IsLevelRequired());
    PlayAndTakePicture(0.8f, "hud-box");
    thing.Owner().Destroy();
    Game::CarryEvents::OnCaryEnd();
    auto& settings = Engine::Ui::AddScreen("settings", 5);
    auto& panel = Engine::Ui::AddPanel(settings, "panel").Owner();
    panel.Get<Engine::Rect>()->Sized(760, 480);
    auto& page = Engine::Ui::AddObject(panel, "page");
    page.Get<Engine::Rect>()->Fill(28);
    KeybindsTemplate.Make(&page);
    PlayAndTakePicture(0.1f, "keys");
    Press("change");
    // Throwing can't have X, which is kept for PutAway, so the question stays open for the second
    // picture.
    Tap(KeyCode::X);
    PlayAndTakePicture(0.1f, "keys-fixed");
}

}  // namespace
}  // namespace Velmora
