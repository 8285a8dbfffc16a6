/*
 * Checks what the driver sees: the lamps of his own and other cars, the place of the camera behind
 * the car, and the light in the workshop. Most tests put the car at a spot, call Follow on the one
 * shared CarCam after that, and let a moment pass before they measure the camera. The smoothness
 * tests look at every frame and keep the largest jump, since a jump would be lost between longer
 * samples. Several switch the traffic off, so that other cars do not disturb the car or the view.
 */
#include "content/town/TownPlan.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Car/CarCam.h"
#include "legacy/Game/Car/CarLamps.h"
#include "legacy/Game/Car/CarLook.h"
#include "legacy/Game/Car/CarWorkshop.h"
#include "legacy/Game/CityAI/CityAiManager.h"
#include "tests/game/CarPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;

/// The view of the car and past it while driving.
class CarViewTest : public CarPlayTest {};

TEST_F(CarViewTest, CarHeadlampsLightTheRoadAtNight) {
    auto& car = Buy();
    GetIn(car);
    PutOnRoad(car, 0);
    const auto& lamps = *car.look->lamps;
    // The headlamps count as lit when a Light can be found below the lamps. The tail lamps are
    // judged by whether their renderer is enabled.
    const auto shines = [&lamps] { return lamps.Owner().GetInChildren<Engine::Light>() != nullptr; };
    const auto tailShines = [&lamps] { return lamps.lit->Enabled(); };
    EXPECT_FALSE(shines());
    EXPECT_FALSE(tailShines());
    Trekmont::WorldManagement::WorldManager::Instance->SetHour(21);
    Play(1);
    TakePicture("car-at-night");
    EXPECT_TRUE(shines());
    EXPECT_TRUE(tailShines());
    // An enabled renderer with an empty mesh part would show nothing, so each part needs triangles
    // too.
    for (const auto& part : lamps.lit->mesh->parts) EXPECT_GT(part.indexCount, 0);

    const auto& house = Hollwick::HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(62)->Owner();
    // The car's nose ends up 2 in front of the house's origin, as its middle is half a length
    // further out. Turning it by 180 from the house's heading makes it face the house.
    car.controller->Place(house.PointToWorld({0.5f, 0, car.controller->size.z / 2 + 2}), house.Euler().y + 180);
    Play(0.5f);
    TakePicture("car-lights-a-wall");
    // In the house's own coordinates the street is towards +z, so each lamp has to stay more than
    // 0.5 outside the origin.
    for (const auto* light : lamps.Owner().GetAllInChildren<Engine::Light>())
        EXPECT_GT(house.PointToLocal(light->Owner().Position()).z, 0.5f) << "or it would light the room behind";
    // It is still night here, so the lamps go out because the driver has left.
    Press("Get out");
    Frames(2);
    EXPECT_FALSE(shines());
    EXPECT_FALSE(tailShines());
}

TEST_F(CarViewTest, DrivenCarsShowTailLampsWhenBrakingAndAtDusk) {
    const auto& parked = Buy();
    PutOnRoad(parked, 0);
    const auto& others = Hollwick::CityAiManager::Instance->carWalkPath[0]->Walkers();
    const auto shines = [](const auto& car) {
        return car->template GetInChildren<Hollwick::CarLamps>()->lit->Enabled();
    };
    // The parked car blocks the road, and a driver who comes up to it has to brake. One of them
    // with tail lamps on is enough.
    EXPECT_TRUE(PlayUntil([&] { return std::ranges::any_of(others, shines); }, 60, 0.033f)) << "behind it";
    // It is still day, so if all were lit, the lamps would not depend on braking.
    EXPECT_FALSE(std::ranges::all_of(others, shines));
    Trekmont::WorldManagement::WorldManager::Instance->SetHour(19);
    Play(0.5f);
    EXPECT_TRUE(std::ranges::all_of(others, shines));
    // Nobody sits in the parked car, so it stays dark at an hour when the driven ones are lit.
    EXPECT_FALSE(parked.look->lamps->lit->Enabled());
}

TEST_F(CarViewTest, TallObstaclesNeverHideTheCarFromTheCamera) {
    struct Place {
        const char* name;
        Vec3 at;
        float heading;
    };
    // Awnings are in the TransparentFx layer, so both layers are needed to find everything the
    // camera must keep out of.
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
        // Follow comes after Place, so that the camera starts from the car's new pose in each
        // round.
        Hollwick::CarCam::Instance->Follow(car.controller.Get());
        Play(0.5f);
        const Vec3 eye = Hollwick::CarCam::Instance->carCam->Owner().Position();
        EXPECT_GT(eye.x, -95) << name;
        // The eye must be higher than the awnings or more than 0.7 away from the line of the
        // fronts, on either side of it.
        for (const auto& row : {TownPlan::Shops, TownPlan::Gardens})
            EXPECT_TRUE(eye.y > Awnings || std::abs(eye.z - row.front) > 0.7f) << name << " is over it";
        // Triggers are included, since a collider of that kind would otherwise go unnoticed.
        EXPECT_TRUE(Engine::Physics::OverlapSphere(eye, 0.2f, Walls, Engine::Triggers::Hit).empty()) << name;
        EXPECT_GT(glm::distance(eye, at), 3.5f) << name;
        const Vec3 roof = car.Owner().PointToWorld({0, 1.2f, 0});
        // The first thing hit on the way to a point 1.2 above the car's origin has to belong to
        // the car. The roots are compared because the ray may hit one of its parts.
        const auto seen = Engine::Physics::Raycast(eye, Engine::Normalized(roof - eye));
        EXPECT_TRUE(seen && &seen->object->Root() == &car.Owner().Root()) << name << " is before it";
        TakePicture(std::string("car-before-") + name);
    }
}

