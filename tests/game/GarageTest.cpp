/*
 * Plays through what a player does with a house that has a garage: climbing to the flat, opening
 * the door by hand or remote, parking a car, selling the house and coming back to a saved game.
 * Places are given relative to the house, where z falls on the way in, so 6 is out in front and -3
 * is inside. Plot, Door and Player are looked up anew at each call, which keeps them usable after
 * SaveAndReturn has loaded the town again. Doors and cars need time to move, so most checks follow
 * a Play or a Hold.
 */
#include "content/town/Rubbish.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/Garage/GarageDoorController.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/House/HouseDoorHelper.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/Rycle/Trash.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::Vec3;
using Hollwick::GarageDoorController;
using Hollwick::HouseMarket;

/// Houses with a garage; 43 is one of them.
class GarageTest : public TownPlayTest {
protected:
    static constexpr int House = 43;
    void SetUp() override {
        TownPlayTest::SetUp();
        auto& owners = *Hollwick::HouseOwnerSpawnManager::Instance;
        std::erase(owners.activeHouseSellerHouseIndex, House);  // else its owner might ask the player in
        // The spawn point may have nobody, so the owner is removed only if there is one.
        if (auto& owner = owners.GetHouseOwnerSpawnPoint(House)->people) owner->Destroy();
    }
    static Engine::SceneObject& Plot() {
        return Hollwick::HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(House)->Owner();
    }
    static GarageDoorController& Door() { return *Plot().GetInChildren<GarageDoorController>(); }
    static Vec3 Player() { return Plot().PointToLocal(Trekmont::Player::LocalPlayer()->Owner().Position()); }
    /// Both places are relative to the house.
    void Stand(Vec3 place, Vec3 lookAt) { LookAt(Plot().PointToWorld(lookAt), Plot().PointToWorld(place)); }
};

TEST_F(GarageTest, PlayerReachesTheFlatAboveTheGarage) {
    HouseMarket::Instance->TryBuy(House, 0, false);
    Stand({-1.775f, 0.1f, 1.3f}, {-1.775f, 1.2f, 0});
    Press("interact");
    Play(1);
    TakePicture("flat-stairs");
    // Walks blindly ahead for five seconds; he has to end up above 3 and beyond the stairs, so
    // nothing on the way may stop him.
    Hold(Engine::KeyCode::W, 5);
    EXPECT_GT(Player().y, 3) << "upstairs";
    EXPECT_LT(Player().z, -4.9f);
    Stand({0.5f, 3.3f, -5.2f}, {-0.4f, 4.2f, 0});
    TakePicture("flat");
    // He was put down here and not led, so this shows that the floor carries him.
    EXPECT_GT(Player().y, 3);
}

