/*
 * Plays the motel business from its purchase to its invoices, partly as the player would, by
 * walking, pressing and waiting, and partly by writing the stored data directly. Both ways meet in
 * MotelManager::Instance: Data() holds what is stored, modelSuiteList holds the rooms in the
 * scene, and entry 0 of motelRooms belongs to entry 0 of that list. Where a test adds rooms by
 * hand, it calls RefreshMotels before it takes one from the scene. Menus get a few frames after a
 * press before the next state is checked.
 */
#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/animation/Animator.h"
#include "engine/navigation/NavAgent.h"
#include "engine/storage/ValueCodec.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Devices/WindowDevice.h"
#include "legacy/Game/Hotel/Customer.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/MotelRoomBuilding.h"
#include "legacy/Game/Hotel/MotelTrash.h"
#include "legacy/Game/Hotel/PurhasableSaleSign.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/Game/Hotel/SecurityAndReception.h"
#include "legacy/Game/Hotel/WorkersUI.h"
#include "legacy/Game/People/WifeControl.h"
#include "legacy/Game/Player/PlayerCharacter.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick::Motel {
namespace {

using Engine::Scenes;
using Trekmont::WorldManagement::WorldManager;

class MotelTest : public Velmora::TownPlayTest {
protected:
    static MotelData& Data() { return MotelManager::Instance->Data(); }
    // Buys the first sign that is switched on and stops there, so two calls in a row buy the motel
    // and then its first room. ASSERT_TRUE and FAIL need a void function and leave only this
    // helper: the calling test goes on after such a failure.
    void BuySign() {
        for (auto* sign : Scenes::FindAll<PurhasableSaleSign>()) {
            if (!sign->IsActiveAndEnabled()) continue;
            StandBefore(sign->Owner(), 1.2f);
            ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 3));
            const int before = Money();
            Press("interact");
            Frames(2);
            EXPECT_EQ(Money(), before) << "he is asked first";
            Press("yes");
            Frames(2);
            return;
        }
        FAIL() << "nothing is for sale";
    }
};

