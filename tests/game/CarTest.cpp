#include <array>
#include <map>

#include "content/town/TownPlan.h"
#include "engine/core/Random.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/MoveStick.h"
#include "engine/ui/Widgets.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Movement/PlayerMotionInput.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Car/CarCam.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarLamps.h"
#include "legacy/Game/Car/CarLook.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/CarStoreUI.h"
#include "legacy/Game/Car/CarWorkshop.h"
#include "legacy/Game/Car/FullTheTank.h"
#include "legacy/Game/Car/OpenMesh.h"
#include "legacy/Game/Car/Plate.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/CityAI/CityAiManager.h"
#include "legacy/Game/CityAI/WalkPath.h"
#include "legacy/Game/House/HouseDoorHelper.h"
#include "legacy/Game/House/SaleSign.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/CarSeller.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Hollwick::CarSettings;
using Hollwick::CarStore;
using Hollwick::PlayerCar;

/// Somebody buys a car, and drives it through the town.
class CarTest : public TownPlayTest {
protected:
    static PlayerCar& Buy(std::size_t model = 1) {
        Profile().BeginWith(100'000);
        const auto& car = CarSettings::Instance->carList.at(model);
        EXPECT_TRUE(CarStore::Instance->TryBuy(car));
        return *CarStore::Instance->Find(car)->spawnedCarObject;
    }
    static void Steer(Engine::Vec2 stick) {
        Body().Get<Trekmont::MovementSystem::PlayerMotionInput>()->SetMovement(stick);
    }
    /// On Main Street, heading east.
    static void PutOnRoad(const PlayerCar& car, float x) { car.controller->Place({x, -0.1f, -1.75f}, 90); }
    static Engine::SceneObject& Body() { return Trekmont::Player::LocalPlayer()->Owner(); }
    /// Somebody who walks east along the south pavement of Main Street.
    const Engine::SceneObject* WaitForPasserBy() {
        const Engine::SceneObject* walker = nullptr;
        const auto comes = [&] {
            for (const auto* one : PassersBy()) {
                const Vec3 at = one->Position();
                const bool comesBy = at.x > -25 && at.x < -23 && at.z < -4 && at.z > -6 && one->Forward().x > 0.9f;
                if (comesBy) walker = one;
            }
            return walker != nullptr;
        };
        PlayUntil(comes, 60, 0.033f);
        return walker;
    }
    void GetIn(const PlayerCar& car) {
        StandBefore(car.Owner(), 2.8f);
        ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5));
        Press("interact");
        Frames(2);
        ASSERT_TRUE(car.IsDriven());
    }
};

TEST_F(CarTest, ItsHeadlampsLightTheRoadAtNight) {
    auto& car = Buy();
    GetIn(car);
    PutOnRoad(car, 0);
    const auto& lamps = *car.look->lamps;
    const auto shines = [&lamps] { return lamps.Owner().GetInChildren<Engine::Light>() != nullptr; };
    const auto tailShines = [&lamps] { return lamps.lit->Enabled(); };
    EXPECT_FALSE(shines());
    EXPECT_FALSE(tailShines());
    Trekmont::WorldManagement::WorldManager::Instance->SetHour(21);
    Play(1);
    TakePicture("car-at-night");
    EXPECT_TRUE(shines());
    EXPECT_TRUE(tailShines());
    for (const auto& part : lamps.lit->mesh->parts) EXPECT_GT(part.indexCount, 0);

    const auto& house = Hollwick::HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(62)->Owner();
    car.controller->Place(house.PointToWorld({0.5f, 0, car.controller->size.z / 2 + 2}), house.Euler().y + 180);
    Play(0.5f);
    TakePicture("car-lights-a-wall");
    for (const auto* light : lamps.Owner().GetAllInChildren<Engine::Light>())
        EXPECT_GT(house.PointToLocal(light->Owner().Position()).z, 0.5f) << "or it would light the room behind";
    Press("Get out");
    Frames(2);
    EXPECT_FALSE(shines());
    EXPECT_FALSE(tailShines());
}

TEST_F(CarTest, WhoeverDrivesBrakesWithRedLampsAndLightsAllAtDusk) {
    const auto& parked = Buy();
    PutOnRoad(parked, 0);
    const auto& others = Hollwick::CityAiManager::Instance->carWalkPath[0]->Walkers();
    const auto shines = [](const auto& car) {
        return car->template GetInChildren<Hollwick::CarLamps>()->lit->Enabled();
    };
    EXPECT_TRUE(PlayUntil([&] { return std::ranges::any_of(others, shines); }, 60, 0.033f)) << "behind it";
    EXPECT_FALSE(std::ranges::all_of(others, shines));
    Trekmont::WorldManagement::WorldManager::Instance->SetHour(19);
    Play(0.5f);
    EXPECT_TRUE(std::ranges::all_of(others, shines));
    EXPECT_FALSE(parked.look->lamps->lit->Enabled());
}

TEST_F(CarTest, TakesHimAlongTheStreetAndLetsHimOut) {
    auto& car = Buy();
    GetIn(car);
    Play(0.6f);
    TakePicture("car-driving");
    const auto sits = [&car] { return car.seat->GetInChildren<Engine::MeshRenderer>() != nullptr; };
    EXPECT_TRUE(sits());
    const Vec3 start = car.Owner().Position();
    Hold(Engine::KeyCode::W, 2);
    EXPECT_GT(glm::distance(car.Owner().Position(), start), 3);
    Press("Get out");
    Frames(2);
    EXPECT_FALSE(car.IsDriven());
    EXPECT_FALSE(sits());
    const float away = glm::distance(Body().Position(), car.Owner().Position());
    EXPECT_GT(away, 1);
    EXPECT_LT(away, 5);
    Steer({0, 1});
    Play(0.5f);
    EXPECT_GT(glm::distance(Body().Position(), car.Owner().Position()), 1) << "he has his own legs again";
}

TEST_F(CarTest, ItsKeyIsSeenInThePromptAlone) {
    Engine::Input::SetTouchScreen(false);
    const auto& car = Buy().Owner();
    auto& player = *Trekmont::Player::LocalPlayer();
    player.characterMotor->Teleport(car.PointToWorld({0, 0.1f, 2.8f}));
    player.lookHandler->SetLook(car.Euler().y + 180, 25);
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5));
    EXPECT_FALSE(Scenes::FindObject("interact")->Find("key")->IsActive()) << "nor for a frame";
}

