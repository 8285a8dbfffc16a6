/*
 * Feeds made-up mouse, finger and key input into a running interface and checks which object hears
 * of it. Input takes effect when a frame runs, so the tests feed, let a frame pass and then look
 * at a listener's record or a click counter. Pointer 0 is the mouse and pointer 1 a finger, which
 * matters where a near miss is forgiven. Separate taps at one place are kept apart by 0.4 s of
 * play where they must not count as a double click.
 */
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/PlayTest.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/DesktopControls.h"
#include "engine/ui/IgnoresDoubleClicks.h"
#include "engine/ui/LookArea.h"
#include "engine/ui/MoveStick.h"
#include "engine/ui/Ui.h"

using namespace Engine;

namespace {

/// Writes down what it hears.
class Listener : public Component, public IPointerListener {
public:
    // One word and a space for each call, so the order can be compared as a string. Frames are
    // written down as well, to show on which side of the frame update an event came.
    std::string heard;
    std::string under;  // at the release
    void OnFrame() override { heard += "frame "; }
    void OnPointerEnter(PointerEvent&) override { heard += "enter "; }
    void OnPointerExit(PointerEvent&) override { heard += "exit "; }
    void OnPointerDown(PointerEvent&) override { heard += "down "; }
    void OnPointerUp(PointerEvent& event) override {
        heard += "up ";
        under = event.over ? event.over->name : "nothing";
    }
    void OnPointerClick(PointerEvent&) override { heard += "click "; }
};

class UiPointingTest : public PlayTest {
protected:
    // Each call is one frame, so a tap takes two. Lifting needs a place too, as it decides what
    // lies under the finger at the release.
    void Finger(Vec2 place, bool down) {
        Input::FeedPointer(1, place, down);
        Frames(1);
    }
    /// A box of 100 x 100 units with its top left corner there.
    SceneObject& AddBox(SceneObject& parent, std::string name, Vec2 corner) {
        auto& object = Ui::AddBox(parent, std::move(name), {}).Owner();
        object.Get<Rect>()->At({0, 1}, {corner.x, -corner.y}).Sized(100, 100);
        return object;
    }
};

}  // namespace

TEST_F(UiPointingTest, PointerEventsArriveInOrderBeforeTheFrameUpdate) {
    auto& screen = Ui::AddScreen("screen");
    auto& listener = AddBox(screen, "a", {0, 0}).Add<Listener>();
    AddBox(screen, "b", {200, 0});
    Frames(1);

    listener.heard.clear();
    Finger({50, 50}, true);
    Finger({50, 50}, false);
    // A lifted finger is nowhere any more, so exit follows the click within the same frame.
    EXPECT_EQ(listener.heard, "enter down frame up click exit frame ");

    listener.heard.clear();
    Finger({50, 50}, true);
    // The release still goes to the box that took the press, though the finger is over b by then,
    // and it makes no click.
    Finger({250, 50}, true);
    Finger({250, 50}, false);
    EXPECT_EQ(listener.heard, "enter down frame exit frame up frame ");
    EXPECT_EQ(listener.under, "b");
}

TEST_F(UiPointingTest, ButtonStaysPressedWhenAnotherMouseButtonIsReleased) {
    constexpr int Left = 0, Right = 1;
    // Without a place of its own the button lies in the middle of the 1280 x 720 screen, under
    // 640, 360.
    auto& button = Ui::AddButton(Ui::AddScreen("screen"), "button", ControlStyle::Plain, "");
    int clicks = 0;
    button.OnClick.Add(nullptr, [&] { ++clicks; });
    const auto press = [this](int mouseButton, bool down) {
        Input::FeedPointer(0, {640, 360}, down, mouseButton);
        Frames(1);
    };
    press(Left, true);
    press(Right, true);
    press(Right, false);
    EXPECT_TRUE(button.IsPressed());
    press(Left, false);
    EXPECT_EQ(clicks, 1);
}

