/*
 * Owns the one SDL window with its OpenGL ES context, feeds SDL's events to Input, and answers for
 * the Display settings, all through one `state`. Poll is the centre: it brings mouse capture and
 * the text field up to date, sleeps while the window is in the background, then passes queued
 * events to Handle until WaitsForNextFrame holds one back. Mouse and finger positions become
 * pixels on the way. A hidden window isn't polled and doesn't wait for vertical sync. Close puts
 * `state` back to its defaults, so settings made before it are gone.
 */
#include "engine/app/Window.h"

#include <SDL.h>

#include <algorithm>
#include <csignal>
#include <cstdlib>

#include "engine/app/Display.h"
#include "engine/app/Keyboard.h"
#include "engine/core/Log.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"

namespace Engine {
namespace {

struct State {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    bool visible = false;
    bool inFront = true;  // until told otherwise: some desktops never say so
    // Once set it stays until Close, so that each later Poll answers EndNow.
    bool ending = false;
    bool mouseCaptured = false;
    // The field that the system was last told about; FollowTyping compares with it to notice a
    // change.
    Ref<const Control> typesIn;
    DisplayMode asked;
    WindowMode mode = WindowMode::Windowed;
    int verticalSync = 1;
    int frameRate = -1;
};
State state;

/// A closing shell sends a different signal than a closing desktop. SDL reports only the desktop's.
void HandleHangupSignal() {
#ifdef SIGHUP
    // SDL turns SIGTERM into SDL_QUIT, which Poll reports as EndNow.
    const auto before = std::signal(SIGHUP, [](int) { std::raise(SIGTERM); });
    // A program started with nohup ignores this signal and has to go on doing so after the shell
    // closes.
    if (before == SIG_IGN) std::signal(SIGHUP, SIG_IGN);
#endif
}

/// 0 left, 1 right, 2 middle.
int ButtonOf(int sdlButton) {
    if (sdlButton == SDL_BUTTON_RIGHT) return 1;
    // SDL counts left 1, middle 2, right 3, so middle and right change places; the extra buttons 4
    // and 5 become 3 and 4.
    return sdlButton == SDL_BUTTON_MIDDLE ? 2 : sdlButton - 1;
}

/// The mouse is 0.
int FingerOf(const SDL_Event& event) { return static_cast<int>(event.tfinger.fingerId & 0xffff) + 1; }

/// Pixels for each window coordinate: more than one on dense screens.
Vec2 PixelsEach() {
    // They stay 1 if SDL writes nothing, so there is no division by zero.
    int width = 1, height = 1;
    SDL_GetWindowSize(state.window, &width, &height);
    // A window 1280 wide with 2560 pixels gives 2, so a mouse at x = 100 is at pixel 200.
    return Window::Pixels() / Vec2(width, height);
}
Vec2 ToPixels(float x, float y) { return Vec2(x, y) * PixelsEach(); }

void Handle(const SDL_Event& event) {
    switch (event.type) {
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) state.inFront = false;
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) state.inFront = true;
            break;
        case SDL_APP_WILLENTERBACKGROUND: state.inFront = false; break;  // some phones send nothing else
        case SDL_APP_DIDENTERFOREGROUND: state.inFront = true; break;
        case SDL_KEYDOWN:
            if (event.key.keysym.sym == SDLK_RETURN && event.key.keysym.mod & KMOD_ALT) {
                // A repeat feeds only releases, so holding the keys switches once. Leaving the
                // case here keeps Return itself from being pressed.
                Input::FeedKey(KeyCode::F11, !event.key.repeat);  // both switch to full screen
                Input::FeedKey(KeyCode::F11, false);
                break;
            }
            // SDL sends no text for Backspace and Return, so they are fed as control characters,
            // repeats included.
            if (event.key.keysym.sym == SDLK_BACKSPACE) Input::FeedText("\b");
            if (event.key.keysym.sym == SDLK_RETURN) Input::FeedText("\r");
            [[fallthrough]];
        case SDL_KEYUP: {
            const auto key = Keyboard::KeyOf(event.key.keysym);
            // The desktop repeats a held key. While typing, each repeat counts.
            if (event.key.repeat && InputField::IsTyping()) Input::FeedKey(key, false);
            // Read before the key is fed, so that a phone's back button can put the value back
            // afterwards.
            const bool usesTouch = Input::UsesTouch();
            Input::FeedKey(key, event.type == SDL_KEYDOWN);
            if (event.key.keysym.sym == SDLK_AC_BACK) Input::SetTouchScreen(usesTouch);  // a phone's button, not a key
            break;
        }
        case SDL_TEXTINPUT: Input::FeedText(event.text.text); break;
        case SDL_MOUSEMOTION:
            // SDL can make mouse events out of touches; the finger events already bring those.
            if (event.motion.which == SDL_TOUCH_MOUSEID) break;
            if (state.mouseCaptured) {
                Input::FeedMouseMove(Vec2(event.motion.xrel, event.motion.yrel));
            } else {
                // A motion says nothing new about the button, so the pointer keeps the state it
                // had.
                Input::FeedPointer(0, ToPixels(event.motion.x, event.motion.y), Input::Pointers()[0].down);
            }
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: {
            if (event.button.which == SDL_TOUCH_MOUSEID) break;
            const bool down = event.type == SDL_MOUSEBUTTONDOWN;
            const int button = ButtonOf(event.button.button);
            Input::FeedKey(static_cast<KeyCode>(static_cast<int>(KeyCode::Mouse0) + button), down);
            // While the mouse is captured a press doesn't reach the pointer, but a release does,
            // so that a button pressed before the capture doesn't stay down.
            if (!state.mouseCaptured || !down) {
                Input::FeedPointer(0, ToPixels(event.button.x, event.button.y), down, button);
            }
            break;
        }
        case SDL_MOUSEWHEEL: Input::FeedScroll(event.wheel.preciseY); break;
        case SDL_FINGERDOWN:
        case SDL_FINGERUP:
        case SDL_FINGERMOTION:
            // SDL gives finger positions as shares of the window, from 0 to 1, so they are
            // multiplied by the pixels and need no ToPixels.
            Input::FeedPointer(FingerOf(event), Vec2(event.tfinger.x, event.tfinger.y) * Window::Pixels(),
                               event.type != SDL_FINGERUP);
            break;
        default: break;
    }
}