TEST_F(CarTest, OneTapOfTheKeyIsOneWay) {
    auto& car = Buy();
    StandBefore(car.Owner(), 2.8f);
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5));
    for (const bool isIn : {true, false, true, false}) {
        ASSERT_TRUE(PlayUntil([&] { return IsShown(isIn ? "interact" : "Get out"); }, 2));
        Engine::Input::FeedKey(Engine::KeyCode::E, true);
        Frames(5);
        Engine::Input::FeedKey(Engine::KeyCode::E, false);
        Frames(5);
        EXPECT_EQ(car.IsDriven(), isIn);
        if (!isIn) StandBefore(car.Owner(), 2.8f);
    }
}

TEST_F(CarTest, OverTheBootOfOneOnSaleHeGetsTheNext) {
    const auto& low = CarStore::Instance->bays[2];
    const auto& next = CarStore::Instance->bays[3];
    const Vec3 ahead = Engine::FromEuler({0, next.heading, 0}) * Engine::Forward, way = next.place - low.place;
    const Vec3 aside = Engine::Normalized(way - ahead * glm::dot(way, ahead));
    const Vec3 itsDoor = next.place + ahead * 0.4f - aside * 0.9f + Vec3(0, 1.1f, 0);
    LookAt(itsDoor, low.place + aside * 0.6f - ahead * 2.5f);
    const auto hover = Trekmont::Player::LocalPlayer()->interactionHandler->Hover();
    ASSERT_TRUE(hover);
    EXPECT_EQ(hover->Interactable->Object().Parent(), next.forSale.Get());
}

TEST_F(CarTest, WhoAimsAtTheCabOverTheBedGetsIn) {
    constexpr std::size_t Pickup = 3;
    const auto& car = Buy(Pickup);
    LookAt(car.Owner().PointToWorld({0, 1.62f, 0}), car.Owner().PointToWorld({-1.7f, 0.1f, -2.4f}));
    Press("interact");
    Frames(2);
    EXPECT_TRUE(car.IsDriven());
}

TEST_F(CarTest, HisOwnIsAsHighAsItLooks) {
    auto& car = Buy(0).Owner();
    const auto isOver = [&car](float ahead) {
        const auto hit = Engine::Physics::Raycast(car.PointToWorld({-2, 1.25f, ahead}), car.Right(), 4);
        return !hit || &hit->object->Root() != &car.Root();
    };
    EXPECT_FALSE(isOver(0)) << "its cabin";
    EXPECT_TRUE(isOver(1.6f)) << "its bonnet";
}

TEST_F(CarTest, NothingHighComesBetweenItAndWhoLooks) {
    struct Place {
        const char* name;
        Vec3 at;
        float heading;
    };
    constexpr auto Walls = Engine::MaskOf(Engine::Layers::Wall, Engine::Layers::TransparentFx);
    constexpr float Awnings = 3.3f;
    auto& car = Buy();
    GetIn(car);
    for (const auto& [name, at, heading] : {Place{"hedge", {-91, -0.1f, 20}, 90},
                                            {"oak", {-75.6f, -0.1f, 8}, 90},
                                            {"shelter", {14, 0, -3.9f}, 0},
                                            {"stall", {-2.5f, 0, -6.6f}, 0},
                                            {"awning", {7.5f, 0, 3.8f}, 120},
                                            {"canopy", {-15.5f, 0, -46.7f}, 60}}) {
        car.controller->Place(at, heading);
        Hollwick::CarCam::Instance->Follow(car.controller.Get());
        Play(0.5f);
        const Vec3 eye = Hollwick::CarCam::Instance->carCam->Owner().Position();
        EXPECT_GT(eye.x, -95) << name;
        for (const auto& row : {TownPlan::Shops, TownPlan::Gardens})
            EXPECT_TRUE(eye.y > Awnings || std::abs(eye.z - row.front) > 0.7f) << name << " is over it";
        EXPECT_TRUE(Engine::Physics::OverlapSphere(eye, 0.2f, Walls, Engine::Triggers::Hit).empty()) << name;
        EXPECT_GT(glm::distance(eye, at), 3.5f) << name;
        const Vec3 roof = car.Owner().PointToWorld({0, 1.2f, 0});
        const auto seen = Engine::Physics::Raycast(eye, Engine::Normalized(roof - eye));
        EXPECT_TRUE(seen && &seen->object->Root() == &car.Owner().Root()) << name << " is before it";
        TakePicture(std::string("car-before-") + name);
    }
}

TEST_F(CarTest, ItsViewSwingsOffAWallAndBackWithoutAJump) {
    auto& car = Buy();
    GetIn(car);
    Scenes::FindObject("traffic")->SetActive(false);
    car.controller->Place({7.5f, 0, -1}, 180);
    auto& view = *Hollwick::CarCam::Instance;
    view.Follow(car.controller.Get());
    const auto eye = [&] { return view.carCam->Owner().Position() - car.Owner().Position(); };
    const Vec3 usual = eye();
    float farthest = 0;
    const auto drive = [&](float stick) {
        Steer({0, stick});
        for (int i = 0; i < 180; ++i) {
            const Vec3 before = eye();
            Frames(1);
            farthest = std::max(farthest, glm::distance(before, eye()));
        }
    };
    drive(-1);
    EXPECT_GT(eye().y, usual.y + 1) << "there is room above";
    EXPECT_GT(glm::length(eye()), 4);
    drive(1);
    EXPECT_NEAR(eye().y, usual.y, 0.2f);
    EXPECT_LT(farthest, 0.35f);
}

TEST_F(CarTest, ItsDriverLooksRoundUntilHeDrivesOn) {
    auto& car = Buy();
    GetIn(car);
    Scenes::FindObject("traffic")->SetActive(false);
    PutOnRoad(car, -20);
    auto& view = *Hollwick::CarCam::Instance;
    view.Follow(car.controller.Get());
    const auto aside = [&] {
        const auto ahead = car.Owner().Euler().y;
        return std::remainder(view.carCam->Owner().Euler().y - ahead, 360.0f);
    };
    Play(0.5f);
    EXPECT_NEAR(aside(), 0, 5) << "however he came to its door";
    Engine::Input::SetTouchScreen(false);
    for (int i = 0; i < 20; ++i) {
        Engine::Input::FeedMouseMove({40, 0});
        Frames(1);
    }
    Play(3);
    EXPECT_GT(aside(), 60);
    TakePicture("car-aside");
    Steer({0, 1});
    Play(4);
    EXPECT_NEAR(aside(), 0, 5);
}