TEST_F(UiPointingTest, CanvasGroupSettingsWorkIndependently) {
    auto& screen = Ui::AddScreen("screen");
    int front = 0, behind = 0;
    auto& back = Ui::AddButton(screen, "back", ControlStyle::Plain, "");
    back.OnClick.Add(nullptr, [&] { ++behind; });
    auto& group = Ui::AddObject(screen, "group").Add<CanvasGroup>();
    group.Owner().Get<Rect>()->Fill();
    auto& button = Ui::AddButton(group.Owner(), "front", ControlStyle::Plain, "");
    button.OnClick.Add(nullptr, [&] { ++front; });
    // Sets the three switches, taps once and returns the clicks of the front and the back button.
    // Both lie on the same spot. The counters start from 0 each time, so the cases don't build on
    // each other.
    const auto press = [&](float alpha, bool interactable, bool blocks) {
        group.alpha = alpha;
        group.interactable = interactable;
        group.blocksPointer = blocks;
        front = behind = 0;
        Play(0.4f);  // not a double click
        Finger({640, 360}, true);
        Finger({640, 360}, false);
        return std::pair(front, behind);
    };
    EXPECT_EQ(press(0, true, true), std::pair(1, 0)) << "invisible, yet there";
    EXPECT_EQ(press(1, false, true), std::pair(0, 0)) << "useless, yet in the way";
    EXPECT_EQ(press(1, true, false), std::pair(0, 1)) << "lets the finger through";
}

TEST_F(UiPointingTest, DoubleClickDoesNotPressTheButtonThatAppearsNext) {
    auto& screen = Ui::AddScreen("screen");
    int paid = 0;
    auto& pay = Ui::AddButton(screen, "pay", ControlStyle::Plain, "");
    pay.OnClick.Add(nullptr, [&] { ++paid; });
    auto& take = Ui::AddButton(screen, "take", ControlStyle::Plain, "");
    take.OnClick.Add(nullptr, [&] { take.Owner().SetActive(false); });
    // Take was added last and covers pay. The first tap hides it, and the second comes down on pay
    // too soon to be meant for it.
    for (int tap = 0; tap < 2; ++tap) {
        Finger({640, 360}, true);
        Finger({640, 360}, false);
    }
    EXPECT_EQ(paid, 0);
    Play(0.4f);
    for (int tap = 0; tap < 2; ++tap) {
        Finger({640, 360}, true);
        Finger({640, 360}, false);
    }
    EXPECT_EQ(paid, 2) << "the same button may be pressed as fast as one likes";
    // Of the two quick taps that follow only one counts now: 2 + 1 = 3.
    pay.Owner().Add<IgnoresDoubleClicks>();
    Play(0.4f);
    for (int tap = 0; tap < 2; ++tap) {
        Finger({640, 360}, true);
        Finger({640, 360}, false);
    }
    EXPECT_EQ(paid, 3) << "but this one sells something";
    // No time passes after the last loop, so this tap still belongs to the same chain and is
    // dropped. The one after Escape counts, which makes 4.
    Finger({640, 360}, true);
    Finger({640, 360}, false);
    Tap(KeyCode::Escape);
    Finger({640, 360}, true);
    Finger({640, 360}, false);
    EXPECT_EQ(paid, 4) << "after a key it is another click";
}