// Follows one sum of money all the way: 20000 less 3500 for the motel is 16500, less 1200 for the
// room 15300, less 600 for the receptionist 14700, less 400 for an advert 14300, and 1100 from a
// guest makes 15400. Each sum builds on the one before, so a changed price moves every later one.
TEST_F(MotelTest, BoughtMotelGetsARoomStaffAndAPayingGuest) {
    Profile().BeginWith(20000);
    auto& desk = *MotelManager::Instance->Owner().GetInChildren<WindowDevice>();
    desk.OnInteract(*Trekmont::Player::LocalPlayer());
    EXPECT_FALSE(desk.IsOpen()) << "it isn't his yet";
    auto& door = *MotelManager::Instance->officeDoor;
    EXPECT_TRUE(door.IsLocked());
    BuySign();
    EXPECT_EQ(Money(), 16500);
    EXPECT_TRUE(Data().motelPurchased);
    EXPECT_FALSE(door.IsLocked());
    BuySign();
    EXPECT_EQ(Money(), 15300);
    ASSERT_TRUE(Data().buildingNewMotelRoom);
    // Written by hand to skip the wait: 0.35 leaves the site unfinished for the picture, and 0.001
    // further down lets the building end.
    Data().buildTimer = 0.35f;
    Frames(2);
    const auto& site = MotelManager::Instance->motelRoomBuilding->Owner();
    LookAt(site.PointToWorld({0, 2, 0}), site.PointToWorld({0, 0.1f, 8}));
    TakePicture("motel-site");
    Data().buildTimer = 0.001f;
    ASSERT_TRUE(PlayUntil([] { return Data().motelRooms.size() == 1; }, 5));

    door.OnInteract(*Trekmont::Player::LocalPlayer());
    Play(1);
    SitDownAt<WindowDevice>(&MotelManager::Instance->Owner());
    TakePicture("motel-rooms");
    Press("Staff");
    Frames(2);
    TakePicture("motel-staff");
    for (int tap = 0; tap < 2; ++tap) Press("choose");  // the receptionist
    EXPECT_EQ(Money(), 14700);
    EXPECT_TRUE(Data().workersData.reception.purchased) << "a second tap doesn't dismiss him";
    Frames(2);
    TakePicture("motel-hired");
    Press("Adverts");
    Frames(2);
    TakePicture("motel-adverts");
    for (int i = 0; i < 3; ++i) Press("use");
    EXPECT_EQ(Money(), 14300) << "one advert at a time in each place";
    Frames(2);
    TakePicture("motel-advert-runs");
    Press("leave");

    // A guest's payment gathers in totalIncomePrice and reaches the player only through "take
    // money" at the end. 1100 is the price of a clean room.
    ASSERT_TRUE(PlayUntil([] { return Data().totalIncomePrice > 0; }, 120));
    EXPECT_EQ(Data().totalIncomePrice, 1100);
    EXPECT_TRUE(Data().motelRooms[0].hasCustomer);
    auto& guest = *Scenes::FindFirst<Customer>();
    EXPECT_TRUE(PlayUntil(
        [&] {
            return glm::distance(guest.Owner().Position(),
                                 MotelManager::Instance->modelSuiteList[0]->Owner().Position()) < 4;
        },
        60));
    StandBefore(MotelManager::Instance->modelSuiteList[0]->Owner(), 6);
    TakePicture("motel-guest");

    Data().motelRooms[0].dirtyValue = 0.5f;
    WorldManager::ShopOpens();
    EXPECT_FALSE(Data().motelRooms[0].hasCustomer) << "guests leave in the morning";
    // Read again after the morning instead of being taken as 0.5, because the expected rubbish
    // follows from it. A dirt of 1 makes twelve pieces, so 0.5 would make 6, and each piece picked
    // up takes a twelfth away.
    const auto dirt = Data().motelRooms[0].dirtyValue;
    const auto rubbish = Scenes::FindAll<MotelTrash>();
    EXPECT_EQ(rubbish.size(), std::lround(dirt * 12));
    rubbish.front()->OnInteract(*Trekmont::Player::LocalPlayer());
    EXPECT_NEAR(Data().motelRooms[0].dirtyValue, dirt - 1 / 12.0f, 0.001f);

    SitDownAt<WindowDevice>(&MotelManager::Instance->Owner());
    Press("Income");
    Frames(2);
    TakePicture("motel-income");
    Press("take money");
    EXPECT_EQ(Money(), 15400);
    EXPECT_EQ(Data().totalIncomePrice, 0);
}

TEST_F(MotelTest, PlayerOnTheBuildingSiteIsInTheSamePlaceAfterLoading) {
    Data().motelPurchased = true;
    MotelManager::Instance->PurchaseNewMotelRoom();
    const auto here = [] { return Trekmont::Player::LocalPlayer()->Owner().Position(); };
    // Both places are in the site's own space, 3 in front of its origin and 2 behind it. Site and
    // player are looked up again in each pass, as SaveAndReturn loads the game in between.
    for (const Engine::Vec3 place : {Engine::Vec3(0.3f, 0.05f, 3), Engine::Vec3(-0.5f, 0.05f, -2)}) {
        const auto& site = MotelManager::Instance->motelRoomBuilding->Owner();
        Trekmont::Player::LocalPlayer()->characterMotor->Teleport(site.PointToWorld(place));
        Play(0.5f);
        const auto before = here();
        SaveAndReturn();
        Play(0.5f);
        EXPECT_TRUE(Data().buildingNewMotelRoom);
        EXPECT_LT(glm::distance(here(), before), 0.1f) << place.z;
    }
}

TEST_F(MotelTest, LockedOfficeDoorOpensFromInsideOnly) {
    auto& door = *MotelManager::Instance->officeDoor;
    auto& player = *Trekmont::Player::LocalPlayer();
    ASSERT_TRUE(door.IsLocked());
    door.OnInteract(player);
    Play(1);
    EXPECT_FALSE(door.IsOpen());
    // Negative z is the inner side of the door. Teleport gets him there past the shut door, and he
    // comes to rest before he tries it.
    player.characterMotor->Teleport(door.Owner().PointToWorld({-0.8f, 0.1f, -0.7f}));
    Play(0.3f);
    door.OnInteract(player);
    Play(1);
    EXPECT_TRUE(door.IsOpen());
}