TEST_F(CarTest, StaysInViewAboveItsSpeedWithItsBackToAHouse) {
    constexpr float Speed = 0.13f;  // as high as it is shown
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    for (const float x : {-47.5f, -14.0f, 5.0f, 17.0f, 33.0f}) {
        car.controller->Place({x, 0, TownPlan::FrontAway - car.controller->size.z / 2 - 0.1f}, 180);
        Hollwick::CarCam::Instance->Follow(car.controller.Get());
        Play(0.5f);
        TakePicture("car-back-to-house");
        const Vec3 seen = Engine::Camera::WorldToViewport(car.Owner().PointToWorld({0, 0.7f, 0}));
        EXPECT_GT(seen.y, Speed) << x;
        EXPECT_LT(std::abs(seen.x - 0.5f), 0.3f) << x;
    }
}

TEST_F(CarTest, NoAwningComesBeforeHisEyesWhileHeGoesBack) {
    auto& car = Buy();
    GetIn(car);
    Scenes::FindObject("traffic")->SetActive(false);
    auto& view = *Hollwick::CarCam::Instance;
    const auto isInCloth = [&view] {
        const Vec3 eye = view.carCam->Owner().Position();
        const auto cloth = Engine::MaskOf(Engine::Layers::TransparentFx);
        return !Engine::Physics::OverlapSphere(eye, 0.1f, cloth, Engine::Triggers::Hit).empty();
    };
    for (const float heading : {130.0f, 150.0f, 170.0f, 190.0f, 210.0f}) {
        car.controller->Place({7.5f, 0, 0}, heading);
        view.Follow(car.controller.Get());
        for (const float turn : {0.0f, 0.6f}) {
            Steer({turn, -1});
            EXPECT_FALSE(PlayUntil(isInCloth, 1)) << heading;
        }
    }
}

/// Whatever he does with the stick, he finds a way on, and out of the car.
TEST_F(CarTest, NeverSticksForGood) {
    auto& car = Buy(0);
    GetIn(car);
    Engine::Random::Seed(7);
    for (int i = 0; i < 12; ++i) {
        Steer({Engine::Random::Range(-1.0f, 1.0f), 1});
        Play(5, 0.033f);
        const Vec3 there = car.Owner().Position();
        float farthest = 0;
        for (int tries = 0; tries < 6 && (tries < 2 || farthest <= 1.5f); ++tries) {
            Steer({0.3f, tries % 2 ? 1.0f : -1.0f});
            Play(3, 0.033f);
            farthest = std::max(farthest, glm::distance(car.Owner().Position(), there));
        }
        EXPECT_GT(farthest, 1.5f) << "at " << there.x << ", " << there.z;
        EXPECT_NEAR(car.Owner().Position().y, -0.1f, 0.15f);
        car.GetOut();
        Play(0.3f, 0.033f);
        EXPECT_NEAR(Body().Position().y, 0, 0.3f) << "he stands beside it";
        car.GetIn(*Trekmont::Player::LocalPlayer());
    }
    EXPECT_FALSE(car.data->savedMeshData.empty());
    TakePicture("car-dented");
    car.GetOut();
    Hollwick::CarWorkshop::Instance->Take(car.data, *Trekmont::Player::LocalPlayer());
    Play(0.6f);
    TakePicture("car-repair");
    const int money = Money();
    Press("repair");
    EXPECT_EQ(Money(), money - car.data->Model().CarRepairPrice());
    EXPECT_FALSE(car.data->IsDamaged());
}

TEST_F(CarTest, ItsPaintIsSeenAtAnyHour) {
    const auto& car = Buy();
    auto& workshop = *Hollwick::CarWorkshop::Instance;
    for (const int hour : {12, 19, 23}) {
        Trekmont::WorldManagement::WorldManager::Instance->SetHour(hour);
        Play(0.5f);
        workshop.Take(car.data, *Trekmont::Player::LocalPlayer());
        Play(0.6f);
        EXPECT_EQ(workshop.lamps->IsActive(), hour != 12);
        TakePicture("car-workshop-" + std::to_string(hour));
        Press("leave");
        Play(0.6f);
    }
}

TEST_F(CarTest, AWallThatItTouchesStillStopsIt) {
    constexpr float Face = 12, Touch = 0.01f;  // rounding is enough
    Scenes::FindObject("traffic")->SetActive(false);
    auto& wall = Scenes::Add("wall");
    wall.SetLayer(Engine::Layers::Wall);
    wall.SetPosition({Face + 2, 1, -1.75f});
    wall.Add<Engine::BoxCollider>().SetSize({4, 2, 4});
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const float half = car.controller->size.z / 2;
    PutOnRoad(car, Face + Touch - half);
    Steer({0, 1});
    Play(2);
    EXPECT_LT(car.Owner().Position().x + half, Face + 0.1f);
    EXPECT_FALSE(car.look->lamps->lit->Enabled()) << "he pushes, and doesn't brake";
}

TEST_F(CarTest, ScrapesAlongAWallAsFastAtAnyFrameRate) {
    constexpr float Face = -3;
    Scenes::FindObject("traffic")->SetActive(false);
    auto& wall = Scenes::Add("wall");
    wall.SetLayer(Engine::Layers::Wall);
    wall.SetPosition({20, 1, Face - 0.5f});
    wall.Add<Engine::BoxCollider>().SetSize({80, 2, 1});
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const auto drive = [&](float frame) {
        car.controller->Place({-10, -0.1f, Face + car.controller->size.x / 2 + 0.05f}, 90);
        Steer({0.3f, 1});
        Play(4, frame);
        return car.Owner().Position().x + 10;
    };
    const float usual = drive(1 / 60.0f);
    EXPECT_GT(usual, 5);
    for (const float rate : {15, 30, 240}) EXPECT_NEAR(drive(1 / rate) / usual, 1, 0.1f) << rate;
}