/// After a press or release, what the same pointer does next waits for the next frame. Otherwise a slow frame would
/// grab whatever lies at the pointer's later position, swallow the beginning of a flick, and merge two clicks into one.
/// A press after a key waits too, since the key may close what is still under the pointer. In the background there is
/// no next frame, so nothing waits.
bool WaitsForNextFrame(const SDL_Event& event) {
    const bool byMouse = event.type == SDL_MOUSEMOTION || event.type == SDL_MOUSEBUTTONDOWN;
    const bool byFinger = event.type == SDL_FINGERMOTION || event.type == SDL_FINGERDOWN;
    // Releases never wait. A captured mouse only feeds relative moves, which have no position to
    // mix up.
    if (!(byMouse || byFinger) || !Window::IsInFront() || (byMouse && state.mouseCaptured)) return false;
    const bool isPress = event.type == SDL_MOUSEBUTTONDOWN || event.type == SDL_FINGERDOWN;
    if (isPress && Input::AnyKeyWentDown()) return true;
    // Press, release and press again within one slow frame: the first two go through, and the
    // second press stays in the queue because the pointer has already changed.
    return std::ranges::any_of(Input::Pointers(), [id = byFinger ? FingerOf(event) : 0](const Pointer& pointer) {
        return pointer.id == id && (pointer.wentDown || pointer.wentUp);
    });
}

