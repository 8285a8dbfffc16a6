/*
 * Drives a bought car, and once the player on foot, against walls, a lamp post, flowers and a bus
 * shelter, and checks where they end up. A test usually puts the car at a chosen place through its
 * controller, sets the stick, lets game time pass and then compares positions with the edge of the
 * obstacle. The stick keeps its value while time passes, so it has to be centred where a later
 * step needs the car or the player at rest. Traffic is switched off where another car could get in
 * the way. Bumps are also handed straight to the controller, to test what their strength does to
 * the body and the number plate.
 */
#include "content/town/TownPlan.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "legacy/Game/Car/CarLamps.h"
#include "legacy/Game/Car/CarLook.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarWorkshop.h"
#include "legacy/Game/Car/Plate.h"
#include "legacy/Game/House/SaleSign.h"
#include "tests/game/CarPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Hollwick::CarSettings;

/// The car and things that block its way.
class CarObstacleTest : public CarPlayTest {};

/// Whatever the player does with the stick, he can go on or get out.
TEST_F(CarObstacleTest, CarNeverGetsStuckForGood) {
    auto& car = Buy(0);
    GetIn(car);
    // A fixed seed gives the same steering on each run, so that a failure can be repeated.
    Engine::Random::Seed(7);
    for (int i = 0; i < 12; ++i) {
        Steer({Engine::Random::Range(-1.0f, 1.0f), 1});
        Play(5, 0.033f);
        const Vec3 there = car.Owner().Position();
        float farthest = 0;
        // Backs up first, then drives forward, in turns of three seconds. Both are tried at least
        // once, and up to six turns follow one another while the car hasn't got more than 1.5 m
        // from where it stood. The greatest distance counts, so a car that gets away and then
        // comes back isn't taken for stuck.
        for (int tries = 0; tries < 6 && (tries < 2 || farthest <= 1.5f); ++tries) {
            Steer({0.3f, tries % 2 ? 1.0f : -1.0f});
            Play(3, 0.033f);
            farthest = std::max(farthest, glm::distance(car.Owner().Position(), there));
        }
        EXPECT_GT(farthest, 1.5f) << "at " << there.x << ", " << there.z;
        // Road level is -0.1, so the car may be between -0.25 and 0.05: neither sunk into the
        // ground nor pushed up on top of something.
        EXPECT_NEAR(car.Owner().Position().y, -0.1f, 0.15f);
        car.GetOut();
        Play(0.3f, 0.033f);
        EXPECT_NEAR(Body().Position().y, 0, 0.3f) << "he stands beside it";
        // Gets in by a direct call, without the walk to the door and the prompt, because the car
        // may stand anywhere by now.
        car.GetIn(*Trekmont::Player::LocalPlayer());
    }
    // The dents of the drive must be in the car's data, not just in its look, as the workshop is
    // given the data alone.
    EXPECT_FALSE(car.data->savedMeshData.empty());
    TakePicture("car-dented");
    car.GetOut();
    Hollwick::CarWorkshop::Instance->Take(car.data, *Trekmont::Player::LocalPlayer());
    Play(0.6f);
    TakePicture("car-repair");
    // Read only now, so that the difference after the press is the price of the repair and nothing
    // else.
    const int money = Money();
    Press("repair");
    EXPECT_EQ(Money(), money - car.data->Model().CarRepairPrice());
    EXPECT_FALSE(car.data->IsDamaged());
}

TEST_F(CarObstacleTest, WallStopsACarThatAlreadyTouchesIt) {
    constexpr float Face = 12, Touch = 0.01f;  // a rounding error is enough
    Scenes::FindObject("traffic")->SetActive(false);
    auto& wall = Scenes::Add("wall");
    wall.SetLayer(Engine::Layers::Wall);
    // The box is 4 wide and its middle is at x = 14, so its near side is at x = 12, which is Face.
    wall.SetPosition({Face + 2, 1, -1.75f});
    wall.Add<Engine::BoxCollider>().SetSize({4, 2, 4});
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const float half = car.controller->size.z / 2;
    // The car heads along x, so its length counts here. With its middle at 12 + 0.01 - half, its
    // front is at 12.01, a centimetre inside the wall. A check that only looks for walls ahead of
    // the front would miss this one.
    PutOnRoad(car, Face + Touch - half);
    Steer({0, 1});
    Play(2);
    EXPECT_LT(car.Owner().Position().x + half, Face + 0.1f);
    EXPECT_FALSE(car.look->lamps->lit->Enabled()) << "he pushes, and doesn't brake";
}

