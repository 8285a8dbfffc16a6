#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Pointing.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

using Engine::Input;
using Engine::KeyCode;

struct Place {
    const char* scene;
    std::vector<KeyCode> pages;  // the keys that open them
    friend void PrintTo(const Place& place, std::ostream* out) { *out << place.scene; }
};

class EscapeTest : public GamePlayTest, public testing::WithParamInterface<Place> {
protected:
    static bool IsInTheWorld() {
        const auto there = Engine::Pointing::ObjectsAt(Engine::Application::ScreenPixels() * 0.5f);
        return Input::IsMouseCaptured() && !there.empty() && there.front()->name == "look";
    }
};

/// Who leaves a page and clicks at once means what he sees by then.
TEST_P(EscapeTest, GivesTheMouseBackWithTheWorld) {
    Load(GetParam().scene);
    WaitForCover();
    if (Engine::Scenes::ActiveName() == "Store") PassWelcome();
    Input::FeedMouseMove({1, 0});
    ASSERT_TRUE(PlayUntil(IsInTheWorld, 2));
    for (const auto page : GetParam().pages) {
        Play(0.5f);
        Input::FeedKey(page, true);
        Frames(2);
        Input::FeedKey(page, false);
        Play(1);
        EXPECT_FALSE(Input::IsMouseCaptured()) << Engine::NameOf(page);
        Input::FeedKey(KeyCode::Escape, true);  // and holds it
        Frames(2);
        EXPECT_TRUE(IsInTheWorld()) << Engine::NameOf(page);
        Input::FeedKey(KeyCode::Escape, false);
    }
}

INSTANTIATE_TEST_SUITE_P(Places, EscapeTest,
                         testing::Values(Place{"Store", {KeyCode::Escape, KeyCode::N}},
                                         Place{"Town", {KeyCode::Escape, KeyCode::M, KeyCode::L}},
                                         Place{"Camp", {KeyCode::Escape, KeyCode::I, KeyCode::B}}),
                         [](const auto& place) { return std::string(place.param.scene); });

}  // namespace
}  // namespace Velmora