TEST_F(CarTest, SlidesOffALampPostAtItsCorner) {
    constexpr float Post = 14, Aside = 4;
    Scenes::FindObject("traffic")->SetActive(false);
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    for (const float overlap : {0.05f, 0.25f}) {
        car.controller->Place({Post - 5, 0, Aside - car.controller->size.x / 2 + overlap}, 90);
        Steer({0, 1});
        EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().x > Post + 1; }, 8)) << overlap;
    }
}

TEST_F(CarTest, NobodyGetsOutThroughAWall) {
    const auto& home = GoHome();
    home.GetInChildren<Trekmont::Door>()->SetOpen(true, home.Forward());  // so that one sees its room from outside
    Play(1);
    auto& crowd = Scenes::Add("all the street");
    crowd.SetLayer(Engine::Layers::Furniture);
    crowd.SetPose(home.PointToWorld({0, 1, 3.6f}), home.Rotation());
    crowd.Add<Engine::BoxCollider>().SetSize({16, 2, 6});
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    car.controller->Place(home.PointToWorld({-1, 0, 1.4f}), home.Euler().y + 90);
    ASSERT_TRUE(home.Get<Hollwick::HouseDoorHelper>()->IsOpen());
    car.GetOut();
    EXPECT_GT(home.PointToLocal(Body().Position()).z, 0);
}

TEST_F(CarTest, EveryModelFindsItsWayOutOfTheYard) {
    float parked = 0;
    for (std::size_t model = 0; model < CarSettings::Instance->carList.size(); ++model) {
        auto& car = Buy(model);
        const Vec3 bay = car.Owner().Position();
        const float way = car.Owner().Euler().y;
        car.GetIn(*Trekmont::Player::LocalPlayer());
        Steer({0, 1});
        EXPECT_TRUE(PlayUntil([&] { return glm::distance(car.Owner().Position(), bay) > 7; }, 12))
            << car.data->Model().carName << " stands at " << glm::distance(car.Owner().Position(), bay);
        EXPECT_NEAR(car.Owner().Euler().y, way, 1) << car.data->Model().carName << " scrapes along something";
        Steer({0, 0});
        car.GetOut();
        PutOnRoad(car, parked += 8);
    }
}

TEST_F(CarTest, StandsOnAllWheelsHalfOnThePavement) {
    const auto& car = Buy();
    car.controller->Place({10, 0, -TownPlan::Road}, 90);
    for (const auto& wheel : car.look->wheels) {
        const Vec3 hub = wheel->Owner().Position();
        const auto ground = Engine::Physics::Raycast(hub, -Engine::Up, 1, Engine::MaskOf(Engine::Layers::Ground));
        ASSERT_TRUE(ground);
        EXPECT_NEAR(hub.y - ground->point.y, Hollwick::CarLook::WheelRadius, 0.02f);
    }
}

TEST_F(CarTest, StopsBeforeFlowersAsPeopleDo) {
    Scenes::FindObject("traffic")->SetActive(false);
    const auto& plot = *Hollwick::HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(62);
    const auto& home = plot.Owner();
    plot.saleSign->Hide();
    const Vec3 before = home.PointToWorld({1, 0.1f, 1.2f});
    LookAt(home.PointToWorld({1, 1, 0}), before);
    Steer({0, 1});
    Play(1);
    EXPECT_GT(home.PointToLocal(Body().Position()).z, 0.5f);
    Steer({});

    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const float half = car.controller->size.z / 2, heading = home.Euler().y + 180;
    car.controller->Place(home.PointToWorld({1, 0, half + 1.5f}), heading);
    Steer({0, 1});
    Play(2);
    TakePicture("car-before-flowers");
    const float front = home.PointToLocal(car.Owner().PointToWorld({0, 0, half})).z;
    EXPECT_GT(front, 0.5f);
    EXPECT_LT(front, 1);
}

TEST_F(CarTest, StopsBeforeABusShelter) {
    constexpr float Posts = 0.6f;
    Scenes::FindObject("traffic")->SetActive(false);
    const auto& shelter = *Scenes::FindObject("bus_stop");
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const float half = car.controller->size.z / 2;
    car.controller->Place(shelter.PointToWorld({0, 0, half + 1.5f}), shelter.Euler().y + 180);
    Steer({0, 1});
    Play(2);
    TakePicture("car-before-shelter");
    EXPECT_NEAR(shelter.PointToLocal(car.Owner().PointToWorld({0, 0, half})).z, Posts, 0.1f);
}

TEST_F(CarTest, AHardBumpTearsThePlateOff) {
    Scenes::FindObject("traffic")->SetActive(false);
    auto& car = Buy();
    car.data->plakaName = "WMWM WMW";
    car.look->Show(*car.data);
    const auto hasRoom = [](const Engine::SceneObject& plate) {
        const auto& number = *plate.GetInChildren<Engine::SolidText>()->Owner().Get<Engine::MeshRenderer>()->mesh;
        return number.bounds.Size().x < plate.GetInChildren<Engine::MeshRenderer>()->mesh->bounds.Size().x - 0.07f;
    };
    for (const auto& plate : car.look->plates) EXPECT_TRUE(hasRoom(plate->Owner())) << "beside the blue";
    car.GetIn(*Trekmont::Player::LocalPlayer());
    car.controller->Place({-30, 0, 3.9f}, 0);
    car.controller->OnBump(5, car.Owner().PointToWorld({0, 0.7f, 2.1f}));
    EXPECT_FALSE(car.data->lostFrontPlate);
    EXPECT_TRUE(car.data->IsDamaged());
    car.controller->OnBump(12, car.Owner().PointToWorld({0, 0.7f, 2.1f}));
    EXPECT_TRUE(car.data->lostFrontPlate);
    const Engine::Ref<Engine::SceneObject> loose = *Scenes::FindObject("Loose number plate");
    EXPECT_TRUE(hasRoom(*loose));
    Play(0.5f);
    TakePicture("car-loose-plate");
    EXPECT_GT(loose->Position().y, 0.5f) << "it flies";
    Play(3);
    TakePicture("car-plate-lies");
    EXPECT_NEAR(loose->Position().y, 0, 0.2f);
    EXPECT_GT(loose->Forward().y, 0.9f) << "not on its edge, and with the number up";
    Play(25, 0.05f);
    EXPECT_FALSE(loose);
}