TEST_F(CarObstacleTest, CarScrapesAlongAWallEquallyFastAtAnyFrameRate) {
    constexpr float Face = -3;
    Scenes::FindObject("traffic")->SetActive(false);
    auto& wall = Scenes::Add("wall");
    wall.SetLayer(Engine::Layers::Wall);
    // The box is 1 thick around z = -3.5, so the side towards the road is at z = -3. It reaches
    // from x = -20 to 60, which covers the start at -10 and leaves a long way to scrape along.
    wall.SetPosition({20, 1, Face - 0.5f});
    wall.Add<Engine::BoxCollider>().SetSize({80, 2, 1});
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    // Starts with a gap of 5 cm between the car's side and the wall, and steers slightly towards
    // the wall all the time. Returns the metres covered along it, as the start is at x = -10.
    const auto drive = [&](float frame) {
        car.controller->Place({-10, -0.1f, Face + car.controller->size.x / 2 + 0.05f}, 90);
        Steer({0.3f, 1});
        Play(4, frame);
        return car.Owner().Position().x + 10;
    };
    const float usual = drive(1 / 60.0f);
    EXPECT_GT(usual, 5);
    // The rate is a float, so 1 / rate is a fraction such as 0.067 for 15 frames a second, and not
    // zero. Each distance may differ from the one at 60 frames by a tenth.
    for (const float rate : {15, 30, 240}) EXPECT_NEAR(drive(1 / rate) / usual, 1, 0.1f) << rate;
}

TEST_F(CarObstacleTest, CarSlidesPastALampPostThatItsCornerHits) {
    constexpr float Post = 14, Aside = 4;
    Scenes::FindObject("traffic")->SetActive(false);
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    for (const float overlap : {0.05f, 0.25f}) {
        // Puts one side of the car at z = 4.05 or 4.25, a little beyond the line z = Aside, and
        // its middle 5 m before the post. The stick is straight, so the car gets past only if the
        // collision itself pushes it aside.
        car.controller->Place({Post - 5, 0, Aside - car.controller->size.x / 2 + overlap}, 90);
        Steer({0, 1});
        EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().x > Post + 1; }, 8)) << overlap;
    }
}

TEST_F(CarObstacleTest, EveryCarModelCanDriveStraightOutOfTheYard) {
    float parked = 0;
    for (std::size_t model = 0; model < CarSettings::Instance->carList.size(); ++model) {
        auto& car = Buy(model);
        // The bay and the heading are taken before he gets in, as the drive is measured against
        // them.
        const Vec3 bay = car.Owner().Position();
        const float way = car.Owner().Euler().y;
        car.GetIn(*Trekmont::Player::LocalPlayer());
        Steer({0, 1});
        EXPECT_TRUE(PlayUntil([&] { return glm::distance(car.Owner().Position(), bay) > 7; }, 12))
            << car.data->Model().carName << " stands at " << glm::distance(car.Owner().Position(), bay);
        EXPECT_NEAR(car.Owner().Euler().y, way, 1) << car.data->Model().carName << " scrapes along something";
        Steer({0, 0});
        car.GetOut();
        // Clears the yard for the next model. The cars stand 8 m apart on the road, at x = 8, 16,
        // 24 and so on, so that they don't end up inside one another.
        PutOnRoad(car, parked += 8);
    }
}