TEST_F(MotelTest, HiredWorkersTakeTheirPlacesInTheOffice) {
    Data().motelPurchased = true;
    MotelManager::Instance->RefreshMotels();
    auto& door = *MotelManager::Instance->officeDoor;
    const auto& office = *door.Owner().Parent();
    // Counts workers by their place in the office's own space: (0.5, 0.1, -2) counts, (0.5, 0.1,
    // -1) is too far forward. The scene is searched on each call, so somebody hired later is found
    // too.
    const auto atWork = [&office] {
        return std::ranges::count_if(Scenes::FindAll<SecurityAndReception>(), [&office](const auto* worker) {
            const auto place = office.PointToLocal(worker->Owner().Position());
            return std::abs(place.x) < 1.5f && place.y > 0.05f && place.z < -1.5f;
        });
    };
    WorkersUI::OnWorkerHire(WorkerType::Cleaner);
    EXPECT_TRUE(PlayUntil([&door] { return door.IsOpen(); }, 30)) << "nobody walks through glass";
    EXPECT_TRUE(PlayUntil([&] { return atWork() == 1 && !door.IsOpen(); }, 30));

    door.OnInteract(*Trekmont::Player::LocalPlayer());
    Play(1);
    SitDownAt<WindowDevice>(&MotelManager::Instance->Owner());
    WorkersUI::OnWorkerHire(WorkerType::Reception);
    EXPECT_TRUE(PlayUntil([&] { return atWork() == 2; }, 30));
    // This time the player opened the door himself. The extra second is there so that a door
    // closing behind the worker would be noticed.
    Play(1);
    EXPECT_TRUE(door.IsOpen()) << "not shut in the player's face";
    Press("leave");

    // Raises the load event alone, without saving or loading. Two frames are too few to walk
    // anywhere, so the workers must be put straight into their places.
    Trekmont::LevelManager::onGameLoaded();
    Frames(2);
    EXPECT_EQ(atWork(), 2) << "at once after a load";
    LookAt(office.PointToWorld({0, 1, -1.5f}), office.PointToWorld({0.2f, 0.1f, 1.5f}));
    TakePicture("motel-office");
}

TEST_F(MotelTest, DismissalsAndPointlessAdvertsNeedConfirmation) {
    Profile().BeginWith(1000);
    Data().motelPurchased = true;
    Data().workersData.cleaner.purchased = true;
    MotelManager::Instance->RefreshMotels();
    MotelManager::Instance->officeDoor->OnInteract(*Trekmont::Player::LocalPlayer());
    Play(1);
    SitDownAt<WindowDevice>(&MotelManager::Instance->Owner());
    const auto answer = [this](const char* tab, const char* button, const char* word) {
        Press(tab);
        Frames(2);
        Press(button);
        Frames(2);
        TakePicture(std::string("motel-asks-") + button);
        Press(word);
        Frames(2);
    };
    answer("Staff", "dismiss", "no");
    EXPECT_TRUE(Data().workersData.cleaner.purchased);
    answer("Staff", "dismiss", "yes");
    EXPECT_FALSE(Data().workersData.cleaner.purchased);
    // The motel has no rooms here, which makes an advert pointless. Agreeing all the same costs
    // the usual 400.
    answer("Adverts", "use", "no");
    EXPECT_EQ(Money(), 1000) << "no guest could come";
    answer("Adverts", "use", "yes");
    EXPECT_EQ(Money(), 600);
}