TEST_F(CarTest, ASavedGameGoesOnDriving) {
    auto& car = Buy();
    GetIn(car);
    PutOnRoad(car, -20);
    car.data->plakaName = "MINE";
    car.data->wheelIsUnlockedByIndexs[2] = true;
    car.data->fuel = 0.5f;
    Frames(2);
    SaveAndReturn();
    ASSERT_TRUE(PlayerCar::Driven);
    const auto& driven = *PlayerCar::Driven;
    EXPECT_NEAR(glm::distance(driven.Owner().Position(), Vec3(-20, -0.1f, -1.75f)), 0, 0.5f);
    EXPECT_EQ(driven.data->plakaName, "MINE");
    EXPECT_TRUE(driven.data->wheelIsUnlockedByIndexs[2]);
    EXPECT_EQ(driven.data->stickerIsUnlockedByIndex.size(), CarSettings::Instance->stickers.size());
    EXPECT_EQ(driven.data->fuel, 0.5f);
    EXPECT_EQ(driven.data->currentColor, CarSettings::Instance->carList[1].colour);
    Press("Get out");
    Play(0.5f);
    EXPECT_GT(glm::distance(Body().Position(), driven.Owner().Position()), 1);
}

TEST_F(CarTest, OthersGetPastWhereItIsLeft) {
    auto& car = Buy();
    struct Spot {
        std::vector<Engine::SceneObject*> others;
        Vec3 place;
        float heading;
    };
    for (const auto& [others, place, heading] :
         {Spot{Drivers(), {0, -0.1f, -2.6f}, 90}, Spot{Drivers(), {0, -0.1f, -1.75f}, 90},
          Spot{PassersBy(), {0, 0, -4.8f}, 0}, Spot{PassersBy(), {0, 0, -4.8f}, -45},
          Spot{PassersBy(), {0, 0, -4.8f}, -135}}) {
        car.controller->Place(place, heading);
        Play(12, 0.033f);  // until those have gone on who were there
        std::map<const Engine::SceneObject*, float> before;
        int passed = 0, through = 0;
        for (int i = 0; i < 240; ++i) {
            Play(0.25f, 0.033f);
            for (const auto* other : others) {
                const Vec3 at = other->Position();
                through += car.controller->Covers(at, 0);
                const bool isNear = std::abs(at.x) < 20 && std::abs(at.z) < 8;
                const auto last = before.find(other);
                if (isNear && at.z < 1 && last != before.end() && last->second * at.x < 0) ++passed;
                if (isNear) before[other] = at.x;
                else before.erase(other);
            }
            if (i == 100) TakePicture(heading > 0 ? "car-at-kerb" : "car-on-pavement");
        }
        EXPECT_GT(passed, 3) << heading;
        EXPECT_EQ(through, 0) << heading;
        EXPECT_LT(glm::distance(car.Owner().Position(), place), 1) << "nobody had to tow it";
    }
}

/// Also beside a lamp post, behind which there is room for whoever walks.
TEST_F(CarTest, TrafficFlowsPastItHalfOnThePavement) {
    auto& car = Buy();
    struct Spot {
        Vec3 place;
        float heading;
    };
    for (const auto& [place, heading] :
         {Spot{{30, 0, 2.9f}, -100}, Spot{{30, 0, 3.5f}, -90}, Spot{{30, 0, 4.1f}, -80}, Spot{{0, 0, -3.5f}, 90}}) {
        Trekmont::WorldManagement::WorldManager::Instance->SetHour(10);
        car.BringToDealer();
        const auto isNear = [place](const auto* one) { return glm::distance(one->Position(), place) < 14; };
        ASSERT_TRUE(PlayUntil([&] { return std::ranges::none_of(Drivers(), isNear); }, 60, 0.033f));
        car.controller->Place(place, heading);
        Play(5, 0.033f);
        std::map<const Engine::SceneObject*, Vec3> before;
        int passed = 0, slow = 0;
        for (int i = 0; i < 600; ++i) {
            Play(0.1f, 0.033f);
            for (const auto* one : Drivers()) {
                const Vec3 at = one->Position();
                const auto last = before.find(one);
                if (last != before.end() && std::abs(at.z) < 4 && one->Forward().x * place.z < 0) {
                    passed += (last->second.x - place.x) * (at.x - place.x) < 0;
                    slow += std::abs(at.x - place.x) < 40 && glm::distance(last->second, at) < 0.2f;
                }
                before[one] = at;
            }
        }
        EXPECT_GE(passed, 8) << "at " << place.x << ", " << place.z;
        EXPECT_LT(slow, 300) << "tenths of a second that all of them lost, at " << place.x << ", " << place.z;
    }
}

TEST_F(CarTest, NoCrowdGathersRoundItAtACorner) {
    struct Spot {
        Vec3 place;
        float heading;
    };
    auto& car = Buy();
    for (const auto& [place, heading] : {Spot{{54.1f, 0, -4.4f}, 132}, Spot{{52.7f, 0, -37.8f}, 215}}) {
        car.controller->Place(place, heading);
        Play(40, 0.033f);
        auto near = PassersBy();
        const auto hasGone = [&](const auto* walker) { return glm::distance(walker->Position(), place) > 5; };
        std::erase_if(near, hasGone);
        Play(20, 0.033f);
        EXPECT_TRUE(std::ranges::all_of(near, hasGone)) << place.x;
    }
}

TEST_F(CarTest, NobodyGetsPastItThroughATable) {
    auto& car = Buy();
    const Vec3 beforeTheModelHouses{-22.5f, 0, 4.35f};
    car.controller->Place(beforeTheModelHouses, 90);
    Play(5, 0.033f);
    int passed = 0;
    for (int i = 0; i < 120; ++i) {
        Play(0.25f, 0.033f);
        for (const auto* walker : PassersBy()) {
            const Vec3 at = walker->Position();
            if (glm::distance(at, beforeTheModelHouses) > 3) continue;
            ++passed;
            const auto furniture = Engine::MaskOf(Engine::Layers::Furniture);
            EXPECT_TRUE(Engine::Physics::OverlapSphere(at + Vec3(0, 0.7f, 0), 0.1f, furniture).empty());
        }
    }
    EXPECT_GT(passed, 0);
}

