/*
 * Puts the player's car in awkward places on a street that runs along x and checks how the cars
 * and pedestrians of the town cope with it. A test buys the car, sets it down with its controller
 * at a place and heading, and then lets simulated time run while it samples positions. Heading 90
 * faces +x and heading 0 faces +z, and drivers towards +x keep to the side with negative z. Where
 * a test has to wait for a gap or for a certain driver, it first sends its car to the dealer, so
 * that the road is free until the car is placed.
 */
#include <array>
#include <map>

#include "content/town/TownPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "framework/World/WorldManager.h"
#include "tests/game/CarPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;

/// The car and other traffic.
class CarTrafficTest : public CarPlayTest {};

TEST_F(CarTrafficTest, DriversAndPassersByGetPastAParkedCar) {
    auto& car = Buy();
    struct Spot {
        std::vector<Engine::SceneObject*> others;
        Vec3 place;
        float heading;
    };
    // The first two spots block the lane around z = -1.75 for drivers, the other three stand on
    // the pavement at different angles for pedestrians.
    for (const auto& [others, place, heading] :
         {Spot{Drivers(), {0, -0.1f, -2.6f}, 90}, Spot{Drivers(), {0, -0.1f, -1.75f}, 90},
          Spot{PassersBy(), {0, 0, -4.8f}, 0}, Spot{PassersBy(), {0, 0, -4.8f}, -45},
          Spot{PassersBy(), {0, 0, -4.8f}, -135}}) {
        car.controller->Place(place, heading);
        Play(12, 0.033f);  // until those already there have driven on
        // Holds the x of the last sample for those who are near. Someone without an entry cannot
        // count as having passed.
        std::map<const Engine::SceneObject*, float> before;
        int passed = 0, through = 0;
        for (int i = 0; i < 240; ++i) {
            Play(0.25f, 0.033f);
            for (const auto* other : others) {
                const Vec3 at = other->Position();
                // A zero margin asks whether the point at the middle of the other lies within the
                // car itself.
                through += car.controller->Covers(at, 0);
                const bool isNear = std::abs(at.x) < 20 && std::abs(at.z) < 8;
                const auto last = before.find(other);
                // The car stands at x = 0, so a change of sign means that someone went past it:
                // from 0.6 to -0.4 gives -0.24, which counts. The old sample has to be read before
                // the next line overwrites it. The limit on z leaves out the far side of the
                // street.
                if (isNear && at.z < 1 && last != before.end() && last->second * at.x < 0) ++passed;
                // Whoever leaves the area is forgotten. Otherwise one who left at x = 21 and came
                // back at x = -19 would seem to have driven past the car.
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

/// Also beside a lamp post, with room for pedestrians behind it.
TEST_F(CarTrafficTest, TrafficFlowsPastACarParkedHalfOnThePavement) {
    auto& car = Buy();
    struct Spot {
        Vec3 place;
        float heading;
    };
    // The car faces the way its own side of the street drives: towards -x where z is positive,
    // towards +x where it is negative. The first three spots go from mostly in the lane to mostly
    // off it.
    for (const auto& [place, heading] :
         {Spot{{30, 0, 2.9f}, -100}, Spot{{30, 0, 3.5f}, -90}, Spot{{30, 0, 4.1f}, -80}, Spot{{0, 0, -3.5f}, 90}}) {
        Trekmont::WorldManagement::WorldManager::Instance->SetHour(10);
        // The car must be off the road while the test waits for a gap, or drivers might queue at
        // the old spot and keep the new one occupied.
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
                // Counts those on the road who drive on the parked car's side. With z = 2.9 the
                // product is negative for a driver facing -x; with z = -3.5 it is negative for one
                // facing +x.
                if (last != before.end() && std::abs(at.z) < 4 && one->Forward().x * place.z < 0) {
                    // Offsets from the car with opposite signs mean a pass: with the car at x =
                    // 30, going from 31 to 29.5 gives 1 * -0.5.
                    passed += (last->second.x - place.x) * (at.x - place.x) < 0;
                    // Less than 0.2 in a tenth of a second is slower than 2 per second. Each slow
                    // driver adds one per sample, so the limit of 300 is 30 seconds shared by all
                    // of them during the minute.
                    slow += std::abs(at.x - place.x) < 40 && glm::distance(last->second, at) < 0.2f;
                }
                before[one] = at;
            }
        }
        EXPECT_GE(passed, 8) << "at " << place.x << ", " << place.z;
        EXPECT_LT(slow, 300) << "tenths of a second that all of them lost, at " << place.x << ", " << place.z;
    }
}

TEST_F(CarTrafficTest, OncomingCarBacksUpALittleAndDrivesAroundThePlayer) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    car.controller->Place({0, -0.1f, 1.75f}, 90);  // in the oncoming lane
    const Engine::SceneObject* other = nullptr;
    // Waits for a driver on the oncoming side who is at most 8 ahead of the car, which stands at x
    // = 0 and faces +x.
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
    // The other car has to give way by more than 2, but less than 8, although the player pushes
    // forward for ten seconds.
    EXPECT_GT(other->Position().x, there + 2);
    EXPECT_LT(other->Position().x, there + 8) << "nobody pushes him down the street";
    Steer({0, 0});
    Play(3, 0.033f);
    TakePicture("car-nose-to-nose");
    // Success means that the other one is 8 behind the player's car, so he has driven around it
    // and not just backed off.
    EXPECT_TRUE(PlayUntil([&] { return other->Position().x < car.Owner().Position().x - 8; }, 8, 0.033f));
}

TEST_F(CarTrafficTest, DriversLetThePlayerBackOutIntoTheRoad) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    for (const float x : {-8.0f, 3.0f, 10.0f, 17.0f}) {
        // The last round left the stick in reverse. It is released first, so that the car stays
        // put during the eight seconds in which traffic can come up.
        Steer({0, 0});
        car.controller->Place({x, 0, TownPlan::FrontAway - 2.5f}, 0);
        Play(8, 0.033f);
        Steer({0, -1});
        // The car faces +z, so reversing lowers z. Below 1.9 its rear is well out in the road.
        EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().z < 1.9f; }, 3, 0.033f)) << x;
    }
}

