/*
 * Plays through owning a car: getting in and out by button or key, aiming at a car, driving,
 * saving, parking in awkward places and being fined. Where the prompt or the aim is the point, the
 * test stands the player before the car and uses the screen as he would; elsewhere it puts him in
 * directly. The car is then placed by its controller, and the tests look at who is driving, where
 * the player stands and where the car ends up. The dealer's bay serves as the place to which a car
 * in the way is towed.
 */
#include "AdsNetwork/AdsInitializer.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/City/InteractiveButton.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/MotelRoomBuilding.h"
#include "legacy/Game/House/HouseDoorHelper.h"
#include "tests/game/CarPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Hollwick::CarSettings;
using Hollwick::CarStore;
using Hollwick::PlayerCar;

/// Buying a car, and driving it through the town.
class CarTest : public CarPlayTest {};

TEST_F(CarTest, PlayerCanDriveTheCarAndGetOut) {
    auto& car = Buy();
    GetIn(car);
    Play(0.6f);
    TakePicture("car-driving");
    // The driver is shown by a mesh below the seat, so the seat has one exactly while somebody
    // sits in it.
    const auto sits = [&car] { return car.seat->GetInChildren<Engine::MeshRenderer>() != nullptr; };
    EXPECT_TRUE(sits());
    const Vec3 start = car.Owner().Position();
    // Drives with the key and not with the stick, so the keyboard's way to the car is tested too.
    Hold(Engine::KeyCode::W, 2);
    EXPECT_GT(glm::distance(car.Owner().Position(), start), 3);
    Press("Get out");
    Frames(2);
    EXPECT_FALSE(car.IsDriven());
    EXPECT_FALSE(sits());
    const float away = glm::distance(Body().Position(), car.Owner().Position());
    // Farther than a metre, so he isn't inside the car, and nearer than five, so he is still
    // beside it.
    EXPECT_GT(away, 1);
    EXPECT_LT(away, 5);
    Steer({0, 1});
    Play(0.5f);
    EXPECT_GT(glm::distance(Body().Position(), car.Owner().Position()), 1) << "he has his own legs again";
}

TEST_F(CarTest, BannerIsHiddenWhileDriving) {
    auto scripted = std::make_unique<Engine::ScriptedAdvertiser>();
    // Bound before the advertiser is handed over. Moving the pointer doesn't move the object, so
    // the reference stays good for as long as the advertiser is kept.
    const bool& hasBanner = scripted->bannerVisible;
    Engine::Advertising::Use(std::move(scripted));
    AdsInitializer::LoadBanner();
    GetIn(Buy());
    EXPECT_FALSE(hasBanner) << "it would cover the speed and the fuel";
    Press("Get out");
    Frames(2);
    EXPECT_TRUE(hasBanner);
}

TEST_F(CarTest, InteractKeyIsShownOnlyInThePrompt) {
    Engine::Input::SetTouchScreen(false);
    const auto& car = Buy().Owner();
    auto& player = *Trekmont::Player::LocalPlayer();
    // Puts him before the car's front, facing it and looking down a little, without playing any
    // time. The wait below then ends at the first moment the prompt is shown.
    player.characterMotor->Teleport(car.PointToWorld({0, 0.1f, 2.8f}));
    player.lookHandler->SetLook(car.Euler().y + 180, 25);
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5));
    // Checked with no frame in between, as a key that shows up briefly would be gone later.
    EXPECT_FALSE(Scenes::FindObject("interact")->Find("key")->IsActive()) << "nor for a frame";
}

TEST_F(CarTest, KeyPressGetsThePlayerInOrOutButNotBoth) {
    auto& car = Buy();
    StandBefore(car.Owner(), 2.8f);
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5));
    for (const bool isIn : {true, false, true, false}) {
        ASSERT_TRUE(PlayUntil([&] { return IsShown(isIn ? "interact" : "Get out"); }, 2));
        // The key is held for five frames. Getting in brings up the other button, which listens to
        // the same key, so one press could put him in and straight out again.
        Engine::Input::FeedKey(Engine::KeyCode::E, true);
        Frames(5);
        Engine::Input::FeedKey(Engine::KeyCode::E, false);
        Frames(5);
        EXPECT_EQ(car.IsDriven(), isIn);
        // He got out beside the car, and the next round needs him where the prompt appears.
        if (!isIn) StandBefore(car.Owner(), 2.8f);
    }
}