/// It stands at the kerb, and there is room for all on the pavement's other side.
TEST_F(CarTest, PeopleWalkRoundAFlowerBedBesideIt) {
    constexpr int Cabbages = 103;
    auto& car = Buy();
    for (const float side : {1.0f, -1.0f}) {
        const Vec3 place{-8 + 2 * side, 0, 2.55f * side};
        car.controller->Place(place, -90 * side);
        const auto& furniture = Hollwick::GameSettings::Instance->houseFurnitureHolder;
        auto& bed = furniture.GetPrefab(Cabbages)->Make({place.x, 0, 4.85f * side});
        const auto bounds = bed.Get<Engine::Collider>()->WorldBounds();
        Play(6, 0.033f);  // until those have gone on who were there
        int passed = 0, through = 0;
        for (int i = 0; i < 200; ++i) {
            Play(0.2f, 0.033f);
            for (const auto* walker : PassersBy()) {
                const Vec3 at = walker->Position();
                if (at.x < bounds.min.x || at.x > bounds.max.x || std::abs(at.z - bounds.Centre().z) > 1.5f) continue;
                ++passed;
                through += at.z > bounds.min.z && at.z < bounds.max.z;
            }
        }
        EXPECT_GT(passed, 20);
        EXPECT_LT(through, 6) << "fifths of a second, of " << passed;
        bed.Destroy();
    }
}

/// Wherever the two leave little room: they squeeze through, one after the other, or go round over the road.
TEST_F(CarTest, NobodyWalksThroughABedNearItOrStaysBeforeIt) {
    struct Spot {
        Vec3 place;
        float heading;
        int furniture;
        Vec3 bedAt;
        float bedHeading;
    };
    constexpr int Corn = 105, Lavender = 108, Sofa = 11;
    auto& car = Buy();
    for (const auto& [place, heading, furniture, bedAt, bedHeading] :
         {Spot{{-31.5f, 0, -40.15f}, 270, Corn, {-28.3f, 0, -38.5f}, 0},
          Spot{{-3.3f, 0, -40.4f}, 180, Lavender, {-6.7f, 0, -38.3f}, 285},
          Spot{{-26.2f, 0, 2.5f}, 270, Sofa, {-23.1f, 0, 4.25f}, 195}}) {
        car.controller->Place(place, heading);
        auto& bed = Hollwick::GameSettings::Instance->houseFurnitureHolder.GetPrefab(furniture)->Make(
            bedAt, Engine::FromEuler({0, bedHeading, 0}));
        const auto& box = *bed.Get<Engine::BoxCollider>();
        Play(8, 0.033f);  // until those have gone on who were there
        struct Stay {
            Vec3 place{0};
            int since = 0;
        };
        std::map<const Engine::SceneObject*, Stay> stays;
        int through = 0, longest = 0;
        float highest = -TownPlan::Kerb;  // on the road
        for (int i = 0; i < 200; ++i) {
            Play(0.2f, 0.033f);
            for (const auto* walker : PassersBy()) {
                const Vec3 at = walker->Position();
                if (glm::distance(at, place) > 9) continue;
                const Vec3 away = glm::abs(bed.PointToLocal(at) - box.Centre()) - box.Size() * 0.5f;
                through += std::max(away.x, away.z) < 0;
                const float fromRoad = std::abs(at.z - TownPlan::BackStreet);
                if (fromRoad < TownPlan::Road - 0.1f) highest = std::max(highest, at.y);
                auto& stay = stays[walker];
                if (glm::distance(at, stay.place) > 0.5f) stay = {at, i};
                longest = std::max(longest, i - stay.since);
            }
        }
        EXPECT_GT(stays.size(), 6) << place.x;
        EXPECT_EQ(through, 0) << place.x;
        EXPECT_LT(highest, 0.05f - TownPlan::Kerb) << "he floats over the road, at " << place.x;
        EXPECT_LT(longest, 75) << "fifths of a second, at " << place.x;
        bed.Destroy();
    }
}

TEST_F(CarTest, NoseToNoseTheOtherMakesSomeRoomAndGoesRound) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    car.controller->Place({0, -0.1f, 1.75f}, 90);  // in the lane of those who come
    const Engine::SceneObject* other = nullptr;
    ASSERT_TRUE(PlayUntil(
        [&] {
            for (const auto* one : Drivers())
                if (one->Position().z > 0 && one->Position().x > 0 && one->Position().x < 8) other = one;
            return other != nullptr;
        },
        60, 0.033f));
    const float there = other->Position().x;
    Steer({0, 1});
    Play(10, 0.033f);
    EXPECT_GT(other->Position().x, there + 2);
    EXPECT_LT(other->Position().x, there + 8) << "nobody pushes him down the street";
    Steer({0, 0});
    Play(3, 0.033f);
    TakePicture("car-nose-to-nose");
    EXPECT_TRUE(PlayUntil([&] { return other->Position().x < car.Owner().Position().x - 8; }, 8, 0.033f));
}

TEST_F(CarTest, OthersLetOutWhoBacksIntoTheRoad) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    for (const float x : {-8.0f, 3.0f, 10.0f, 17.0f}) {
        Steer({0, 0});
        car.controller->Place({x, 0, TownPlan::FrontAway - 2.5f}, 0);
        Play(8, 0.033f);
        Steer({0, -1});
        EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().z < 1.9f; }, 3, 0.033f)) << x;
    }
}

/// Its nose is at a lamp post, its back in the lane, and somebody comes up behind.
TEST_F(CarTest, NobodyTouchesItOrShutsItInWhereItStandsAskew) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const auto isAny = [](const auto& fits) { return std::ranges::any_of(Drivers(), fits); };
    const auto touches = [&car](const auto& other) {
        constexpr float Side = 0.85f, End = 2.1f, Margin = 0.05f;
        return std::ranges::any_of(
            std::array{Vec3(Side, 0, End), Vec3(-Side, 0, End), Vec3(Side, 0, 0), Vec3(-Side, 0, 0),
                       Vec3(Side, 0, -End), Vec3(-Side, 0, -End)},
            [&](Vec3 place) { return car.controller->Covers(other->PointToWorld(place), Margin); });
    };
    for (const float aside : {-2.6f, -1.75f, -0.6f}) {
        for (const float heading : {100.0f, 150.0f}) {
            const Vec3 place{10, -0.1f, aside};
            const auto comes = [place](const auto& other) {
                const Vec3 away = place - other->Position();
                return away.x > 9 && away.x < 12 && std::abs(away.z) < 3 && other->Forward().x > 0.9f;
            };
            const auto isThere = [place](const auto& other) { return glm::distance(other->Position(), place) < 7; };
            car.BringToDealer();
            ASSERT_TRUE(PlayUntil([&] { return isAny(comes) && !isAny(isThere); }, 90, 0.033f));
            car.controller->Place(place, heading);
            int touched = 0;
            for (int i = 0; i < 300; ++i) {
                Play(0.033f, 0.033f);
                touched += isAny(touches);
            }
            Steer({0, -1});
            const auto isOut = [&] { return glm::distance(car.Owner().Position(), place) > 3; };
            EXPECT_TRUE(PlayUntil(isOut, 8, 0.033f)) << "at " << aside << ", turned to " << heading;
            EXPECT_EQ(touched, 0) << "at " << aside << ", turned to " << heading;
            Steer({0, 0});
        }
    }
}