/// Tells the system where the text field is, so that its input window doesn't cover it. On phones that is a whole
/// keyboard, which has to be opened, and which the player may close himself.
void FollowTyping() {
    const auto* field = InputField::IsTyping() ? Control::Focused() : nullptr;
    const bool hasKeyboard = Keyboard::IsOnScreen(), isShown = SDL_IsTextInputActive();
    if (field && state.typesIn != field) {
        const auto& place = *field->Owner().Get<Rect>();
        // From layout units to pixels, then to the window coordinates that SDL expects.
        const Vec2 size = place.LayoutSize() * Canvas::Scale() / PixelsEach();
        // The position is taken as the centre: at (400, 300) with a size of (200, 40) the corner
        // is (300, 280).
        const Vec2 corner = place.ScreenPosition() / PixelsEach() - size * 0.5f;
        const SDL_Rect area{ToInt(corner.x), ToInt(corner.y), ToInt(size.x), ToInt(size.y)};
        SDL_SetTextInputRect(&area);
        if (hasKeyboard) SDL_StartTextInput();
    } else if (hasKeyboard && isShown != (field != nullptr)) {
        // With a field, a missing keyboard means that the player closed it, so the field loses the
        // focus. Without one, the keyboard is left over and is closed.
        field ? Control::ClearFocus() : SDL_StopTextInput();
    }
    state.typesIn = field;
}

/// The pointer reappears where the player was looking.
void PutMouseInTheMiddle() {
    int width = 0, height = 0;
    SDL_GetWindowSize(state.window, &width, &height);
    SDL_WarpMouseInWindow(state.window, width / 2, height / 2);
    // Fed by hand, so that the pointer's new place is known without waiting for an event from SDL.
    Input::FeedPointer(0, ToPixels(width / 2, height / 2), Input::Pointers()[0].down);
}

}  // namespace

bool Window::Open(const std::string& title, int width, int height, bool visible) {
    if (state.window) return true;
    if (!visible) {
        // The driver is chosen when the video system starts, so this has to come before
        // SDL_InitSubSystem.
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    } else if (!std::getenv("DISPLAY") && !std::getenv("WAYLAND_DISPLAY") && !std::getenv("SDL_VIDEODRIVER")) {
        // Any one of the three variables is enough to go on; SDL_VIDEODRIVER counts because it
        // names a driver that may need no desktop.
        Log::Error("There is no display to open a window on. Start the game from a desktop.");
        return false;
    }
    if (SDL_InitSubSystem(SDL_INIT_VIDEO | SDL_INIT_EVENTS) != 0) {
        Log::Error(std::string("No window can be opened: ") + SDL_GetError());
        return false;
    }
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
    // The back button then arrives as SDLK_AC_BACK, which Keyboard maps to Escape, instead of
    // leaving the game.
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
    // Otherwise SDL would add SDL_QUIT when the player closes the window, and Poll would report
    // EndNow, which leaves no time to ask.
    SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");
    if (visible) HandleHangupSignal();
    // These attributes have to be set before the window is created, since SDL picks its pixel
    // format by them.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 24);
    SDL_Rect screen;
    if (visible && SDL_GetDisplayUsableBounds(0, &screen) == 0) {  // a laptop may be smaller than the usual window
        width = std::min(width, screen.w);
        height = std::min(height, screen.h);
    }
    const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
    constexpr int Anywhere = SDL_WINDOWPOS_CENTERED;
    state.window = SDL_CreateWindow(title.c_str(), Anywhere, Anywhere, width, height, flags);
    // SDL counts how often the library is loaded. This one extra load, made once per process,
    // keeps the count above 0 when a window is destroyed.
    [[maybe_unused]] static const bool driverIsKept = SDL_GL_LoadLibrary(nullptr) == 0;
    if (state.window) state.context = SDL_GL_CreateContext(state.window);
    // Without a window the context is still null, so this one check covers both failures. Close
    // then removes a window that has no context.
    if (!state.context) {
        Log::Error(std::string("This computer offers no OpenGL ES 3: ") + SDL_GetError());
        Close();
        return false;
    }
    state.visible = visible;
    if (visible) Input::SetTouchScreen(SDL_GetNumTouchDevices() > 0);
    state.asked = {width, height, 60};
    // The interval belongs to the current context, so a value set before the window opened is
    // applied here.
    SDL_GL_SetSwapInterval(visible ? state.verticalSync : 0);
    return true;
}

