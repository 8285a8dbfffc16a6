/*
 * Leads a player through the town's pages on a 2400 by 1080 display and takes a picture of each,
 * once for each language. The run is one long chain of presses, so a page that does not open or
 * close blocks the steps after it. GoTo puts the player before a thing, and Show lets the page
 * settle and names the picture.
 */
#include "engine/scene/SceneObject.h"
#include "engine/storage/Preferences.h"
#include "engine/text/Localisation.h"
#include "legacy/Game/Home/StorageInteract.h"
#include "store/UI/MainMenu/MainMenuUI.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

/// The town's screens on a long display, in languages with long words and from right to left.
class TownOnPhoneTest : public GamePlayTest, public testing::WithParamInterface<const char*> {
protected:
    TownOnPhoneTest() : GamePlayTest(true) {
        width = 2400;
        height = 1080;
    }
    void SetUp() override {
        GamePlayTest::SetUp();
        // The language is stored and selected before Load, so that the town's objects are created
        // with it already in place.
        Engine::Preferences::SetString(Trekmont::UISystem::MainMenuUI::LocalePreference, GetParam());
        Engine::Localisation::Select(GetParam());
        Load("Town");
        Play(3, 0.1f);
    }
    void Show(const std::string& name) {
        Play(0.5f, 0.1f);
        // The language ends the name, as in "town-phone-street-fr" and "town-phone-street-ar", so
        // one run does not overwrite the pictures of the other.
        TakePicture("town-phone-" + name + "-" + GetParam());
    }
    void GoTo(const Engine::SceneObject& object, float distance, float down) {
        const auto place = object.PointToWorld({0, 0.1f, distance});
        Trekmont::Player::LocalPlayer()->characterMotor->Teleport(place);
        LookAlong(object.Position() - place, down);
        Play(0.5f);
    }
};

TEST_P(TownOnPhoneTest, EveryPageOpensAndCloses) {
    Show("characters");
    Press("choose character");
    Show("partners");
    Press("live alone");
    SkipLessons();
    Play(0.5f);
    Show("street");
    Press("Skills");
    Press("skill Bank 0");
    Show("skills");
    Press("close skills");

    GoTo(*Engine::Scenes::FindObject("farm stall"), 2.2f, 18);
    Show("farm-stall");
    Press("interact");
    Show("farm-store");
    Press("Feed");
    Press("buy");
    Show("farm-bought");
    Press("seen");
    Press("back from farm store");

    constexpr int Home = 60;
    // The things go straight into the storage before its page opens, so that there is something to
    // press in the list.
    for (const int thing : {1, 4, 113}) Game::PlayerDatabase::Instance()->storageDataHolder.ItemsOf(0).push_back(thing);
    const auto& home = Hollwick::HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(Home)->Owner();
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport(home.PointToWorld({0, 0.4f, -2}));
    Play(0.5f);
    GoTo(Engine::Scenes::FindFirst<Hollwick::StorageInteract>()->Owner(), 1.3f, 25);
    Press("interact");
    Show("storage");
    Press("stored 1");
    Show("placing");
}

INSTANTIATE_TEST_SUITE_P(Languages, TownOnPhoneTest, testing::Values("fr", "ar"));

}  // namespace
}  // namespace Velmora
