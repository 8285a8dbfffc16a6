/*
 * Plays the parts of owning a car that cost money or change it: filling up, pricing, the figure on
 * the plinth, and the workshop. Each test that needs a car buys one, then works through the shared
 * Instance objects for pump, settings, store and workshop. The workshop tests choose parts by
 * button and compare the player's money with the part numbers kept in the car's data. Choices
 * there are only a preview until they are paid for or turn out to be free.
 */
#include "engine/app/Window.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/CarStoreUI.h"
#include "legacy/Game/Car/CarWorkshop.h"
#include "legacy/Game/Car/FullTheTank.h"
#include "legacy/Game/Car/OpenMesh.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/CarSeller.h"
#include "tests/game/CarPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Hollwick::CarSettings;
using Hollwick::CarStore;

/// Prices, and changes to the car.
class CarCareTest : public CarPlayTest {};

TEST_F(CarCareTest, EmptyCarCanBeFilledUpAtThePump) {
    auto& car = Buy();
    // An empty tank must slow the car at most, not strand it, since the player has to drive it to
    // the pump.
    car.data->fuel = 0;
    car.GetIn(*Trekmont::Player::LocalPlayer());
    PutOnRoad(car, 0);
    Steer({0, 1});
    Play(2);
    TakePicture("car-empty");
    EXPECT_GT(car.controller->Speed(), 1) << "it still gets to the pump";
    EXPECT_FALSE(IsShown("Fill up"));
    Steer({0, 0});
    // The steering is released first, so that the car stays where it is put, 2.5 to the side of
    // the pump.
    car.controller->Place(Hollwick::FullTheTank::Instance->Owner().Position() - Vec3(2.5f, 0, 0), 0);
    Play(0.5f);
    TakePicture("car-pump");
    const int money = Money();
    Press("Fill up");
    Frames(2);
    EXPECT_EQ(car.data->fuel, 1);
    // Filling from 0 to 1 costs 60. The button then disappears although the car is still at the
    // pump, because a full tank has nothing to buy.
    EXPECT_EQ(Money(), money - 60);
    EXPECT_FALSE(IsShown("Fill up"));
}

TEST_F(CarCareTest, BothDrivewaysAtThePumpAreClearForCars) {
    // Passing cars could block the way and fail the test for a reason unrelated to the driveways.
    Scenes::FindObject("traffic")->SetActive(false);
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const auto pump = Hollwick::FullTheTank::Instance->Owner().Position();
    // Drives past the pump on either side, 4.3 away from its middle. The car starts at x 62, and
    // heading 90 takes it towards larger x. A height near 0 afterwards shows that it didn't climb
    // over anything on the way.
    for (const float beside : {-4.3f, 4.3f}) {
        car.controller->Place({62, 0, pump.z + beside}, 90);
        Steer({0, 0.5f});
        EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().x > pump.x; }, 5)) << "something is in the way";
        TakePicture(beside < 0 ? "car-to-pump" : "car-from-pump");
        EXPECT_NEAR(car.Owner().Position().y, 0, 0.05f);
        Steer({0, 0});
    }
}