void Window::Close() {
    if (state.context) SDL_GL_DeleteContext(state.context);
    if (state.window) SDL_DestroyWindow(state.window);
    state = {};
    // The video system stays until the program ends: many graphics drivers don't survive being loaded twice.
}

bool Window::IsOpen() { return state.window != nullptr; }

void Window::ShowProblem(const std::string& title, const std::string& text) {
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}

Window::Request Window::Poll() {
    if (!state.window || !state.visible) return Request::None;
    UpdateMouseCapture();
    FollowTyping();
    // With nullptr the call waits for an event but leaves it in the queue for the loop below. The
    // game uses next to no processor time meanwhile.
    if (!IsInFront()) SDL_WaitEvent(nullptr);
    auto request = Request::None;
    SDL_Event event;
    // SDL_PeepEvents only looks at the queue; this call fills it.
    SDL_PumpEvents();
    const auto next = [&event](SDL_eventaction action) {
        return SDL_PeepEvents(&event, 1, action, SDL_FIRSTEVENT, SDL_LASTEVENT) > 0;
    };
    // Peeked at first and removed only if it needn't wait. An event that waits also holds back
    // those behind it, so their order is kept.
    while (next(SDL_PEEKEVENT) && !WaitsForNextFrame(event) && next(SDL_GETEVENT)) {
        if (event.type == SDL_QUIT || event.type == SDL_APP_TERMINATING) state.ending = true;
        if (event.type == SDL_WINDOWEVENT && event.window.event == SDL_WINDOWEVENT_CLOSE) request = Request::Close;
        Handle(event);
    }
    if (request == Request::Close) {  // perhaps from the task bar: the player has to see the question
        SDL_RaiseWindow(state.window);
        // Set without waiting for the focus event, or Run would freeze the game and the next Poll
        // would sleep before the question is seen.
        state.inFront = true;
    }
    return state.ending ? Request::EndNow : request;
}

void Window::UpdateMouseCapture() {
    // Losing the focus frees the mouse even if the game still wants it; it is captured again on
    // return.
    const bool captures = Input::IsMouseCaptured() && state.inFront;
    if (!state.visible || state.mouseCaptured == captures) return;
    state.mouseCaptured = captures;
    SDL_SetRelativeMouseMode(captures ? SDL_TRUE : SDL_FALSE);
    // Not when the focus is lost, since the mouse is then in use elsewhere, and not for touch,
    // which has no pointer to put back.
    if (!captures && state.inFront && !Input::UsesTouch()) PutMouseInTheMiddle();
}

// A game that is ending counts as in front, so that Poll doesn't sleep and frames go on while
// listeners finish their work.
bool Window::IsInFront() { return state.inFront || state.ending; }

void Window::Show() {
    if (state.visible) SDL_GL_SwapWindow(state.window);
}

Vec2 Window::Pixels() {
    // Without a window the size is the one that Resize or Display::Set was told.
    if (!state.window) return {state.asked.width, state.asked.height};
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(state.window, &width, &height);
    return {width, height};
}

void Window::Resize(int width, int height) {
    state.asked = {width, height, state.asked.rate};
    if (state.window) SDL_SetWindowSize(state.window, width, height);
}

// --- Display --------------------------------------------------------------------------------------------------

