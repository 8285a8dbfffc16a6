/*
 * Plays furniture through its whole life in a running town: bought or handed out, carried, placed,
 * stored on the shelf at home, loaded into cars, sold, saved and loaded again. The tests share one
 * fixture, which reads the result from three places: the pieces in the scene, the piece in the
 * player's hands and the id list of the shelf. Most steps put the player somewhere, let the game
 * run and press a key by name, because prompts and physics need game time before they answer.
 * Neighbouring rules are checked along the way, such as rent, contracts that run out, house models
 * on the table and the layout of prompts. After a save and load, scene objects are looked up again
 * rather than kept by reference.
 */
#include <algorithm>

#include "content/town/Rubbish.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/GenericInteractionUI.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/Computer/MailManager.h"
#include "legacy/Game/FurnitureStore/FarmStoreUI.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/Game/FurnitureStore/FurnitureStore_SellPoint.h"
#include "legacy/Game/Home/CarStorageController.h"
#include "legacy/Game/Home/HWK_StorageUI.h"
#include "legacy/Game/Home/StorageInteract.h"
#include "legacy/Game/House/HouseBoxControllerr.h"
#include "legacy/Game/House/HouseBoxSpawner.h"
#include "legacy/Game/House/HouseDoorHelper.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/SaleSign.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/FurnitureStoreGirl.h"
#include "legacy/Game/Rycle/TrashType.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Buildable/PlaceableColliders.h"
#include "store/UI/KeyboardUI/ActionKeys.h"
#include "store/UI/RefusalLine.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Trekmont::Player;

// Furniture ids. The same numbers appear as furnitureID on a piece, in the shelf list and in a
// car's storage list, so one constant can be compared with all three.
constexpr int Chair = 1, HayBale = 113;

// Turns the state of the furniture into plain values, so that a test can check that a piece is in
// exactly one place. A piece in the hands still counts as standing: after it is taken from the
// shelf, Moves() is true and Standing() holds its id as well.
class StorageTest : public Velmora::TownPlayTest {
protected:
    // Sorted, so that a comparison does not depend on the order in which the scene returns its
    // pieces. Duplicates stay in: two chairs give {1, 1}.
    static std::vector<int> Standing() {
        std::vector<int> ids;
        for (const auto* piece : Scenes::FindAll<HouseFurniturePortable>()) ids.push_back(piece->furnitureID);
        std::ranges::sort(ids);
        return ids;
    }
    // Shelf number 0 is the one at home. The profile is asked at each call, so the answer is also
    // right after a save has been loaded.
    static const std::vector<int>& Stored() { return Profile().storageDataHolder.ItemsOf(0); }
    static bool Moves() { return HouseFurniturePortable::Moved() != nullptr; }
    /// From the front, looking at a point at that height.
    void LookAt(const Engine::SceneObject& object, float distance, float height) {
        // The distance runs along the object's own z axis, so a negative one puts the player
        // behind it, as the car boot needs. The height is then overwritten with 0.05 in world
        // space, which keeps the feet near the ground even if the object sits high up.
        auto place = object.PointToWorld({0, 0, distance});
        place.y = 0.05f;
        Player::LocalPlayer()->characterMotor->Teleport(place);
        Frames(2);
        Face(object.Position() + Vec3(0, height, 0));
        Play(0.4f);
    }
    // Going home comes first, since the player must stand there before the shelf is searched for
    // and approached.
    void GoToShelf() {
        GoHome();
        StandBefore(Scenes::FindFirst<StorageInteract>()->Owner(), 1.3f);
    }
};

TEST_F(StorageTest, FurnitureGoesIntoTheShelfAtHomeAndComesOutAgain) {
    HouseFurniturePortable::HandOut(Chair);
    GoToShelf();
    TakePicture("storage-bring");
    // With a piece in the hands this key stores it. The same key with empty hands opens the list
    // further down, so the order of the two presses matters.
    Press("interact");
    Frames(2);
    EXPECT_FALSE(Moves());
    EXPECT_EQ(Standing(), std::vector<int>{});
    EXPECT_EQ(Stored(), std::vector{Chair});

    Play(0.5f);
    Press("interact");
    Play(0.3f);
    TakePicture("storage");
    // The entries are counted from 1, so this takes the first id in the shelf list. Taking it also
    // closes the list and puts the piece into the hands, ready to be placed.
    Press("stored 1");
    Frames(2);
    EXPECT_TRUE(Moves());
    EXPECT_EQ(Standing(), std::vector{Chair});
    EXPECT_TRUE(Stored().empty());
    EXPECT_FALSE(HWK_StorageUI::Instance->IsOpen());
    EXPECT_TRUE(IsShown("Place"));
}

