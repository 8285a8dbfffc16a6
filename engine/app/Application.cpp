/*
 * Starts the engine's modules, runs the frame loop and shuts everything down again, with its flags
 * in one `state`. Run polls the window, hands a request to Close, updates the background flag,
 * then steps and perhaps sleeps. Drawing comes from a hook on the Render stage, or straight from
 * Step while in the background. Start has to come before Run, and Run ends with Stop.
 */
#include "engine/app/Application.h"

#include <chrono>
#include <thread>
#include <utility>
#include <vector>

#include "engine/app/Display.h"
#include "engine/app/Window.h"
#include "engine/audio/Audio.h"
#include "engine/console/DeveloperConsole.h"
#include "engine/input/Input.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Physics.h"
#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Pointing.h"

namespace Engine {
namespace {

struct State {
    std::string version;
    bool playing = false;
    bool quitting = false;
    bool drawsEachFrame = true;
    bool inBackground = false;
    std::vector<std::function<void()>> finishers;
};
State state;

/// Hooks stay for the whole process, however often a test starts and stops the game.
void HookOnce() {
    static bool hooked = false;
    // exchange gives back the old value: false on the first call, which goes on, and true on later
    // ones, which leave.
    if (std::exchange(hooked, true)) return;
    Input::Start();
    Pointing::Start();
    Loop::On(Stage::Render, [] {
        if (state.drawsEachFrame) Application::Draw();
    });
}

}  // namespace

bool Application::Start(const Options& options) {
    if (!options.userData.empty()) Files::SetUserData(options.userData);
    if ((options.window || options.picture) &&
        !Window::Open(options.title, options.width, options.height, options.window)) {
        return false;
    }
    // Without a window this only records the size, which ScreenPixels then reports.
    if (!Window::IsOpen()) Window::Resize(options.width, options.height);
    state.version = options.version;
    state.playing = true;
    state.quitting = state.inBackground = false;
    state.drawsEachFrame = options.drawsEachFrame;
    Physics::Start();
    Navigation::Start();
    Mesh::BuildsLodsInBackground = options.window;
    Audio::Start(!options.window);
    if (Window::IsOpen()) Renderer::Start();
    HookOnce();
    return true;
}

int Application::Run() {
    using Clock = std::chrono::steady_clock;
    auto last = Clock::now();
    bool isEnding = false;
    while (!state.quitting) {
        if (const auto request = Window::Poll(); request != Window::Request::None && !isEnding) {
            // Once the desktop has asked to end, later requests are passed over, so listeners
            // aren't called again while they finish.
            isEnding = request == Window::Request::EndNow;
            Close(!isEnding);
        }
        SetInBackground(!Window::IsInFront());
        const auto now = Clock::now();
        Step(std::chrono::duration<float>(now - std::exchange(last, now)).count());
        if (const int rate = Display::FrameRate(); rate > 0) {
            // Counted from the start of this step, so its work is part of the wait: at a rate of
            // 60 a frame gets 16666 microseconds, and 10000 of work leave 6666 of sleep.
            std::this_thread::sleep_until(last + std::chrono::microseconds(1'000'000 / rate));
        }
    }
    Stop();
    return 0;
}

void Application::Step(float seconds) {
    if (!state.inBackground) {
        Loop::Step(seconds);
    } else if (state.drawsEachFrame) {
        Draw();  // the window may have been uncovered
    }
}

void Application::SetInBackground(bool value) {
    if (std::exchange(state.inBackground, value) == value) return;
    if (value) OnEnterBackground();
    Audio::Hold(value);
}

bool Application::IsInBackground() { return state.inBackground; }

void Application::Draw() {
    if (!Renderer::IsRunning()) return;
    Window::UpdateMouseCapture();  // before drawing, which may take long: the player moves the mouse meanwhile
    const Vec2 size = Window::Pixels();
    Renderer::DrawFrame(static_cast<int>(size.x), static_cast<int>(size.y));
    DeveloperConsole::Draw();
    Window::Show();
}

void Application::Close(bool canAsk) {
    QuitRequest request{.canAsk = canAsk};
    OnQuitRequested(request);
    if (request.isHandled) return;
    // This raises the event a second time, so a listener that acts only when it can't ask gets its
    // turn before Quit.
    if (canAsk) Close(false);  // no listener wants to ask the player
    else Quit();
}

void Application::Quit() { state.quitting = true; }

void Application::Stop() {
    if (!std::exchange(state.playing, false)) return;
    // Scenes go before the finishers, so that work added during their shutdown is still run below.
    Scenes::Shutdown();
    // The list is moved out first, so a finisher that calls OnStop doesn't change the vector being
    // walked.
    for (auto& finish : std::exchange(state.finishers, {})) finish();
    Preferences::Save();
    Audio::Stop();
    if (Window::IsOpen()) {
        // The renderer stops while the OpenGL context still exists; Window::Close deletes it.
        Renderer::Stop();
        Window::Close();
    }
}

const std::string& Application::Version() { return state.version; }
Vec2 Application::ScreenPixels() { return Window::Pixels(); }
void Application::OnStop(std::function<void()> finish) { state.finishers.push_back(std::move(finish)); }

}  // namespace Engine