TEST_F(MotelTest, PlayerEntersRoomsAndGuestsSitSleepAndLeave) {
    Data().motelPurchased = true;
    // The unlock level matches the number of rooms. Room numbers start at 1 and the lists at 0, so
    // room 1 is modelSuiteList[0].
    Data().motelUnlockLevel = 2;
    for (const int number : {1, 2}) Data().motelRooms.emplace_back().motelNo = number;
    Data().motelRooms[0].dirtyValue = 0.5f;
    MotelManager::Instance->RefreshMotels();
    auto& room = *MotelManager::Instance->modelSuiteList[0];
    room.GenerateTrash();
    Play(1);
    LookAt(room.Owner().PointToWorld({1.8f, 1.5f, 0}), room.Owner().PointToWorld({7, 0.1f, 8}));
    TakePicture("motel-row");

    const auto& door = room.door->Owner();
    LookAt(door.PointToWorld({-0.4f, 1.1f, 0}), door.PointToWorld({-0.4f, 0.1f, 1.3f}));
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 3));
    Press("interact");
    Play(1);
    EXPECT_TRUE(room.door->IsOpen());
    TakePicture("motel-door");
    EXPECT_FALSE(IsShown("dirt"));
    LookAt(room.Owner().PointToWorld({-0.5f, 0.5f, -4}), room.Owner().PointToWorld({1.2f, 0.1f, -0.6f}));
    Frames(2);
    EXPECT_TRUE(IsShown("dirt"));
    TakePicture("motel-inside");
    LookAt(room.Owner().PointToWorld({-0.6f, 0.9f, 0}), room.Owner().PointToWorld({1.1f, 0.1f, -3.8f}));
    TakePicture("motel-inside-front");

    room.CheckIn(3, room.Owner().PointToWorld({-1, 0, 4}));
    auto& guest = *room.CurrentCustomer();
    const auto isAt = [&guest](const Engine::SceneObject& place) {
        return glm::distance(guest.Owner().Position(), place.Position()) < 0.05f;
    };
    guest.GoToNewPoint(CustomerWalkStatus::Sit);
    EXPECT_TRUE(PlayUntil([&] { return isAt(*room.customerSitDownPoint); }, 30));
    TakePicture("motel-guest-sits");
    LookAt(room.Owner().PointToWorld({-0.5f, 0.5f, -4}), room.Owner().PointToWorld({1.2f, 0.1f, -0.6f}));
    guest.GoToNewPoint(CustomerWalkStatus::Bed);
    EXPECT_TRUE(PlayUntil([&] { return isAt(*room.customerSleepPoint); }, 30));
    EXPECT_EQ(guest.Owner().Get<Engine::Animator>()->State(), "Bed");
    TakePicture("motel-guest-sleeps");
    // A Ref turns false once its object is gone, so it can still be asked then; the plain
    // reference guest can't.
    const Engine::Ref<Customer> left = guest;
    WorldManager::ShopOpens();
    EXPECT_TRUE(PlayUntil([&] { return !left; }, 120, 0.033f)) << "he finds his way out";
}

TEST_F(MotelTest, CompanionWaitsOutsideAndIsNotCaughtInTheDoor) {
    Data().motelPurchased = true;
    Data().motelUnlockLevel = 1;
    Data().motelRooms.emplace_back().motelNo = 1;
    MotelManager::Instance->RefreshMotels();
    PlayerCharacter::Instance->ChooseWife(1);
    GoHome();
    Scenes::FindFirst<WifeControl>()->ComeAlong();
    auto& room = *MotelManager::Instance->modelSuiteList[0];
    const auto at = [&room](float x, float z) { return room.Owner().PointToWorld({x, 0.1f, z}); };
    auto& door = *room.door;
    door.SetOpen(true, -room.Owner().Forward());
    LookAt(at(1.06f, 0), at(1.06f, 3));
    Play(2);
    auto& companion = WifeControl::Along->Owner();
    // In the room's own space the door is near z 0 and the inside has negative z. The player
    // stands at 3 first and at -3.5 later, and she must stay outside both times.
    const auto isOutside = [&] { return room.Owner().PointToLocal(companion.Position()).z > 0.5f; };
    EXPECT_TRUE(isOutside());
    LookAt(at(1.06f, 0), at(0.6f, -3.5f));
    Play(4);
    EXPECT_TRUE(isOutside());

    const auto put = [&](Engine::Vec3 place) {
        companion.SetPosition(place);
        companion.Get<Engine::NavAgent>()->Warp(place);
        Frames(2);
    };
    put(at(1.06f, -0.05f));
    door.SetOpen(false, {});
    Play(1.5f);
    EXPECT_TRUE(door.IsOpen());
    // Nobody asks the door to close a second time: the request made while she stood in the doorway
    // must be carried out once she is clear.
    put(at(1.06f, 1.6f));
    Play(1.5f);
    EXPECT_FALSE(door.IsOpen());
}