TEST_F(StorageTest, BoughtBedCanBePlacedInTheHouseAndSleptIn) {
    constexpr int HouseNo = 41, DoubleBed = 10;
    HouseMarket::Instance->TryBuy(HouseNo, 0, false);
    const auto& plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(HouseNo)->Owner();
    auto& player = *Player::LocalPlayer();
    player.characterMotor->Teleport(plot.PointToWorld({-1.35f, 0.05f, 1.6f}));
    // Half a turn from the plot's own direction looks along its negative z axis: from z 1.6
    // outside towards the rooms, which lie at negative z.
    player.lookHandler->SetLook(plot.Euler().y + 180, 5);
    HouseFurniturePortable::HandOut(DoubleBed);
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5)) << "the door, once nobody walks by before it";
    Press("interact");
    Play(1);
    EXPECT_TRUE(plot.Get<HouseDoorHelper>()->IsOpen());
    player.characterMotor->Teleport(plot.PointToWorld({0, 0.4f, -1}));
    player.lookHandler->SetLook(plot.Euler().y + 180, 30);
    Play(0.5f);
    TakePicture("bed-in-hands");
    Press("Place");
    Play(0.5f);
    // The bed must have left the hands, because the next press of interact is meant for sleeping
    // in it.
    ASSERT_FALSE(Moves());

    auto& clock = *Trekmont::WorldManagement::WorldManager::Instance;
    clock.SetHour(21);
    Play(0.3f);
    TakePicture("bought-bed");
    // Read after the hour has been set, so that only the night's sleep can account for the one day
    // that is added.
    const int today = clock.TotalDays();
    Press("interact");
    EXPECT_TRUE(PlayUntil([&] { return clock.TotalDays() == today + 1; }, 8));
}

TEST_F(StorageTest, FurnitureStaysInPlaceWhileThePlayerIsAway) {
    // The place where the test begins serves as the far end of the trip: the player comes back
    // here after putting the chair down at home.
    const auto shop = Player::LocalPlayer()->Owner().Position();
    FurnitureStoreUI::FurnutireItemPurchased(Chair);
    Play(2);
    auto& chair = Scenes::FindFirst<HouseFurniturePortable>()->Owner();
    chair.Get<Velmora::Game::Placeable>()->StartMove(false);
    const auto& home = GoHome();
    Player::LocalPlayer()->lookHandler->SetLook(home.Euler().y + 180, 40);
    Play(0.5f);
    Press("Place");
    ASSERT_FALSE(Moves());
    // Taken only once the chair has been put down. The player then stays away for a while, and a
    // chair that sank or fell in that time would miss the 0.01 tolerance.
    const auto place = chair.Position();
    Player::LocalPlayer()->characterMotor->Teleport(shop);
    Play(3);
    EXPECT_LT(glm::distance(chair.Position(), place), 0.01f);
}

TEST_F(StorageTest, FurnitureBelowTheGroundComesBackUpAfterLoading) {
    constexpr int Bed = 10;
    // Two of the three pieces are alike and all start at the same point, 500 below the house, so
    // the count after loading also shows that none was lost or merged with its twin.
    for (const int id : {Bed, Chair, Chair})
        GameSettings::Instance->houseFurnitureHolder.GetPrefab(id)->Make(GoHome().Position() - Vec3(0, 500, 0));
    SaveAndReturn();
    Play(4);
    const auto pieces = Scenes::FindAll<HouseFurniturePortable>();
    ASSERT_EQ(pieces.size(), 3);
    for (const auto* piece : pieces) EXPECT_GT(piece->Owner().Position().y, -0.1f);
}

TEST_F(StorageTest, FurnitureSavedInMidAirFallsToTheGroundAfterLoading) {
    FurnitureStoreUI::FurnutireItemPurchased(Chair);
    Play(0.2f);
    // Searches for the chair at each call, so the same lambda serves before and after the load.
    const auto height = [] { return Scenes::FindFirst<HouseFurniturePortable>()->Owner().Position().y; };
    // The chair must still be above 1 when it is saved. Had it landed already, the checks after
    // loading would pass without showing anything.
    ASSERT_GT(height(), 1);
    SaveAndReturn();
    Play(2);
    EXPECT_LT(height(), 0.3f);
    EXPECT_GT(height(), -0.1f);
}

