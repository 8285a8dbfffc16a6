#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "store/UI/MainMenu/SoundAdjuster.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;

class SmallScreensTest : public GamePlayTest {};

TEST_F(SmallScreensTest, TheMenuPlaysAsLoudAsItWasLeft) {
    const auto music = [] { return Scenes::FindFirst<UI::SoundAdjuster>()->soundSource; };
    Load("MainMenu");
    Play(7);
    EXPECT_FALSE(music()->IsPlaying());
    Press("music volume");
    Play(2);
    EXPECT_TRUE(music()->IsPlaying());
    EXPECT_NEAR(music()->volume, 0.5f, 0.05f) << "pressed in the middle";
    Load("MainMenu");
    Frames(2);
    EXPECT_NEAR(music()->volume, 0.5f, 0.05f);
}

TEST_F(SmallScreensTest, ShowsThatTheGameIsBeingSaved) {
    Load("Store");
    PassWelcome();
    const auto shown = [] { return Scenes::FindObject("saving")->Child(0).IsActive(); };
    EXPECT_FALSE(shown());
    Press("pause");
    Play(0.5f);
    Press("save");
    Frames(1);
    EXPECT_TRUE(shown());
    FinishSaving();
    Play(1.5f);
    EXPECT_TRUE(shown());
    Play(1);
    EXPECT_FALSE(shown());
}

}  // namespace
}  // namespace Velmora
