/*
 * Photographs the town and other scenes with a camera of its own, for the map, the lessons and the
 * places. Each fixture fixes the size of its pictures in the constructor, skips the test unless
 * pictures are wanted, and hides the canvases that lie on the screen. The lesson test is one long
 * sequence: the house, the armchair, the car and the dirt keep the state that earlier pictures
 * left, so the order of its steps matters.
 */
#include <algorithm>
#include <cctype>
#include <cmath>
#include <cstdlib>
#include <string>

#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/SolidText.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/BugSpray/BugHouseDirty.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/CityAI/CityAiManager.h"
#include "legacy/Game/CityAI/WalkPath.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/CleaningHand/StainCollide.h"
#include "legacy/Game/Computer/TabletController.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/Game/Garage/GarageDoorController.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "legacy/Game/House/HouseMailbox.h"
#include "legacy/Game/House/SaleSign.h"
#include "legacy/Game/People/HouseSeller.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Scenes;
using Engine::Vec3;
using Hollwick::HandTool;

/// Takes the pictures of the town that the game itself uses; art/README.md says where they go.
class TownPictureTest : public TownPlayTest {
protected:
    TownPictureTest(int pictureWidth, int pictureHeight) {
        width = pictureWidth;
        height = pictureHeight;
    }
    void SetUp() override {
        // The skip comes before the town is loaded, so an unwanted picture costs next to nothing.
        // It leaves this method alone; a SetUp that derives from it has to look at IsSkipped
        // itself.
        if (!PicturesAreWanted()) GTEST_SKIP();
        TownPlayTest::SetUp();
        // Canvases that belong to things in the world stay visible; those drawn over the screen
        // would cover the picture.
        for (auto* canvas : Scenes::FindAll<Engine::Canvas>())
            if (canvas->space == Engine::Canvas::Space::Screen) canvas->SetEnabled(false);
        for (const auto& path : Hollwick::CityAiManager::Instance->carWalkPath) path->Owner().SetActive(false);
    }

    // Makes the camera on the first call and finds it by name afterwards, so one test uses the
    // same camera throughout. The high priority puts it before the player's own camera while it is
    // enabled.
    Engine::Camera& Camera() {
        static constexpr const char* Name = "photographer";
        if (auto* there = Scenes::FindObject(Name)) return *there->Get<Engine::Camera>();
        auto& camera = Scenes::Active().Add(Name).Add<Engine::Camera>();
        camera.priority = 100;
        return camera;
    }
};

class TownMapPictureTest : public TownPictureTest {
protected:
    // At the 12 pixels per metre used below, this covers 150 by about 98.8 metres.
    TownMapPictureTest() : TownPictureTest(1800, 1186) {}
};

TEST_F(TownMapPictureTest, TownIsPhotographedFromAboveForTheMap) {
    constexpr float High = 600, PixelsPerMetre = 12, Widescreen = 16.0f / 9;
    auto& camera = Camera();
    camera.Owner().SetPose({0, High, -20}, Engine::FromEuler({90, 0, 0}));
    const float halfHeight = static_cast<float>(height) / PixelsPerMetre / 2;
    // Half the height is 1186 / 12 / 2 = 49.4 metres, seen from 600 metres up. The tangent is
    // stretched by 16 / 9 because the field of view is given as the width of a 16:9 view of that
    // height, whatever the shape of the picture. The result is about 16.7 degrees; such a narrow
    // angle keeps walls from leaning outwards much.
    camera.fieldOfView = 2 * glm::degrees(std::atan(halfHeight / High * Widescreen));
    // The planes lie at 560 and 620 metres, so what stands between 40 metres above the ground and
    // 20 below it is drawn. The short range also leaves more depth precision for flat things that
    // lie close together.
    camera.nearPlane = High - 40;
    camera.farPlane = High + 20;
    Scenes::FindObject("hours")->SetActive(false);  // it would bring back the haze
    Engine::Lighting::Current().fogDensity = 0;
    // The paths of the cars are already off since SetUp; those of the people are left to each
    // test.
    for (const auto& path : Hollwick::CityAiManager::Instance->peopleWalkPath) path->Owner().SetActive(false);
    Frames(3);
    TakePicture("map");
}