TEST_F(StorageTest, BoughtFurnitureNeverHangsInTheAir) {
    constexpr int Lamp = 2, Table = 6, Armchair = 7;
    const auto highest = [] {
        float height = -1;
        for (const auto* piece : Scenes::FindAll<HouseFurniturePortable>())
            height = std::max(height, piece->Owner().Position().y);
        return height;
    };
    // Two rounds of four give eight pieces, bought with no game time in between, so later ones
    // arrive while earlier ones may still be in the way.
    for (int i = 0; i < 2; ++i)
        for (const int id : {Table, Chair, Armchair, Lamp}) FurnitureStoreUI::FurnutireItemPurchased(id);
    Play(3);
    EXPECT_LT(highest(), 0.1f) << "it fell on what had been bought just before";

    const auto& catalogue = GameSettings::Instance->houseFurnitureHolder;
    const Vec3 place = GoHome().PointToWorld({0, 0.3f, -2.6f});
    auto& lamp = catalogue.GetPrefab(Lamp)->Make(place);
    auto& armchair = catalogue.GetPrefab(Armchair)->Make(place + Vec3(0, 2, 0));
    // Measured from the lamp's starting point and not from the ground. The armchair starts 2 above
    // it, and a value over 1 means that the lamp still carries it.
    const auto height = [&] { return armchair.Position().y - place.y; };
    Play(2);
    ASSERT_GT(height(), 1);
    armchair.Get<Velmora::Game::Placeable>()->StartMove(false);
    Play(0.5f);
    // Cancelling the move has to return the armchair to its spot on the lamp, not drop it to the
    // floor.
    Press("Put back");
    Play(1);
    EXPECT_GT(height(), 1);
    lamp.Get<Velmora::Game::Placeable>()->StartMove(false);
    // Removes the lamp for good while it is in the hands. The armchair has lost its support and
    // must notice this by itself, since nobody touches it.
    HouseFurniturePortable::Moved()->TakeAway();
    Play(2);
    EXPECT_LT(height(), 0.1f) << "nothing holds it any more";
    Player::LocalPlayer()->characterMotor->Teleport(Scenes::FindFirst<FurnitureStoreGirl>()->Owner().Position());
    Play(3);
    EXPECT_GT(height(), -0.1f) << "the floor has gone with the player";
}

TEST_F(StorageTest, FurnitureRaisesTheRentInHousesAndGarageFlats) {
    const auto& prefab = *GameSettings::Instance->houseFurnitureHolder.GetPrefab(Chair);
    // The second value is the height at which the chair is set down, and it tells the two kinds of
    // house apart: 0.3 is not above 1, so house 41 must have no garage, while 3.24 is, so house 43
    // must have one with the flat over it.
    for (const auto& [houseNo, floor] : {std::pair{41, 0.3f}, {43, 3.24f}}) {
        HouseMarket::Instance->TryBuy(houseNo, 0, false);
        const auto house = HouseMarket::Instance->Find(houseNo);
        ASSERT_EQ(house->houseInfo.haveGarage == HouseGarageStatus::HasGarage, floor > 1);
        // Copied before the chair arrives, because the recount below changes this field in the
        // house itself.
        const float rent = house->evinKiraDegeri;
        const auto& plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(houseNo)->Owner();
        prefab.Make(plot.PointToWorld({1, floor, -3}), plot.Rotation());
        HouseFurniturePortable::UpdateHouses();
        EXPECT_EQ(house->currentItemCount, 1) << houseNo;
        EXPECT_GT(house->evinKiraDegeri, rent) << houseNo;
        EXPECT_EQ(house->houseInfo.furnished, HouseFurnitureStatus::Furnitured) << houseNo;
    }
}

TEST_F(StorageTest, FurnitureFromAHouseReturnedToItsOwnerIsStoredAtHome) {
    constexpr int HouseNo = 41;
    auto& market = *HouseMarket::Instance;
    // The last argument is true in both tests that let a contract run out, and false where a house
    // is bought to be kept or sold.
    ASSERT_TRUE(market.TryBuy(HouseNo, 0, true));
    const auto& plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(HouseNo)->Owner();
    for (const float x : {-1.0f, 1.0f})
        GameSettings::Instance->houseFurnitureHolder.GetPrefab(Chair)->Make(plot.PointToWorld({x, 0.3f, -3}));
    HouseFurniturePortable::UpdateHouses();
    market.Let(*market.Find(HouseNo), 1000, 60, 3, TenantType::Normal);
    auto& clock = *Trekmont::WorldManagement::WorldManager::Instance;
    // Jumping to the last day does not end the contract yet. Both chairs still stand after the
    // load, and only the opening of the shops in the morning gives the house back.
    clock.SetTotalDays(market.Find(HouseNo)->comissionContractExpirationDay);
    SaveAndReturn();
    Play(0.5f);
    EXPECT_EQ(Standing().size(), 2u) << "until the morning";
    Trekmont::WorldManagement::WorldManager::ShopOpens();
    Frames(2);
    // The first pass checks the state on that morning, the second the same state after another
    // save and load. Equal results show that loading neither stores the chairs twice nor sends the
    // letter again.
    for (int load = 0; load < 2; ++load) {
        EXPECT_FALSE(HouseMarket::Instance->Find(HouseNo));
        EXPECT_EQ(Standing(), std::vector<int>{});
        EXPECT_EQ(Stored(), (std::vector{Chair, Chair}));
        EXPECT_EQ(MailManager::Instance->Letters().front()->kind, Letter::Kind::ContractEnded);
        EXPECT_EQ(MailManager::Instance->UnreadCount(), 4) << "and not that he may let it again";
        if (load == 0) SaveAndReturn();
        Play(0.5f);
    }
}