TEST_F(UiPointingTest, TapCloseToAButtonPressesIt) {
    auto& screen = Ui::AddScreen("screen");
    auto& look = Ui::AddBox(screen, "look", {}).Owner();
    look.Get<Rect>()->Fill();
    look.Add<LookArea>();
    std::string heard;
    const auto add = [&](const char* name, float left) -> Button& {
        auto& button = Ui::AddButton(screen, name, ControlStyle::Plain, name);
        button.Owner().Get<Rect>()->At({0, 1}, {left, -300}).Sized(100, 100);
        button.OnClick.Add(nullptr, [&heard, name] { heard += name; });
        return button;
    };
    auto& left = add("a", 300);
    auto& right = add("b", 450);  // 50 units away, which is more than 4 mm
    // Goes down at one place, rests for the given time, moves, lifts and returns the names of the
    // buttons clicked. The record is emptied first, so a result holds this tap alone.
    const auto tap = [&](Vec2 down, Vec2 up, float seconds = 0.1f) {
        heard.clear();
        Play(0.4f);  // not a double click
        Finger(down, true);
        Play(seconds);
        Finger(up, true);
        Finger(up, false);
        return heard;
    };
    // Button a spans 300 to 400 and b 450 to 550. 415 is 15 units from a and 35 from b, and 435
    // the other way round, so the nearer one has to win.
    const Vec2 besideLeft(415, 350), besideRight(435, 350);
    EXPECT_EQ(tap(besideLeft, besideLeft + Vec2(3, 3)), "a");
    EXPECT_EQ(tap(besideRight, besideRight), "b");
    EXPECT_EQ(tap({350, 250}, {350, 250}), "") << "too far away";
    EXPECT_EQ(tap(besideLeft, {415, 400}), "") << "who draws looks around";
    EXPECT_EQ(tap(besideLeft, besideLeft, 1), "") << "and so does a thumb that rests";

    right.SetInteractable(false);
    EXPECT_EQ(tap(besideRight, besideRight), "") << "it isn't for the other one either";
    left.Owner().Require<CanvasGroup>().alpha = 0;
    EXPECT_EQ(tap(besideLeft, besideLeft), "") << "nobody means what he can't see";
    left.Owner().Get<CanvasGroup>()->alpha = 1;
    // Spans 300 to 400 both ways, just like a. A tap at 415 misses the cover itself, so what
    // counts is whether the button can be seen.
    auto& cover = AddBox(Ui::AddScreen("page", 1), "cover", {300, 300});
    EXPECT_EQ(tap(besideLeft, besideLeft), "") << "or what is covered";
    cover.SetActive(false);
    for (const bool down : {true, false}) {
        Input::FeedPointer(0, besideLeft, down);
        Frames(1);
    }
    EXPECT_EQ(heard, "") << "a mouse is exact";

    right.SetInteractable(true);
    // b now begins at 410, so 395 lies inside a and 15 units from b. Once a has hidden itself, the
    // same spot is a near miss of b, which must stay without effect even after a pause.
    right.Owner().Get<Rect>()->anchoredPosition.x = 410;
    left.OnClick.Add(nullptr, [&] { left.Owner().SetActive(false); });
    const Vec2 place(395, 350);
    EXPECT_EQ(tap(place, place), "a");
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(tap(place, place), "") << "who taps on doesn't mean the next one";
        Play(1);
    }
    EXPECT_EQ(tap({460, 350}, {460, 350}), "b");
}

TEST_F(UiPointingTest, WorldCanTakeATapCloseToAButtonUnlessAPageCoversIt) {
    auto& screen = Ui::AddScreen("screen");
    auto& page = Ui::AddBox(screen, "page", {}).Owner();
    page.Get<Rect>()->Fill();
    auto& button = Ui::AddButton(screen, "button", ControlStyle::Plain, "");
    button.Owner().Get<Rect>()->At({0, 1}, {300, -300}).Sized(100, 100);
    int clicks = 0;
    button.OnClick.Add(nullptr, [&] { ++clicks; });
    // Claims the near misses it hears of for the world. With the page behind the button there is
    // no world to tap on, so the button gets the click all the same.
    Pointing::OnNearMiss.Add(nullptr, [](Vec2, bool& isForTheWorld) { isForTheWorld = true; });
    for (const bool isCovered : {false, true}) {
        page.SetActive(isCovered);
        Tap({415, 350});
        EXPECT_EQ(clicks, isCovered ? 1 : 0);
    }
}