class LessonPictureTest : public TownPictureTest {
protected:
    LessonPictureTest() : TownPictureTest(912, 568) {}
    void SetUp() override {
        TownPictureTest::SetUp();
        // A skip in the base's SetUp returns from that method only. Without this line, the rest
        // would run although no town was loaded.
        if (IsSkipped()) return;
        Engine::Localisation::Select("fr");  // in English, the words are printed on the boards
    }

    static void ShowPassersBy(bool value) {
        for (const auto& path : Hollwick::CityAiManager::Instance->peopleWalkPath) path->Owner().SetActive(value);
    }

    /// Without words, as all languages use the same pictures.
    void TakeLesson(const std::string& name) {
        // This is done anew for each picture, since pages opened in between can bring new labels.
        // Repeating it does no harm, as the text and the scale of the sale signs are set to fixed
        // values.
        for (auto* label : Scenes::FindAll<Engine::Label>()) label->SetEnabled(false);
        for (auto* letters : Scenes::FindAll<Engine::SolidText>()) {
            // Numbers read the same in each language and may stay. An empty text counts as a
            // number too, because all_of is true for no characters. The parameter is an unsigned
            // char since isdigit is undefined for negative values, which the bytes of accented
            // letters can have.
            const bool isNumber = std::ranges::all_of(letters->Text(), [](unsigned char c) { return std::isdigit(c); });
            if (letters->Owner().GetInParents<Hollwick::SaleSign>()) {
                letters->SetText("$");
                letters->Owner().SetLocalScale(2);
            } else if (!isNumber) {
                letters->Owner().SetActive(false);
            }
        }
        Frames(1);
        TakePicture("lesson-" + name);
    }
    void Take(const std::string& name, Vec3 eye, Vec3 at) {
        Camera().Owner().SetPose(eye, Engine::LookRotation(at - eye));
        Camera().fieldOfView = 62;
        // Hold may have switched the camera off for an earlier picture.
        Camera().SetEnabled(true);
        Play(0.3f);
        TakeLesson(name);
    }
    /// Takes the pictures from the player's own eyes from now on.
    void Hold(HandTool tool, Vec3 at, Vec3 from) {
        // With this camera off, the view falls back to the player's. The next Take switches it on
        // again.
        Camera().SetEnabled(false);
        Hollwick::HandWheelUI_Input::Instance->Choose(tool);
        LookAt(at, from);
        Play(1);
    }
    /// Both places are relative to the thing.
    void Take(const std::string& name, const SceneObject& thing, Vec3 eye, Vec3 at) {
        Take(name, thing.PointToWorld(eye), thing.PointToWorld(at));
    }
};