TEST_F(MotelTest, DoorLeftOpenBlocksNobodyAfterALoad) {
    Data().motelPurchased = true;
    Data().motelUnlockLevel = 1;
    Data().motelRooms.emplace_back().motelNo = 1;
    MotelManager::Instance->RefreshMotels();
    Play(0.5f);
    // Looks the room up on each call, because SaveAndReturn loads the scene again and a room kept
    // from before would be stale.
    const auto firstRoom = [] { return MotelManager::Instance->modelSuiteList[0]; };
    firstRoom()->door->SetOpen(true, firstRoom()->Owner().Forward());
    Play(1.5f);
    SaveAndReturn();
    ASSERT_TRUE(firstRoom()->door->IsOpen());
    const auto& leaf = firstRoom()->door->Owner();
    const Engine::Vec3 from = leaf.PointToWorld({-0.45f, 0.1f, 0.8f}), to = leaf.PointToWorld({-0.45f, 0.1f, -0.8f});
    // LookAt takes the target first, then the place to stand. He starts at z 0.8 and must get past
    // -0.4 within the second, so a door that blocks the way after loading stops him short.
    LookAt(to + Engine::Vec3(0, 1, 0), from);
    TakePicture("motel-door-loaded");
    Hold(Engine::KeyCode::W, 1);
    EXPECT_LT(leaf.PointToLocal(Trekmont::Player::LocalPlayer()->Owner().Position()).z, -0.4f);
}

TEST_F(MotelTest, ClosingDoorReopensInTheSameDirection) {
    auto& door = *MotelManager::Instance->officeDoor;
    const Engine::Vec3 out = MotelManager::Instance->Owner().Forward();
    for (const float first : {1.0f, -1.0f}) {
        for (const float next : {1.0f, -1.0f}) {
            const auto& leaf = *door.m_Leaves.front().m_Model;
            door.SetOpen(true, out * first);
            Play(2);
            const auto open = leaf.LocalRotation();
            door.SetOpen(false, out * first);
            Play(0.1f);
            door.SetOpen(true, out * next);
            // The door had only a tenth of a second to close, so it is still almost open and must
            // return to that side whichever direction is asked for. The whole swing is sampled,
            // not just its end: a leaf going over to the other side would pass its shut position,
            // 90 away if it opens by 90.
            for (int i = 0; i < 20; ++i) {
                Play(0.1f);
                ASSERT_LT(Engine::Angle(leaf.LocalRotation(), open), 60) << first << " " << next;
            }
            door.SetOpen(false, out);
            Play(3);
        }
    }
}

TEST_F(MotelTest, EveryFourthMorningThereIsAnInvoice) {
    Data().passedDayCountForInvoice = 0;
    Data().motelPurchased = true;
    Data().motelUnlockLevel = 1;
    Data().motelRooms.emplace_back().motelNo = 1;
    MotelManager::Instance->RefreshMotels();
    for (std::size_t day = 1; day <= 9; ++day) {
        // Whole-number division gives the expected count: 0 on days 1 to 3, 1 on days 4 to 7 and 2
        // on days 8 and 9.
        MotelManager::Instance->ShopsOpen();
        ASSERT_EQ(Data().invoices.size(), day / 4);
    }
    const int price = Data().invoices.front().invoicePrice, before = Money();
    EXPECT_GE(price, 50);
    MotelManager::Instance->officeDoor->OnInteract(*Trekmont::Player::LocalPlayer());
    Play(1);
    SitDownAt<WindowDevice>(&MotelManager::Instance->Owner());
    Press("Income");
    Frames(2);
    Press("use");
    Press("use");
    EXPECT_EQ(Money(), before - price) << "a second tap doesn't pay the next one";
    EXPECT_EQ(Data().invoices.size(), 1u);
    Play(0.4f);
    TakePicture("motel-invoice-paid");
    // Leaving the tab and coming back makes the button pay again, this time for the second
    // invoice.
    Press("Rooms");
    Press("Income");
    Frames(2);
    Press("use");
    EXPECT_TRUE(Data().invoices.empty());
}

