#pragma once

#include <gtest/gtest.h>

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/app/Application.h"
#include "engine/core/Math.h"

namespace Engine {

enum class KeyCode : int;
class SceneObject;
class Texture;

/// A game without a window, played through the buttons a player presses. Each test starts from nothing: no scene, no
/// saved files, no statics. An error in the log fails the test unless it was expected.
///
///     TEST_F(StoreTest, BuysAndFills) {
///         Load("Store");
///         Press("interact");
///         Play(2);
///         TakePicture("filled-shelf");
///     }
class PlayTest : public testing::Test {
protected:
    /// Tests that check what is drawn ask for a picture; others need no graphics at all.
    explicit PlayTest(bool withPicture = false) : withPicture(withPicture) {}
    void SetUp() override;
    void TearDown() override;

    void Load(std::string_view scene);
    /// Game time passes, at `frame` seconds a frame.
    void Play(float seconds, float frame = 0.02f);
    void Frames(int count);
    /// Up to `seconds`; false when it never came true.
    bool PlayUntil(const std::function<bool()>& condition, float seconds, float frame = 0.02f);
    /// Waits in real time for background work: however long a busy machine takes, no game time passes.
    bool WaitFor(const std::function<bool()>& condition);

    /// Presses the on-screen control of that name as a finger would. Fails the test when it is hidden, covered or off.
    void Press(std::string_view control);
    void Hold(std::string_view control, float seconds);
    /// A key, or a button of the mouse.
    void Tap(KeyCode key);
    void Hold(KeyCode key, float seconds);
    /// A finger on the screen, in pixels.
    void Tap(Vec2 place);
    bool IsShown(std::string_view control);
    /// Ends the game and starts it again with the same files, as a player does the next day.
    void Restart();

    /// The game as it is now; none for tests without pictures.
    std::shared_ptr<Texture> Draw();
    /// To look at: build/pictures/<name>.png, at the quality of a graphics card. Does nothing unless VELMORA_PICTURES
    /// is set.
    void TakePicture(std::string_view name);
    static bool PicturesAreWanted();

    void ExpectError(std::string part);
    const std::vector<std::string>& Errors() const { return errors; }

    /// Of the screen, in pixels.
    int width = 1280;
    int height = 720;
    /// The game's set-up: registers scenes and components.
    std::function<void()> prepareGame;

private:
    void Start();
    bool withPicture;
    std::vector<std::string> errors;
    std::vector<std::string> expected;
};

}  // namespace Engine