std::vector<DisplayMode> Display::Modes() {
    std::vector<DisplayMode> modes;
    if (state.visible) {
        const int screen = std::max(0, SDL_GetWindowDisplayIndex(state.window));
        // SDL lists the largest mode first; going backwards puts the smallest first, as in the
        // list below.
        for (int i = SDL_GetNumDisplayModes(screen) - 1; i >= 0; --i) {
            SDL_DisplayMode mode;
            if (SDL_GetDisplayMode(screen, i, &mode) == 0) modes.push_back({mode.w, mode.h, mode.refresh_rate});
        }
    }
    if (modes.empty()) modes = {{1280, 720, 60}, {1600, 900, 60}, {1920, 1080, 60}, {2560, 1440, 60}};
    return modes;
}

DisplayMode Display::Current() {
    const Vec2 size = Window::Pixels();
    int rate = state.asked.rate;
    if (state.visible) {
        SDL_DisplayMode screen{};
        SDL_GetCurrentDisplayMode(std::max(0, SDL_GetWindowDisplayIndex(state.window)), &screen);
        rate = screen.refresh_rate > 0 ? screen.refresh_rate : DisplayMode().rate;  // not every screen tells
    }
    return {static_cast<int>(size.x), static_cast<int>(size.y), rate};
}

float Display::PixelsPerMillimetre() {
    constexpr float Inch = 25.4f, PhoneHeight = 65;
    float dots = 0;  // per inch
    if (state.visible) SDL_GetDisplayDPI(std::max(0, SDL_GetWindowDisplayIndex(state.window)), nullptr, nullptr, &dots);
    // Without a density, a picture 720 pixels high gives 720 / 65, about 11 pixels per millimetre;
    // a screen of 96 dots per inch gives about 3.8.
    return dots > 0 ? dots / Inch : Window::Pixels().y / PhoneHeight;
}

WindowMode Display::Mode() {
    if (!state.visible) return state.mode;
    const Uint32 now = SDL_GetWindowFlags(state.window);  // the desktop may have changed it
    // SDL_WINDOW_FULLSCREEN_DESKTOP contains the bit of SDL_WINDOW_FULLSCREEN, so all its bits are
    // compared, and before the plain one is tested.
    if ((now & SDL_WINDOW_FULLSCREEN_DESKTOP) == SDL_WINDOW_FULLSCREEN_DESKTOP) return WindowMode::Fullscreen;
    if (now & SDL_WINDOW_FULLSCREEN) return WindowMode::ExclusiveFullscreen;
    return now & SDL_WINDOW_MAXIMIZED ? WindowMode::Maximised : WindowMode::Windowed;
}

void Display::Set(const DisplayMode& mode, WindowMode windowMode) {
    state.mode = windowMode;
    Window::Resize(mode.width, mode.height);
    // Resize keeps the old refresh rate; this stores the new one too.
    state.asked = mode;
    if (!state.visible) return;
    const Uint32 fullscreen = windowMode == WindowMode::ExclusiveFullscreen ? SDL_WINDOW_FULLSCREEN
                              : windowMode == WindowMode::Fullscreen        ? SDL_WINDOW_FULLSCREEN_DESKTOP
                                                                            : 0;
    const SDL_DisplayMode wanted{0, mode.width, mode.height, mode.rate, nullptr};
    // The mode is set before the switch, so that the screen goes straight to the wanted size and
    // rate.
    if (windowMode == WindowMode::ExclusiveFullscreen) SDL_SetWindowDisplayMode(state.window, &wanted);
    // With 0 this leaves full screen, which has to happen before the window can be maximised.
    SDL_SetWindowFullscreen(state.window, fullscreen);
    if (windowMode == WindowMode::Maximised) SDL_MaximizeWindow(state.window);
}

void Display::SetVerticalSync(int intervals) {
    // Kept even without a visible window, so that Open can apply it.
    state.verticalSync = intervals;
    if (state.visible) SDL_GL_SetSwapInterval(intervals);
}
void Display::SetFrameRate(int framesPerSecond) { state.frameRate = framesPerSecond; }
int Display::FrameRate() { return state.frameRate; }

}  // namespace Engine
