/*
 * Opens the pages of several scenes by key and checks that the player gets back into the world
 * without delay, by Escape or by a click on the page's own button. All input is fed in as key and
 * pointer events, so the tests take the same way as a player. Both tests start with Enter and
 * judge the result with IsInTheWorld, which wants a captured mouse and nothing in front of the
 * view.
 */
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Pointing.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

using Engine::Input;
using Engine::KeyCode;

struct Place {
    const char* scene;
    std::vector<KeyCode> pages;  // opened by these keys
    // GoogleTest finds this function through its argument and uses it to show the scene's name
    // instead of the raw bytes of the parameter.
    friend void PrintTo(const Place& place, std::ostream* out) { *out << place.scene; }
};

class EscapeTest : public GamePlayTest, public testing::WithParamInterface<Place> {
protected:
    void Enter() {
        Load(GetParam().scene);
        WaitForCover();
        if (Engine::Scenes::ActiveName() == "Store") PassWelcome();
        Input::FeedMouseMove({1, 0});
        ASSERT_TRUE(PlayUntil(IsInTheWorld, 2));
    }
    // Multiplies the alpha of all groups from the object up to the root, as nested groups fade
    // together: 0.8 inside 0.6 gives 0.48, which counts as hidden.
    static bool CanBeSeen(const Engine::SceneObject& object) {
        float alpha = 1;
        for (const auto* above = &object; above; above = above->Parent())
            if (const auto* group = above->Get<Engine::CanvasGroup>()) alpha *= group->alpha;
        return alpha > 0.5f;
    }
    /// The button that leaves the page, if the player can see it.
    static Engine::SceneObject* WayOut(KeyCode page) {
        // While the mouse is captured there is no pointer to click with, so no button counts as a
        // way out.
        if (Input::IsMouseCaptured()) return nullptr;
        for (const auto* button : Engine::Scenes::FindAll<Engine::Button>()) {
            // A button qualifies by answering to Escape or by having the key that opened the page
            // as its other key.
            const bool leaves = button->key == KeyCode::Escape || button->otherKey == page;
            if (leaves && button->IsInteractable() && CanBeSeen(button->Owner())) return &button->Owner();
        }
        return nullptr;
    }
    static bool IsInTheWorld() {
        // Looks at what lies under the middle of the screen. A page that still covers it would
        // come before "look", even if the mouse is captured already.
        const auto there = Engine::Pointing::ObjectsAt(Engine::Application::ScreenPixels() * 0.5f);
        return Input::IsMouseCaptured() && !there.empty() && there.front()->name == "look";
    }
};

/// A click right after leaving a page is meant for what is visible then.
TEST_P(EscapeTest, EscapeClosesThePageAndCapturesTheMouseAtOnce) {
    Enter();
    for (const auto page : GetParam().pages) {
        Play(0.5f);
        Input::FeedKey(page, true);
        Frames(2);
        Input::FeedKey(page, false);
        Play(1);
        EXPECT_FALSE(Input::IsMouseCaptured()) << Engine::NameOf(page);
        Input::FeedKey(KeyCode::Escape, true);  // and keeps it down
        // Two frames are all the time the page gets, so a closing animation must not hold up the
        // return to the world.
        Frames(2);
        EXPECT_TRUE(IsInTheWorld()) << Engine::NameOf(page);
        Input::FeedKey(KeyCode::Escape, false);
    }
}

TEST_P(EscapeTest, CloseButtonWorksAsSoonAsItIsVisible) {
    Enter();
    // One frame lasts from 0.1 s at the lowest rate to about 0.004 s at the highest, so the key
    // press below spans about one frame or 24.
    for (const float rate : {10.0f, 15.0f, 60.0f, 240.0f}) {
        for (const auto page : GetParam().pages) {
            if (page == KeyCode::Escape) continue;  // pressed twice, it opens the menu and doesn't close it
            Play(1);
            Input::FeedKey(page, true);
            Play(0.1f, 1 / rate);
            Input::FeedKey(page, false);
            // Stops at the first frame in which the button can be seen, and the click follows
            // without another frame in between. That is the earliest moment a player could aim at
            // it.
            ASSERT_TRUE(PlayUntil([page] { return WayOut(page); }, 2, 1 / rate)) << Engine::NameOf(page);
            const auto place = WayOut(page)->Get<Engine::Rect>()->ScreenPosition();
            for (const bool down : {true, false}) Input::FeedPointer(0, place, down);  // both in one frame
            EXPECT_TRUE(PlayUntil(IsInTheWorld, 1, 1 / rate)) << Engine::NameOf(page) << " at " << rate;
        }
    }
}

// The last argument names each case after its scene, so these names must be unique and made of
// letters, digits or underscores.
INSTANTIATE_TEST_SUITE_P(Places, EscapeTest,
                         testing::Values(Place{"Store", {KeyCode::Escape, KeyCode::N}},
                                         Place{"Town", {KeyCode::Escape, KeyCode::M, KeyCode::L}},
                                         Place{"Camp", {KeyCode::Escape, KeyCode::I, KeyCode::B}}),
                         [](const auto& place) { return std::string(place.param.scene); });

}  // namespace
}  // namespace Velmora