TEST_F(CarViewTest, CameraMovesSmoothlyAwayFromAWallAndBack) {
    auto& car = Buy();
    GetIn(car);
    Scenes::FindObject("traffic")->SetActive(false);
    // The car faces -z, so reversing takes it towards the shops at positive z, and driving forward
    // brings it back.
    car.controller->Place({7.5f, 0, -1}, 180);
    auto& view = *Hollwick::CarCam::Instance;
    view.Follow(car.controller.Get());
    // The eye is measured from the car, so that the car's own movement does not count as a jump of
    // the camera.
    const auto eye = [&] { return view.carCam->Owner().Position() - car.Owner().Position(); };
    const Vec3 usual = eye();
    float farthest = 0;
    // Drives for 180 frames and keeps the largest step of the eye. The maximum runs on over both
    // drives, so the check at the end covers the way there and back.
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

TEST_F(CarViewTest, DriversViewDoesNotJumpBehindThePostsOfTheCasino) {
    auto& car = Buy();
    GetIn(car);
    Scenes::FindObject("traffic")->SetActive(false);
    car.controller->Place({TownPlan::Casino.Middle(), -0.1f, 3}, 200);
    auto& view = *Hollwick::CarCam::Instance;
    view.Follow(car.controller.Get());
    Play(0.5f);
    const auto& eye = view.carCam->Owner();
    float farthest = 0;
    // The car stands still in this test, so the eye's place in the world can be compared directly
    // from frame to frame.
    for (int i = 0; i < 180; ++i) {
        const Vec3 before = eye.Position();
        view.LookRound({0, 2});
        Frames(1);
        farthest = std::max(farthest, glm::distance(before, eye.Position()));
    }
    EXPECT_LT(farthest, 0.6f);
}

TEST_F(CarViewTest, DriverCanLookAroundUntilTheCarMoves) {
    auto& car = Buy();
    GetIn(car);
    Scenes::FindObject("traffic")->SetActive(false);
    PutOnRoad(car, -20);
    auto& view = *Hollwick::CarCam::Instance;
    view.Follow(car.controller.Get());
    // The angle between the views of camera and car, wrapped to -180 to 180: with the camera at
    // 350 and the car at 10, the difference of 340 becomes -20.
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
    // Three seconds without mouse or stick show that the view does not swing back by itself.
    // Driving off below is what brings it back.
    Play(3);
    EXPECT_GT(aside(), 60);
    TakePicture("car-aside");
    Steer({0, 1});
    Play(4);
    EXPECT_NEAR(aside(), 0, 5);
}

TEST_F(CarViewTest, CarBackedUpToAHouseIsVisibleAboveTheSpeedDisplay) {
    constexpr float Speed = 0.13f;  // height of the speed display, as a share of the screen
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    for (const float x : {-47.5f, -14.0f, 5.0f, 17.0f, 33.0f}) {
        // The rear stands 0.1 before the house fronts and the car faces the street, so there is
        // hardly any room for a camera behind it.
        car.controller->Place({x, 0, TownPlan::FrontAway - car.controller->size.z / 2 - 0.1f}, 180);
        Hollwick::CarCam::Instance->Follow(car.controller.Get());
        Play(0.5f);
        TakePicture("car-back-to-house");
        // Viewport coordinates are shares of the screen. The car has to be above the display's
        // 0.13 and between 0.2 and 0.8 across.
        const Vec3 seen = Engine::Camera::WorldToViewport(car.Owner().PointToWorld({0, 0.7f, 0}));
        EXPECT_GT(seen.y, Speed) << x;
        EXPECT_LT(std::abs(seen.x - 0.5f), 0.3f) << x;
    }
}

TEST_F(CarViewTest, CameraNeverEntersAnAwningWhileReversing) {
    auto& car = Buy();
    GetIn(car);
    Scenes::FindObject("traffic")->SetActive(false);
    auto& view = *Hollwick::CarCam::Instance;
    // Asks whether the eye, with 0.1 around it, touches anything in the cloth's layer, triggers
    // included.
    const auto isInCloth = [&view] {
        const Vec3 eye = view.carCam->Owner().Position();
        const auto cloth = Engine::MaskOf(Engine::Layers::TransparentFx);
        return !Engine::Physics::OverlapSphere(eye, 0.1f, cloth, Engine::Triggers::Hit).empty();
    };
    for (const float heading : {130.0f, 150.0f, 170.0f, 190.0f, 210.0f}) {
        car.controller->Place({7.5f, 0, 0}, heading);
        view.Follow(car.controller.Get());
        // First straight back, then in a curve from wherever the first second ended. The car is
        // not put back in between.
        for (const float turn : {0.0f, 0.6f}) {
            Steer({turn, -1});
            EXPECT_FALSE(PlayUntil(isInCloth, 1)) << heading;
        }
    }
}

TEST_F(CarViewTest, WorkshopLampsAreLitInTheEveningButNotAtNoon) {
    const auto& car = Buy();
    auto& workshop = *Hollwick::CarWorkshop::Instance;
    for (const int hour : {12, 19, 23}) {
        Trekmont::WorldManagement::WorldManager::Instance->SetHour(hour);
        Play(0.5f);
        // The hour is set before the car is taken in, and the workshop is left again at the end,
        // so each round enters it afresh at its own hour.
        workshop.Take(car.data, *Trekmont::Player::LocalPlayer());
        Play(0.6f);
        EXPECT_EQ(workshop.lamps->IsActive(), hour != 12);
        TakePicture("car-workshop-" + std::to_string(hour));
        Press("leave");
        Play(0.6f);
    }
}

}  // namespace
}  // namespace Velmora