TEST_F(StorageTest, PlantOnARemovedTableNoLongerCountsForTheHouse) {
    constexpr int HouseNo = 41, Plant = 3, Table = 6;
    auto& market = *HouseMarket::Instance;
    ASSERT_TRUE(market.TryBuy(HouseNo, 0, true));
    const auto& plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(HouseNo)->Owner();
    const auto& furniture = GameSettings::Instance->houseFurnitureHolder;
    auto& table = *furniture.GetPrefab(Table)->Make(plot.PointToWorld({0, 0.3f, -3})).Get<Velmora::Game::Placeable>();
    Frames(1);
    // Its height of 1.1 is the table's 0.3 plus 0.8 for the table top. OnPlace ties the plant to
    // the table beneath it, which is why the table is made first and given a frame.
    furniture.GetPrefab(Plant)->Make(plot.PointToWorld({0, 1.1f, -3})).Get<Velmora::Game::Placeable>()->OnPlace();
    HouseFurniturePortable::UpdateHouses();
    EXPECT_EQ(market.Find(HouseNo)->currentItemCount, 2);
    table.StartMove(false);
    // The count falls from 2 to 0 without a call to UpdateHouses: lifting the table takes the
    // plant along, and both leave the house at once.
    EXPECT_EQ(market.Find(HouseNo)->currentItemCount, 0);
    HouseFurniturePortable::Moved()->TakeAway();
    Frames(2);
    Trekmont::WorldManagement::WorldManager::Instance->SetTotalDays(
        market.Find(HouseNo)->comissionContractExpirationDay);
    Trekmont::WorldManagement::WorldManager::ShopOpens();
    EXPECT_FALSE(market.Find(HouseNo)) << "it goes back to its owner";
    // Neither piece belonged to the house when it went back, so nothing may turn up on the shelf.
    EXPECT_TRUE(Stored().empty());
}

TEST_F(StorageTest, FurnitureCountsOnPurchaseAndIsStoredWhenTheHouseIsSold) {
    constexpr int HouseNo = 41;
    auto& market = *HouseMarket::Instance;
    const auto& plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(HouseNo)->Owner();
    // The chair is there before the house is bought, so the purchase itself has to count it; the
    // test does not ask for a recount.
    GameSettings::Instance->houseFurnitureHolder.GetPrefab(Chair)->Make(plot.PointToWorld({1, 0.3f, -3}));
    ASSERT_TRUE(market.TryBuy(HouseNo, 0, false));
    EXPECT_EQ(market.Find(HouseNo)->currentItemCount, 1);
    market.Sell(*market.Find(HouseNo), 1000);
    Frames(2);
    EXPECT_EQ(Standing(), std::vector<int>{});
    EXPECT_EQ(Stored(), std::vector{Chair});
}