TEST_F(CarObstacleTest, AllWheelsTouchTheGroundWhenParkedHalfOnThePavement) {
    const auto& car = Buy();
    car.controller->Place({10, 0, -TownPlan::Road}, 90);
    for (const auto& wheel : car.look->wheels) {
        const Vec3 hub = wheel->Owner().Position();
        // Looks down from the middle of the wheel, at the Ground layer alone, so that the height
        // found is that of road or pavement and not of an object on it.
        const auto ground = Engine::Physics::Raycast(hub, -Engine::Up, 1, Engine::MaskOf(Engine::Layers::Ground));
        ASSERT_TRUE(ground);
        EXPECT_NEAR(hub.y - ground->point.y, Hollwick::CarLook::WheelRadius, 0.02f);
    }
}

TEST_F(CarObstacleTest, FlowersStopThePlayerOnFootAndInACar) {
    Scenes::FindObject("traffic")->SetActive(false);
    const auto& plot = *Hollwick::HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(62);
    const auto& home = plot.Owner();
    plot.saleSign->Hide();
    const Vec3 before = home.PointToWorld({1, 0.1f, 1.2f});
    // He stands 1.2 m in front of the plot's origin and looks towards it. Unhindered, a second of
    // walking would take him past the 0.5 m that is checked.
    LookAt(home.PointToWorld({1, 1, 0}), before);
    Steer({0, 1});
    Play(1);
    EXPECT_GT(home.PointToLocal(Body().Position()).z, 0.5f);
    // Centres the stick, so that he doesn't walk on, or drive off once he is in the car.
    Steer({});

    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const float half = car.controller->size.z / 2, heading = home.Euler().y + 180;
    // The car faces the house, and its front is 1.5 m from the plot's origin, whatever the length
    // of the model. So it has to roll at least half a metre to pass the check below.
    car.controller->Place(home.PointToWorld({1, 0, half + 1.5f}), heading);
    Steer({0, 1});
    Play(2);
    TakePicture("car-before-flowers");
    const float front = home.PointToLocal(car.Owner().PointToWorld({0, 0, half})).z;
    EXPECT_GT(front, 0.5f);
    EXPECT_LT(front, 1);
}

TEST_F(CarObstacleTest, BusShelterStopsACar) {
    // How far in front of the shelter's origin the car's front has to stop. It starts at 1.5 and
    // must end between 0.5 and 0.7, so a car that never moved fails as well.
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

TEST_F(CarObstacleTest, HardBumpTearsOffTheNumberPlate) {
    Scenes::FindObject("traffic")->SetActive(false);
    auto& car = Buy();
    // W and M are wide letters, which makes this a hard case for the width of the plate.
    car.data->plakaName = "WMWM WMW";
    car.look->Show(*car.data);
    // Compares the width of the number's mesh with that of the plate's. The number must leave more
    // than 0.07 free, which is the room for the blue part.
    const auto hasRoom = [](const Engine::SceneObject& plate) {
        const auto& number = *plate.GetInChildren<Engine::SolidText>()->Owner().Get<Engine::MeshRenderer>()->mesh;
        return number.bounds.Size().x < plate.GetInChildren<Engine::MeshRenderer>()->mesh->bounds.Size().x - 0.07f;
    };
    for (const auto& plate : car.look->plates) EXPECT_TRUE(hasRoom(plate->Owner())) << "beside the blue";
    car.GetIn(*Trekmont::Player::LocalPlayer());
    car.controller->Place({-30, 0, 3.9f}, 0);
    // A bump of 5 at the front dents the body but leaves the plate on, and one of 12 tears it off.
    // The limit lies somewhere between, so a change of it within that range goes unnoticed here.
    car.controller->OnBump(5, car.Owner().PointToWorld({0, 0.7f, 2.1f}));
    EXPECT_FALSE(car.data->lostFrontPlate);
    EXPECT_TRUE(car.data->IsDamaged());
    car.controller->OnBump(12, car.Owner().PointToWorld({0, 0.7f, 2.1f}));
    EXPECT_TRUE(car.data->lostFrontPlate);
    // Kept as a Ref and not as a plain reference, because the plate disappears by itself later,
    // and the last check asks the Ref whether it is still there.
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

}  // namespace
}  // namespace Velmora