TEST_F(LessonPictureTest, TutorialPicturesAreTakenInTheTown) {
    Hollwick::HandWheelUI_Input::Instance->Choose(HandTool::Tablet);
    Play(1);
    TakeLesson("2a");
    Press("City model");
    Play(1);
    TakeLesson("2b");
    Hollwick::TabletController::Instance->CloseTablet();
    Play(1);

    const auto sellers = Scenes::FindAll<Hollwick::HouseSeller>();
    // Picks the first seller for whom IsComissionRent is false. The result is dereferenced at
    // once, so the town must have such a seller.
    const auto& seller = **std::ranges::find(sellers, false, &Hollwick::HouseSeller::IsComissionRent);
    ShowPassersBy(false);
    Take("4a", seller.Owner(), {1.3f, 1.7f, 3.6f}, {-0.3f, 1.5f, 0});
    ShowPassersBy(true);
    const auto& mailbox = Scenes::FindFirst<Hollwick::HouseMailbox>()->Owner();
    Take("4b", mailbox, {0.3f, 1.7f, 3.4f}, {1, 1.4f, 0});  // past the lamp post
    auto& door = *Scenes::FindObject("garage 1")->GetInChildren<Hollwick::GarageDoorController>();
    const auto& garage = door.Owner();
    Take("3a", garage, {2.5f, 1.9f, 7}, {0, 1.4f, 0});
    Hold(HandTool::GarageControl, garage.Position() + Vec3(0, 1, 0), garage.PointToWorld({0.6f, 0.1f, 5.5f}));
    door.OpenGarageDoor();
    Play(1.6f);
    TakeLesson("3b");
    Hollwick::HandWheelUI_Input::Instance->CloseAll();

    // The balance must cover the car: the purchase is not checked, and the car found after it is
    // used directly.
    Profile().BeginWith(100'000);
    const auto& model = Hollwick::CarSettings::Instance->carList.at(1);
    Hollwick::CarStore::Instance->TryBuy(model);
    auto& car = *Hollwick::CarStore::Instance->Find(model)->spawnedCarObject;
    car.controller->Place({-4, -0.1f, -2}, 90);

    constexpr int Armchair = 7;
    Hollwick::FurnitureStoreUI::FurnutireItemPurchased(Armchair);
    Play(2);
    auto& armchair = Scenes::FindFirst<Hollwick::HouseFurniturePortable>()->Owner();
    // The armchair is moved away for one picture and then put back here, because the cameras of
    // "1a" and "6a" are placed relative to this spot.
    const auto before = armchair.Position();
    armchair.SetPosition({-7.4f, 0, -0.8f});
    Play(1);
    Take("0a", {-11, 1.7f, 1.2f}, {-5.6f, 0.7f, -1.6f});
    armchair.SetPosition(before);
    Play(1);
    Take("1a", before + Vec3(1.2f, 1.5f, -3.4f), before + Vec3(-0.6f, 1, 0));
    Take("6a", before + Vec3(-0.4f, 1.7f, -1.5f), before + Vec3(0, 0.4f, 0));
    auto& home = GoHome();
    // The house is cleaned for the pictures "0b", "1b" and "6b", and made dirty again for the last
    // two.
    home.Get<Hollwick::HouseDirty>()->CleanHouse();
    armchair.SetPosition(home.PointToWorld({0.4f, 0.1f, 1.6f}));
    Play(1);
    car.controller->Place(home.PointToWorld({1.5f, -0.1f, 5.2f}), 90);
    ShowPassersBy(false);
    Take("0b", home, {-3.6f, 1.9f, 8}, {0.4f, 0.8f, 2});
    // The car stands before the house for "0b" alone and is taken away before the next pictures.
    car.BringToDealer();
    Take("1b", home, {1.9f, 1.9f, -0.9f}, {-0.9f, 0.9f, -5});
    Take("6b", home, {1.4f, 1.7f, 4.6f}, {-0.5f, 1, 0});

    // The cleaning above has to be undone first. The loop ends when DirtyValue reaches 1, so it
    // relies on GetDirtier raising that value.
    auto& dirt = *home.Get<Hollwick::HouseDirty>();
    while (dirt.DirtyValue() < 1) dirt.GetDirtier();  // the bugs come last
    Hold(HandTool::Sponge, dirt.stainCollides.front()->Owner().Position(), home.PointToWorld({-0.5f, 0.4f, -4.3f}));
    TakeLesson("5a");
    Hold(HandTool::Spray, dirt.bugParent->Owner().Position(), home.PointToWorld({0.3f, 0.4f, -1.6f}));
    TakeLesson("5b");
}

class PlacePictureTest : public GamePlayTest {
protected:
    PlacePictureTest() {
        width = 680;
        height = 440;
    }
    void SetUp() override {
        if (!PicturesAreWanted()) GTEST_SKIP();
        GamePlayTest::SetUp();
    }
    void Take(const std::string& scene, Vec3 eye, Vec3 at) {
        // Each call loads another scene, so the canvases have to be hidden and the camera added
        // again each time.
        Load(scene);
        WaitForCover();
        Play(1);
        for (auto* canvas : Scenes::FindAll<Engine::Canvas>())
            if (canvas->space == Engine::Canvas::Space::Screen) canvas->SetEnabled(false);
        auto& camera = Scenes::Active().Add("photographer").Add<Engine::Camera>();
        camera.priority = 100;
        camera.Owner().SetPose(eye, Engine::LookRotation(at - eye));
        Play(0.3f);
        TakePicture("place-" + scene);
    }
};

TEST_F(PlacePictureTest, EachPlayablePlaceIsPhotographed) {
    Take("Store", {-11, 2, -1.6f}, {-4, 1.75f, 2.4f});
    Take("Town", {-16, 3.2f, 5}, {6, 1.5f, -6});
    Take("Camp", {-0.4f, 2.2f, -0.5f}, {-0.4f, 0.8f, 6});
}

}  // namespace
}  // namespace Velmora
