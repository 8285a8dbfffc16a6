/*
 * Sits the player down before the television at home and checks choosing a film, watching it to
 * the end and leaving early. SitDown waits until the films have arrived; only then does Tap, which
 * hides the fixture's other taps, find them at their places on the screen. IsOpen covers the whole
 * time in front of the television, IsPlaying just the film.
 */
#include "engine/app/Window.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Tv/Dvd_Controller.h"
#include "legacy/Game/Tv/TV_Controller.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick {
namespace {

class TelevisionTest : public Velmora::TownPlayTest {
protected:
    TV_Controller& SitDown() {
        auto& television = SitDownAt<TV_Controller>(&GoHome());
        EXPECT_FALSE(television.TvOpened()) << "the films are still on their way";
        Play(1);
        return television;
    }
    /// Counted from left to right; the middle one is 0.
    void Tap(float film) {
        // The films are 190 apart around the middle at 640: film 1 is at 830, film -1 at 450.
        const Engine::Vec2 place(640 + film * 190, 500);
        Engine::Input::FeedPointer(0, place, true);
        Frames(2);
        // The finger stays down for a while, so the picture shows the film as it is touched.
        Play(0.3f);
        TakePicture("films");
        Engine::Input::FeedPointer(0, place, false);
        Frames(2);
    }
};

TEST_F(TelevisionTest, AFilmRunsToItsEnd) {
    auto& television = SitDown();
    Tap(0);
    ASSERT_TRUE(television.IsPlaying());
    Play(2);
    TakePicture("film");
    EXPECT_TRUE(PlayUntil([&] { return !television.IsOpen(); }, 30));
    EXPECT_FALSE(television.IsPlaying());
    EXPECT_TRUE(television.InteractionEnabled());
}

TEST_F(TelevisionTest, EveryFilmIsVisibleInANarrowWindow) {
    Engine::Window::Resize(960, 1080);
    const auto& television = SitDown();
    Play(1);
    for (const auto& film : television.Dvd_List) {
        for (const float side : {-0.065f, 0.065f}) {
            // Both edges of each film, 0.065 to either side of its middle, must fall within the
            // window.
            const float edge = Engine::Camera::WorldToScreen(film->Owner().PointToWorld({side, 0, 0}))->x;
            EXPECT_TRUE(edge > 0 && edge < 960) << edge;
        }
    }
}

TEST_F(TelevisionTest, CanBeLeftAtAnyTime) {
    auto& television = SitDown();
    Tap(1);
    Play(1);
    Press("leave");
    Play(0.5f);
    EXPECT_FALSE(television.IsOpen());
    EXPECT_FALSE(television.IsPlaying());
    Press("interact");
    Press("leave");  // before the television is on
    // Long enough for a late opening to show itself, had leaving not stopped it.
    Play(2);
    EXPECT_FALSE(television.TvOpened());
}

TEST_F(TelevisionTest, ClickOnAQuestionOverTheFilmsChoosesNone) {
    const auto& television = SitDown();
    Play(1);
    // Brings up the question whether to leave the game, right over the films.
    Engine::Application::Close(true);
    Play(0.5f);
    Tap(0);
    EXPECT_FALSE(television.IsPlaying());
    // The question lies on top of the pause menu, so it must be closed first.
    for (const char* button : {"close leave question", "resume"}) {
        Press(button);
        Play(0.5f);
    }
    Tap(0);
    EXPECT_TRUE(television.IsPlaying());
}

}  // namespace
}  // namespace Hollwick
