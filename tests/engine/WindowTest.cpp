/*
 * Feeds hand-made SDL events to a window on an offscreen driver and checks what Input, Window and
 * Display report. Click, Move, Touch and Tell only fill SDL's queue, so a test chooses with
 * Window::Poll which events arrive together, while Press polls by itself. Loop::Step begins the
 * next frame, in which input held back from a crowded frame comes through. The window is opened
 * anew for each test and is 320 wide, the number behind the expected touch positions.
 */
#include "engine/app/Window.h"

#include <SDL_events.h>

#include <cstdlib>

#include "engine/app/Display.h"
#include "engine/input/Input.h"
#include "engine/scene/Loop.h"
#include "engine/ui/Ui.h"
#include "tests/engine/EngineTest.h"

namespace Engine {
namespace {

/// A window as players have it, on a screen that nobody sees.
class WindowTest : public EngineTest {
protected:
    void SetUp() override {
        // SDL reads this variable when its video starts, so it has to be set before the window
        // opens; the 1 replaces a value that is already there.
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        ASSERT_TRUE(Window::Open("test", 320, 200, true));
        Input::Start();
        Window::Poll();
    }
    void TearDown() override { Window::Close(); }

    static void Move(int x) {
        SDL_Event event{.type = SDL_MOUSEMOTION};
        event.motion.x = x;
        SDL_PushEvent(&event);
    }
    static void Click(int x) {
        // Press and release are both queued before any poll, as when a whole click falls into one
        // slow frame.
        for (const Uint32 type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP}) {
            SDL_Event event{.type = type};
            event.button.button = SDL_BUTTON_LEFT;
            event.button.x = x;
            SDL_PushEvent(&event);
        }
    }
    // SDL gives a finger's place as a fraction of the window: 0.25 of 320 is pixel 80.
    static void Touch(Uint32 type, float x) {
        SDL_Event event{.type = type};
        event.tfinger.x = x;
        SDL_PushEvent(&event);
    }
    // No key-up is ever sent, so the key stays held, which the IsDown checks rely on. Events
    // queued earlier are handled in the same poll.
    static void Press(SDL_Scancode place, SDL_Keycode character) {
        SDL_Event event{.type = SDL_KEYDOWN};
        event.key.keysym.scancode = place;
        event.key.keysym.sym = character;
        SDL_PushEvent(&event);
        Window::Poll();
    }
    static void Tell(SDL_WindowEventID what) {
        SDL_Event event{.type = SDL_WINDOWEVENT};
        event.window.event = static_cast<Uint8>(what);
        SDL_PushEvent(&event);
    }
};

TEST_F(WindowTest, ClickInASlowFrameKeepsItsPosition) {
    Click(50);
    Move(90);
    Window::Poll();
    EXPECT_TRUE(Input::Pointers()[0].wentDown);
    EXPECT_EQ(Input::Pointers()[0].position.x, 50);
}

TEST_F(WindowTest, ClickAfterAKeyPressWaitsForTheNextFrame) {
    Press(SDL_SCANCODE_ESCAPE, SDLK_ESCAPE);
    Click(50);
    // No Loop::Step has come since the key press, so this poll still belongs to the key's frame.
    Window::Poll();
    EXPECT_FALSE(Input::Pointers()[0].wentDown) << "the page is still there";
    Loop::Step(0.02f);
    Window::Poll();
    EXPECT_TRUE(Input::Pointers()[0].wentDown);
}

TEST_F(WindowTest, FlickInASlowFrameKeepsItsStartingPoint) {
    Touch(SDL_FINGERDOWN, 0.25f);
    Touch(SDL_FINGERMOTION, 0.5f);
    Touch(SDL_FINGERUP, 0.5f);
    Window::Poll();
    ASSERT_EQ(Input::Pointers().size(), 2u);
    EXPECT_EQ(Input::Pointers()[1].position.x, 80);
    Loop::Step(0.02f);
    Window::Poll();
    // The motion was held back a frame: 0.5 of 320 is 160, less the 80 where the finger went down.
    EXPECT_EQ(Input::Pointers()[1].delta.x, 80);
    EXPECT_TRUE(Input::Pointers()[1].wentUp);
}

TEST_F(WindowTest, TouchModeStaysActiveWhenATouchOpensAPage) {
    Input::CaptureMouse(true);
    Move(90);
    Window::Poll();
    Loop::Step(0.02f);
    Touch(SDL_FINGERDOWN, 0.5f);
    Window::Poll();
    ASSERT_TRUE(Input::UsesTouch());
    Input::CaptureMouse(false);  // as a page does when it opens
    // Two rounds, so that a mouse motion that comes only after the release would be noticed too.
    for (int i = 0; i < 2; ++i) {
        Window::Poll();
        Loop::Step(0.02f);
    }
    EXPECT_TRUE(Input::UsesTouch());
}

TEST_F(WindowTest, PhoneBackButtonActsAsEscapeAndKeepsTouchMode) {
    Touch(SDL_FINGERDOWN, 0.5f);
    Press(SDL_SCANCODE_AC_BACK, SDLK_AC_BACK);
    EXPECT_TRUE(Input::WentDown(KeyCode::Escape));
    EXPECT_TRUE(Input::UsesTouch());
}

TEST_F(WindowTest, KeysGoByTheirPositionOnEveryKeyboardLayout) {
    Press(SDL_SCANCODE_W, SDLK_z);  // French
    EXPECT_TRUE(Input::IsDown(KeyCode::W));
    constexpr SDL_Keycode ArabicYa = 0x64a;
    Press(SDL_SCANCODE_D, ArabicYa);
    EXPECT_TRUE(Input::IsDown(KeyCode::D));
    Press(SDL_SCANCODE_2, 0xe9);  // a French two needs Shift
    EXPECT_TRUE(Input::IsDown(KeyCode::Alpha2));
    Press(SDL_SCANCODE_UP, SDLK_UP);
    EXPECT_TRUE(Input::IsDown(KeyCode::UpArrow));
}

TEST_F(WindowTest, HeldKeyRepeatsOnlyInATextField) {
    auto& field = Ui::AddInputField(Ui::AddScreen("screen"), "name");
    const auto hold = [] {
        SDL_Event event{.type = SDL_KEYDOWN};
        event.key.keysym = {SDL_SCANCODE_LEFT, SDLK_LEFT, 0, 0};
        event.key.repeat = 1;
        SDL_PushEvent(&event);
        // The step ends the frame of the earlier press, so WentDown can be true only through the
        // repeated event.
        Loop::Step(0.02f);
        Window::Poll();
        return Input::WentDown(KeyCode::LeftArrow);
    };
    Press(SDL_SCANCODE_LEFT, SDLK_LEFT);
    EXPECT_FALSE(hold());
    field.Focus();
    EXPECT_TRUE(hold());
}

TEST_F(WindowTest, WindowRegainsFocusAfterAClickAndFocusLossInTheSameFrame) {
    Click(50);
    // The focus message stands behind mouse events, which may be held over to a later frame, yet
    // it must count in this very poll.
    Tell(SDL_WINDOWEVENT_FOCUS_LOST);
    Window::Poll();
    EXPECT_FALSE(Window::IsInFront());
    Move(90);
    Tell(SDL_WINDOWEVENT_FOCUS_GAINED);
    Window::Poll();
    EXPECT_TRUE(Window::IsInFront());
}

TEST_F(WindowTest, RefreshRateIsTheScreensOwn) {
    const auto now = Display::Current();
    // Asking for 84 more than the present rate makes sure that an obeyed request would show.
    Display::Set({now.width, now.height, now.rate + 84}, WindowMode::Fullscreen);
    EXPECT_EQ(Display::Current().rate, now.rate) << "the desktop decides";
}

}  // namespace
}  // namespace Engine