TEST_F(CarTest, PlayerCanTargetACarForSaleOverTheBootOfAnother) {
    const auto& low = CarStore::Instance->bays[2];
    const auto& next = CarStore::Instance->bays[3];
    const Vec3 ahead = Engine::FromEuler({0, next.heading, 0}) * Engine::Forward, way = next.place - low.place;
    // The direction from the low car to the next one, without the part that runs along the cars.
    // If ahead is (0, 0, 1) and way is (3, 0, 1), what remains is (3, 0, 0), and its unit vector
    // is (1, 0, 0).
    const Vec3 aside = Engine::Normalized(way - ahead * glm::dot(way, ahead));
    const Vec3 itsDoor = next.place + ahead * 0.4f - aside * 0.9f + Vec3(0, 1.1f, 0);
    // He stands 2.5 m behind the middle of the low car and a little towards the other, so that he
    // looks across the low one's rear at the near side of its neighbour.
    LookAt(itsDoor, low.place + aside * 0.6f - ahead * 2.5f);
    const auto hover = Trekmont::Player::LocalPlayer()->interactionHandler->Hover();
    ASSERT_TRUE(hover);
    EXPECT_EQ(hover->Interactable->Object().Parent(), next.forSale.Get());
}

TEST_F(CarTest, PlayerCanEnterAPickupByAimingAtItsCabOverTheBed) {
    constexpr std::size_t Pickup = 3;
    const auto& car = Buy(Pickup);
    // From behind and to the left he aims at a point 1.62 m up in the middle of the car, so his
    // view passes over the bed.
    LookAt(car.Owner().PointToWorld({0, 1.62f, 0}), car.Owner().PointToWorld({-1.7f, 0.1f, -2.4f}));
    Press("interact");
    Frames(2);
    EXPECT_TRUE(car.IsDriven());
}

TEST_F(CarTest, CarColliderIsLowerAtTheBonnetThanAtTheCabin) {
    auto& car = Buy(0).Owner();
    // Sends a ray across the car at a height of 1.25, from 2 m left of its middle to 2 m right.
    // The roots are compared because the collider may belong to a part of the car, and a hit on
    // something else doesn't count as the car.
    const auto isOver = [&car](float ahead) {
        const auto hit = Engine::Physics::Raycast(car.PointToWorld({-2, 1.25f, ahead}), car.Right(), 4);
        return !hit || &hit->object->Root() != &car.Root();
    };
    EXPECT_FALSE(isOver(0)) << "its cabin";
    EXPECT_TRUE(isOver(1.6f)) << "its bonnet";
}

TEST_F(CarTest, PlayerNeverLeavesTheCarThroughAWall) {
    const auto& home = GoHome();
    home.GetInChildren<Trekmont::Door>()->SetOpen(true, home.Forward());  // so that the room is visible from outside
    Play(1);
    auto& crowd = Scenes::Add("all the street");
    crowd.SetLayer(Engine::Layers::Furniture);
    // The box reaches from 0.6 to 6.6 m in front of the house and is 16 m wide, so the street
    // offers no free place to get out, while the room behind the open door does.
    crowd.SetPose(home.PointToWorld({0, 1, 3.6f}), home.Rotation());
    crowd.Add<Engine::BoxCollider>().SetSize({16, 2, 6});
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    car.controller->Place(home.PointToWorld({-1, 0, 1.4f}), home.Euler().y + 90);
    // A closed door would keep him out of the room anyway, and the test would prove nothing.
    ASSERT_TRUE(home.Get<Hollwick::HouseDoorHelper>()->IsOpen());
    car.GetOut();
    // The plot's z grows towards the street, so a positive value means that he is still in front
    // of the house.
    EXPECT_GT(home.PointToLocal(Body().Position()).z, 0);
}

TEST_F(CarTest, CarParkedOnABuildingSiteIsTowedBeforeWallsEncloseIt) {
    auto& car = Buy();
    const auto& bay = CarStore::Instance->BayOf(*car.data);
    const auto parkOn = [&car](const Engine::SceneObject& site) {
        car.controller->Place(site.PointToWorld({-1, 0, -3}), site.Euler().y);
    };
    const auto isAtDealer = [&] { return glm::distance(car.Owner().Position(), bay.place) < 0.2f; };
    auto& plot = *Scenes::FindFirst<Hollwick::HouseBuildController>();
    plot.LandPurchased();
    parkOn(plot.Owner());
    StandBefore(*plot.buildSign, 1.3f);
    Press("interact");
    Play(0.5f);
    // Opening the sign alone must leave the car where it is; only the order to build has it towed.
    ASSERT_FALSE(isAtDealer());
    Press("build");
    EXPECT_TRUE(isAtDealer());
    EXPECT_TRUE(PlayUntil([this] { return IsShown("toast"); }, 2)) << "he is told where it is";
    car.controller->Place(plot.Owner().PointToWorld({4, 0, -4}), plot.Owner().Euler().y);  // over the future fence
    // Half of the building time isn't enough to tow the car from here, as the fence isn't up yet.
    // The full time, passed next, completes the house.
    Trekmont::WorldManagement::WorldEvents::TimePassed(plot.HouseBuildTimer() / 2);
    EXPECT_FALSE(isAtDealer());
    Trekmont::WorldManagement::WorldEvents::TimePassed(plot.HouseBuildTimer());
    EXPECT_TRUE(isAtDealer());

    auto& motel = *Hollwick::Motel::MotelManager::Instance;
    motel.PurhaseMotel();
    motel.PurchaseNewMotelRoom();
    parkOn(motel.motelRoomBuilding->Owner());
    // Leaves almost nothing of the building time, so the room is ready within a few frames instead
    // of after the real wait.
    motel.Data().buildTimer = 0.001f;
    ASSERT_TRUE(PlayUntil([&] { return !motel.Data().motelRooms.empty(); }, 5));
    EXPECT_TRUE(isAtDealer());
}

