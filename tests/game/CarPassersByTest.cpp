/*
 * Places a car among the people on the pavements and watches how they walk round it, wait for it
 * or step aside, and how it treats them in turn. Many tests play in short slices and look at the
 * passers-by after each one, as a walker may be inside a table for just a moment. They also count
 * the walkers seen, because a check on nobody would succeed. Others wait for one suitable walker
 * and place the car relative to him. The rest deals with customers who wait at a house, with the
 * camera's view of the player's car, and with towing.
 */
#include <map>

#include "content/town/TownPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Car/CarCam.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/Customer.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "tests/game/CarPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;

/// The car and people on foot.
class CarPassersByTest : public CarPlayTest {
protected:
    /// Waits for somebody who walks east on the south pavement of Main Street.
    const Engine::SceneObject* WaitForPasserBy() {
        const Engine::SceneObject* walker = nullptr;
        const auto comes = [&] {
            for (const auto* one : PassersBy()) {
                const Vec3 at = one->Position();
                // A window of 2 by 2 m, and a direction within about 25 degrees of east. Tests
                // place the car a few metres from here, so the walker must be found before he gets
                // far.
                const bool comesBy = at.x > -25 && at.x < -23 && at.z < -4 && at.z > -6 && one->Forward().x > 0.9f;
                if (comesBy) walker = one;
            }
            return walker != nullptr;
        };
        // The result isn't passed on: if nobody comes within a minute, the walker is still null,
        // and the callers have to check for that.
        PlayUntil(comes, 60, 0.033f);
        return walker;
    }
};

TEST_F(CarPassersByTest, PassersByDoNotCrowdAroundACarAtACorner) {
    struct Spot {
        Vec3 place;
        float heading;
    };
    auto& car = Buy();
    for (const auto& [place, heading] : {Spot{{54.1f, 0, -4.4f}, 132}, Spot{{52.7f, 0, -37.8f}, 215}}) {
        car.controller->Place(place, heading);
        // Gives people time to gather, if they are going to.
        Play(40, 0.033f);
        auto near = PassersBy();
        const auto hasGone = [&](const auto* walker) { return glm::distance(walker->Position(), place) > 5; };
        std::erase_if(near, hasGone);
        // The same people, picked at less than 5 m, must all be farther away after another 20
        // seconds. Others may have come meanwhile and don't matter.
        Play(20, 0.033f);
        EXPECT_TRUE(std::ranges::all_of(near, hasGone)) << place.x;
    }
}

TEST_F(CarPassersByTest, PassersByDoNotWalkThroughATableToPassTheCar) {
    auto& car = Buy();
    const Vec3 beforeTheModelHouses{-22.5f, 0, 4.35f};
    car.controller->Place(beforeTheModelHouses, 90);
    Play(5, 0.033f);
    int passed = 0;
    // 120 looks, a quarter of a second apart, make half a minute of watching.
    for (int i = 0; i < 120; ++i) {
        Play(0.25f, 0.033f);
        for (const auto* walker : PassersBy()) {
            const Vec3 at = walker->Position();
            if (glm::distance(at, beforeTheModelHouses) > 3) continue;
            ++passed;
            const auto furniture = Engine::MaskOf(Engine::Layers::Furniture);
            // A small ball at the height of his hips, 0.7 m up, touches furniture only if he is
            // walking through it.
            EXPECT_TRUE(Engine::Physics::OverlapSphere(at + Vec3(0, 0.7f, 0), 0.1f, furniture).empty());
        }
    }
    // Without anybody near the car, the loop would have checked nothing.
    EXPECT_GT(passed, 0);
}

/// The bed is at the kerb, and there is room on the other side of the pavement.
TEST_F(CarPassersByTest, PassersByWalkAroundAFlowerBedBesideTheCar) {
    constexpr int Cabbages = 103;
    auto& car = Buy();
    for (const float side : {1.0f, -1.0f}) {
        // The first round has the car at x = -6, z = 2.55, heading -90, and the second at x = -10,
        // z = -2.55, heading 90. The bed stands beside it at z = 4.85 or -4.85, so both pavements
        // are tested.
        const Vec3 place{-8 + 2 * side, 0, 2.55f * side};
        car.controller->Place(place, -90 * side);
        const auto& furniture = Hollwick::GameSettings::Instance->houseFurnitureHolder;
        auto& bed = furniture.GetPrefab(Cabbages)->Make({place.x, 0, 4.85f * side});
        const auto bounds = bed.Get<Engine::Collider>()->WorldBounds();
        Play(6, 0.033f);  // until those already there have walked on
        int passed = 0, through = 0;
        for (int i = 0; i < 200; ++i) {
            Play(0.2f, 0.033f);
            for (const auto* walker : PassersBy()) {
                const Vec3 at = walker->Position();
                // Counts those who are level with the bed: within its length along x, and no more
                // than 1.5 m to either side of its middle.
                if (at.x < bounds.min.x || at.x > bounds.max.x || std::abs(at.z - bounds.Centre().z) > 1.5f) continue;
                ++passed;
                // Adds one if he is also within the bed's depth, so each look at a walker inside
                // it counts. Fewer than six are accepted, over the 40 seconds.
                through += at.z > bounds.min.z && at.z < bounds.max.z;
            }
        }
        EXPECT_GT(passed, 20);
        EXPECT_LT(through, 6) << "fifths of a second, of " << passed;
        bed.Destroy();
    }
}

