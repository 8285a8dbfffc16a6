/*
 * Plays rounds of saving, restarting and loading with small test scenes and checks what comes
 * back. The fixture starts in MainMenu, whose LevelManager does the loading and saving; Enter,
 * Save and Continue drive it and wait until it is done. Some tests change the global release
 * between Save and Continue, so that an old save meets a newer shop. The last test presses the
 * menu's buttons instead.
 */
#include <filesystem>
#include <fstream>
#include <limits>
#include <random>
#include <thread>

#include "engine/core/Static.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/storage/FileHeader.h"
#include "engine/testing/PlayTest.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/SaveSystem/GameData.h"
#include "framework/SaveSystem/GameDataGeneral.h"
#include "framework/SaveSystem/GeneralSave.h"
#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"

namespace Trekmont {
namespace {

using Engine::SceneObject;
using Engine::Scenes;
using Engine::Template;
using Engine::Vec3;

class Stock : public Engine::Component, public ISaveableComponent {
public:
    int pieces = 0;
    void LoadMembers(const Engine::ValueList& members) override { pieces = members.at(0).As<int>(); }
    Engine::ValueList SaveMembers() override { return {pieces}; }
};
/// Notes what it finds in each step.
class Clerk : public Engine::Component, public IResumable {
public:
    inline static Engine::Static<std::vector<std::string>> notes;
    void Resume(LoadStep step) override {
        constexpr const char* Names[] = {"objects", "goods", "people"};
        std::string note = Names[static_cast<int>(step)];
        for (const char* thing : {"crate", "poster"})
            if (Scenes::FindObject(thing)) note += std::string(" ") + thing;
        if (Engine::Input::IsDown(Engine::KeyCode::B)) note += " key";
        notes->push_back(note);
    }
};
/// Registered, but saved games aren't allowed to create it.
class Secret : public Engine::Component {};

// Crate and lid each hold a Stock, so a save has to tell two components of the same type apart by
// their place in the object.
const Template Crate("test crate", [](SceneObject& object) {
    object.Add<SaveableObject>().m_PrefabID = "test crate";
    object.Add<Stock>();
    object.AddChild("lid").Add<Stock>();
});

/// The scene's own objects in different versions of the game.
enum class Release { First, Second, Third };
// BuildShop reads it each time the scene is built, so a change takes effect with the next load of
// Store. It is global, so the fixture's constructor sets it back for each test.
Release release = Release::First;

SceneObject& AddFixture(Engine::Scene& scene, const char* name) {
    auto& object = scene.Add(name);
    // Derived from the name, so the id is the same each time the shop is built and a saved entry
    // finds its object again.
    object.Add<SaveableObject>().SetGuid(Guid::Of(name));
    return object;
}

void BuildShop(Engine::Scene& scene) {
    auto& till = AddFixture(scene, "till");
    till.Add<Stock>();
    if (release == Release::Third) {
        // Replaces the id given by AddFixture, so the till in the save, under Guid::Of("till"),
        // has no partner by id any more.
        till.Get<SaveableObject>()->SetGuid(Guid::Of("another till"));
        till.Get<SaveableObject>()->dontSaveTransform = true;
    }
    scene.Add("clerk").Add<Clerk>();
    if (release == Release::First) return;
    AddFixture(scene, "poster");
    AddFixture(scene, "camera").Get<SaveableObject>()->dontDestroy = true;
}

class SavingTest : public Engine::PlayTest {
protected:
    SavingTest() {
        release = Release::First;
        prepareGame = [] {
            Engine::ComponentType::Register<Stock>("Test.Stock");
            Engine::ComponentType::Register<Secret>("Test.Secret");
            Engine::ComponentType::Register<Door>("Test.Door");
            Scenes::Register("Splash", [](Engine::Scene&) {});
            Scenes::Register("MainMenu", [](Engine::Scene& scene) { scene.Add("levels").Add<LevelManager>(); });
            Scenes::Register("Store", BuildShop);
            Scenes::Register("Elsewhere", [](Engine::Scene&) {});
        };
    }
    void SetUp() override {
        PlayTest::SetUp();
        Load("MainMenu");
    }
    static LevelManager& Levels() { return *LevelManager::Instance(); }
    static SceneObject& Find(const char* name) { return *Scenes::FindObject(name); }
    void Enter(const std::string& scene) {
        Levels().LoadScene(scene);
        ASSERT_TRUE(PlayUntil([] { return !Levels().IsLoading(); }, 3));
    }
    /// Waits, as the disk may take longer than a second of play in a test.
    void Save() {
        Levels().SaveGame();
        Velmora::FinishSaving();
    }
    /// Switches to another app, which may be the end of the game, and returns the number of pieces that are saved then.
    static int SwitchApps() {
        Engine::Application::SetInBackground(true);
        // Read while still in the background, without a frame in between: the file must be
        // complete when SetInBackground returns. Without a save the result is 0; with one, the
        // saved scene must contain the till.
        const auto game = SaveLoadManager::LoadSave();
        Engine::Application::SetInBackground(false);
        return game ? game->Scene().Find(Guid::Of("till"))->Components.front().Members.front().As<int>() : 0;
    }
    /// Restarts the game and continues, as a player does on the next day.
    void Continue() {
        Restart();
        Load("MainMenu");
        Levels().LoadGame();
        ASSERT_TRUE(Levels().IsLoading());
        ASSERT_TRUE(PlayUntil([] { return !Levels().IsLoading(); }, 3));
        Frames(1);
    }
};

TEST_F(SavingTest, ShopObjectsAreRestoredFromTheSave) {
    Enter("Store");
    Find("till").Get<Stock>()->pieces = 7;
    auto& crate = Crate.Make({1, 2, 3});
    crate.name = "Anna's crate";
    crate.Get<Stock>()->pieces = 8;
    crate.Find("lid")->Get<Stock>()->pieces = 9;
    crate.SetLocalScale(2);
    // The template makes no such child, so the crate rebuilt from it has no place for this value,
    // and loading must cope with the entry.
    crate.AddChild("late").Add<Stock>().pieces = 10;
    const auto guid = crate.Get<SaveableObject>()->GetGuid();
    Save();

    // The save comes from the first release, so it knows neither poster nor camera. The poster is
    // taken out again, while the camera stays because of dontDestroy.
    release = Release::Second;
    Continue();
    EXPECT_EQ(Scenes::ActiveName(), "Store");
    EXPECT_EQ(Find("till").Get<Stock>()->pieces, 7);
    auto& again = Find("Anna's crate");
    EXPECT_EQ(again.Position(), Vec3(1, 2, 3));
    EXPECT_EQ(again.LocalScale(), Vec3(1)) << "scale is only restored when asked for";
    EXPECT_EQ(again.Get<Stock>()->pieces, 8);
    EXPECT_EQ(again.Find("lid")->Get<Stock>()->pieces, 9);
    EXPECT_EQ(again.Get<SaveableObject>()->GetGuid(), guid);
    EXPECT_EQ(Scenes::FindObject("poster"), nullptr) << "the saved shop has none";
    EXPECT_NE(Scenes::FindObject("camera"), nullptr);
}

TEST_F(SavingTest, UniqueObjectIsMatchedToItsSaveByName) {
    Enter("Store");
    Find("till").Get<Stock>()->pieces = 7;
    Save();
    // The till now has another id than in the save, and the shared name is the link left between
    // them.
    release = Release::Third;
    Continue();
    EXPECT_EQ(Find("till").Get<Stock>()->pieces, 7);
}

TEST_F(SavingTest, EachLoadingStepSeesTheResultOfThePreviousStep) {
    const auto expectNotes = [](std::vector<std::string> wanted) {
        EXPECT_EQ(std::exchange(*Clerk::notes, {}), wanted);
    };
    release = Release::Second;
    Enter("Store");
    expectNotes({"objects poster", "goods poster", "people poster"});
    Find("poster").Destroy();
    Crate.Make().name = "crate";
    Frames(1);
    Save();

    Restart();
    Load("MainMenu");
    Levels().LoadGame();
    // The crate is there and the poster gone in the very first step, so objects are exchanged
    // before any Resume runs. The key pressed during loading must not show up in the notes either,
    // although it counts as held once loading is over.
    Engine::Input::FeedKey(Engine::KeyCode::B, true);
    ASSERT_TRUE(PlayUntil([] { return !Levels().IsLoading(); }, 3));
    expectNotes({"objects crate", "goods crate", "people crate"});
    Frames(1);
    EXPECT_FALSE(Levels().IsSaving()) << "the key was pressed too early";
    EXPECT_TRUE(Engine::Input::IsDown(Engine::KeyCode::B)) << "but it is still held";
}

TEST_F(SavingTest, SavedPositionsAreRestoredInWorldOrLocalSpace) {
    const auto restored = [](SceneObject& object) {
        auto& saveable = *object.Get<SaveableObject>();
        // The data is taken before object and children are moved far away, so whatever is back in
        // place afterwards must come from Load.
        const auto data = saveable.Save();
        object.SetPosition({50, 50, 50});
        for (std::size_t i = 0; i < object.ChildCount(); ++i) object.Child(i).SetLocalPosition({60, 60, 60});
        saveable.Load(data);
    };
    auto& cart = Scenes::Add("cart");
    cart.SetPosition({10, 0, 0});

    // The place given here is in the world: with the cart at x = 10 the crate's local x is -9.
    // After loading, the world position (1, 2, 3) has to be back, while the lid keeps its local
    // (0, 1, 0).
    auto& loose = Crate.Make({1, 2, 3}, Engine::NoRotation, &cart);
    loose.Get<SaveableObject>()->m_SaveInWorldPosition = true;
    auto* lid = loose.Find("lid");
    lid->SetLocalPosition({0, 1, 0});
    loose.Get<SaveableObject>()->m_ChildrenToSave = {lid};
    restored(loose);
    EXPECT_EQ(loose.Position(), Vec3(1, 2, 3));
    EXPECT_EQ(lid->LocalPosition(), Vec3(0, 1, 0)) << "children are placed within their parent";
    // Turning the cart turns the crate in the world as well. The second crate has no parent, so it
    // matches only if the save holds the world rotation.
    cart.SetEuler({0, 90, 0});
    auto& unloaded = Crate.Make();
    unloaded.Get<SaveableObject>()->m_SaveInWorldPosition = true;
    unloaded.Get<SaveableObject>()->Load(loose.Get<SaveableObject>()->Save());
    EXPECT_LT(Engine::Angle(unloaded.Rotation(), loose.Rotation()), 0.1f) << "the cart isn't there any more";

    auto& player = Crate.Make({0, 0, 0});
    player.Get<SaveableObject>()->isPlayer = true;
    player.Child(0).SetPosition({4, 5, 6});
    restored(player);
    EXPECT_EQ(player.Child(0).Position(), Vec3(4, 5, 6));
}

TEST_F(SavingTest, InvalidSaveDataIsIgnoredWhenLoadingAnObject) {
    auto& crate = Crate.Make({1, 1, 1});
    auto& saveable = *crate.Get<SaveableObject>();
    auto data = saveable.Save();
    data.Transform.Position.x = std::numeric_limits<float>::quiet_NaN();
    data.Components[0].Members = {"no number"};
    data.Components[1].Members = {5};
    // The entries for crate and lid come first, one with text for a number and one valid. Each
    // addition then breaks one thing: a type that may not be created, a path to no child, and an
    // otherwise empty entry for a Door.
    data.Components.push_back(data.Components[1]);
    data.Components.back().ComponentType = "Test.Secret";
    data.Components.push_back(data.Components[1]);
    data.Components.back().GameObjectPath = "lid/no such thing";
    data.Components.push_back({});
    data.Components.back().ComponentType = "Test.Door";
    ExpectError("wanted int");
    saveable.Load(data);
    EXPECT_EQ(crate.Position(), Vec3(1, 1, 1));
    EXPECT_EQ(crate.Find("lid")->Get<Stock>()->pieces, 5) << "one that fails doesn't stop the next";
    EXPECT_EQ(crate.GetInChildren<Secret>(), nullptr);
    Frames(1);
    EXPECT_EQ(crate.GetInChildren<Door>(), nullptr) << "it has nothing to swing";

    // A second object can't take over the first one's id, or one of them would be lost with the next save.
    auto& other = *Crate.Make().Get<SaveableObject>();
    other.Load(saveable.Save());
    EXPECT_NE(other.GetGuid(), saveable.GetGuid());
}

/// Deliberately changed files: the checksum is right, but the content can be anything.
TEST_F(SavingTest, TamperedSaveFileDoesNotCrashTheGame) {
    const Template heavy("heavy crate", [](SceneObject& object) {
        object.Add<SaveableObject>().m_PrefabID = "heavy crate";
        object.Get<SaveableObject>()->m_SaveScale = true;
        object.Add<Stock>();
        object.Add<Engine::BoxCollider>();
        object.Add<Engine::Rigidbody>();
    });
    Enter("Store");
    for (int i = 0; i < 4; ++i) heavy.Make({0, static_cast<float>(i), 0});
    Levels().CurrentGame()->SetScreenshot(std::make_shared<Engine::Texture>(4, 4));
    Save();
    const auto file = SaveLoadManager::GetSaveFilePath();
    const auto whole = *Engine::Files::Read(file);
    std::mt19937 chance(5);
    int readable = 0;
    for (int round = 0; round < 1500; ++round) {
        auto bytes = whole;
        for (int changes = 1 + static_cast<int>(chance() % 6); changes > 0; --changes) {
            bytes[Engine::FileHeader::Size + chance() % (bytes.size() - Engine::FileHeader::Size)] = chance() & 255;
        }
        // Makes the header match the altered bytes. Otherwise the file would be refused for its
        // checksum, and the reading of the content would hardly be tested.
        Engine::FileHeader::Seal(bytes);
        std::ofstream(file, std::ios::binary).write(reinterpret_cast<const char*>(bytes.data()), std::ssize(bytes));
        const auto game = SaveLoadManager::LoadSave();
        if (!game) continue;
        ++readable;
        // Called just to have the altered picture read; the two frames below then let the loaded
        // objects run.
        game->Screenshot();
        Levels().LoadSaveables(*game);
        Frames(2);
    }
    // If nearly every file were refused, the loop would prove little.
    EXPECT_GT(readable, 100);
    ExpectError("");  // accepts any error about them
}

TEST_F(SavingTest, SavedScreenshotIsRestored) {
    auto game = std::make_shared<GameData>(0, "Store", std::make_shared<Engine::Texture>(8, 4));
    SaveLoadManager::SaveToFile(game);
    while (SaveLoadManager::IsSaving()) std::this_thread::yield();
    const auto picture = SaveLoadManager::LoadSave()->Screenshot();
    ASSERT_TRUE(picture);
    EXPECT_EQ(picture->Width(), 8);
}

TEST_F(SavingTest, ATemplateIsFoundByItsExactName) {
    const Template plain("unsaved thing", [](SceneObject&) {});
    EXPECT_EQ(SaveLoadManager::GetPrefabWithID("test crate"), &Crate);
    EXPECT_EQ(SaveLoadManager::GetPrefabWithID("Test crate"), nullptr);
    // The name is right, but the template has no SaveableObject and therefore counts as unknown.
    EXPECT_EQ(SaveLoadManager::GetPrefabWithID("unsaved thing"), nullptr);
}

TEST_F(SavingTest, SaveAndLoadEventsFireInOrder) {
    std::vector<std::string> heard;
    const auto hear = [&](auto& event, const char* name) {
        event.Add(nullptr, [&heard, name] { heard.push_back(name); });
    };
    // The fixture has already loaded a menu. Starting over lets the listeners hear the very first
    // load, which reports "loaded" alone.
    Restart();
    hear(LevelEvents::onGameSaveStart, "save");
    hear(LevelEvents::onGameSaved, "saved");
    hear(LevelEvents::onGameLoadStart, "load");
    hear(LevelEvents::onGameLoaded, "loaded");
    hear(LevelEvents::newGameStarted, "new game");
    const auto expectHeard = [&](std::vector<std::string> wanted) { EXPECT_EQ(std::exchange(heard, {}), wanted); };
    Load("MainMenu");
    expectHeard({"loaded"});
    Levels().LoadGame();
    Play(1);
    expectHeard({});  // nothing is saved yet

    Levels().LoadScene("Store");
    // While Store is loading, both the second scene and the save must be ignored, so just one set
    // of events is heard.
    Levels().LoadScene("Elsewhere");
    Levels().SaveGame();
    Play(1);
    EXPECT_EQ(Scenes::ActiveName(), "Store") << "a second click changes nothing";
    expectHeard({"load", "new game", "loaded"});

    // The objects must exist until they have been saved.
    Levels().SaveGame();
    Levels().SaveGame();
    // The second request above leaves a single "save" in the list. This change of scene announces
    // itself with "load" but has to wait for "saved" before the new scene comes.
    Levels().LoadScene("MainMenu");
    Velmora::FinishSaving();
    Play(1);
    expectHeard({"save", "load", "saved", "new game", "loaded"});
    // The menu builds another LevelManager, and yet one must be left. The one saved object is the
    // till: the clerk has no SaveableObject.
    EXPECT_EQ(Scenes::FindAll<LevelManager>().size(), 1u);
    const auto game = SaveLoadManager::LoadSave();
    ASSERT_TRUE(game);
    EXPECT_EQ(game->Scene().Objects().size(), 1u);

    // No scene is registered under this name, so LoadGame must do nothing and fire no event.
    game->Scene().Name = "Torn down";
    SaveLoadManager::SaveToFile(game);
    while (SaveLoadManager::IsSaving()) std::this_thread::yield();
    Levels().LoadGame();
    Play(1);
    expectHeard({});
}

TEST_F(SavingTest, NextSceneCanBeRequestedAsSoonAsOneIsLoaded) {
    LevelEvents::onGameLoaded.Add(nullptr, [] {
        // Asks from inside the event. The condition keeps the loading of Store from asking for
        // Store again, which would go on forever.
        if (Scenes::ActiveName() == "Elsewhere") Levels().LoadScene("Store");
    });
    Levels().LoadScene("Elsewhere");
    EXPECT_EQ(Levels().LoadingProgress(), 0);
    EXPECT_TRUE(PlayUntil([] { return Scenes::ActiveName() == "Store" && !Levels().IsLoading(); }, 5));
    EXPECT_EQ(Levels().LoadingProgress(), 1);
}

TEST_F(SavingTest, GameCanBeLoadedBeforeTheFirstFrame) {
    Enter("Store");
    Find("till").Get<Stock>()->pieces = 7;
    Save();
    Restart();
    Scenes::Add("levels").Add<LevelManager>();
    int loaded = 0;
    LevelEvents::onGameLoaded.Add(nullptr, [&] { ++loaded; });
    Levels().LoadGame();
    ASSERT_TRUE(PlayUntil([] { return !Levels().IsLoading(); }, 3));
    // A new LevelManager reports "loaded" by itself when nothing is being loaded; together with
    // LoadGame it must still be one event.
    EXPECT_EQ(loaded, 1);
    EXPECT_EQ(Find("till").Get<Stock>()->pieces, 7);
}

TEST_F(SavingTest, FailedSaveIsReportedAndTheNextSaveWorks) {
    Enter("Store");
    // A file where the folder belongs makes the write fail. onGameSaved fires for the failure too,
    // hence two ends for two attempts.
    Engine::Files::Replace(SaveLoadManager::GetSavePath(), std::string("in the folder's place"));
    int ended = 0;
    LevelEvents::onGameSaved.Add(nullptr, [&] { ++ended; });
    ExpectError("can't be written");
    Save();
    EXPECT_EQ(Errors().size(), 1u);
    EXPECT_FALSE(SaveLoadManager::HasSave());
    std::filesystem::remove(SaveLoadManager::GetSavePath());
    Save();
    EXPECT_TRUE(SaveLoadManager::HasSave());
    EXPECT_EQ(ended, 2);
}

/// After that no frame runs any more, and the phone may end the game at once.
TEST_F(SavingTest, GameIsSavedWhenItGoesToTheBackgroundOnAPhone) {
    Engine::Input::SetTouchScreen(true);
    Play(5);
    EXPECT_EQ(SwitchApps(), 0) << "a menu holds no game";
    Enter("Store");
    auto& pieces = Find("till").Get<Stock>()->pieces;
    for (const bool isSavingAlready : {false, true}) {
        Play(5);
        pieces += 7;
        if (isSavingAlready) Levels().SaveGame();
        Frames(1);
        // Changed after the frame in which a save may already run, so an older state in the file
        // would show. The first round must give 7 + 1 = 8, the second 16.
        pieces += 1;
        EXPECT_EQ(SwitchApps(), pieces);
        EXPECT_FALSE(Levels().IsSaving());
    }
    const auto written = std::filesystem::last_write_time(SaveLoadManager::GetSaveFilePath());
    SwitchApps();
    EXPECT_EQ(std::filesystem::last_write_time(SaveLoadManager::GetSaveFilePath()), written) << "nothing has happened";
    Play(5);
    ++pieces;
    Engine::Input::SetTouchScreen(false);
    EXPECT_LT(SwitchApps(), pieces) << "a desktop waits";
}

TEST_F(SavingTest, NewGameReplacesAnOlderOneOnlyWhenThePlayerSaves) {
    Engine::Input::SetTouchScreen(true);
    const auto play = [this](int pieces) {
        Play(5);
        Find("till").Get<Stock>()->pieces = pieces;
    };
    Enter("Store");
    play(51);
    Save();
    Enter("MainMenu");
    Enter("Store");
    play(1);
    // The new game hasn't been saved by the player yet, so neither going to the background nor
    // closing may put its 1 in place of the 51. After the first Save the background may write it,
    // as the 2 shows; a continued game may be written without another Save, as the 3 shows.
    EXPECT_EQ(SwitchApps(), 51);
    Engine::Application::Close(false);
    Velmora::FinishSaving();
    EXPECT_EQ(SwitchApps(), 51) << "the desktop was shut down";
    Save();
    play(2);
    EXPECT_EQ(SwitchApps(), 2);
    Continue();
    play(3);
    EXPECT_EQ(SwitchApps(), 3);
}

TEST_F(SavingTest, MenuSceneNeverOverwritesTheSavedStore) {
    Enter("Store");
    Save();
    Enter("MainMenu");
    Save();
    EXPECT_EQ(SaveLoadManager::LoadSave()->Scene().Name, "Store");
}

TEST_F(SavingTest, ChangesMadeDuringASaveBelongToTheNextSave) {
    Enter("Elsewhere");
    std::vector<SceneObject*> crates;
    for (int i = 0; i < 25; ++i) crates.push_back(&Crate.Make());
    Levels().SaveGame();
    Frames(1);
    // Later changes belong to the next save.
    crates[0]->Destroy();
    Crate.Make();
    Velmora::FinishSaving();
    // Destroying one crate and making another leaves 25 alive, and the vector keeps its size of
    // 25. The second part adds one more while a save may still be running; its own request must
    // not get lost, so the file ends with 26.
    EXPECT_EQ(SaveLoadManager::LoadSave()->Scene().Objects().size(), crates.size());

    Levels().SaveGame();
    Frames(1);
    Crate.Make();
    Levels().SaveGame();
    Velmora::FinishSaving();
    EXPECT_EQ(SaveLoadManager::LoadSave()->Scene().Objects().size(), crates.size() + 1);
}

TEST_F(SavingTest, TheSaveKeyWorksInTheShopOnly) {
    const auto isSavingAfterKey = [&] {
        Engine::Input::FeedKey(Engine::KeyCode::B, true);
        Frames(1);
        Engine::Input::FeedKey(Engine::KeyCode::B, false);
        // Asked before FinishSaving, which would end the save and turn the answer to false.
        const bool saving = Levels().IsSaving();
        Velmora::FinishSaving();
        return saving;
    };
    EXPECT_FALSE(isSavingAfterKey());
    Enter("Store");
    EXPECT_TRUE(isSavingAfterKey());
}

TEST_F(SavingTest, PlayTimeAddsUpAcrossRestarts) {
    const auto start = [] { return Scenes::Add("general").Add<GeneralSave>().Data(); };
    auto* general = start();
    EXPECT_FLOAT_EQ(general->GameplayTimer(), 0);
    EXPECT_TRUE(general->resetTargetFrame_OneTime);
    general->AddPlayTime(7200);
    // Two hours are added at once, but the marks are set one after the other: half an hour now,
    // one hour with the next frame, and two hours not even then.
    EXPECT_TRUE(general->thirtyMinutesPlayed && !general->oneHourPlayed);
    Frames(1);
    EXPECT_TRUE(general->oneHourPlayed && !general->twoHourPlayed);
    // After a hundred hours, each frame still counts.
    general->AddPlayTime(360'000);
    const float before = general->GameplayTimer();
    // Near 367,200 a float moves in steps of 1/32, so adding 0.001 to it directly would change
    // nothing. The sum of 1 shows up only if time is kept more finely than in the float returned
    // here.
    for (int i = 0; i < 1000; ++i) general->AddPlayTime(0.001);
    EXPECT_NEAR(general->GameplayTimer() - before, 1, 0.1);

    Restart();
    EXPECT_NEAR(start()->GameplayTimer(), before + 1, 0.2);
    // Replaced while the first component still holds its time in memory: the new one must go by
    // the file and begin at 0.
    Engine::Files::Replace(GeneralSave::GeneralGetSaveFilePath(), std::string("nonsense"));
    Scenes::FindFirst<GeneralSave>()->Owner().SetActive(false);
    EXPECT_FLOAT_EQ(start()->GameplayTimer(), 0) << "a damaged record starts anew";
}

class FrontTest : public Velmora::GamePlayTest {};

TEST_F(FrontTest, NewGameAndContinueBothLeadToTheStore) {
    Load("Splash");
    EXPECT_TRUE(PlayUntil([&] { return IsShown("new game"); }, 5));
    Press("new game");
    EXPECT_TRUE(PlayUntil([] { return Scenes::ActiveIndex() == LevelManager::StoreScene; }, 5));
    Play(1);
    LevelManager::Instance()->SaveGame();
    Frames(1);
    LevelManager::Instance()->LoadScene("MainMenu");
    while (LevelManager::Instance()->IsLoading()) Frames(1);
    WaitForCover();
    Press("continue");
    EXPECT_TRUE(PlayUntil([] { return Scenes::ActiveIndex() == LevelManager::StoreScene; }, 5));
}

}  // namespace
}  // namespace Trekmont