TEST_F(MotelTest, InvalidDirtValueInASaveCreatesNoTrash) {
    Data().motelRooms.emplace_back().motelNo = 1;
    // NaN is neither above nor below any limit, so a plain range check lets it through. It passes
    // through Encode and Decode here, the way a stored value would.
    Data().motelRooms[0].dirtyValue = std::numeric_limits<float>::quiet_NaN();
    const auto saved = Engine::ValueCodec::Encode(MotelManager::Instance->SaveMembers());
    MotelManager::Instance->LoadMembers(Engine::ValueCodec::Decode(saved)->As<Engine::ValueList>());
    MotelManager::Instance->RefreshMotels();
    MotelManager::Instance->modelSuiteList.front()->GenerateTrash();
    EXPECT_TRUE(Scenes::FindAll<MotelTrash>().empty());
}

TEST_F(MotelTest, RoomIsCleanAgainAfterAllTrashIsPickedUp) {
    Data().motelRooms.emplace_back().motelNo = 1;
    MotelManager::Instance->RefreshMotels();
    auto& room = *MotelManager::Instance->modelSuiteList.front();
    const float piece = 1 / 12.0f;
    for (int i = 0; i < 6; ++i) room.UpdateDirtyValue(piece);
    // Compared exactly, so six twelfths may leave no rounding error. After six steps back the room
    // must fetch its full price again.
    EXPECT_EQ(Data().motelRooms[0].dirtyValue, 0.5f);
    for (int i = 0; i < 6; ++i) room.UpdateDirtyValue(-piece);
    EXPECT_EQ(Room::CalculateDailyOriceOfTheRoom(Data().motelRooms[0].dirtyValue), 1100);

    // Twenty pieces add up to about 1.67. If the dirt kept that, picking up twelve would leave
    // 0.67 that no rubbish accounts for, so the value has to stop where the places run out.
    for (int i = 0; i < 20; ++i) room.UpdateDirtyValue(piece);  // the room has twelve places for rubbish
    room.GenerateTrash();
    for (auto* trash : Scenes::FindAll<MotelTrash>()) trash->OnInteract(*Trekmont::Player::LocalPlayer());
    EXPECT_EQ(Data().motelRooms[0].dirtyValue, 0);
}

TEST_F(MotelTest, HiredCleanerTakesTheRubbishAway) {
    Data().motelPurchased = true;
    Data().motelUnlockLevel = 1;
    Data().motelRooms.emplace_back().motelNo = 1;
    MotelManager::Instance->RefreshMotels();
    auto& room = *MotelManager::Instance->modelSuiteList.front();
    room.UpdateDirtyValue(0.5f);
    room.GenerateTrash();
    EXPECT_EQ(Scenes::FindAll<MotelTrash>().size(), 6u);
    MotelManager::Instance->officeDoor->OnInteract(*Trekmont::Player::LocalPlayer());
    Play(1);
    SitDownAt<WindowDevice>(&MotelManager::Instance->Owner());
    Press("Staff");
    // Leaves the cleaner alone in the list, so "choose" can't hire anybody else. OnChanged makes
    // the menu follow the shortened list.
    std::erase_if(Scenes::FindFirst<WorkersUI>()->workers,
                  [](const auto& worker) { return worker.type != WorkerType::Cleaner; });
    MotelManager::Instance->OnChanged();
    Frames(2);
    Press("choose");
    Frames(2);
    for (auto* trash : Scenes::FindAll<MotelTrash>()) trash->OnInteract(*Trekmont::Player::LocalPlayer());
    EXPECT_EQ(Room::CalculateDailyOriceOfTheRoom(Data().motelRooms[0].dirtyValue), 1100);
    EXPECT_TRUE(Scenes::FindAll<MotelTrash>().empty());
}

}  // namespace
}  // namespace Hollwick::Motel