/// At places where car and bed leave little room, people squeeze through one by one, or go round over the road.
TEST_F(CarPassersByTest, PassersByNeitherCrossNorGetStuckAtFurnitureNearTheCar) {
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
        Play(8, 0.033f);  // until those already there have walked on
        // Where a walker was when he last got ahead, and the number of the look at which that was.
        struct Stay {
            Vec3 place{0};
            int since = 0;
        };
        std::map<const Engine::SceneObject*, Stay> stays;
        int through = 0, longest = 0;
        float highest = -TownPlan::Kerb;  // road level
        for (int i = 0; i < 200; ++i) {
            Play(0.2f, 0.033f);
            for (const auto* walker : PassersBy()) {
                const Vec3 at = walker->Position();
                if (glm::distance(at, place) > 9) continue;
                // How far he is outside the box along each of its own axes, negative within it.
                // With a half size of 1 and an offset of 0.7 that gives -0.3. He is inside if both
                // x and z are negative. This is done in the bed's own space because some beds
                // stand at an angle, where upright world bounds would be too large.
                const Vec3 away = glm::abs(bed.PointToLocal(at) - box.Centre()) - box.Size() * 0.5f;
                through += std::max(away.x, away.z) < 0;
                const float fromRoad = std::abs(at.z - TownPlan::BackStreet);
                // Only people well within the back street count, since those on the pavement are
                // rightly higher than the road.
                if (fromRoad < TownPlan::Road - 0.1f) highest = std::max(highest, at.y);
                auto& stay = stays[walker];
                // Moving more than half a metre starts the count again. A walker who is new to the
                // map has a place of zero, far from all three spots, so his first look sets his
                // entry.
                if (glm::distance(at, stay.place) > 0.5f) stay = {at, i};
                longest = std::max(longest, i - stay.since);
            }
        }
        // At least seven people must have come by, or the checks that follow would say little.
        EXPECT_GT(stays.size(), 6) << place.x;
        EXPECT_EQ(through, 0) << place.x;
        EXPECT_LT(highest, 0.05f - TownPlan::Kerb) << "he floats over the road, at " << place.x;
        // 75 looks of 0.2 seconds are 15 seconds, so he may wait for his turn for a while, but not
        // stay for good.
        EXPECT_LT(longest, 75) << "fifths of a second, at " << place.x;
        bed.Destroy();
    }
}

TEST_F(CarPassersByTest, CustomersForAHouseWaitBesideTheCarThatIsParkedInFrontOfIt) {
    constexpr int House = 60;
    const auto& plot = Hollwick::HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(House)->Owner();
    // Parks the car across the front of the plot, 1.9 m from its origin, where it takes up room
    // that the customers could wait in.
    Buy().controller->Place(plot.PointToWorld({0, 0, 1.9f}), plot.Euler().y + 90);
    auto& spawner = *Hollwick::CustomerSpawner::Instance();
    spawner.selectedHouse = Hollwick::HouseMarket::Instance->Find(House);
    for (int i = 0; i < 3; ++i) spawner.SpawnCustomers();
    const auto customers = Scenes::FindAll<Hollwick::Customer>();
    ASSERT_EQ(customers.size(), 3);
    for (const auto* one : customers) {
        EXPECT_TRUE(PlayUntil([one] { return one->IsWaiting(); }, 90, 0.05f));
        // Compares the places they are sent to, not where they are, so that two customers never
        // get almost the same one.
        for (const auto* other : customers)
            EXPECT_TRUE(other == one || glm::distance(other->target->Position(), one->target->Position()) > 0.7f);
    }
}

TEST_F(CarPassersByTest, PasserByDoesNotHoldUpACarOnThePavement) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const auto* walker = WaitForPasserBy();
    ASSERT_TRUE(walker);
    constexpr float Middle = -4.9f;
    // He walks east, so the car starts 4 m behind him, in his way and with half the pedal. It must
    // be a metre past him within ten seconds.
    car.controller->Place({walker->Position().x - 4, 0, Middle}, 90);
    Steer({0, 0.5f});
    const auto isPast = [&] { return car.Owner().Position().x > walker->Position().x + 1; };
    EXPECT_TRUE(PlayUntil(isPast, 10, 0.033f)) << car.Owner().Position().x << " " << walker->Position().x;
}

