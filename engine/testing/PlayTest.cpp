/*
 * Runs the application without a window and drives it step by step from a test. SetUp empties the
 * folder, starts collecting logged errors and starts the game; TearDown stops it, resets the
 * statics and holds the errors against the expected ones. In between, keys and pointers are fed to
 * Input and the game moves on through Application::Step, so a press takes effect only as frames
 * follow it.
 */
#include "engine/testing/PlayTest.h"

#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <thread>

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Static.h"
#include "engine/input/Input.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Web.h"
#include "engine/ui/Pointing.h"
#include "engine/ui/Rect.h"

namespace Engine {
namespace {

/// Tests run side by side, so each process plays in a folder of its own.
std::filesystem::path PlayFolder() {
    return std::filesystem::temp_directory_path() / ("velmora-test-" + std::to_string(getpid()));
}

// The first match in the order of scenes and roots wins when several objects share a name;
// inactive roots are passed over with all they hold.
SceneObject* FindShown(std::string_view name) {
    for (auto* scene : Scenes::All()) {
        for (const auto& root : scene->Roots()) {
            if (!root->IsActive()) continue;
            for (auto* rect : root->GetAllInChildren<Rect>()) {
                if (rect->Owner().name == name) return &rect->Owner();
            }
        }
    }
    return nullptr;
}

}  // namespace

void PlayTest::SetUp() {
    // An earlier process may have had the same number and left its files behind.
    std::filesystem::remove_all(PlayFolder());
    // Set before Start, so that errors while starting count as well.
    Log::SetSink([this](LogLevel level, const std::string& line) {
        if (level == LogLevel::Error) errors.push_back(line);
    });
    Random::Seed(1);
    Start();
}

void PlayTest::Start() {
    Application::Options options;
    options.window = false;
    // Wanted pictures turn drawing on even for tests that didn't ask for it, since TakePicture
    // needs something to capture.
    options.picture = withPicture || PicturesAreWanted();
    options.drawsEachFrame = false;  // much faster when only wanted pictures are drawn
    options.width = width;
    options.height = height;
    options.userData = PlayFolder();
    Renderer::assumesGraphicsCard = PicturesAreWanted();  // they show what players see
    ASSERT_TRUE(Application::Start(options));
    Web::SetReachable(true);
    if (prepareGame) prepareGame();
}

void PlayTest::TearDown() {
    Application::Stop();
    Statics::ResetAll();
    // The sink holds `this`, so it must go before the test object does. It stays during Stop, so
    // that errors while closing still count.
    Log::SetSink(nullptr);
    std::filesystem::remove_all(PlayFolder());
    // One expected part found anywhere in the line is enough. An expected error that never came
    // doesn't fail the test.
    for (const auto& error : errors) {
        const bool foreseen = std::ranges::any_of(
            expected, [&](const std::string& part) { return error.find(part) != std::string::npos; });
        EXPECT_TRUE(foreseen) << "logged: " << error;
    }
}

// Unlike TearDown, it leaves the folder and the collected errors as they are.
void PlayTest::Restart() {
    Application::Stop();
    Statics::ResetAll();
    Start();
}

void PlayTest::Load(std::string_view scene) {
    ASSERT_TRUE(Scenes::Load(scene));
    Frames(2);
}

void PlayTest::Play(float seconds, float frame) {
    // Rounds to whole frames but plays at least one: 2 seconds at 0.02 are 100 steps, and 0.001
    // seconds still 1.
    for (int i = std::max(1, RoundToInt(seconds / frame)); i > 0; --i) Application::Step(frame);
}

void PlayTest::Frames(int count) {
    for (int i = 0; i < count; ++i) Application::Step(0.02f);
}

bool PlayTest::PlayUntil(const std::function<bool()>& condition, float seconds, float frame) {
    // Asked before each step and once more after the last, so a condition that is true already
    // costs no frame.
    for (float passed = 0; passed < seconds; passed += frame) {
        if (condition()) return true;
        Application::Step(frame);
    }
    return condition();
}

bool PlayTest::WaitFor(const std::function<bool()>& condition) {
    using Clock = std::chrono::steady_clock;
    const auto end = Clock::now() + std::chrono::seconds(60);
    // Gives up after 60 seconds by a clock that changes of the system's time don't move.
    while (!condition() && Clock::now() < end) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        Application::Step(0);
    }
    return condition();
}

void PlayTest::Press(std::string_view control) {
    auto* object = FindShown(control);
    ASSERT_NE(object, nullptr) << "no control named " << control << " is shown";
    if (Pointing::Click(*object)) return;
    // The click failed, so what lies at the control's place tells the reason: nothing there means
    // off the screen, otherwise the front object is named.
    const auto front = Pointing::ObjectsAt(object->Get<Rect>()->ScreenPosition());
    FAIL() << control << (front.empty() ? " is off the screen" : " is covered by " + front.front()->name);
}

void PlayTest::Hold(std::string_view control, float seconds) {
    auto* object = FindShown(control);
    ASSERT_NE(object, nullptr) << "no control named " << control << " is shown";
    // Taken once, so that the finger lifts where it went down even if the control moves meanwhile.
    const Vec2 place = object->Get<Rect>()->ScreenPosition();
    Input::FeedPointer(1, place, true);
    Play(seconds);
    Input::FeedPointer(1, place, false);
    Frames(1);
}

void PlayTest::Tap(KeyCode key) {
    Hold(key, 0.02f);
    Frames(1);
}

void PlayTest::Hold(KeyCode key, float seconds) {
    Input::FeedKey(key, true);
    Play(seconds);
    Input::FeedKey(key, false);
    Frames(1);
}

void PlayTest::Tap(Vec2 place) {
    // Down and up each get frames of their own, so that the game steps with the finger down before
    // it lifts.
    for (const bool down : {true, false}) {
        Input::FeedPointer(1, place, down);
        Frames(2);
    }
}

bool PlayTest::IsShown(std::string_view control) { return FindShown(control) != nullptr; }

std::shared_ptr<Texture> PlayTest::Draw() {
    if (!Renderer::IsRunning()) return nullptr;
    Application::Draw();  // only what was drawn can be captured
    return Renderer::Capture();
}

bool PlayTest::PicturesAreWanted() { return std::getenv("VELMORA_PICTURES") != nullptr; }

void PlayTest::TakePicture(std::string_view name) {
    if (!PicturesAreWanted()) return;
    const auto bytes = Draw()->EncodePng();
    std::filesystem::create_directories("build/pictures");
    std::ofstream file("build/pictures/" + std::string(name) + ".png", std::ios::binary);
    file.write(reinterpret_cast<const char*>(bytes.data()), static_cast<std::streamsize>(bytes.size()));
}

void PlayTest::ExpectError(std::string part) { expected.push_back(std::move(part)); }

}  // namespace Engine