/// Its front is at a lamp post, its rear in the lane, and another car comes up behind.
TEST_F(CarTrafficTest, DriversNeitherTouchNorBlockACarStoppedAtAnAngle) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const auto isAny = [](const auto& fits) { return std::ranges::any_of(Drivers(), fits); };
    // Tests six points on the other car's outline, its corners and the middles of its sides,
    // against the player's car. For a driver at x = 7.5 who faces +x, the front points are at x =
    // 9.6. The centre alone would miss a scrape.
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
            // Picks a driver who comes from behind towards +x. The place is at x = 10, so a
            // distance of 9 to 12 means that he is between x = -2 and x = 1.
            const auto comes = [place](const auto& other) {
                const Vec3 away = place - other->Position();
                return away.x > 9 && away.x < 12 && std::abs(away.z) < 3 && other->Forward().x > 0.9f;
            };
            const auto isThere = [place](const auto& other) { return glm::distance(other->Position(), place) < 7; };
            car.BringToDealer();
            // Somebody must be coming, but nobody may be within 7 of the place, or the car would
            // be set down on top of him.
            ASSERT_TRUE(PlayUntil([&] { return isAny(comes) && !isAny(isThere); }, 90, 0.033f));
            car.controller->Place(place, heading);
            int touched = 0;
            // Looks at every step for about ten seconds, because a short touch could fall between
            // wider samples. The count is of steps with a touch.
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