TEST_F(UiPointingTest, DraggedListDoesNotClickItsRows) {
    auto& screen = Ui::AddScreen("screen");
    auto& scroll = Ui::AddScrollArea(screen, "list");
    int clicks = 0;
    for (int i = 0; i < 30; ++i) {
        Ui::AddButton(*scroll.content, "row", ControlStyle::Row, "row").OnClick.Add(nullptr, [&] { ++clicks; });
    }
    Finger({300, 400}, true);
    // 4 units each way still count as a tap, so the row is clicked and the list stays where it is.
    Finger({304, 404}, true);
    Finger({304, 404}, false);
    EXPECT_EQ(clicks, 1) << "a finger may tremble";
    EXPECT_EQ(scroll.Offset(), 0);

    Finger({300, 400}, true);
    Finger({300, 300}, true);
    Finger({300, 200}, true);
    Finger({300, 200}, false);
    EXPECT_EQ(clicks, 1);
    EXPECT_GT(scroll.Offset(), 100);

    scroll.SetPosition(0);
    Frames(1);
    // The handle moves with the finger, unlike the rows, which are pulled up to scroll down. 500
    // is further than the bar goes, so the list must stop where position 1 does.
    const Vec2 bar = scroll.Owner().Find("bar/handle")->Get<Rect>()->ScreenPosition();
    Finger(bar, true);
    Finger(bar + Vec2(0, 500), true);
    Finger(bar + Vec2(0, 500), false);
    const float end = scroll.Offset();
    scroll.SetPosition(1);
    EXPECT_EQ(end, scroll.Offset()) << "the bar goes the way of the finger";

    scroll.SetPosition(0);
    // The wheel is for what lies under the mouse, so the mouse has to be put over the list first.
    Input::FeedPointer(0, {300, 400}, false);
    Input::FeedScroll(-1);
    Frames(1);
    EXPECT_GT(scroll.Offset(), 0);
}

TEST_F(UiPointingTest, CoveredAndOffScreenButtonsCannotBeClicked) {
    auto& button = Ui::AddButton(Ui::AddScreen("below"), "button", ControlStyle::Plain, "Go");
    button.key = KeyCode::E;
    int clicks = 0;
    button.OnClick.Add(nullptr, [&] { ++clicks; });
    const auto pressKey = [&] {
        Input::FeedKey(KeyCode::E, true);
        Frames(1);
        Input::FeedKey(KeyCode::E, false);
        Frames(1);
    };
    Frames(1);
    // One click comes from this call and one from the key, which makes 2.
    EXPECT_TRUE(Pointing::Click(button.Owner()));
    pressKey();
    EXPECT_EQ(clicks, 2);

    auto& cover = AddBox(Ui::AddScreen("above", 1), "cover", {0, 0});
    cover.Get<Rect>()->Fill();
    EXPECT_FALSE(Pointing::Click(button.Owner()));
    pressKey();
    EXPECT_EQ(clicks, 2) << "its key is covered with it";

    cover.SetActive(false);
    button.Owner().Get<Rect>()->anchoredPosition.x = 2000;
    EXPECT_FALSE(Pointing::Click(button.Owner()));
}

TEST_F(UiPointingTest, SharedKeyClicksOnlyTheButtonShownWhenItWasPressed) {
    auto& screen = Ui::AddScreen("screen");
    std::string heard;
    const auto add = [&](const char* name, float x) -> Button& {
        auto& button = Ui::AddButton(screen, name, ControlStyle::Plain, name);
        button.Owner().Get<Rect>()->At({0, 1}, {x, 0}).Sized(100, 100);
        button.key = KeyCode::F;
        button.OnClick.Add(nullptr, [&heard, name] { heard += std::string(name) + " "; });
        return button;
    };
    auto& take = add("take", 0);
    auto& put = add("put", 200);
    const auto swap = [&] {
        const bool taken = take.Owner().ActiveSelf();
        take.Owner().SetActive(!taken);
        put.Owner().SetActive(taken);
    };
    take.OnClick.Add(nullptr, swap);
    put.OnClick.Add(nullptr, swap);
    put.Owner().SetActive(false);
    // Feeds several key changes into a single frame, then hands over what was clicked and empties
    // the record for the next call.
    const auto feed = [&](std::initializer_list<bool> downs) {
        for (const bool down : downs) Input::FeedKey(KeyCode::F, down);
        Frames(1);
        return std::exchange(heard, "");
    };
    Frames(1);
    EXPECT_EQ(feed({true, false}), "take ") << "a tap within one frame is one click, of what was there before it";
    EXPECT_EQ(feed({true}), "");
    // The release clicks put, which brings take back, and the key goes down again in the same
    // frame. That press doesn't belong to take, so the next release clicks nothing.
    EXPECT_EQ(feed({false, true}), "put ");
    EXPECT_EQ(feed({false}), "") << "what came up by the click isn't held yet";

    EXPECT_EQ(feed({true}), "");
    // Two swaps end with the same button shown, but it was away for a moment and so loses the
    // press.
    swap();
    swap();
    EXPECT_EQ(feed({false}), "") << "hidden while it was held";

    // Both are held, and the first to be let go hides the other.
    put.Owner().SetActive(true);
    // swap alone would leave put shown, since it makes put active when take was. Hiding put during
    // the click of take must also cancel its own click on the same release.
    take.OnClick.Add(nullptr, [&] { put.Owner().SetActive(false); });
    Frames(1);
    feed({true});
    EXPECT_EQ(feed({false}), "take ");
}