TEST_F(StorageTest, FurnitureCannotBePlacedInsideACar) {
    Profile().BeginWith(100'000);
    const auto& model = CarSettings::Instance->carList.at(1);
    ASSERT_TRUE(CarStore::Instance->TryBuy(model));
    const auto& car = *CarStore::Instance->Find(model)->spawnedCarObject;
    car.controller->Place({-10, -0.1f, -1.75f}, 90);
    HouseFurniturePortable::HandOut(Chair);
    // Aims the held chair at a point beside the car's middle line and asks whether it may stand
    // there. The player stays at 4 to the side, so 0.3 lies within the car and 2 in the open next
    // to it.
    const auto canPlaceAt = [&](float aside) {
        // The base class has to be named, because the fixture's own LookAt hides the inherited
        // one. This one takes the point to look at first and the place to stand second.
        TownPlayTest::LookAt(car.Owner().PointToWorld({aside, 0, 0.5f}), car.Owner().PointToWorld({4, 0.1f, 0.5f}));
        Play(0.5f);
        return HouseFurniturePortable::Moved()->Owner().Get<Velmora::Game::Placeable>()->CanPlace();
    };
    EXPECT_FALSE(canPlaceAt(0.3f));
    TakePicture("chair-in-car");
    Velmora::Rubbish(TrashType::Metal).Make(car.Owner().PointToWorld({2, 0.1f, 0.5f}));
    EXPECT_TRUE(canPlaceAt(2)) << "a can is pushed aside";
}

TEST_F(StorageTest, FurnitureCannotBePlacedInFlowersOrOnTheRoad) {
    constexpr int Armchair = 7;
    Scenes::FindObject("traffic")->SetActive(false);  // passers-by would be in the way, too
    const auto& plot = *HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(62);
    const auto& home = plot.Owner();
    plot.saleSign->Hide();
    HouseFurniturePortable::HandOut(Armchair);
    // Distances from the house along its z axis, each with the expected answer. Only the strip at
    // 1.6 is free, and the next test uses the same one as the pavement. The player stands 2
    // further out and looks back, for example at 3.6 for 1.6.
    for (const auto& [away, isFree] : {std::pair{0.8f, false}, {1.6f, true}, {2.7f, false}, {4.0f, false}}) {
        TownPlayTest::LookAt(home.PointToWorld({1, 0, away}), home.PointToWorld({1, 0.1f, away + 2}));
        Play(0.5f);
        TakePicture("armchair-outdoors-" + std::to_string(static_cast<int>(away * 10)));
        const auto& moved = HouseFurniturePortable::Moved()->Owner();
        EXPECT_EQ(moved.Get<Velmora::Game::Placeable>()->CanPlace(), isFree) << away;
        // Makes sure that the chair was really held at the distance in question, so that the
        // answer above belongs to that strip and not to one nearby.
        EXPECT_NEAR(home.PointToLocal(moved.Position()).z, away, 0.2f);
    }
}

TEST_F(StorageTest, FurnitureCanBePlacedOnThePavementDespitePassersBy) {
    const auto& plot = *HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(62);
    const auto& home = plot.Owner();
    plot.saleSign->Hide();
    // With the walking paths switched off, the one person moved onto the chair below is the
    // obstacle that the test is about.
    for (const auto& path : CityAiManager::Instance->peopleWalkPath) path->SetEnabled(false);
    HouseFurniturePortable::HandOut(Chair);
    TownPlayTest::LookAt(home.PointToWorld({1, 0, 1.6f}), home.PointToWorld({1, 0.1f, 3.6f}));
    Play(0.5f);
    const auto& chair = HouseFurniturePortable::Moved()->Owner();
    const auto people = PassersBy();
    (*std::ranges::find_if(people, &Engine::SceneObject::IsActive))->SetPosition(chair.Position());
    Play(0.1f);
    TakePicture("chair-and-passer-by");
    EXPECT_TRUE(chair.Get<Velmora::Game::Placeable>()->CanPlace());
}

TEST_F(StorageTest, PlayerCanReachFurnitureBehindALampPost) {
    const auto& lamp = Scenes::FindObject("street lamps")->Child(3);
    // Points on a line through the lamp's position, shifted by 0.13 to the side. The chair stands
    // at 0.8 and the player at -0.9, so the post is between them and the view passes close to its
    // middle.
    const auto behind = [&lamp](float away) { return lamp.Position() + Vec3(0.13f, 0, away); };
    auto& chair = GameSettings::Instance->houseFurnitureHolder.GetPrefab(Chair)->Make(behind(0.8f));
    chair.Get<Velmora::Game::Placeable>()->OnPlace();
    TownPlayTest::LookAt(behind(0.8f) + Vec3(0, 0.4f, 0), behind(-0.9f));
    TakePicture("chair-behind-lamp");
    EXPECT_TRUE(PlayUntil([this] { return IsShown("interact 2"); }, 3));
}

TEST_F(StorageTest, AFullShelfTakesNoMore) {
    auto& items = Profile().storageDataHolder.ItemsOf(0);
    // Fills the shelf to its limit of 12 with different pieces: i from 0 to 10 gives ids 1 to 11,
    // and i = 11 starts again at 1.
    for (int i = 0; i < 12; ++i) items.push_back(1 + i % 11);
    HouseFurniturePortable::HandOut(HayBale);
    GoToShelf();
    Press("interact");
    Frames(2);
    EXPECT_TRUE(Moves());
    EXPECT_EQ(Stored().size(), 12);
    // The refused bale is still in the hands and has to go, or the next press would try to store
    // it again instead of opening the list.
    HouseFurniturePortable::Moved()->TakeAway();
    Play(0.5f);
    LookAt(Scenes::FindFirst<StorageInteract>()->Owner(), 2.6f, 0.9f);
    TakePicture("storage-shelf");
    Press("interact");
    Play(0.5f);
    TakePicture("storage-full");
}

TEST_F(StorageTest, FurnitureCanBeLoadedIntoTheCarAndTakenOut) {
    Profile().BeginWith(100'000);
    const auto& model = CarSettings::Instance->carList.at(1);
    ASSERT_TRUE(CarStore::Instance->TryBuy(model));
    const auto& car = *CarStore::Instance->Find(model);
    HouseFurniturePortable::HandOut(Chair);
    car.spawnedCarObject->controller->Place({-10, -0.1f, -1.75f}, 90);
    LookAt(*car.spawnedCarObject->Owner().Find("boot"), -1.5f, 0);
    TakePicture("car-boot");
    // With the chair in the hands, the key offered for the thumb at the boot has to be the one
    // that loads it.
    EXPECT_EQ(Scenes::FindFirst<Velmora::ActionKeys>()->UnderThumb()->Owner().name, "interact");
    Press("interact");
    Frames(2);
    EXPECT_EQ(car.carStoragePrefabIndexList, std::vector{Chair});
    LookAt(car.spawnedCarObject->Owner(), 4.5f, 1.4f);
    TakePicture("car-loaded");
    LookAt(*car.spawnedCarObject->Owner().Find("boot"), -1.5f, 0);
    Press("interact");
    Play(0.3f);
    TakePicture("car-storage");
    Press("stored 1");
    Frames(2);
    EXPECT_TRUE(Moves());
    EXPECT_TRUE(car.carStoragePrefabIndexList.empty());
}

TEST_F(StorageTest, FurnitureCanBeLoadedAtTheRoofAndRearWindowToo) {
    Profile().BeginWith(100'000);
    for (const std::size_t index : {0, 1, 3}) {
        const auto& model = CarSettings::Instance->carList.at(index);
        ASSERT_TRUE(CarStore::Instance->TryBuy(model));
        const auto& data = *CarStore::Instance->Find(model);
        const auto& car = data.spawnedCarObject->Owner();
        data.spawnedCarObject->controller->Place({-10, -0.1f, -1.75f}, 90);
        // The car's origin is in its middle, so half its length backwards is the rear end. For a
        // car 4 long this gives -2, and the player stands 1.2 behind that, at -3.2.
        const float back = -data.spawnedCarObject->controller->size.z / 2;
        struct Look {
            Vec3 at, from;
        };
        // Counts the chairs in this car. It names the pictures 0 and 1 and is raised inside the
        // check, which therefore expects 1 chair after the roof and 2 after the rear window.
        std::size_t loaded = 0;
        for (const auto& [at, from] :
             {Look{{0, 1.45f, -0.5f}, {-1.7f, 0.15f, -0.5f}}, Look{{0, 1.25f, back}, {0.2f, 0.15f, back - 1.2f}}}) {
            HouseFurniturePortable::HandOut(Chair);
            TownPlayTest::LookAt(car.PointToWorld(at), car.PointToWorld(from));
            TakePicture("car-takes-" + model.model + std::to_string(loaded));
            Press("interact");
            Frames(2);
            EXPECT_EQ(data.carStoragePrefabIndexList.size(), ++loaded) << model.carName;
        }
        // Clears the spot for the next car, which is placed at the same coordinates.
        data.spawnedCarObject->controller->Place({-30, -0.1f, -1.75f}, 90);
    }
}

TEST_F(StorageTest, FurnitureCanBeUnloadedWhereItLiesOnTheCar) {
    // A car, given by its index in the settings, and the point in that car's own space where its
    // load is to be seen.
    struct Load {
        std::size_t model;
        Vec3 place;
    };
    Profile().BeginWith(100'000);
    for (const auto& [index, place] : {Load{1, {0, 1.7f, -0.29f}}, Load{3, {0, 1.25f, -1.3f}}}) {
        const auto& model = CarSettings::Instance->carList.at(index);
        ASSERT_TRUE(CarStore::Instance->TryBuy(model));
        const auto& car = CarStore::Instance->Find(model)->spawnedCarObject->Owner();
        // Puts the chair straight into the car's storage. The hands stay empty, so interact opens
        // the list instead of loading something.
        car.GetInChildren<CarStorageController>()->AddItemToCarStorage(Chair);
        TownPlayTest::LookAt(car.PointToWorld(place), car.PointToWorld({-1.7f, 0.15f, place.z}));
        TakePicture("load-" + model.model);
        Press("interact");
        Play(0.3f);
        EXPECT_TRUE(HWK_StorageUI::Instance->IsOpen()) << model.carName;
        // Closed for the next car, whose check would otherwise pass on the list left open here.
        HWK_StorageUI::Instance->Close();
    }
}

TEST_F(StorageTest, AdvertisedHousesAppearAsModelsOnTheTable) {
    auto& market = *HouseMarket::Instance;
    auto& boxes = *Scenes::FindFirst<HouseBoxSpawner>();
    ASSERT_TRUE(market.TryBuy(61, 0, false));
    ASSERT_TRUE(market.TryBuy(62, 0, false));
    // House 60 needs no purchase, as the player has it from the start. Each advertised house gets
    // a model of its own, and the models must not stand inside one another.
    for (const int houseNo : {60, 61, 62}) market.Advertise(*market.Find(houseNo), false, 900);
    Play(0.3f);
    const auto placeOf = [&](int houseNo) { return boxes.GetHouseBoxByHouseNo(houseNo)->Owner().Position(); };
    EXPECT_GT(glm::distance(placeOf(60), placeOf(61)), 0.4f);
    LookAt(boxes.GetHouseBoxByHouseNo(60)->Owner(), 1.2f, 0.2f);
    TakePicture("house-boxes");
    Press("interact 2");
    Play(0.5f);
    TakePicture("house-box-moved");
    // The model of house 60 is in the hands at this moment. Withdrawing the offer has to remove it
    // there too, and with it the prompt for placing it.
    market.Withdraw(*market.Find(60));
    Play(0.5f);
    EXPECT_FALSE(boxes.GetHouseBoxByHouseNo(60));
    EXPECT_FALSE(IsShown("Place")) << "it is gone from the hands, too";

    boxes.GetHouseBoxByHouseNo(62)->Owner().SetPosition({-15, 0, 4});
    SaveAndReturn();
    Play(1);
    const auto& loaded = *Scenes::FindFirst<HouseBoxSpawner>();
    // Three houses were advertised and one was withdrawn, so two models come back.
    EXPECT_EQ(Scenes::FindAll<HouseBoxControllerr>().size(), 2);
    EXPECT_LT(glm::distance(loaded.GetHouseBoxByHouseNo(62)->Owner().Position(), Vec3(-15, 0, 4)), 0.01f);
}

TEST_F(StorageTest, HouseModelsFromOlderSavesKeepTheirPlaces) {
    auto& boxes = *Scenes::FindFirst<HouseBoxSpawner>();
    auto& market = *HouseMarket::Instance;
    market.Advertise(*market.Find(60), false, 900);
    // One saved model: house number, position and rotation. The position is relative to the
    // spawner, as the check below shows by converting the box's place into the spawner's space.
    const Engine::ValueList saved{60, Vec3(1, 0, 0.2f), Engine::FromEuler({0, 90, 0})};
    boxes.LoadMembers(Engine::ValueList(1, Engine::ValueList(1, saved)));
    // The loaded members take effect with this event, so it has to come after LoadMembers and
    // before the box is examined.
    Trekmont::LevelEvents::onGameLoaded();
    const auto& box = boxes.GetHouseBoxByHouseNo(60)->Owner();
    EXPECT_LT(glm::distance(boxes.Owner().PointToLocal(box.Position()), Vec3(1, 0, 0.2f)), 0.01f);
    EXPECT_NEAR(Engine::Angle(boxes.Owner().Rotation(), box.Rotation()), 90, 0.1f);
}

TEST_F(StorageTest, FurnitureOnATableGoesWithTheTable) {
    constexpr int Plant = 3, Table = 6, DoubleBed = 10;
    constexpr Vec3 Top{0, 0.8f, 0};
    const auto& home = GoHome();
    const auto make = [](int id, Vec3 place) -> Engine::SceneObject& {
        return GameSettings::Instance->houseFurnitureHolder.GetPrefab(id)->Make(place);
    };
    const Vec3 floor = home.PointToWorld({0, 0.3f, -2.6f});
    auto& table = make(Table, floor);
    auto& plant = make(Plant, floor + Top);
    Frames(1);
    plant.Get<Velmora::Game::Placeable>()->OnPlace();
    EXPECT_EQ(plant.Get<HouseFurniturePortable>()->ConnectedTransform(), &table);
    auto& portable = *table.Get<PortableObject>();
    int placed = 0;
    // Counts how often the table reports that it was placed. Picking it up and releasing it
    // through PortableObject must do so exactly once and keep the plant tied to it.
    portable.onPlaced.Add(&portable, [&placed] { ++placed; });
    portable.ActiveDragObject();
    EXPECT_TRUE(Moves());
    portable.ReleaseObject();
    EXPECT_FALSE(Moves()) << "nor by the player any more";
    EXPECT_EQ(placed, 1);
    EXPECT_EQ(plant.Get<HouseFurniturePortable>()->ConnectedTransform(), &table);
    const auto& pieces = HouseMarket::Instance->Find(60)->houseFurnituresData;
    ASSERT_EQ(pieces.size(), 2);
    // The link is saved as the id of the supporting piece: the plant's entry names the table's
    // entry. The data belongs to house 60, the home in which both were made.
    EXPECT_EQ(pieces[1].connedtedFurnitureItemSaveID, pieces[0].SaveID);
    table.Get<Velmora::Game::Placeable>()->StartMove(true);
    // While the table is carried, the plant is its child in the scene. One press at the shelf
    // therefore stores both, the table first.
    EXPECT_EQ(plant.Parent(), &table);
    GoToShelf();
    Press("interact");
    Frames(2);
    EXPECT_EQ(Stored(), (std::vector{Table, Plant}));

    HouseFurniturePortable::HandOut(Table);
    make(Plant, floor).SetParent(&HouseFurniturePortable::Moved()->Owner());
    Scenes::FindFirst<FurnitureStore_SellPoint>()->OnInteract(*Player::LocalPlayer());
    // The buyer pays half of each price, rounded down piece by piece: 5000 + 80 + 47 = 5127. The
    // plant is paid for although only the table is in the hands.
    EXPECT_EQ(Money(), 5000 + 160 / 2 + 95 / 2);
    Frames(1);
    EXPECT_EQ(Standing(), std::vector<int>{});

    auto& bed = make(DoubleBed, floor);
    // The first collider that must touch a suitable surface before the piece may stand. For the
    // bed the floor will do; raised to the height of a table top, it finds none.
    const auto& foot = *bed.Get<Velmora::Game::Placeable>()->requiredColliderEnter.front();
    EXPECT_TRUE(foot.HasTrigger());
    bed.SetPosition(floor + Top);
    EXPECT_FALSE(foot.HasTrigger()) << "nobody sleeps on a table";

    bed.SetPosition(floor);
    auto& pot = make(Plant, floor + Vec3(0, 0.5f, 0));
    const auto& below = *pot.Get<Velmora::Game::Placeable>()->requiredColliderEnter.front();
    EXPECT_FALSE(below.HasTrigger()) << "nor does a plant";
    // Takes the bed out of the way so that a table can stand on the same spot. The plant, refused
    // on the bed, is accepted there.
    bed.SetActive(false);
    make(Table, floor);
    pot.SetPosition(floor + Top);
    EXPECT_TRUE(below.HasTrigger());
}

TEST_F(StorageTest, SavingWithFurnitureInHandNeitherLosesNorDuplicatesIt) {
    Profile().storageDataHolder.ItemsOf(0) = {Chair, HayBale};
    GoToShelf();
    Press("interact");
    Play(0.3f);
    Press("stored 1");
    Play(0.3f);
    // Saved while the chair is in the hands and no longer on the shelf. It has to come back as a
    // standing piece, once, with the bale still stored and the hands empty.
    SaveAndReturn();
    Play(3);
    EXPECT_EQ(Standing(), std::vector{Chair});
    EXPECT_EQ(Stored(), std::vector{HayBale});
    EXPECT_FALSE(Moves());
}

TEST_F(StorageTest, RefusalMessageDoesNotCoverTheNextPrompt) {
    Engine::Input::FeedMouseMove({1, 0});
    ASSERT_TRUE(PlayUntil([] { return Engine::Input::IsMouseCaptured(); }, 1));
    const auto lookAt = [this](const Engine::SceneObject& object, float height, float from) {
        TownPlayTest::LookAt(object.Position() + Vec3(0, height, 0), object.Position() + Vec3(from, 0.05f, -1.7f));
    };
    lookAt(Scenes::FindFirst<FurnitureStore_SellPoint>()->Owner(), 0.6f, -1);
    // The hands are empty, so the buyer refuses. The player turns to the next person straight
    // away, while the refusal can still be read.
    Tap(Engine::KeyCode::E);
    lookAt(Scenes::FindFirst<FurnitureStoreGirl>()->Owner(), 1.4f, 1);
    TakePicture("refusal-and-prompt");
    const auto& refusal = *Velmora::UI::RefusalLine::Instance;
    // Both texts must be visible at the same time, or comparing their places would prove nothing.
    ASSERT_EQ(refusal.group->alpha, 1);
    const auto* prompt = Scenes::FindFirst<Trekmont::UISystem::GenericInteractionUI>()->m_Bubble.Get();
    ASSERT_TRUE(prompt->Owner().IsActive());
    // The y axis points up: the lower edge of the refusal has to be above the upper edge of the
    // prompt.
    EXPECT_GT(refusal.Owner().Get<Engine::Rect>()->LayoutArea().min.y, prompt->LayoutArea().max.y);
}

TEST_F(StorageTest, FarmGoodsCanBeBoughtAndSoldToTheFurnitureStore) {
    LookAt(*Scenes::FindObject("farm stall"), 7, 1.2f);
    TakePicture("farm-stall");
    LookAt(*Scenes::FindObject("farm stall"), 2.2f, 0.9f);
    Press("interact");
    Play(0.5f);
    TakePicture("farm-store");
    Press("Feed");
    Frames(2);
    TakePicture("farm-store-feed");
    Press("buy");
    Frames(2);
    EXPECT_EQ(Money(), 5000 - 15) << "the cheapest comes first";
    Press("seen");
    Press("back from farm store");
    // Gives the bale time to appear and drop, so that the height check sees it at rest on the
    // ground.
    Play(2);
    ASSERT_EQ(Standing(), std::vector{HayBale});
    auto& bale = Scenes::FindFirst<HouseFurniturePortable>()->Owner();
    EXPECT_LT(bale.Position().y, 0.5f) << "it has fallen to the ground";
    LookAt(bale, 1.5f, 0.3f);
    TakePicture("farm-goods");
    Press("interact 2");
    Frames(2);
    EXPECT_TRUE(Moves());

    StandBefore(Scenes::FindFirst<FurnitureStore_SellPoint>()->Owner(), 1.4f);
    TakePicture("furniture-buyer");
    Press("interact");
    Frames(2);
    // The furniture buyer takes farm goods as well, at half price rounded down: 15 / 2 is 7, which
    // leaves 4992.
    EXPECT_EQ(Money(), 5000 - 15 + 7);
    EXPECT_EQ(Standing(), std::vector<int>{});
    EXPECT_FALSE(Moves());
}

}  // namespace
}  // namespace Hollwick
