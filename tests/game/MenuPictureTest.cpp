/*
 * Walks through the menus and takes a picture of each page, once for each language it is run with.
 * The language is set before any scene is loaded, and the tests compare no pictures themselves.
 */
#include "engine/render/Renderer.h"
#include "engine/storage/Preferences.h"
#include "engine/text/Localisation.h"
#include "store/UI/MainMenu/MainMenuUI.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

/// Pictures of the menus, to be judged by eye.
class MenuPictureTest : public GamePlayTest, public testing::WithParamInterface<const char*> {
protected:
    void SetUp() override {
        GamePlayTest::SetUp();
        // The preference is what the main menu goes by when it loads; Select covers the scenes
        // that come without it.
        Engine::Preferences::SetString(Trekmont::UISystem::MainMenuUI::LocalePreference, GetParam());
        Engine::Localisation::Select(GetParam());
    }
    void Show(const std::string& name) {
        // Lets the page settle first. The language ends the name, as in "menu-news-fr", so that
        // the runs don't overwrite each other's pictures.
        Play(0.4f, 0.1f);
        TakePicture(name + "-" + GetParam());
    }
};

TEST_P(MenuPictureTest, PicturesShowTheSplashAndLoadingScreens) {
    Load("Splash");
    Play(2, 0.1f);
    Show("splash");
    Play(3, 0.1f);
    Press("new game");
    Play(1, 0.1f);
    Show("loading");
}

TEST_P(MenuPictureTest, EveryPage) {
    Load("MainMenu");
    Play(3, 0.1f);
    Show("menu");
    Press("close tip");
    for (const std::string page : {"settings", "news", "credits", "places"}) {
        Press(page);
        Show("menu-" + page);
        Press("close " + page + " page");
    }
    Press("language");
    Show("menu-language");

    Load("Store");
    PassWelcome();
    Press("exchange gems");
    Show("gems");
    Press("close gem exchange");
    Play(6, 0.1f);
    Press("pause");
    Show("pause");
    Press("main menu");
    Show("leave-question");
    Press("save and leave");
    FinishSaving();
    Play(4, 0.1f);
    Press("new game");
    Show("new-game-question");
}

class PhonePictureTest : public MenuPictureTest {
protected:
    // The size is set in the constructor because that runs before SetUp.
    PhonePictureTest() {
        width = 2400;
        height = 1080;
    }
};

TEST_P(PhonePictureTest, TheMenus) {
    Load("MainMenu");
    Play(3, 0.1f);
    Show("phone-menu");
    Load("Store");
    PassWelcome();
    Show("phone-hud");
    Press("pause");
    Show("phone-pause");
}

INSTANTIATE_TEST_SUITE_P(Languages, MenuPictureTest, testing::Values("en", "fr", "ar"));
// A derived suite doesn't take over the languages of its base, so it needs a list of its own.
INSTANTIATE_TEST_SUITE_P(Languages, PhonePictureTest, testing::Values("fr", "ar"));

}  // namespace
}  // namespace Velmora