TEST_F(CarTest, NobodyDrivesIntoWhoTurnsRightBeforeHim) {
    auto& car = Buy(0);
    car.GetIn(*Trekmont::Player::LocalPlayer());
    constexpr float Scratch = 0.01f;  // he rubs along their sides himself
    const Vec3 half = car.controller->size * 0.5f - Vec3(Scratch);
    for (const float ahead : {-0.5f, 1.5f, 3.0f, 4.5f}) {
        const Engine::SceneObject* other = nullptr;
        const auto comes = [&] {
            for (const auto* one : Drivers())
                if (std::abs(one->Position().x) < 20 && std::abs(one->Position().z + 1.75f) < 0.5f) other = one;
            return other != nullptr;
        };
        car.BringToDealer();
        ASSERT_TRUE(PlayUntil(comes, 60, 0.033f));
        car.controller->Place(other->Position() + Vec3(ahead, 0, 2.3f), 90);
        Steer({0.7f, 1});
        const auto touched = [&] {
            const auto found =
                Engine::Physics::OverlapBox(car.Owner().PointToWorld({0, half.y, 0}), half, car.Owner().Rotation(),
                                            Engine::MaskOf(Engine::Layers::Furniture));
            return std::ranges::any_of(found, [&](const auto* body) { return &body->Owner() == other; });
        };
        EXPECT_FALSE(PlayUntil(touched, 2)) << ahead;
        Steer({0, 0});
    }
}

/// Its nose is at a shop's door, and somebody stands behind it, who always stands there.
TEST_F(CarTest, NeighboursMakeRoomAndComeBack) {
    auto& car = Buy(0);
    car.GetIn(*Trekmont::Player::LocalPlayer());
    auto& neighbour = Scenes::FindObject("neighbours")->Child(0);
    const Vec3 place = neighbour.Position();
    car.controller->Place({-14.17f, 0, 4.69f}, 58.8f);
    Steer({0, -1});
    EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().x < -16; }, 8));
    car.BringToDealer();
    EXPECT_TRUE(PlayUntil([&] { return neighbour.Position() == place; }, 5));

    Steer({0, 0});
    const Vec3 byTheWall{-0.53f, 0, 5.96f};
    neighbour.SetPosition(byTheWall);
    car.controller->Place({0.7f, 0, 3.5f}, 327);
    EXPECT_TRUE(PlayUntil([&] { return glm::distance(neighbour.Position(), byTheWall) > 1; }, 5));
}

TEST_F(CarTest, BacksOutBeforeAnotherOneButNotThroughIt) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    auto* other = Drivers().front();
    Scenes::FindObject("traffic")->SetActive(false);
    other->SetParent(nullptr);
    other->SetPose({0, -0.1f, 1.75f}, Engine::FromEuler({0, -90, 0}));
    car.controller->Place({3.5f, -0.1f, 1.75f}, 90);  // its back is in the other one's nose
    Steer({0, -1});
    Play(3, 0.033f);
    EXPECT_GT(car.Owner().Position().x, 3);
    Steer({0, 1});
    Play(3, 0.033f);
    EXPECT_GT(car.Owner().Position().x, 8);
}

TEST_F(CarTest, IsntHeldUpByThoseWhoWalkBeforeItOnThePavement) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const auto* walker = WaitForPasserBy();
    ASSERT_TRUE(walker);
    constexpr float Middle = -4.9f;
    car.controller->Place({walker->Position().x - 4, 0, Middle}, 90);
    Steer({0, 0.5f});
    const auto isPast = [&] { return car.Owner().Position().x > walker->Position().x + 1; };
    EXPECT_TRUE(PlayUntil(isPast, 10, 0.033f)) << car.Owner().Position().x << " " << walker->Position().x;
}

TEST_F(CarTest, IsSeenThroughWhoPassesBehindIt) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    auto& other = *Drivers().front();
    Scenes::FindObject("traffic")->SetActive(false);
    other.SetParent(nullptr);
    car.controller->Place({0, -0.1f, 4}, 0);
    Hollwick::CarCam::Instance->Follow(car.controller.Get());
    const auto opacityAt = [&](float z) {
        other.SetPose({0, -0.1f, z}, Engine::FromEuler({0, 90, 0}));
        Play(0.5f);
        TakePicture("car-behind-another");
        return other.GetInChildren<Engine::MeshRenderer>()->opacity;
    };
    EXPECT_LT(opacityAt(0.6f), 0.5f);
    EXPECT_EQ(opacityAt(-20), 1);
    opacityAt(0.6f);
    car.GetOut();
    EXPECT_EQ(other.GetInChildren<Engine::MeshRenderer>()->opacity, 1);
}

/// Its back is at the pavement, where there is always somebody who passes.
TEST_F(CarTest, PassersByWaitForADriverWhoWantsOut) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const auto* walker = WaitForPasserBy();
    ASSERT_TRUE(walker);
    const Vec3 place{walker->Position().x + 2.5f, 0, -8.2f};
    Steer({0, -1});
    for (int i = 0; i < 100; ++i) {
        car.controller->Place(place, 180);
        Play(0.033f, 0.033f);
    }
    EXPECT_LT(walker->Position().x, place.x - 1);
    car.BringToDealer();
    EXPECT_TRUE(PlayUntil([&] { return walker->Position().x > place.x; }, 5, 0.033f));
}

