#include "content/Game.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/PlayTest.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Pointing.h"
#include "framework/SaveSystem/LevelManager.h"

namespace Velmora {
namespace {

/// Pictures of the menus to look at, in three languages.
class MenuPictureTest : public Engine::PlayTest, public testing::WithParamInterface<const char*> {
protected:
    MenuPictureTest() : PlayTest(true) { prepareGame = PrepareGame; }

    void Show(const std::string& name) {
        Play(0.5f, 0.1f);
        TakePicture(name + "-" + GetParam());
    }
};

TEST_P(MenuPictureTest, EveryPage) {
    Engine::Preferences::SetString("PLAYER_LOCALE", GetParam());
    Engine::Localisation::Select(GetParam());
    Load("MainMenu");
    Play(3, 0.1f);
    Show("menu");
    Press("close welcome");
    for (const auto* page : {"settings", "news", "credits"}) {
        Press(page);
        Show("menu-" + std::string(page));
        Press("close " + std::string(page) + " page");
    }
    Press("language");
    Show("menu-language");
    Press("0");

    Engine::Preferences::SetString("PLAYER_LOCALE", GetParam());
    Engine::Localisation::Select(GetParam());
    Load("Store");
    Play(3, 0.1f);
    Show("hud");
    Press("exchange gems");
    Show("gems");
    Press("close gem exchange");
    Press("pause");
    Show("pause");
}

INSTANTIATE_TEST_SUITE_P(Languages, MenuPictureTest, testing::Values("en", "fr", "ar"));

}  // namespace
}  // namespace Velmora