TEST_F(UiPointingTest, ListenerCanReleaseThePointerDuringPointerDown) {
    // Ends the press from inside the call that reports it, after the base has written down its
    // word.
    class Ender : public Listener {
        void OnPointerDown(PointerEvent& event) override {
            Listener::OnPointerDown(event);
            Pointing::Release(event.pointer);
        }
    };
    auto& ender = AddBox(Ui::AddScreen("screen"), "ender", {0, 0}).Add<Ender>();
    Frames(1);
    ender.heard.clear();
    Finger({50, 50}, true);
    Finger({50, 50}, false);
    // The 25 characters are five words with their spaces. No frame stands between them, so the
    // release is handled along with the press. What later frames add is cut off.
    EXPECT_EQ(ender.heard.substr(0, 25), "enter down up click exit ");
}

TEST_F(UiPointingTest, WorldObjectsGetNoClicksThroughTheInterface) {
    Scenes::Add("eye").Add<Camera>();
    auto& crate = Scenes::Add("crate");
    // Straight ahead of the camera, so it lies behind the middle of the screen at 640, 360, which
    // the cover hides.
    crate.SetPosition({0, 0, 5});
    crate.Add<BoxCollider>();
    auto& listener = crate.Add<Listener>();
    auto& cover = AddBox(Ui::AddScreen("screen"), "cover", {590, 310});
    Frames(2);

    Finger({640, 360}, true);
    EXPECT_EQ(Pointing::Over(1), &cover);
    Finger({640, 360}, false);
    EXPECT_EQ(listener.heard.find("click"), std::string::npos);

    cover.SetActive(false);
    Finger({640, 360}, true);
    EXPECT_EQ(Pointing::Over(1), &crate);
    Finger({640, 360}, false);
    EXPECT_NE(listener.heard.find("down frame up click"), std::string::npos);
}

TEST_F(UiPointingTest, WorldCanvasButtonCannotBeReachedWhenCovered) {
    Scenes::Add("eye").Add<Camera>();
    auto& board = Ui::AddScreen("board");
    board.SetPosition({0, 0, 1});
    auto& canvas = *board.Get<Canvas>();
    canvas.space = Canvas::Space::World;
    // 640 x 360 units at 0.001 make a board of 0.64 x 0.36 in the world. Boxes from 270, 130 to
    // 370, 230 have their middle at 320, 180, the middle of the board, which the camera sees at
    // 640, 360.
    canvas.worldSize = {640, 360};
    canvas.worldScale = 0.001f;
    auto& button = AddBox(board, "button", {270, 130});
    button.Add<Listener>();
    // Has no listener, so it isn't reported itself, yet it has to hide the button behind it.
    auto& cover = AddBox(board, "cover", {270, 130});
    cover.SetActive(false);
    Frames(2);
    EXPECT_EQ(Pointing::ObjectsAt({640, 360}), std::vector{&button});
    cover.SetActive(true);
    Frames(1);
    EXPECT_TRUE(Pointing::ObjectsAt({640, 360}).empty());
}