/// Before the casino, where nobody gets past it.
TEST_F(CarTest, WhoStandsRightBehindItGoesBack) {
    constexpr std::size_t Pickup = 3;
    auto& car = Buy(Pickup);
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const Vec3 place{-55, 0, 4.9f};
    car.controller->Place(place, 90);
    Play(20, 0.033f);
    const auto isOut = [&] { return glm::distance(car.Owner().Position(), place) > 1; };
    for (const float pedal : {1.0f, -1.0f, 1.0f, -1.0f}) {
        Steer({0, pedal});
        if (PlayUntil(isOut, 3, 0.05f)) return;
    }
    ADD_FAILURE() << "after " << glm::distance(car.Owner().Position(), place) << " m";
}

TEST_F(CarTest, WhoPassesRightBehindItHurriesAway) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    for (const float ahead : {0.5f, -0.3f}) {  // to the car's middle: he goes back, or on
        car.BringToDealer();
        const auto* walker = WaitForPasserBy();
        ASSERT_TRUE(walker);
        const Vec3 place = walker->Position() + Vec3(ahead, 0, car.controller->size.z / 2 + 0.4f);
        car.controller->Place(place, 0);
        Steer({0, -1});
        EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().z < place.z - 0.5f; }, 2)) << ahead;
        Steer({0, 0});
    }
}

TEST_F(CarTest, BrakesForPeopleAndIsTowedFromTheMiddleOfTheRoad) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    auto& walker = *PassersBy().front();
    Scenes::FindObject("traffic")->SetActive(false);
    walker.SetParent(nullptr);
    walker.SetPosition({10, -0.1f, -1.75f});
    PutOnRoad(car, -20);
    Steer({0, 1});
    Play(8);
    EXPECT_LT(car.Owner().Position().x, 9);
    EXPECT_GT(car.Owner().Position().x, 4);
    EXPECT_FALSE(car.data->IsDamaged());
    Steer({0, 0});
    walker.Destroy();
    Scenes::FindObject("traffic")->SetActive(true);
    car.GetOut();
    car.controller->Place({0, -0.1f, 0}, 0);
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport({30, 0.1f, -5});
    EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().z < -9; }, 90, 0.033f)) << "at the dealer's";
}

TEST_F(CarTest, WhoIsTooFastGetsATicketWhereHeStops) {
    Scenes::FindObject("traffic")->SetActive(false);
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const int money = Money();
    const auto& police = *Scenes::FindObject("police car");
    const Vec3 home = police.Position();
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
    EXPECT_EQ(Money(), money - 50);
    TakePicture("car-ticket");
    EXPECT_FALSE(Trekmont::Focus::Current->IsFree()) << "he reads first";
    Press("got it");
    EXPECT_TRUE(Trekmont::Focus::Current->IsFree());
    EXPECT_TRUE(PlayUntil([&] { return police.Position() == home; }, 20)) << "back at its place";
}

TEST_F(CarTest, IsFilledUpAtThePump) {
    auto& car = Buy();
    car.data->fuel = 0;
    car.GetIn(*Trekmont::Player::LocalPlayer());
    PutOnRoad(car, 0);
    Steer({0, 1});
    Play(2);
    TakePicture("car-empty");
    EXPECT_GT(car.controller->Speed(), 1) << "it still gets to the pump";
    EXPECT_FALSE(IsShown("Fill up"));
    Steer({0, 0});
    car.controller->Place(Hollwick::FullTheTank::Instance->Owner().Position() - Vec3(2.5f, 0, 0), 0);
    Play(0.5f);
    TakePicture("car-pump");
    const int money = Money();
    Press("Fill up");
    Frames(2);
    EXPECT_EQ(car.data->fuel, 1);
    EXPECT_EQ(Money(), money - 60);
    EXPECT_FALSE(IsShown("Fill up"));
}

TEST_F(CarTest, TwoDrivesLeadToThePump) {
    Scenes::FindObject("traffic")->SetActive(false);
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const auto pump = Hollwick::FullTheTank::Instance->Owner().Position();
    for (const float beside : {-4.3f, 4.3f}) {
        car.controller->Place({62, 0, pump.z + beside}, 90);
        Steer({0, 0.5f});
        EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().x > pump.x; }, 5)) << "something is in the way";
        TakePicture(beside < 0 ? "car-to-pump" : "car-from-pump");
        EXPECT_NEAR(car.Owner().Position().y, 0, 0.05f);
        Steer({0, 0});
    }
}

TEST_F(CarTest, PricesFollowTheTownsBaseAmount) {
    auto& settings = *CarSettings::Instance;
    Hollwick::GameSettings::Instance->mainAmount = 1000;
    settings.carList.resize(5);
    EXPECT_EQ(settings.carList[0].Price(), 240'000);
    EXPECT_EQ(settings.carList[4].Price(), 720'000);
    EXPECT_EQ(settings.wheels[0].Price(), 2800);
    EXPECT_EQ(settings.wheels[3].Price(), 7600);
    EXPECT_EQ(settings.stickers[0].Price(), 3500);
    auto special = settings.carList[0];
    special.privatePrice = true;
    special.sellPrice = 10'099;
    EXPECT_EQ(special.CarRepairPrice(), 100);
    special.isRaptor = true;
    EXPECT_EQ(special.Price(), 75'000);
    special.isFarmTruck = true;
    EXPECT_EQ(special.Price(), 50'000);
    special.isTruck = true;
    EXPECT_EQ(special.Price(), 10'000);
    settings.carList.resize(1);
    EXPECT_EQ(settings.carList[0].Price(), 120'000);
    EXPECT_EQ(settings.GetCar(99).carID, 0);
}

TEST_F(CarTest, ACastOfItStandsOnThePlinth) {
    auto& plinth = *Scenes::FindObject("car figure");
    StandBefore(plinth, 1.6f);
    EXPECT_FALSE(IsShown("interact")) << "he has none yet";
    Buy();
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5));
    Press("interact");
    Play(0.5f);
    TakePicture("car-figure");
    const auto& figure = *plinth.GetInChildren<Hollwick::OpenMesh>();
    ASSERT_TRUE(figure.model);
    EXPECT_EQ(figure.model->ChildCount(), 2);
}

TEST_F(CarTest, IsDoneUpByTheDealer) {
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

}  // namespace
}  // namespace Velmora