TEST_F(CarCareTest, PricesFollowTheTownsBaseAmount) {
    auto& settings = *CarSettings::Instance;
    Hollwick::GameSettings::Instance->mainAmount = 1000;
    // The price depends on the length of the list as well as the base amount: the first of five
    // cars costs 240,000, but the only car in a list of one costs 120,000.
    settings.carList.resize(5);
    EXPECT_EQ(settings.carList[0].Price(), 240'000);
    EXPECT_EQ(settings.carList[4].Price(), 720'000);
    EXPECT_EQ(settings.wheels[0].Price(), 2800);
    EXPECT_EQ(settings.wheels[3].Price(), 7600);
    EXPECT_EQ(settings.stickers[0].Price(), 3500);
    // This is a copy, so the flags set below don't touch the list.
    auto special = settings.carList[0];
    special.privatePrice = true;
    special.sellPrice = 10'099;
    // A repair costs a hundredth of the price, rounded down: 10,099 gives 100.
    EXPECT_EQ(special.CarRepairPrice(), 100);
    // The flags are added without clearing earlier ones, which tests their order of precedence.
    // Raptor overrides the private price, farm truck overrides raptor, and truck overrides them
    // all.
    special.isRaptor = true;
    EXPECT_EQ(special.Price(), 75'000);
    special.isFarmTruck = true;
    EXPECT_EQ(special.Price(), 50'000);
    special.isTruck = true;
    EXPECT_EQ(special.Price(), 10'000);
    settings.carList.resize(1);
    EXPECT_EQ(settings.carList[0].Price(), 120'000);
    // No car has number 99, so the lookup falls back to car 0 rather than failing.
    EXPECT_EQ(settings.GetCar(99).carID, 0);
}

TEST_F(CarCareTest, PlayerCanPutAFigureOfHisCarOnThePlinth) {
    auto& plinth = *Scenes::FindObject("car figure");
    StandBefore(plinth, 1.6f);
    EXPECT_FALSE(IsShown("interact")) << "he has none yet";
    Buy();
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5));
    Press("interact");
    Play(0.5f);
    TakePicture("car-figure");
    // Searches the scene on each call, since the loads below replace its objects and a reference
    // kept from before would no longer be valid.
    const auto model = [] { return Scenes::FindObject("car figure")->GetInChildren<Hollwick::OpenMesh>()->model; };
    ASSERT_TRUE(model());
    EXPECT_EQ(model()->ChildCount(), 2);
    SaveAndReturn();
    EXPECT_TRUE(model());
    Trekmont::LevelManager::Instance()->LoadScene("Town");  // anew
    Frames(2);
    ASSERT_TRUE(PlayUntil([] { return !Trekmont::LevelManager::Instance()->IsLoading(); }, 8));
    WaitForCover();
    EXPECT_FALSE(model()) << "that car belongs to another game";
    // The new game has a car of its own, but a figure appears only when the player makes one, so
    // saving and returning must not bring back the old figure.
    Buy(2);
    SaveAndReturn();
    EXPECT_FALSE(model()) << "nor is it the new one";
}

TEST_F(CarCareTest, DealerFitsPaintWheelsAndStickersOnceTheyArePaidFor) {
    auto& car = Buy();
    const auto& data = *car.data;
    StandBefore(Scenes::FindFirst<Hollwick::CarSeller>()->Owner(), 1.2f);
    Press("interact");
    Play(0.6f);
    Press("answer 1");
    Play(0.6f);
    Scenes::FindFirst<Hollwick::CarStoreUI>()->ChangeFeaturesCar(1);
    Press("buy car");
    Play(1);
    Press("mustard");
    Press("Wheels");
    Press("Wheels 4");
    Press("Stickers");
    Press("Stickers 3");
    const auto& workshop = *Hollwick::CarWorkshop::Instance;
    // Paint, wheels and stickers are added up to 1910. Button numbers are one above the part
    // index, as entry 0 stands for no part: "Wheels 4" fits wheel 3 and "Stickers 3" fits sticker
    // 2.
    EXPECT_EQ(workshop.Price(), 400 + 760 + 750);
    EXPECT_EQ(workshop.wheels[4].note->Text(), "$760");
    EXPECT_EQ(workshop.stickers[3].note->Text(), "$750");
    Play(0.3f);
    TakePicture("car-workshop");
    EXPECT_EQ(data.currentWheelID, -1) << "nothing is paid yet";
    const int before = Money();
    Press("buy");
    EXPECT_EQ(Money(), before - 1910);
    EXPECT_EQ(data.currentStickersID, 2);
    Press("Wheels");
    // Another set is chosen in between, so that going back to the paid one is a real change whose
    // price can be checked.
    Press("Wheels 2");
    Press("Wheels 4");
    EXPECT_EQ(workshop.Price(), 0) << "it is his by now";
    Press("Wheels 1");
    Press("leave");
    Play(0.5f);
    EXPECT_EQ(data.currentWheelID, 3) << "what isn't paid is taken off again";
    EXPECT_NEAR(glm::distance(car.Owner().Position(), CarStore::Instance->BayOf(data).place), 0, 0.2f);
    TakePicture("car-done-up");
}

TEST_F(CarCareTest, LongestCarIsFullyVisibleInTheWorkshopInANarrowWindow) {
    constexpr std::size_t Longest = 5;
    Engine::Window::Resize(960, 1080);
    const auto& car = Buy(Longest);
    Hollwick::CarWorkshop::Instance->Take(car.data, *Trekmont::Player::LocalPlayer());
    Play(1);
    // Projects the four upper corners of the car's box onto the screen. Each must land between 0
    // and 960 across, the width the window was given above.
    const Vec3 half = car.Owner().Get<Engine::BoxCollider>()->Size() * 0.5f;
    for (const float side : {-half.x, half.x}) {
        for (const float end : {-half.z, half.z}) {
            const float edge = Engine::Camera::WorldToScreen(car.Owner().PointToWorld({side, half.y, end}))->x;
            EXPECT_TRUE(edge > 0 && edge < 960) << edge;
        }
    }
}

TEST_F(CarCareTest, WhatThePlayerHasIsFittedFreeOfCharge) {
    auto& data = *Buy().data;
    data.currentWheelID = 3;
    data.currentStickersID = 2;
    data.wheelIsUnlockedByIndexs.at(3) = data.stickerIsUnlockedByIndex.at(2) = true;
    const int before = Money();
    // Visits the workshop once and leaves without paying. Entry 0 is pressed before each choice,
    // so the part under test is always a change from the bare car. If that part isn't owned,
    // leaving restores what was fitted on arrival, not the bare car shown in between.
    const auto choose = [&](const char* wheels, const char* sticker) {
        Hollwick::CarWorkshop::Instance->Take(Hollwick::CarStore::Instance->Find(data.Model()),
                                              *Trekmont::Player::LocalPlayer());
        Play(0.5f);
        Press("Wheels");
        Press("Wheels 0");
        Press(wheels);
        Press("Stickers");
        Press("Stickers 0");
        Press(sticker);
        Press("leave");
        Play(0.5f);
    };
    choose("Wheels 1", "Stickers 1");
    EXPECT_EQ(data.currentWheelID, 3) << "he only looked at others";
    EXPECT_EQ(data.currentStickersID, 2);
    choose("Wheels 0", "Stickers 0");
    EXPECT_EQ(data.currentWheelID, Hollwick::PlayerCarData::NoPart);
    EXPECT_EQ(data.currentStickersID, Hollwick::PlayerCarData::NoPart);
    // The two kinds of part are settled separately in one visit: wheel 3 is unlocked and goes on,
    // while the sticker isn't and leaves the car without one.
    choose("Wheels 4", "Stickers 1");
    EXPECT_EQ(data.currentWheelID, 3);
    EXPECT_EQ(data.currentStickersID, Hollwick::PlayerCarData::NoPart) << "that one isn't his";
    EXPECT_EQ(Money(), before);
}

}  // namespace
}  // namespace Velmora