TEST_F(UiPointingTest, KeysMoveTheStickOnlyWhileNoMenuCoversIt) {
    auto& screen = Ui::AddScreen("hud");
    auto& look = Ui::AddObject(screen, "look").Add<LookArea>();
    look.Owner().Get<Rect>()->Fill();
    auto& stick = MoveStick::Add(screen, "stick");
    auto& controls = screen.Add<DesktopControls>();
    controls.stick = stick;
    controls.look = look;
    Vec2 turned(0);
    look.OnLooked.Add(nullptr, [&](Vec2 degrees) { turned += degrees; });

    // W stays down to the end of the test. The stick must go back to 0 under the menu and forward
    // again after it without a new key press.
    Input::FeedKey(KeyCode::W, true);
    Frames(1);
    EXPECT_EQ(stick.Value(), Vec2(0, 1));
    Input::FeedPointer(0, {900, 300}, true);
    Frames(1);
    EXPECT_TRUE(Input::IsMouseCaptured());
    Input::FeedMouseMove({100, 0});
    Frames(1);
    EXPECT_GT(turned.x, 5);

    auto& menu = Ui::AddPanel(Ui::AddScreen("menu", 5), "menu");
    menu.Owner().Get<Rect>()->Fill();
    Frames(1);
    EXPECT_EQ(stick.Value(), Vec2(0));
    EXPECT_FALSE(Input::IsMouseCaptured());

    menu.Owner().SetActive(false);
    Frames(1);
    EXPECT_EQ(stick.Value(), Vec2(0, 1));
    const Vec2 middle = stick.Owner().Get<Rect>()->ScreenPosition();
    // The finger wins though W is still held. 500 units to the side are cut to a value of 1.
    Finger(middle, true);
    Finger(middle + Vec2(500, 0), true);
    EXPECT_EQ(stick.Value(), Vec2(1, 0)) << "the thumb goes first";
}

TEST_F(UiPointingTest, ClosingAMenuCapturesTheMouseEvenIfAKeyHadFreedIt) {
    auto& screen = Ui::AddScreen("hud");
    auto& look = Ui::AddObject(screen, "look").Add<LookArea>();
    look.Owner().Get<Rect>()->Fill();
    screen.Add<DesktopControls>().look = look;
    auto& menu = Ui::AddPanel(Ui::AddScreen("menu", 5), "menu").Owner();
    menu.Get<Rect>()->Fill();
    menu.SetActive(false);
    Input::FeedMouseMove({1, 0});
    // The check at the start of the second round also proves that closing the menu captured the
    // mouse after the first. For the last round that is checked after the loop.
    for (const auto key : {KeyCode::LeftAlt, KeyCode::Escape}) {
        Frames(2);
        ASSERT_TRUE(Input::IsMouseCaptured());
        Tap(key);
        Frames(2);
        EXPECT_FALSE(Input::IsMouseCaptured());
        menu.SetActive(true);  // as after Alt+F4
        Frames(1);
        menu.SetActive(false);
    }
    Frames(2);
    EXPECT_TRUE(Input::IsMouseCaptured());
}

/// The window turns Alt and Enter into F11.
TEST_F(UiPointingTest, SwitchingToFullScreenByAltAndEnterKeepsTheMouseCaptured) {
    auto& screen = Ui::AddScreen("hud");
    auto& look = Ui::AddObject(screen, "look").Add<LookArea>();
    look.Owner().Get<Rect>()->Fill();
    screen.Add<DesktopControls>().look = look;
    Input::FeedMouseMove({1, 0});
    Frames(2);
    // With 0 no frame passes between Alt and the tap of F11. With 5 Alt has been down alone for a
    // while, and that must not free the mouse yet.
    for (const int framesBetween : {0, 5}) {
        ASSERT_TRUE(Input::IsMouseCaptured());
        Input::FeedKey(KeyCode::LeftAlt, true);
        Frames(framesBetween);
        Tap(KeyCode::F11);
        Input::FeedKey(KeyCode::LeftAlt, false);
        Frames(2);
        EXPECT_TRUE(Input::IsMouseCaptured()) << "Enter came " << framesBetween << " frames after Alt";
    }
    Tap(KeyCode::LeftAlt);
    Tap(KeyCode::F11);
    EXPECT_FALSE(Input::IsMouseCaptured()) << "Alt alone had freed it";
}