TEST_F(CarTrafficTest, DriversDoNotHitACarThatCutsInFrontOfThem) {
    auto& car = Buy(0);
    car.GetIn(*Trekmont::Player::LocalPlayer());
    constexpr float Scratch = 0.01f;  // he scrapes along them himself
    // Half the car's size, less the scratch on each side, so that a light scrape along the surface
    // does not count as a hit.
    const Vec3 half = car.controller->size * 0.5f - Vec3(Scratch);
    for (const float ahead : {-0.5f, 1.5f, 3.0f, 4.5f}) {
        const Engine::SceneObject* other = nullptr;
        const auto comes = [&] {
            for (const auto* one : Drivers())
                if (std::abs(one->Position().x) < 20 && std::abs(one->Position().z + 1.75f) < 0.5f) other = one;
            return other != nullptr;
        };
        // The car leaves the road before the wait, so that the chosen driver is moving freely when
        // it cuts in.
        car.BringToDealer();
        ASSERT_TRUE(PlayUntil(comes, 60, 0.033f));
        // Sets the car beside the driver, 2.3 towards the middle of the road and a little behind
        // or ahead. Full throttle with the stick to the right then takes it into his lane, as
        // right of +x is -z.
        car.controller->Place(other->Position() + Vec3(ahead, 0, 2.3f), 90);
        Steer({0.7f, 1});
        const auto touched = [&] {
            // The box is centred half a height above the car's origin and turns with the car.
            // Bodies of others may overlap it; the test asks about the chosen driver.
            const auto found =
                Engine::Physics::OverlapBox(car.Owner().PointToWorld({0, half.y, 0}), half, car.Owner().Rotation(),
                                            Engine::MaskOf(Engine::Layers::Furniture));
            return std::ranges::any_of(found, [&](const auto* body) { return &body->Owner() == other; });
        };
        EXPECT_FALSE(PlayUntil(touched, 2)) << ahead;
        Steer({0, 0});
    }
}

/// Its front is at a shop's door, and a neighbour always stands behind it.
TEST_F(CarTrafficTest, NeighboursMakeRoomForTheCarAndComeBack) {
    auto& car = Buy(0);
    car.GetIn(*Trekmont::Player::LocalPlayer());
    auto& neighbour = Scenes::FindObject("neighbours")->Child(0);
    const Vec3 place = neighbour.Position();
    car.controller->Place({-14.17f, 0, 4.69f}, 58.8f);
    Steer({0, -1});
    // At heading 58.8 the car backs towards -x and -z. From x = -14.17 it must travel about 2.1 to
    // get below -16, which it cannot do if the neighbour behind it stays.
    EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().x < -16; }, 8));
    car.BringToDealer();
    // The comparison is exact, so the neighbour has to end at the very place where he stood, not
    // just near it.
    EXPECT_TRUE(PlayUntil([&] { return neighbour.Position() == place; }, 5));

    Steer({0, 0});
    const Vec3 byTheWall{-0.53f, 0, 5.96f};
    neighbour.SetPosition(byTheWall);
    // Now he stands about 2.7 in front of the car, nearly straight ahead. The car does not move,
    // and he still has to step aside by more than 1.
    car.controller->Place({0.7f, 0, 3.5f}, 327);
    EXPECT_TRUE(PlayUntil([&] { return glm::distance(neighbour.Position(), byTheWall) > 1; }, 5));
}

TEST_F(CarTrafficTest, CarCanDriveAwayFromAnOverlappingCarButNotThroughIt) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    auto* other = Drivers().front();
    Scenes::FindObject("traffic")->SetActive(false);
    // The other car is taken out of its parent so that it can stand there alone while the rest of
    // the traffic is switched off.
    other->SetParent(nullptr);
    other->SetPose({0, -0.1f, 1.75f}, Engine::FromEuler({0, -90, 0}));
    car.controller->Place({3.5f, -0.1f, 1.75f}, 90);  // its rear overlaps the other car's front
    Steer({0, -1});
    Play(3, 0.033f);
    // Reversing into the overlap may move the car back by less than 0.5 from x = 3.5. Driving
    // forward, out of the overlap, must work and take it past x = 8.
    EXPECT_GT(car.Owner().Position().x, 3);
    Steer({0, 1});
    Play(3, 0.033f);
    EXPECT_GT(car.Owner().Position().x, 8);
}

}  // namespace
}  // namespace Velmora