TEST_F(GarageTest, RemoteOpensThePlayersGarageAndTheCarFitsInside) {
    auto& remote = *Hollwick::HandWheelUI_Input::Instance;
    remote.Choose(Hollwick::HandTool::GarageControl);
    Stand({0.5f, 0.1f, 9}, {0.45f, 1, 0});
    Play(1);
    Press("Use");
    EXPECT_FALSE(Door().IsOpened()) << "somebody else's";
    HouseMarket::Instance->TryBuy(House, 0, false);
    Press("Use");
    Play(3);
    EXPECT_TRUE(Door().IsOpened());
    TakePicture("own-garage");

    Profile().BeginWith(100'000);
    const auto& model = Hollwick::CarSettings::Instance->carList.at(1);
    Hollwick::CarStore::Instance->TryBuy(model);
    auto& car = *Hollwick::CarStore::Instance->Find(model)->spawnedCarObject;
    // Stands in front of the door, turned by 180 degrees against the house, so that driving
    // forward leads inside.
    car.controller->Place(Plot().PointToWorld({0.45f, 0, 4}), Plot().Euler().y + 180);
    car.GetIn(*Trekmont::Player::LocalPlayer());
    Hold(Engine::KeyCode::W, 3);
    const auto parked = Plot().PointToLocal(car.Owner().Position());
    EXPECT_LT(parked.z, -2.5f) << "all of it is inside";
    // The car must roll in on the ground and not climb onto anything.
    EXPECT_NEAR(parked.y, 0, 0.05f);
    car.GetOut();
    // Gets out of the way first, since the door doesn't close on a player.
    Stand({0.5f, 0.1f, 6}, {0.45f, 1, 0});
    TakePicture("own-garage-car");
    Press("Use");
    Play(3);
    EXPECT_FALSE(Door().IsOpened());
    // The house is sold while the door is shut and the car is inside, and the remote must still
    // work.
    HouseMarket::Instance->Sell(*HouseMarket::Instance->Find(House), 1000);
    Press("Use");
    EXPECT_TRUE(Door().IsOpened()) << "he still gets his car out";
    Play(3);
    Stand({-0.75f, 0.1f, -1}, {-0.75f, 1.2f, -5});
    EXPECT_FALSE(Plot().Get<Hollwick::HouseDoorHelper>()->IsOpen()) << "but not into the rooms";
}

TEST_F(GarageTest, GarageDoorOfASoldHouseStaysOpenWhileThePlayerIsInTheWay) {
    HouseMarket::Instance->TryBuy(House, 0, false);
    Door().OpenGarageDoor();
    Play(3);
    // He stands right in the doorway, where z is about 0, when the sale would shut the door.
    Stand({0.45f, 0.1f, -0.1f}, {0.45f, 1.2f, -3});
    HouseMarket::Instance->Sell(*HouseMarket::Instance->Find(House), 1000);
    Play(1);
    EXPECT_TRUE(Door().IsOpened());
    // A silent door hasn't started to move, which is more than being found open after a second.
    EXPECT_FALSE(Door().audioSource->IsPlaying()) << "it doesn't even try";
    Stand({0.45f, 0.1f, 6}, {0.45f, 1.2f, 0});
    // Nobody presses anything here: the door closes by itself once the way is clear.
    Play(3);
    EXPECT_FALSE(Door().IsOpened());
}

TEST_F(GarageTest, CarsInThePublicGaragesAreSolid) {
    for (const char* name : {"garage 1", "garage 2"}) {
        const auto& garage = *Engine::Scenes::FindObject(name);
        garage.GetInChildren<GarageDoorController>()->OpenGarageDoor();
        Play(3);
        // He starts one step outside and walks in for three seconds. Without a solid car he would
        // get well past -1.4.
        LookAt(garage.PointToWorld({0.45f, 1, -3}), garage.PointToWorld({0.45f, 0.1f, 1}));
        Hold(Engine::KeyCode::W, 3);
        EXPECT_GT(garage.PointToLocal(Trekmont::Player::LocalPlayer()->Owner().Position()).z, -1.4f) << name;
    }
}

TEST_F(GarageTest, RubbishDroppedInTheFlatIsStillThereLater) {
    HouseMarket::Instance->TryBuy(House, 0, false);
    const Vec3 here{0.5f, 3.3f, -4}, ahead{0.5f, 4, -2};
    Stand(here, ahead);
    const auto& can = Rubbish(Hollwick::TrashType::Metal).Make(Plot().PointToWorld(ahead));
    // Picks the rubbish up; the press of "Use" below drops it again, and two seconds let it come
    // to rest.
    can.Get<Hollwick::Trash>()->OnInteract(*Trekmont::Player::LocalPlayer());
    Play(1);
    Press("Use");
    Play(2);
    const auto place = can.Position();
    // Had it dropped to the ground floor already, the rest would prove nothing.
    ASSERT_GT(Plot().PointToLocal(place).y, 3);
    // Leaves for a place 12 in front of the house and returns, and the rubbish must lie within 0.1
    // of where it was, not below the floor.
    Stand({0.5f, 0.1f, 12}, {0.5f, 1, 0});
    Play(2);
    Stand(here, ahead);
    EXPECT_LT(glm::distance(can.Position(), place), 0.1f);
}

TEST_F(GarageTest, GarageDoorIsStillOpenAfterSavingAndReturning) {
    HouseMarket::Instance->TryBuy(House, 0, false);
    Stand({0.45f, 0.1f, 1.2f}, {0.45f, 1.2f, 0});
    Press("interact");
    // Saves after half a second, while other tests give the door three, so it is the state that
    // must be kept and not a finished movement.
    Play(0.5f);
    SaveAndReturn();
    EXPECT_TRUE(Door().IsOpened());
}

}  // namespace
}  // namespace Velmora