TEST_F(CarPassersByTest, OtherCarTurnsTransparentWhenItHidesThePlayersCar) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    auto& other = *Drivers().front();
    Scenes::FindObject("traffic")->SetActive(false);
    // Taken out of the traffic object, this car stays visible while the others are switched off
    // with it, and nothing else can hide the player's car.
    other.SetParent(nullptr);
    car.controller->Place({0, -0.1f, 4}, 0);
    Hollwick::CarCam::Instance->Follow(car.controller.Get());
    // Puts the other car crosswise at the given z, leaves half a second for the opacity to change,
    // and returns it.
    const auto opacityAt = [&](float z) {
        other.SetPose({0, -0.1f, z}, Engine::FromEuler({0, 90, 0}));
        Play(0.5f);
        TakePicture("car-behind-another");
        return other.GetInChildren<Engine::MeshRenderer>()->opacity;
    };
    EXPECT_LT(opacityAt(0.6f), 0.5f);
    EXPECT_EQ(opacityAt(-20), 1);
    // Makes the car transparent once more, because getting out has to undo that at once, with no
    // time played before the check.
    opacityAt(0.6f);
    car.GetOut();
    EXPECT_EQ(other.GetInChildren<Engine::MeshRenderer>()->opacity, 1);
}

/// The car's rear is at the pavement, where people pass all the time.
TEST_F(CarPassersByTest, PassersByWaitForACarThatBacksOut) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const auto* walker = WaitForPasserBy();
    ASSERT_TRUE(walker);
    const Vec3 place{walker->Position().x + 2.5f, 0, -8.2f};
    Steer({0, -1});
    for (int i = 0; i < 100; ++i) {
        // Put back in each frame, the car keeps trying to reverse without ever moving, so for 3.3
        // seconds the walker sees a car that is about to come out.
        car.controller->Place(place, 180);
        Play(0.033f, 0.033f);
    }
    EXPECT_LT(walker->Position().x, place.x - 1);
    // With the car gone he must walk on, which shows that he was waiting for it and hadn't just
    // stopped.
    car.BringToDealer();
    EXPECT_TRUE(PlayUntil([&] { return walker->Position().x > place.x; }, 5, 0.033f));
}

/// In front of the casino, where nobody can pass.
TEST_F(CarPassersByTest, BlockedPassersByStepBackToLetTheCarOut) {
    constexpr std::size_t Pickup = 3;
    auto& car = Buy(Pickup);
    car.GetIn(*Trekmont::Player::LocalPlayer());
    const Vec3 place{-55, 0, 4.9f};
    car.controller->Place(place, 90);
    // Long enough for people to collect around the car before it tries to leave.
    Play(20, 0.033f);
    const auto isOut = [&] { return glm::distance(car.Owner().Position(), place) > 1; };
    // Tries forward and back, twice each for up to 3 seconds. Getting a metre away ends the test
    // at once, so the failure below is reached only if all four tries were in vain.
    for (const float pedal : {1.0f, -1.0f, 1.0f, -1.0f}) {
        Steer({0, pedal});
        if (PlayUntil(isOut, 3, 0.05f)) return;
    }
    ADD_FAILURE() << "after " << glm::distance(car.Owner().Position(), place) << " m";
}

TEST_F(CarPassersByTest, PasserByRightBehindAReversingCarHurriesAway) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    for (const float ahead : {0.5f, -0.3f}) {  // metres to the car's middle: he goes back, or on
        // Takes the car away from the pavement, so that it doesn't block the next walker in the
        // second round.
        car.BringToDealer();
        const auto* walker = WaitForPasserBy();
        ASSERT_TRUE(walker);
        // The car heads along +z, so its rear is 0.4 m from him, whatever its length.
        const Vec3 place = walker->Position() + Vec3(ahead, 0, car.controller->size.z / 2 + 0.4f);
        car.controller->Place(place, 0);
        Steer({0, -1});
        EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().z < place.z - 0.5f; }, 2)) << ahead;
        Steer({0, 0});
    }
}

TEST_F(CarPassersByTest, CarBrakesForPeopleAndIsTowedIfLeftInTheRoad) {
    auto& car = Buy();
    car.GetIn(*Trekmont::Player::LocalPlayer());
    auto& walker = *PassersBy().front();
    Scenes::FindObject("traffic")->SetActive(false);
    walker.SetParent(nullptr);
    // In the middle of the lane that PutOnRoad uses, 30 m ahead of the car.
    walker.SetPosition({10, -0.1f, -1.75f});
    PutOnRoad(car, -20);
    Steer({0, 1});
    Play(8);
    // It must stop short of him at x = 10, but not so early that it is still before x = 4.
    EXPECT_LT(car.Owner().Position().x, 9);
    EXPECT_GT(car.Owner().Position().x, 4);
    EXPECT_FALSE(car.data->IsDamaged());
    Steer({0, 0});
    walker.Destroy();
    Scenes::FindObject("traffic")->SetActive(true);
    car.GetOut();
    // Leaves the car crosswise on the road with nobody in it, and the player goes 30 m away before
    // the tow is expected.
    car.controller->Place({0, -0.1f, 0}, 0);
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport({30, 0.1f, -5});
    EXPECT_TRUE(PlayUntil([&] { return car.Owner().Position().z < -9; }, 90, 0.033f)) << "at the dealer's";
}

}  // namespace
}  // namespace Velmora