TEST_F(CarTest, PlayerCanWalkAfterABusRideToAStopWhereHisCarIsParked) {
    auto& car = Buy();
    const auto ride = [this](const char* stop) {
        const auto& here = SitDownAt<Hollwick::InteractiveButton>();
        Press(stop);
        EXPECT_TRUE(PlayUntil([&here] { return !here.IsOpen(); }, 5));
        Play(0.5f);
    };
    for (const char* stop : {"Main Street", "Garden Street"}) {
        ride(stop);
        // The first ride shows where he arrives at this stop. The car is then parked on that very
        // place, and the second ride has to bring him to one that he can walk away from.
        car.controller->Place(Body().Position(), 90);
        ride(stop);
        const Vec3 arrival = Body().Position();
        Steer({0, 1});
        Play(0.5f);
        Steer({0, 0});
        EXPECT_GT(glm::distance(Body().Position(), arrival), 1) << stop;
    }
}

TEST_F(CarTest, PlayerIsStillDrivingAfterALoad) {
    auto& car = Buy();
    GetIn(car);
    PutOnRoad(car, -20);
    // Values that a new car wouldn't have, so that finding them after the load proves they were
    // saved.
    car.data->plakaName = "MINE";
    car.data->wheelIsUnlockedByIndexs[2] = true;
    car.data->fuel = 0.5f;
    Frames(2);
    SaveAndReturn();
    ASSERT_TRUE(PlayerCar::Driven);
    // The checks use the car that the game says is being driven now, since the one from Buy was
    // found before the load.
    const auto& driven = *PlayerCar::Driven;
    EXPECT_NEAR(glm::distance(driven.Owner().Position(), Vec3(-20, -0.1f, -1.75f)), 0, 0.5f);
    EXPECT_EQ(driven.data->plakaName, "MINE");
    EXPECT_TRUE(driven.data->wheelIsUnlockedByIndexs[2]);
    EXPECT_EQ(driven.data->stickerIsUnlockedByIndex.size(), CarSettings::Instance->stickers.size());
    EXPECT_EQ(driven.data->fuel, 0.5f);
    // Buy takes model 1 unless told otherwise, and its colour wasn't changed.
    EXPECT_EQ(driven.data->currentColor, CarSettings::Instance->carList[1].colour);
    Press("Get out");
    Play(0.5f);
    EXPECT_GT(glm::distance(Body().Position(), driven.Owner().Position()), 1);
}

TEST_F(CarTest, SpeedingDriverGetsATicketAfterStopping) {
    Scenes::FindObject("traffic")->SetActive(false);
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const int money = Money();
    const auto& police = *Scenes::FindObject("police car");
    const Vec3 home = police.Position();
    // Drives past x = 49, brakes with the pedal halfway back until the car stands, then lets go so
    // that it doesn't reverse, and gives the police nine seconds to come. The start decides the
    // speed: from 40 there are just 9 m to gather it, and from 0 there are 49.
    const auto passTrap = [&](float from) {
        PutOnRoad(car, from);
        Steer({0, 1});
        ASSERT_TRUE(PlayUntil([&] { return car.Owner().Position().x > 49; }, 9));
        Steer({0, -0.5f});
        PlayUntil([&] { return car.controller->Speed() <= 0; }, 9);
        Steer({0, 0});
        Play(9);
    };
    passTrap(40);
    EXPECT_EQ(Money(), money);
    passTrap(0);
    // The slow pass cost nothing, so the whole 50 comes from the fast one.
    EXPECT_EQ(Money(), money - 50);
    TakePicture("car-ticket");
    // The ticket keeps the focus until it is closed by its button.
    EXPECT_FALSE(Trekmont::Focus::Current->IsFree()) << "he reads first";
    Press("got it");
    EXPECT_TRUE(Trekmont::Focus::Current->IsFree());
    EXPECT_TRUE(PlayUntil([&] { return police.Position() == home; }, 20)) << "back at its place";
}

}  // namespace
}  // namespace Velmora
