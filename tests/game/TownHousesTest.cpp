/*
 * Plays the town's housing trade: buying, letting, eviction, customers, doors, letterboxes,
 * photos, saving and loading. The fixture loads the town with a fixed random seed and offers
 * helpers that act as the player does: walk up to somebody, give an answer found by its text key,
 * type a sum, end the talk, sleep until morning. Many tests first set up the market, the day or a
 * person's character directly, so that chance doesn't decide, and then play only the part in
 * question. They share the game's own objects: the market holds the player's houses, the dialogue
 * its line, answers and variables, and the world manager the clock.
 */
#include <algorithm>
#include <limits>
#include <map>
#include <set>

#include "content/town/Houses.h"
#include "engine/core/Random.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/storage/ValueCodec.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "engine/text/Localisation.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Interaction/Interactable.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/SaveSystem/GameData.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/GenericInteractionUI.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/Player.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/Computer/MailManager.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/House/HouseDoorHelper.h"
#include "legacy/Game/House/HouseMailbox.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/HousePhoto.h"
#include "legacy/Game/House/PlayerHouseSellHouseInfoUI.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/House/SaleSign.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/NavigationMap/NavigationMap.h"
#include "legacy/Game/OfficeWorker/OfficeBooks.h"
#include "legacy/Game/OfficeWorker/RentCollector.h"
#include "legacy/Game/PaintBrush/HouseWalls.h"
#include "legacy/Game/People/Customer.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/People/HouseSeller.h"
#include "legacy/Game/People/Lawyer.h"
#include "legacy/Game/People/Tenant.h"
#include "legacy/Game/Player/PlayerStatsManager.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "store/Managers/PlayerDatabase.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"
#include "tests/game/SkipLessons.h"

namespace Hollwick {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Trekmont::Player;
using Trekmont::WorldManagement::WorldManager;
using Velmora::Game::PlayerDatabase;

class TownHousesTest : public Velmora::GamePlayTest {
protected:
    TownHousesTest() : GamePlayTest(true) {}
    // The seed comes before the town is loaded, so that random choices made while loading start
    // from the same point in each run. The cover and the lessons have to be gone before a test can
    // press anything.
    void SetUp() override {
        GamePlayTest::SetUp();
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
        Engine::Random::Seed(7);
        Load("Town");
        WaitForCover();
        Velmora::SkipLessons();
        Engine::Input::SetTouchScreen(false);
        Play(1);
    }
    static HouseMarket& Market() { return *HouseMarket::Instance; }
    // The spawn point is dereferenced unchecked, so the number has to be one of a house that has a
    // spawn point.
    static HouseOwnerSpawnPoint& Plot(int houseNo) {
        return *HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(houseNo);
    }
    static double Money() { return PlayerDatabase::Instance()->money; }
    static DialogueManager& Talk() { return *DialogueManager::Instance; }

    // Stands the player 1.15 in front of the person, turned towards him, and presses the prompt.
    // It returns only when a conversation is running; otherwise it throws.
    void TalkTo(const Engine::SceneObject& person) {
        const Vec3 place = person.Position() + person.Forward() * 1.15f + Vec3(0, 0.05f, 0);
        const auto way = Engine::ToEuler(Engine::LookRotation(person.Position() - place));
        const auto* partner = person.Get<Trekmont::Interactable>();
        // Both are needed: the prompt alone might belong to somebody else nearby, and pressing it
        // would start the wrong talk.
        const auto seesHim = [&] { return partner->HoverActive() && IsShown("interact"); };
        for (int attempt = 0; attempt < 20 && !seesHim(); ++attempt) {  // passers-by get between them, and push
            // Teleports again on each attempt, since he may have been pushed away from the place
            // meanwhile.
            Player::LocalPlayer()->characterMotor->Teleport(place);
            Player::LocalPlayer()->lookHandler->SetLook(way.y, 18);
            PlayUntil(seesHim, 1);
        }
        Press("interact");
        Play(0.6f);
        if (Talk().IsSpeaking()) return;
        TakePicture("town-silence");
        // An exception ends the whole test, while a failed ASSERT would leave only this helper and
        // let the test go on without a talk. The picture is taken first to show what stood in the
        // way.
        throw std::runtime_error(person.name + " says nothing");
    }
    /// Presses the answer with that text.
    void Say(const char* entry) {
        // The entry is a key. It is read in the current language and compared with the answers as
        // shown, so their order doesn't matter. Buttons count from 1: the answer at index 0 is
        // "answer 1".
        const auto text = Talk().Text(entry).Read();
        for (std::size_t i = 0; i < Talk().Responses().size(); ++i) {
            if (Talk().Responses()[i].formattedText.Read() != text) continue;
            Press("answer " + std::to_string(i + 1));
            Frames(2);
            return;
        }
        FAIL() << "nobody can answer: " << text << " to " << Talk().Line().Read();
    }
    // Press and release are both fed before the next frame. After three frames nothing of the
    // conversation may still hold the player, which the last line checks.
    void EndTalk() {
        Engine::Input::FeedKey(Engine::KeyCode::Escape, true);
        Engine::Input::FeedKey(Engine::KeyCode::Escape, false);
        Frames(3);
        EXPECT_FALSE(Trekmont::PlayerPauseHandler::Instance->StopPauseHandler());
    }
    // Needs a conversation that is waiting for a number, so an answer such as "Make an offer"
    // comes first. The text gets two frames to arrive before Return confirms it.
    void OfferSum(int sum) {
        Engine::Input::FeedText(std::to_string(sum));
        Frames(2);
        Tap(Engine::KeyCode::Return);
        Frames(2);
    }
    static constexpr float Coarse = 0.1f;  // seconds per frame, while the player only waits
    void NextDay() {
        // The day is remembered before the clock is moved, and the wait is for a higher count:
        // from day 4 it ends at day 5. The report is closed as well, so the caller can go on
        // playing at once.
        const int today = WorldManager::Instance->TotalDays();
        WorldManager::Instance->SetHour(23);
        const bool isMorning = PlayUntil([today] { return WorldManager::Instance->TotalDays() > today; }, 60, Coarse);
        ASSERT_TRUE(isMorning);
        ASSERT_TRUE(PlayUntil([this] { return IsShown("good morning"); }, 5));
        Press("good morning");
        Play(1);
    }
    static const Engine::SceneObject& Letterbox(int houseNo) {
        for (const auto* box : Scenes::FindAll<HouseMailbox>())
            if (box->houseNo == houseNo) return box->Owner();
        throw std::runtime_error("no letterbox");
    }
    // Returns the first owner of the wanted kind whose price is below the player's money, so that
    // a purchase from him can't fail for lack of it. With true it looks for an owner who lets on
    // commission instead of selling.
    static HouseSeller& Seller(bool comission) {
        for (auto* seller : Scenes::FindAll<HouseSeller>())
            if (seller->IsComissionRent == comission && seller->housePrice < Money()) return *seller;
        throw std::runtime_error("nobody sells");
    }
};

TEST_F(TownHousesTest, PlayerBargainsForAHouseBuysItAndWalksIn) {
    auto& seller = Seller(false);
    const int houseNo = seller.houseNo;
    const double before = Money();
    TalkTo(seller.Owner());
    TakePicture("town-seller");
    Say("Make an offer");
    OfferSum(100);
    EXPECT_EQ(Talk().Line().Read(), Talk().Text("Too little").Read());
    Say("Offer more");
    TakePicture("town-offer");
    // Escape while a sum is being typed leads back to the answers and doesn't end the talk, so
    // "Offer more" can be chosen again.
    Tap(Engine::KeyCode::Escape);
    Frames(2);
    ASSERT_TRUE(Talk().IsSpeaking()) << "only a step back";
    Say("Offer more");
    // Makes a whole sum just above the lowest he accepts: 8,400.7 is cut to 8,400 and becomes
    // 8,401.
    const int price = static_cast<int>(seller.bargainAcceptPrice) + 1;
    OfferSum(price);
    EXPECT_EQ(Hollwick::PlayerHouseSellHouseInfoUI::Instance->sellPriceText->Text(), Engine::FormatDollars(price));
    Say("Sale take");
    EXPECT_DOUBLE_EQ(Money(), before - price);
    ASSERT_TRUE(Market().Find(houseNo));
    EndTalk();
    Play(1);
    TakePicture("town-bought");
    // Also a check: TalkTo throws if the letterbox of the new house doesn't answer.
    TalkTo(Letterbox(houseNo));
    EndTalk();
    EXPECT_TRUE(Plot(houseNo).saleSign->Owner().ActiveSelf()) << "sold";
    // Fires the morning's event directly instead of playing through a night. The sign that says
    // "sold" has to go with it.
    WorldManager::ShopOpens();
    EXPECT_FALSE(Plot(houseNo).saleSign->Owner().ActiveSelf()) << "everybody knows by now";

    const auto& plot = Plot(houseNo).Owner();
    Scenes::FindObject("traffic")->SetActive(false);  // or people would push him against the frame
    // In a plot's own coordinates the door is at x -1.35, the street at positive z and the rooms
    // at negative z. Turning by 180 makes him face the house; the tests below use the same places.
    Player::LocalPlayer()->characterMotor->Teleport(plot.PointToWorld({-1.35f, 0.05f, 1.6f}));
    Player::LocalPlayer()->lookHandler->SetLook(plot.Euler().y + 180, 5);
    Play(0.5f);
    Press("interact");
    Play(1);
    Hold(Engine::KeyCode::W, 2);
    EXPECT_LT(plot.PointToLocal(Player::LocalPlayer()->Owner().Position()).z, -1) << "inside";
    TakePicture("town-inside");
    // Sells the house while he stands in it. The door must stay open for as long as he is inside,
    // and be closed once he is 12 away.
    Market().Sell(*Market().Find(houseNo), 1000);
    const auto& door = *plot.Get<HouseDoorHelper>();
    EXPECT_TRUE(door.IsOpen()) << "nobody is locked in";
    Player::LocalPlayer()->characterMotor->Teleport(plot.PointToWorld({-1.35f, 0.05f, 12}));
    Play(0.5f);
    EXPECT_FALSE(door.IsOpen());
}

TEST_F(TownHousesTest, OwnerWhoSellsAfterClosingTimeLeavesTheTown) {
    // A Ref turns false when its object is destroyed, which is how isGone notices that the owner
    // has left the scene.
    const Engine::Ref<HouseSeller> seller = Seller(false);
    const Vec3 door = Plot(seller->houseNo).doorway->Position();
    TalkTo(seller->Owner());
    Say("Make an offer");
    // Closing time falls between the first answer and the offer, so the sale is completed after
    // it.
    WorldManager::Instance->SetHour(20);  // the clock runs on during a conversation
    Frames(2);
    OfferSum(static_cast<int>(seller->bargainAcceptPrice) + 1);
    Say("Sale take");
    EndTalk();
    EXPECT_EQ(PlayerStatsManager::Instance->success_bargain_count, 1);
    float toDoor = 0;
    const auto isGone = [&] {
        // Keeps the last distance seen, as he can't be asked for it once he is gone. It starts at
        // 0, so the check for more than 5 can't pass by accident.
        if (seller) toDoor = glm::distance(seller->Owner().Position(), door);
        return !seller;
    };
    EXPECT_TRUE(PlayUntil(isGone, 120, Coarse));
    EXPECT_GT(toDoor, 5) << "he doesn't live there any more";
}

TEST_F(TownHousesTest, OwnerWhoInterruptsAnotherCanStillSellHisHouse) {
    // Enough money for either house, so only the choice of the seller decides the result.
    PlayerDatabase::Instance()->BeginWith(1'000'000);
    const auto sellers = Scenes::FindAll<HouseSeller>();
    // Both owners speak to him with no frame in between. The second takes over the conversation,
    // so the answer has to buy his house and not the first one's.
    for (auto* seller : {sellers.at(0), sellers.at(1)}) seller->OnInteract(*Player::LocalPlayer());
    Frames(2);
    Say(sellers[1]->IsComissionRent ? "Comission take" : "Sale take");
    EXPECT_TRUE(Market().Find(sellers[1]->houseNo));
    EXPECT_FALSE(Market().Find(sellers[0]->houseNo));
}

TEST_F(TownHousesTest, HouseDoorLeftOpenLooksOpenFromTheStreet) {
    const auto& plot = Plot(60).Owner();
    const auto& house = *plot.Get<HouseDoorHelper>();
    const auto standAt = [&](float away) {
        Player::LocalPlayer()->characterMotor->Teleport(plot.PointToWorld({-1.35f, 0.05f, away}));
        Play(0.5f);
    };
    // Open comes first and shut second, so the second round also shows that the open look is taken
    // back.
    for (const bool isLeftOpen : {true, false}) {
        standAt(1.6f);
        // The inner door is moved while he is near. From 8 away the helper, which speaks for the
        // house as a whole, has to report the same state.
        house.inside->GetInChildren<Trekmont::Door>()->SetOpen(isLeftOpen, -plot.Forward());
        Play(1);
        standAt(8);
        EXPECT_EQ(house.IsOpen(), isLeftOpen);
    }
}

TEST_F(TownHousesTest, NothingOutsideAHouseReachesIntoItsRooms) {
    constexpr float Half = Velmora::HousePlan::Wide / 2 - 0.12f;  // the stairs' rail ends inside the wall
    const auto all = Scenes::FindAll<Engine::MeshRenderer>();
    for (const auto* house : Scenes::FindAll<HouseDoorHelper>()) {
        // Height and depth come from the bounds of the first wall; the width is replaced by Half
        // to both sides of the house's middle, so that what only touches a side wall doesn't
        // count.
        auto room = house->inside->Get<HouseWalls>()->walls.front()->WorldBounds();
        room.min.x = house->Owner().Position().x - Half;
        room.max.x = house->Owner().Position().x + Half;
        // The bounds of a large mesh may cover a room that none of its surfaces enters. So each
        // triangle gets a box of its own, made from three corners in world space, and one overlap
        // is enough.
        const auto reachesIn = [&room](const Engine::MeshRenderer& thing) {
            const auto& mesh = *thing.mesh;
            for (std::size_t i = 0; i < mesh.indices.size(); i += 3) {
                const auto corner = [&](std::size_t which) {
                    return thing.Owner().PointToWorld(mesh.vertices[mesh.indices[i + which]].position);
                };
                Engine::Bounds triangle{corner(0), corner(0)};
                triangle.Include(corner(1));
                triangle.Include(corner(2));
                if (triangle.Overlaps(room)) return true;
            }
            return false;
        };
        for (const auto* thing : all) {
            // Leaves out what has no mesh, what belongs to the house itself and what is nowhere
            // near. Only the remaining things go through the slow test of their triangles.
            if (!thing->mesh || thing->Owner().IsBelow(house->Owner()) || !thing->WorldBounds().Overlaps(room))
                continue;
            EXPECT_FALSE(reachesIn(*thing)) << thing->mesh->name << " in house " << house->houseNo;
        }
    }
}

TEST_F(TownHousesTest, DoorLeftOpenDoesNotBlockThePavement) {
    const auto& plot = Plot(60).Owner();
    auto& player = *Player::LocalPlayer();
    // Without passers-by, only the door can stop him or push him aside.
    Scenes::FindObject("traffic")->SetActive(false);
    player.characterMotor->Teleport(plot.PointToWorld({-2.3f, 0.05f, 0.8f}));
    player.lookHandler->SetLook(plot.Euler().y + 90, 15);
    Play(0.5f);
    auto& door = *plot.Get<HouseDoorHelper>()->inside->GetInChildren<Trekmont::Door>();
    // Opens towards the street, across the way he is about to walk, where he stands beside it and
    // looks along the front of the house.
    door.SetOpen(true, plot.Forward());
    Play(1.5f);
    EXPECT_TRUE(door.HoverActive()) << "it can still be shut";
    Hold(Engine::KeyCode::W, 1.5f);
    // From -2.3 to beyond 0.3 he has to walk at least 2.6, which takes him past the door at -1.35.
    EXPECT_GT(plot.PointToLocal(player.Owner().Position()).x, 0.3f);
}

TEST_F(TownHousesTest, CustomerDoesNotLookLikeANeighbourAlreadyThere) {
    const auto& people = GameSettings::Instance->tabkablePeoplePrefabs;
    auto& spawner = *CustomerSpawner::Instance();
    // House and price are given to the spawner directly, so a customer can be made at once,
    // without an advertisement or a wait.
    spawner.selectedHouse = Market().Find(60);
    spawner.selectedHouse->onSalePrice = 1;
    auto& neighbour = people.front()->Make(Plot(60).Owner().PointToWorld({4, 0, 1}));  // otherwise the first to come
    spawner.SpawnCustomers();
    EXPECT_NE(Scenes::FindFirst<Customer>()->Owner().Get<HousePeopleController>()->characterIndex,
              neighbour.Get<HousePeopleController>()->characterIndex);
}

TEST_F(TownHousesTest, CustomerForAHouseIsNeitherItsFormerOwnerNorATenant) {
    constexpr int TenantIndex = 5;
    const int let = Seller(false).houseNo;
    // A price of 0 hands over the house without touching his money. Other tests use this too when
    // the purchase itself isn't their subject.
    ASSERT_TRUE(Market().TryBuy(let, 0, false));
    Market().Let(*Market().Find(let), 1000, 12, TenantIndex, TenantType::Normal);
    auto& spawner = *CustomerSpawner::Instance();
    spawner.selectedHouse = Market().Find(60);
    spawner.selectedHouse->onSalePrice = 1;
    // Makes as many customers as there are looks, one at a time, so a look that is wrongly allowed
    // has many chances to turn up.
    for (std::size_t i = 0; i < GameSettings::Instance->tabkablePeoplePrefabs.size(); ++i) {
        spawner.SpawnCustomers();
        auto& customer = Scenes::FindFirst<Customer>()->Owner();
        EXPECT_NE(customer.Get<HousePeopleController>()->characterIndex, spawner.selectedHouse->characterIndex);
        EXPECT_NE(customer.Get<HousePeopleController>()->characterIndex, TenantIndex);
        // The frame after Destroy removes him for good; otherwise FindFirst might return him again
        // in the next round.
        customer.Destroy();
        Frames(1);
    }
}

TEST_F(TownHousesTest, PartnerStepsAsideToLetThePlayerPass) {
    const auto& plot = Plot(60).Owner();
    auto& player = *Player::LocalPlayer();
    player.characterMotor->Teleport(plot.PointToWorld({-1.35f, 0.35f, -0.5f}));
    player.lookHandler->SetLook(plot.Euler().y + 180, 15);
    // Right in the player's way: he starts at -0.5, the partner stands at -1.2, and he has to get
    // beyond -1.8.
    const auto place = plot.PointToWorld({-1.35f, 0.3f, -1.2f});
    const auto& partner = GameSettings::Instance->wifeAvatarsListByWifeIndex.front().prefab->Make(place);
    Play(0.5f);
    Hold(Engine::KeyCode::W, 1.5f);
    EXPECT_LT(plot.PointToLocal(player.Owner().Position()).z, -1.8f);
    player.characterMotor->Teleport(plot.PointToWorld({1, 0.35f, -2.5f}));
    // The comparison is exact, so the partner has to return to the very place he left, once the
    // player is out of his way.
    EXPECT_TRUE(PlayUntil([&] { return partner.Position() == place; }, 3));
}

TEST_F(TownHousesTest, AHouseThatIsSoldOnTheDayItWasBoughtIsClosed) {
    const int houseNo = Seller(false).houseNo;
    const auto& door = *Plot(houseNo).Owner().Get<HouseDoorHelper>();
    EXPECT_TRUE(door.MayEnter()) << "its owner lets people in";
    ASSERT_TRUE(Market().TryBuy(houseNo, 0, false));
    // Bought and sold again on one day, with no night in between. The former owner, who let people
    // in before, must not count any longer.
    Market().Sell(*Market().Find(houseNo), 1000);
    EXPECT_FALSE(door.MayEnter());
}

TEST_F(TownHousesTest, PlayerWhoSavedInAHouseForSaleIsNotStuckAfterLoading) {
    const int houseNo = Seller(false).houseNo;
    // The house is looked up again by its number after SaveAndReturn, because objects from before
    // the loading can't be relied on.
    const auto returnTo = [&](float away) {
        Player::LocalPlayer()->characterMotor->Teleport(Plot(houseNo).Owner().PointToWorld({0, 0.05f, away}));
        Play(0.5f);
        SaveAndReturn();
        EXPECT_TRUE(Plot(houseNo).Owner().Get<HouseDoorHelper>()->IsOpen()) << away;
    };
    returnTo(1.6f);
    // The first round has the seller in his house and the second comes after he has gone home,
    // when the house would be shut. The player, 3 inside, has to find it open both times.
    for (const bool isClosed : {false, true}) {
        if (isClosed) WorldManager::ShopIsClosing();  // the seller goes home
        returnTo(-3);
        const Vec3 before = Player::LocalPlayer()->Owner().Position();
        EXPECT_NEAR(Plot(houseNo).Owner().PointToLocal(before).z, -3, 0.1f);
        // Standing at the saved place isn't enough; he must also be able to move, here more than
        // 0.3 to the side.
        Hold(Engine::KeyCode::A, 0.3f);
        EXPECT_GT(glm::distance(before, Player::LocalPlayer()->Owner().Position()), 0.3f);
    }
}

TEST_F(TownHousesTest, LodgerDoesNotLockThePlayerOutOfHisHome) {
    const int other = Seller(false).houseNo;
    ASSERT_TRUE(Market().TryBuy(other, 0, false));
    // Both houses get a lodger on the same terms. Only the home may still be entered, so the rule
    // has to look at which house it is and not only at the lease.
    for (const int houseNo : {Market().homeNo, other}) {
        Market().Let(*Market().Find(houseNo), 1000, 12, 1, TenantType::Normal);
        EXPECT_EQ(Plot(houseNo).Owner().Get<HouseDoorHelper>()->MayEnter(), houseNo == Market().homeNo);
    }
}

TEST_F(TownHousesTest, PlayerCanEnterHisHouseAsSoonAsTheTenantMovesOut) {
    const int houseNo = Seller(false).houseNo;
    ASSERT_TRUE(Market().TryBuy(houseNo, 0, false));
    const auto house = Market().Find(houseNo);
    Market().Let(*house, 1000, 12, 1, TenantType::Normal);
    Player::LocalPlayer()->characterMotor->Teleport(Plot(houseNo).Owner().PointToWorld({0, 0.05f, 1.6f}));
    Play(0.5f);
    const auto& door = *Plot(houseNo).Owner().Get<HouseDoorHelper>();
    EXPECT_FALSE(door.IsOpen());
    // No frame is played between this and the check, and he is already at the door, so the end of
    // the rent has to open it by itself.
    house->EndTheRent();
    EXPECT_TRUE(door.IsOpen());
}

TEST_F(TownHousesTest, NobodyStandsAtTwoDoors) {
    std::vector<int> owners;
    // Remembers what the owners look like, to give those looks to tenants of other houses below.
    // That makes duplicates on purpose; the list must hold at least eight entries.
    for (const auto& house : PurchasableHouseData::Instance->houses) owners.push_back(house->characterIndex);
    for (int houseNo = 61; houseNo <= 68; ++houseNo) {
        ASSERT_TRUE(Market().TryBuy(houseNo, 0, false));
        Market().Let(*Market().Find(houseNo), 1000, 12, owners.back(), TenantType::Normal);  // who has another house
        owners.pop_back();
    }
    // Tenants and owners take their places in the morning, so a whole night is played before they
    // are counted.
    NextDay();
    std::vector<int> people;
    for (const auto* person : Scenes::FindAll<HousePeopleController>())
        if (person->tenant || person->houseSeller) people.push_back(person->characterIndex);
    EXPECT_GT(people.size(), 16u);
    // A set drops repeats: looks 3, 5 and 5 leave two entries for three people, and the sizes
    // differ. The check before it makes sure that enough people are there for this to mean
    // something.
    EXPECT_EQ(std::set(people.begin(), people.end()).size(), people.size());
}

TEST_F(TownHousesTest, ATenantGoesInAtHisDoorInTheEvening) {
    const int houseNo = Seller(false).houseNo;
    ASSERT_TRUE(Market().TryBuy(houseNo, 0, false));
    Market().Let(*Market().Find(houseNo), 1000, 12, 1, TenantType::Normal);
    auto& plot = Plot(houseNo);
    plot.GenerateTenant();
    const Engine::Ref<Engine::SceneObject> tenant = plot.people;
    WorldManager::Instance->SetHour(20);
    // Starts far above the limit below, so the test passes only if he was really seen at the
    // doorway before he vanished.
    float toDoor = 10;
    const auto isGone = [&] {
        if (tenant) toDoor = glm::distance(tenant->Position(), plot.doorway->Position());
        return !tenant;
    };
    EXPECT_TRUE(PlayUntil(isGone, 20));
    EXPECT_LT(toDoor, 0.2f);
}

TEST_F(TownHousesTest, HousesDifferInDistanceToSchoolAndCity) {
    const auto& town = *PurchasableHouseData::Instance;
    // Only the order is tested, not the distances, so houses may be moved as long as 63 stays
    // nearer to both than the house it is compared with.
    EXPECT_GT(town.GetHouse(79)->houseInfo.distanceToSchool, town.GetHouse(63)->houseInfo.distanceToSchool);
    EXPECT_GT(town.GetHouse(60)->houseInfo.distanceToCity, town.GetHouse(63)->houseInfo.distanceToCity);
}

TEST_F(TownHousesTest, NobodyPaysMoreThanTheOwnerAsks) {
    const auto& seller = Seller(false);
    const double before = Money();
    const int price = static_cast<int>(seller.housePrice);
    TalkTo(seller.Owner());
    Say("Make an offer");
    // Offers more than is asked. For a house at 9,000 he names 9,100, and the sale still has to
    // cost 9,000.
    OfferSum(price + 100);
    EXPECT_EQ(Talk().Line().Read(), Talk().Text("Not a dollar less").Read());
    Say("Sale take");
    EXPECT_DOUBLE_EQ(Money(), before - price);
}

TEST_F(TownHousesTest, DoorThatCannotBeOpenedSaysWhyAndShowsNoButton) {
    const Trekmont::Interactable* door = nullptr;
    for (const auto* each : Scenes::FindAll<Trekmont::Door>())
        if (!each->hasFirstButton) door = each;
    ASSERT_TRUE(door) << "of the furniture store";
    Player::LocalPlayer()->characterMotor->Teleport(door->Owner().PointToWorld({-0.49f, 0.05f, 1.6f}));
    Player::LocalPlayer()->lookHandler->SetLook(door->Owner().Euler().y + 180, 0);
    EXPECT_TRUE(PlayUntil([&] { return door->HoverActive(); }, 3));
    Frames(2);
    // The prompt's button has to be missing while the panel is there, as the panel is what tells
    // him the reason.
    EXPECT_FALSE(IsShown("interact"));
    EXPECT_TRUE(Scenes::FindFirst<Trekmont::UISystem::GenericInteractionUI>()->m_Panel->ActiveSelf());
    TakePicture("town-shop-door");
}

TEST_F(TownHousesTest, MailboxDoesNotBlockTheViewAboveIt) {
    const auto& box = Scenes::FindAll<HouseMailbox>().front()->Owner();
    // The line runs from eye height in front of the box to a point 1.4 above its foot. It may meet
    // something else or nothing, but not the box.
    const Vec3 eye = box.PointToWorld({0, 1.7f, 0.9f}), above = box.PointToWorld({0, 1.4f, 0});
    const auto hit = Engine::Physics::Raycast(eye, Engine::Normalized(above - eye), 2);
    EXPECT_TRUE(!hit || hit->object != &box);
}

TEST_F(TownHousesTest, PlayerLetsAHouseAndTheLawyerEvictsTheTenant) {
    constexpr int Home = 60;
    const auto house = Market().Find(Home);
    ASSERT_TRUE(house);
    Player::LocalPlayer()->characterMotor->Teleport(Plot(Home).Owner().PointToWorld({0, 0.1f, -2.5f}));
    Player::LocalPlayer()->lookHandler->SetLook(Plot(Home).Owner().Euler().y + 150, 10);
    Play(0.5f);
    TakePicture("town-home");

    TalkTo(Scenes::FindAll<HouseMailbox>().front()->Owner());
    Say("Take in a lodger");
    TakePicture("town-let");
    // A little below what the house is worth, so that customers will come: 950 for a worth of
    // 1,000.
    OfferSum(static_cast<int>(house->evinKiraDegeri * 0.95f));
    EXPECT_EQ(Hollwick::PlayerHouseSellHouseInfoUI::Instance->priceWord->Text(), "Rent");
    EndTalk();
    const auto& mailbox = *Scenes::FindAll<HouseMailbox>().front();
    EXPECT_EQ(mailbox.InteractionText().Read(), "Take down the sign");
    EXPECT_LT(Engine::Angle(mailbox.Owner().Rotation(), mailbox.look->Rotation()), 1) << "or one would aim past it";
    Customer* first = nullptr;
    // A customer exists from the moment he sets out but can be spoken to only when he has arrived.
    // Hence two waits below: one for anybody, then one for somebody who answers.
    const auto hasCome = [&first] {
        for (auto* one : Scenes::FindAll<Customer>())
            if (one->InteractionEnabled()) first = one;
        return first != nullptr;
    };
    // Looks for a label with exactly this text, read in the current language. The map is closed
    // again each time, so that the game can go on.
    const auto mapSays = [this](const Engine::Wording& text) {
        NavigationMap::Instance->Open();
        Frames(2);
        TakePicture("town-map-customer");
        const auto labels = NavigationMap::Instance->places->Owner().GetAllInChildren<Engine::Label>();
        const bool isSaid = std::ranges::any_of(labels, [&](auto* label) { return label->Text() == text.Read(); });
        NavigationMap::Instance->Close();
        return isSaid;
    };
    ASSERT_TRUE(PlayUntil([] { return !Scenes::FindAll<Customer>().empty(); }, 200));
    EXPECT_TRUE(mapSays({"TownMap", "Customer coming"}));
    EXPECT_FALSE(mapSays({"TownMap", "Customers waiting"})) << "nobody is there yet";
    ASSERT_TRUE(PlayUntil(hasCome, 200));
    TakePicture("town-customer-came");
    EXPECT_TRUE(IsShown("toast")) << "the player may be anywhere";
    auto& customer = *first;
    const Engine::Ref<Customer> visitor = customer;
    EXPECT_TRUE(mapSays({"TownMap", "Customers at a house", {std::to_string(house->houseInfo.houseNo)}}));
    // Fixed by hand, as it decides which answers the player gets; here he should be able to agree
    // at once.
    customer.customerWantBargain = false;
    EXPECT_TRUE(customer.housePeopleController->indicator->ActiveSelf()) << "one sees who it is";
    TalkTo(customer.Owner());
    Say("Continue");
    TakePicture("town-customer");
    Say("Agree");
    EndTalk();
    ASSERT_TRUE(house->isGivenToTenant);
    EXPECT_FALSE(house->IsAdvertised());
    EXPECT_TRUE(PlayUntil([&] { return !visitor; }, 90, Coarse)) << "he has what he came for, and stays";

    // Kept now, because the lease is over by the time the sum is checked.
    const float rent = house->tenantPrice;
    for (int day = 0; day < 3; ++day) NextDay();
    ASSERT_EQ(house->unpaidRentCount, 1);
    auto& tenant = *Scenes::FindFirst<Tenant>();
    const double before = Money();
    EXPECT_NE(tenant.housePeopleController->tenantType, TenantType::Rascal) << "the first one pays, in every game";
    // Made a rascal by hand so that he refuses to pay, which is what leads to court.
    tenant.housePeopleController->tenantType = TenantType::Rascal;
    TalkTo(tenant.Owner());
    TakePicture("town-tenant");
    // Asked once without a lawyer, when nothing may happen, and again after the skill is unlocked,
    // when the same answer has to work.
    Say("To court");
    EXPECT_FALSE(house->givenToTheCase) << "there is no lawyer for him yet";
    ASSERT_TRUE(SkillTree::Unlock(SkillTree::Chains[4], 0)) << "he has just enough for one";
    Say("To court");
    TakePicture("town-to-court");
    EndTalk();
    EXPECT_TRUE(IsShown("lawyer sign"));
    EXPECT_LT(Scenes::FindObject("lawyer sign")->Get<Engine::Rect>()->ScreenPosition().y, 230) << "above any prompt";
    TakePicture("town-lawyer-sign");
    // Decides the case beforehand, so the eviction doesn't depend on chance.
    Lawyer::Instance->caseDatas.front().winCase = true;
    TalkTo(Lawyer::Instance->Owner());
    Say("Show the tenants");
    TakePicture("town-tenants");
    Press("tenant");
    Frames(3);
    Say("Open the case");
    EndTalk();
    // The case accounts for the whole difference of 450: neither the skill nor the conversations
    // have taken any money.
    EXPECT_DOUBLE_EQ(Money(), before - 450);
    EXPECT_FALSE(Lawyer::Instance->CanOpenCase() || IsShown("lawyer sign"));
    NextDay();
    EXPECT_FALSE(Scenes::FindFirst<Tenant>()->housePeopleController->indicator->ActiveSelf()) << "he waits for no one";
    for (int day = 0; day < 2; ++day) NextDay();
    EXPECT_FALSE(house->isGivenToTenant);
    // Two rents came in while the case ran, each in whole dollars: with a rent of 950 he has 1,900
    // - 450 = 1,450 more than before.
    EXPECT_DOUBLE_EQ(Money(), before - 450 + 2 * static_cast<int>(rent));
    EXPECT_TRUE(PlayUntil([] { return !Scenes::FindFirst<Tenant>(); }, 60, Coarse)) << "nor does he wait at the door";
}

TEST_F(TownHousesTest, PlayerIsWarnedThatNobodyComesWhenTheRentIsTooHigh) {
    const auto house = Market().Find(60);
    const auto& letterbox = Scenes::FindAll<HouseMailbox>().front()->Owner();
    auto& rooms = *Plot(60).Owner().Get<HouseDirty>();
    // The rooms are made dirty first, so that cleaning them at the end can raise the worth of the
    // house.
    for (int i = 0; i < HouseInfo::Stains; ++i) rooms.GetDirtier();
    TalkTo(letterbox);
    // Asks for a multiple of what the house is worth at that moment. With a worth of 1,000, 1,050
    // still brings customers and 1,110 brings none, so the limit lies between the two.
    const auto ask = [&](float ofWorth, const char* answer) {
        Say("Take in a lodger");
        OfferSum(static_cast<int>(house->evinKiraDegeri * ofWorth));
        EXPECT_EQ(Talk().Line().Read(), Talk().Text(answer).Read());
    };
    ask(1.05f, "House advertised some");
    EndTalk();
    for (int i = 0; i < 4; ++i) rooms.GetDirtier();
    TalkTo(letterbox);
    EXPECT_EQ(Talk().Line().Read(), Talk().Text("House advertised some").Read()) << "dirt doesn't break the promise";
    Say("Take down the sign");
    ask(1.11f, "House advertised none");
    TakePicture("town-letterbox-dear");
    EndTalk();
    // Waits twice as long as the check at the end allows for a customer to appear, so that staying
    // away isn't just slowness.
    EXPECT_FALSE(PlayUntil([] { return !Scenes::FindAll<Customer>().empty(); }, 120, Coarse));
    TalkTo(letterbox);
    EXPECT_EQ(Talk().Line().Read(), Talk().Text("House advertised none").Read()) << "also later";
    EndTalk();
    // The rent stays the same but the worth rises. If it goes from 1,000 to 1,060, a rent of 1,110
    // is only about 1.05 times as much, and customers come again.
    rooms.CleanHouse();
    TalkTo(letterbox);
    EXPECT_EQ(Talk().Line().Read(), Talk().Text("House advertised some").Read()) << "it is worth more now";
    EndTalk();
    EXPECT_TRUE(PlayUntil([] { return !Scenes::FindAll<Customer>().empty(); }, 60, Coarse));
}

TEST_F(TownHousesTest, LetterboxOfACommissionHouseOffersOnlyLetting) {
    const int houseNo = Seller(true).houseNo;
    // The last argument marks the house as taken on commission, which is why the letterbox has no
    // answer for selling it.
    ASSERT_TRUE(Market().TryBuy(houseNo, 0, true));
    TalkTo(Letterbox(houseNo));
    EXPECT_EQ(Talk().Line().Read(), Talk().Text("House only to let").Read());
    TakePicture("town-letterbox");
    EXPECT_EQ(Talk().Responses().size(), 2u);
    EXPECT_EQ(PlayerHouseSellHouseInfoUI::Instance->priceWord->Text(), "Rent");
}

TEST_F(TownHousesTest, NoticeWaitsUntilTheCardOfTheHouseIsClosed) {
    ASSERT_TRUE(PlayUntil([this] { return IsShown("notice"); }, 4)) << "of the welcome letter";
    TalkTo(Scenes::FindAll<HouseMailbox>().front()->Owner());
    EXPECT_FALSE(IsShown("notice")) << "the card would cover half of it";
    // Longer than a notice needs, so this shows that it waits while the talk lasts and doesn't run
    // out behind the card.
    Play(10);
    EndTalk();
    EXPECT_TRUE(IsShown("notice"));
}

TEST_F(TownHousesTest, TenantGivenExtraTimePaysAndMayPayMore) {
    constexpr int Home = 60, Rent = 1000, PaysHisRent = 2;
    const auto house = Market().Find(Home);
    // Begins on a late day, so that a lease counted from the first day instead of from today would
    // show: 12 days must be left, though day 40 is past.
    WorldManager::Instance->SetTotalDays(40);
    Market().Let(*house, Rent, 12, PaysHisRent, TenantType::Normal);
    EXPECT_EQ(house->TimeLeftToContractExpiration(), 12);
    EXPECT_GT(house->TimeLeftOnLease(), 0);
    house->AddUnpaidRentCount();
    // He owes a rent and has promised it for the next day. Setting the day forward by one makes
    // the promise due without playing the night.
    house->PromiseRentForTomorrow();
    WorldManager::Instance->SetTotalDays(WorldManager::Instance->TotalDays() + 1);
    Plot(Home).GenerateTenant();
    auto& tenant = *Scenes::FindFirst<Tenant>();
    // Asks him eight times and lets him make up his mind anew each time. A promise has to bind him
    // whatever chance says.
    for (int i = 0; i < 8; ++i) {
        tenant.StopTalk();
        house->TenantMakesUpHisMind();
        tenant.Setup();
        tenant.OnInteract(*Player::LocalPlayer());
        EXPECT_FALSE(Talk().variables.Bool("TenantNotPaying"));
    }
    // Takes the possible eviction out of the conversation, so that asking for more leads to
    // haggling.
    Talk().variables.Set("TenantLeaveTheHouseAgress", false);
    const double before = Money();
    Say("Ask for more");
    // Twice the rent is more than he will pay. He settles between 4 and 16 per cent above it, from
    // 1,040 to 1,160.
    OfferSum(2 * Rent);
    Say("Take the rent");
    EXPECT_GE(Money(), before + Rent * 1.04);
    EXPECT_LE(Money(), before + Rent * 1.16);
    EXPECT_EQ(house->dayToPay, 0);
}

TEST_F(TownHousesTest, TenantAskedForMoreRentCanStillBeEvicted) {
    constexpr int Home = 60, Rent = 1000, PaysHisRent = 2;
    const auto house = Market().Find(Home);
    Market().Let(*house, Rent, 12, PaysHisRent, TenantType::Normal);
    const auto& letterbox = Scenes::FindAll<HouseMailbox>().front()->Owner();
    // 1,040 is little enough for him to pay in full; at 2,000 he falls back to the old rent of
    // 1,000. The talk must still offer the eviction after both.
    for (const auto& [asked, paid] : {std::pair{Rent + 40, Rent + 40}, {2 * Rent, Rent}}) {
        house->AddUnpaidRentCount();
        house->PromiseRentForTomorrow();
        WorldManager::Instance->SetTotalDays(WorldManager::Instance->TotalDays() + 1);
        TalkTo(letterbox);
        EXPECT_EQ(Talk().Line().Read(), Talk().Text("House rent due").Read());
        EndTalk();
        Plot(Home).GenerateTenant();
        Frames(2);
        TalkTo(Scenes::FindFirst<Tenant>()->Owner());
        Talk().variables.Set("TenantLeaveTheHouseAgress", true);
        const double before = Money();
        Say("Ask for more");
        OfferSum(asked);
        Say("Take the rent");
        EXPECT_DOUBLE_EQ(Money(), before + paid);
        EndTalk();
    }
    TalkTo(Scenes::FindFirst<Tenant>()->Owner());
    Talk().variables.Set("TenantLeaveTheHouseAgress", true);
    // The place is read before the first click, because the answers change after it. The second
    // click hits the same pixel and must not choose whatever has appeared there.
    const auto pleaseMoveOut = Scenes::FindObject("answer 1")->Get<Engine::Rect>()->ScreenPosition();
    Tap(pleaseMoveOut);
    Tap(pleaseMoveOut);
    EXPECT_TRUE(house->isGivenToTenant) << "a double click gives only one answer";
    // The lease ends only with this answer, not as soon as he is asked to move out.
    Say("Goodbye");
    EXPECT_FALSE(house->isGivenToTenant);
}

TEST_F(TownHousesTest, RascalGivenExtraTimeIsLeftAloneUntilNextMorning) {
    constexpr int Home = 60, Rascal = 8;
    const auto house = Market().Find(Home);
    Market().Let(*house, 1000, 12, Rascal, TenantType::Rascal);
    house->AddUnpaidRentCount();
    // Makes the tenant anew, as happens when the same day is continued, so the result has to come
    // from the house's record and not from the person.
    const auto canBeAsked = [&] {
        Plot(Home).GenerateTenant();
        Frames(2);
        return Scenes::FindFirst<Tenant>()->InteractionEnabled();
    };
    OfficeBooks::Instance->workers.rentCollectorData.emplace_back(90, 3, 0, 0);
    // Brings the collector just hired into the scene, where the lambda below expects to find him.
    OfficeBooks::Instance->OnStaffChanged();
    // Starts a talk and ends it at once; that is enough to set the variable, which is read
    // afterwards. For a rascal it stays false before, during and after the extra time.
    const auto paysTheCollector = [] {
        auto& collector = *Scenes::FindFirst<RentCollector>();
        collector.OnInteract(*Player::LocalPlayer());
        collector.StopTalk();
        return Talk().variables.Bool("RentCollectorHaveCollectedHouse");
    };
    EXPECT_TRUE(canBeAsked());
    EXPECT_FALSE(paysTheCollector());
    TalkTo(Scenes::FindFirst<Tenant>()->Owner());
    Say("Wait until tomorrow");
    EXPECT_EQ(Talk().Line().Read(), Talk().Text("Will never pay").Read()) << "one learns what helps";
    EndTalk();
    EXPECT_FALSE(paysTheCollector());
    EXPECT_FALSE(canBeAsked()) << "nor is he, when the game goes on with the same day";
    // A new day alone ends the extra time.
    WorldManager::Instance->SetTotalDays(WorldManager::Instance->TotalDays() + 1);
    EXPECT_TRUE(canBeAsked());
    EXPECT_FALSE(paysTheCollector());
}

TEST_F(TownHousesTest, ACustomerKeepsToHisLastPrice) {
    const auto house = Market().Find(60);
    Market().Advertise(*house, false, static_cast<int>(house->evinKiraDegeri));
    CustomerSpawner::Instance()->selectedHouse = house;
    CustomerSpawner::Instance()->SpawnCustomers();
    auto& customer = *Scenes::FindFirst<Customer>();
    customer.customerWantBargain = true;
    const auto begin = [&] {
        customer.OnInteract(*Player::LocalPlayer());
        Play(0.6f);
    };
    begin();
    Say("Continue");
    // The sum suggested to the player has to leave room on both sides: above the customer's offer
    // and below the advertised rent.
    const int suggested = Talk().variables.Int("PlayerNextPrice");
    EXPECT_GT(suggested, customer.offerPrice);
    EXPECT_LT(suggested, house->onSalePrice);
    Say("Name another price");
    // Goes 500 beyond the most he would pay, so that he answers with his last price. That line is
    // kept to compare with a second conversation.
    OfferSum(static_cast<int>(customer.highestPrice) + 500);
    const auto lastPrice = Talk().Line().Read();
    EndTalk();
    begin();
    EXPECT_EQ(Talk().Line().Read(), lastPrice) << "nobody finds out by asking again how far he would go";
    EndTalk();
    const auto waiting = [] { return CustomerSpawner::Instance()->customerSpawnDatas.front().currentCustomerCount; };
    EXPECT_EQ(waiting(), 1);
    // The count falls as soon as he turns to go, not when he has left the scene, so his place is
    // free for another.
    customer.MoveToExit();
    EXPECT_EQ(waiting(), 0) << "or no other comes in the end";
}

TEST_F(TownHousesTest, CustomerDoesNotRefuseASumAndThenOfferMore) {
    const auto house = Market().Find(60);
    Market().Advertise(*house, false, static_cast<int>(house->evinKiraDegeri));
    CustomerSpawner::Instance()->selectedHouse = house;
    CustomerSpawner::Instance()->SpawnCustomers();
    auto& customer = *Scenes::FindFirst<Customer>();
    customer.customerWantBargain = true;
    // His limit is 1,236, but the sum he would name is rounded to 1,240. An offer of 1,238 lies
    // between them and has to be taken, or he would refuse it and then offer more himself.
    customer.highestPrice = 1236;
    customer.customerOfferPrice2 = 1240;  // rounded
    customer.OnInteract(*Player::LocalPlayer());
    Play(0.6f);
    Say("Continue");
    Say("Name another price");
    OfferSum(1238);
    EXPECT_EQ(Talk().Line().Read(), Talk().Text("Takes it rents").Read());
}

TEST_F(TownHousesTest, CustomerAskedForMoreDoesNotLowerHisOffer) {
    const auto house = Market().Find(60);
    // Whole division cuts to hundreds before 6 is taken off: a worth of 1,234.5 gives 1,200 - 6 =
    // 1,194. Rounding somewhere on the way would change such a sum.
    const int rent = static_cast<int>(house->evinKiraDegeri) / 100 * 100 - 6;  // not a round sum
    Market().Advertise(*house, false, rent);
    CustomerSpawner::Instance()->selectedHouse = house;
    CustomerSpawner::Instance()->SpawnCustomers();
    auto& customer = *Scenes::FindFirst<Customer>();
    customer.customerWantBargain = false;
    customer.OnInteract(*Player::LocalPlayer());
    Play(0.6f);
    Say("Continue");
    Say("Ask for more");
    // Steps back from typing and asks again, so that asking twice is covered too. The lease has to
    // end up at the advertised rent, to the dollar.
    Tap(Engine::KeyCode::Escape);
    Frames(2);
    Say("Ask for more");
    OfferSum(2 * rent);
    Say("Agree");
    EndTalk();
    EXPECT_EQ(house->tenantPrice, rent);
}

TEST_F(TownHousesTest, AGreedyTenantWantsToPayLessEachTimeHeHaggles) {
    Market().Let(*Market().Find(60), 1000, 12, 1, TenantType::Greedy);
    // He needs to owe a rent, or there would be nothing to haggle about.
    Market().Find(60)->AddUnpaidRentCount();
    Plot(60).GenerateTenant();
    Frames(2);
    auto& tenant = *Scenes::FindFirst<Tenant>();
    tenant.housePeopleController->tenantType = TenantType::Greedy;
    TalkTo(tenant.Owner());
    const float first = tenant.rentalPrice;
    EXPECT_LT(first, 1000);
    // Puts the talk on the branch where he refuses the whole sum. Asking for it again there has to
    // cost the player something.
    Talk().variables.Set("TenantNotPaying", true);
    Say("The whole rent");
    EXPECT_LT(tenant.rentalPrice, first);
}

TEST_F(TownHousesTest, LeaseAndContractEndingTogetherSendASingleLetter) {
    const int houseNo = Seller(true).houseNo;
    const auto& mail = *MailManager::Instance;
    for (const bool isOwed : {false, true}) {
        // The second round buys the same house again, which works only if the end of the contract
        // in the first round has given it back.
        ASSERT_TRUE(Market().TryBuy(houseNo, 0, true));
        const auto house = Market().Find(houseNo);
        // The days left on the contract become the length of the lease, so both end on the same
        // day.
        const int days = house->ComissionContractExpiraionDayRemainCount(), unread = mail.UnreadCount();
        Market().Let(*house, 1000, days, 1, TenantType::Normal);
        WorldManager::Instance->SetTotalDays(house->contractExpirationDay);
        // In the first round the next rent falls on tomorrow and isn't owed yet; in the second it
        // falls on today. There must be one letter either way, and only the second one speaks of a
        // payment.
        house->leasedDay = WorldManager::Instance->TotalDays() + (isOwed ? 0 : 1);
        WorldManager::ShopOpens();
        EXPECT_EQ(mail.UnreadCount(), unread + 1);
        EXPECT_EQ(mail.Letters().front()->Text().Read().find("has paid you") != std::string::npos, isOwed);
    }
}

TEST_F(TownHousesTest, FurnitureRaisesTheRentByTheAmountInItsDescription) {
    constexpr int Table = 6;
    const auto& settings = *GameSettings::Instance;
    const auto house = Market().Find(60);
    // Emptied first, so that the difference is due to the one table put in next.
    house->Furnish({});
    const float before = house->evinKiraDegeri;
    house->Furnish({{Table, {}, {}, 0, nullptr, 0}});
    const auto more = Engine::FormatDollars(house->evinKiraDegeri - before).Read();
    const Engine::Wording name("FurnitureNames", settings.houseFurnitureHolder.GetPrefab(Table)->Name());
    const auto item = std::ranges::find(settings.itemSlotDatas, name, &ItemInfoClass::itemName);
    // The space after the sum matters: without it "$25" would also be found in "$250". The item is
    // found by the name of its prefab and has to exist in the list.
    EXPECT_NE(item->itemDescription.Read().find(more + " "), std::string::npos) << more;
}

TEST_F(TownHousesTest, HouseOwnersAndPricesAreUnchangedAfterLoading) {
    auto& seller = Seller(true);
    ASSERT_TRUE(Market().TryBuy(seller.houseNo, 1000, true));
    // The house was bought without a talk, so its seller has to be taken out of the scene by hand.
    seller.Owner().Destroy();
    Market().Let(*Market().Find(seller.houseNo), 1200, 12, 3, TenantType::Normal);
    Market().Advertise(*Market().Find(60), false, 1300);
    Frames(2);
    // Puts houses, owners and money into one encoded value, so that a single comparison covers all
    // three.
    const auto state = [] {
        auto members = Market().SaveMembers();
        members.emplace_back(HouseOwnerSpawnManager::Instance->SaveMembers());
        members.emplace_back(Money());
        return Engine::ValueCodec::Encode(members);
    };
    const auto before = state();
    SaveAndReturn();
    Play(1);
    EXPECT_EQ(state(), before);
    EXPECT_EQ(Scenes::FindAll<Tenant>().size(), 1u);
    EXPECT_EQ(CustomerSpawner::Instance()->customerSpawnDatas.size(), 1u);
}

TEST_F(TownHousesTest, TenantsKeepToTheirAnswersWhenTheGameIsContinued) {
    std::vector<int> numbers;
    // Takes up to eight houses that are still for sale and already stand; plots to build on are
    // left out.
    for (const auto& house : PurchasableHouseData::Instance->houses) {
        if (!house->purchased && !house->isBuildableHouse && numbers.size() < 8)
            numbers.push_back(house->houseInfo.houseNo);
    }
    for (const int houseNo : numbers) {
        ASSERT_TRUE(Market().TryBuy(houseNo, 0, true));
        // The house's own number serves as the tenant's index, so no two of them share one.
        Market().Let(*Market().Find(houseNo), 1000, 9, houseNo, TenantType::Normal);
    }
    // Talks briefly to each tenant and notes two of his decisions under his house number. The map
    // is sorted by that number, so the order in which the scene lists people doesn't matter.
    const auto answers = [] {
        std::map<int, std::pair<bool, bool>> all;
        for (auto* tenant : Scenes::FindAll<Tenant>()) {
            tenant->OnInteract(*Player::LocalPlayer());
            const auto& said = Talk().variables;
            all[tenant->houseNo] = {said.Bool("TenantNotPaying"), said.Bool("TenantLeaveTheHouseAgress")};
            tenant->StopTalk();
        }
        return all;
    };
    NextDay();
    const auto before = answers();
    EXPECT_EQ(before.size(), numbers.size());
    auto& levels = *Trekmont::LevelManager::Instance();
    // First the game saved in the night is loaded, then one saved during the day. Neither may let
    // the tenants decide anew.
    levels.LoadGame();  // as it was saved in the night
    Frames(2);
    ASSERT_TRUE(PlayUntil([&] { return !levels.IsLoading(); }, 8));
    WaitForCover();
    EXPECT_EQ(answers(), before);
    SaveAndReturn();
    EXPECT_EQ(answers(), before);
    NextDay();
    // At least one of them has to decide differently, which shows that the answers above were kept
    // and aren't simply fixed.
    EXPECT_NE(answers(), before) << "a new day";
}

TEST_F(TownHousesTest, HouseIsShownWithThePlayersOwnPhotos) {
    constexpr int Home = 60;
    const auto& plot = Plot(Home).Owner();
    auto& camera = Scenes::Active().Add("photographer").Add<Engine::Camera>();
    const auto look = [&](float from) {
        camera.Owner().SetPosition(plot.PointToWorld({0, 1.7f, from}));
        camera.Owner().SetRotation(Engine::LookRotation(plot.PointToWorld({0, 2, 0}) - camera.Owner().Position()));
    };
    // Its width of 8 pixels is what tells this photo from the picture of the house model below.
    const Engine::Texture photo(8, 8);
    // Looks at the house from 60 away. The photo must not be kept for it, so the picture of its
    // model is still used; from 8 away it is kept.
    look(60);
    HousePhoto::Keep(photo, camera);
    EXPECT_EQ(HousePhoto::Of(Home), HousePhoto::OfModel(Plot(Home).HouseModel())) << "too far away";
    look(8);
    // Six photos are handed in but only four are stored, which is the limit for a house.
    for (int i = 0; i < 6; ++i) HousePhoto::Keep(photo, camera);
    EXPECT_EQ(HousePhoto::Of(Home)->Width(), 8);
    EXPECT_EQ(Market().Find(Home)->playerImageIDs.size(), 4u);
}

TEST(TenantTypes, TenantTypeIsPickedFromTheGivenFlags) {
    using enum TenantType;
    const std::vector wanted{Normal, Greedy};
    // 9 is 8 + 1, two bits and so two types. 2 has a single bit, so even the random choice has one
    // possible result, and 0 has none.
    EXPECT_EQ(HouseOwnerSpawnPoint::GetSelectedFlagsArray(9), wanted);
    EXPECT_EQ(HouseOwnerSpawnPoint::GetRandomSelectedFlags(2), Rascal);
    EXPECT_EQ(HouseOwnerSpawnPoint::GetRandomSelectedFlags(0), None);
}

TEST_F(TownHousesTest, TownHasNoOwnedHousesAfterAReset) {
    auto& town = *PurchasableHouseData::Instance;
    // Adds a plot to build on, so that the reset meets both kinds: 41 has to be for sale again,
    // and 17 has to stay in the list as an empty plot.
    town.CreateHouseDataIfNull(17, false);
    town.GetHouse(17)->isBuilded = true;
    ASSERT_TRUE(Market().TryBuy(41, 0, false));
    town.ResetData();
    EXPECT_TRUE(Market().Houses().empty());
    EXPECT_FALSE(town.GetHouse(41)->purchased);
    EXPECT_TRUE(town.GetHouse(17)->isBuildableHouse);
    EXPECT_FALSE(town.GetHouse(17)->isBuilded);
    EXPECT_EQ(town.houses.size(), 24u);
    // A number that no house has gives -1.
    EXPECT_EQ(town.GetHouseIndex(44), -1);
}

TEST_F(TownHousesTest, SaleSignsUseThePlayersLanguage) {
    auto& sign = *Plot(60).saleSign;
    sign.Show(SaleSign::Board::Rent);
    const auto& words = *sign.sides.front();
    // In English the words are part of the board's picture and this label is off. Other languages
    // switch it on at once, without a frame in between.
    EXPECT_FALSE(words.Owner().IsActive()) << "printed";
    Engine::Localisation::Select("es");
    EXPECT_TRUE(words.Owner().IsActive());
    EXPECT_EQ(words.Text(), "SE ALQUILA");
    Player::LocalPlayer()->characterMotor->Teleport(sign.Owner().PointToWorld({0, 0.1f, 1.8f}));
    Player::LocalPlayer()->lookHandler->SetLook(sign.Owner().Euler().y + 180, 12);
    Play(0.5f);
    TakePicture("board-spanish");
    // The language applies to the whole game, so it is set back before the test ends.
    Engine::Localisation::Select("en");
}

/// Reads a house from saved fields.
template <class House>
std::shared_ptr<House> Saved(Engine::ValueMap values) {
    auto house = std::make_shared<House>();
    Engine::Fields fields(Engine::Fields::Mode::Read, values);
    // Visit fills the fields from the given values, and OnLoaded follows as the second step. It
    // has to come after, when the fields are there.
    house->Visit(fields);
    house->OnLoaded();
    return house;
}
Engine::ValueMap Described(int houseNo, int dirtyPlaces) {
    return {{"houseNo", houseNo}, {"dirtyPlaces", dirtyPlaces}, {"roomNumber", 1'000'000}};
}

TEST_F(TownHousesTest, OldSavesWithTwoRecordsPerHouseAreMerged) {
    constexpr int Home = 60, Sold = 43, Dirt = 3;
    // The house's first record holds what was known from the sale, the second one below what the
    // player did with it. The merged house must keep both: price and the ban on selling from here,
    // advertisement and wall colour from there.
    const auto home = Saved<AIHouseSellData>(
        {{"houseInfo", Described(Home, Dirt)}, {"purchased", true}, {"cannotBeSold", true}, {"buyPrice", 900.0f}});
    const auto sold = Saved<AIHouseSellData>({{"houseInfo", Described(Sold, 0)}, {"characterIndex", 2}});
    const auto his = Saved<PlayerHouses>({{"houseInfo", Described(Home, Dirt)},
                                          {"houseModelIndex", 0},
                                          {"isOnRented", true},
                                          {"isForSale", false},
                                          {"onSalePrice", 700.0f},
                                          {"wallColour", 5}});
    // The place in the list tells the records apart: those of the sellers come first, the player's
    // second. The event afterwards lets the rest of the town take up the loaded houses.
    Market().LoadMembers({Engine::ValueList{home, sold}, Engine::ValueList{his}});
    Trekmont::LevelEvents::onGameLoaded();

    ASSERT_EQ(Market().Houses().size(), 1u);
    const auto& house = *Market().Find(Home);
    // Compares addresses: the market and the town's list have to share one object, or a change in
    // one would be lost to the other.
    EXPECT_EQ(PurchasableHouseData::Instance->GetHouse(Home), &house);
    EXPECT_TRUE(house.IsAdvertised());
    EXPECT_TRUE(house.cannotBeSold);
    EXPECT_EQ(house.buyPrice, 900);
    EXPECT_EQ(house.houseInfo.dirtyPlaces, Dirt);
    EXPECT_EQ(house.housePaintDataHolder.PaintOf(HousePaintDataHolder::InsideWalls), 5);
    EXPECT_EQ(PurchasableHouseData::Instance->GetHouse(Sold)->characterIndex, 2);
    EXPECT_EQ(PurchasableHouseData::Instance->houses.size(), 23u) << "the others are there as well";
    EXPECT_EQ(CustomerSpawner::Instance()->customerSpawnDatas.size(), 1u);
}

TEST_F(TownHousesTest, InvalidHouseDataInASaveDoesNotStopTheTown) {
    constexpr int Most = std::numeric_limits<int>::max();
    constexpr float NoNumber = std::numeric_limits<float>::quiet_NaN();
    // Mixes a house with a negative number, one with a negative look and a plain 5 where a record
    // belongs.
    Engine::ValueList forged{Saved<AIHouseSellData>({{"houseInfo", Described(-1, -1)}, {"purchased", true}}),
                             Saved<AIHouseSellData>({{"houseInfo", Described(61, -1)}, {"characterIndex", -7}}), 5};
    // 41 is let in both records, 60 only in the first, and 999 doesn't exist. As the second record
    // wins, 41 ends up with a tenant and 60 advertised, which the counts below rely on.
    for (const int houseNo : {41, 60, 999}) {
        for (const bool isLet : {true, false}) {  // the second record counts
            forged.emplace_back(Saved<PlayerHouses>({{"houseInfo", Described(houseNo, Most)},
                                                     {"houseModelIndex", Most},
                                                     {"isOnRented", true},
                                                     {"isForSale", false},
                                                     {"isGivenToTenant", isLet || houseNo == 41},
                                                     {"onSalePrice", NoNumber},
                                                     {"tenantPrice", 1e30f},
                                                     {"tenantedCharacterIndex", -3},
                                                     {"unpaidRentCount", Most},
                                                     {"leasedDay", Most},
                                                     {"caseEndDay", -Most}}));
        }
    }
    // One list holds all the records, and the second list, where the player's houses would be, is
    // absent.
    Market().LoadMembers(Engine::ValueList(1, forged));
    Trekmont::LevelEvents::onGameLoaded();
    EXPECT_FALSE(Market().Find(999)) << "no such house stands in the town";
    WorldManager::ShopOpens();
    Play(20, Coarse);
    EXPECT_GE(Scenes::FindAll<Tenant>().size(), 1u);
    EXPECT_GE(Scenes::FindAll<Customer>().size(), 1u);
    // With the largest count of unpaid rents and a huge rent, the debt still has to come out
    // positive and not wrap round.
    EXPECT_GT(Market().Find(41)->OwedRent(), 0);
    NextDay();
}

/// The player does random things; money and houses have to add up, and a saved game has to continue unchanged.
TEST_F(TownHousesTest, MoneyAndHousesAddUpOverThirtyRandomDays) {
    // A house marked as bought must be in the market exactly once, any other not at all. This
    // finds houses lost as well as houses entered twice.
    const auto owners = [] {
        for (const auto& record : PurchasableHouseData::Instance->houses) {
            const int houseNo = record->houseInfo.houseNo;
            const auto count = std::ranges::count(Market().Houses(), houseNo,
                                                  [](const auto& house) { return house->houseInfo.houseNo; });
            EXPECT_EQ(count, record->purchased ? 1 : 0) << houseNo;
        }
    };
    PlayerDatabase::Instance()->BeginWith(2e6);  // for many deals
    double expected = Money();
    int deals = 0;
    // Keeps a second account from the reported changes alone. Money that moved without a report
    // would make the two differ.
    PlayerDatabase::Instance()->UpdatedPocketMoneyEvent.Add(nullptr, [&](bool, int change) {
        expected += change;
        ++deals;
    });
    const auto talkAtRandom = [&](Talkable& person) {
        // Checked again here, because an earlier talk in the same round may have sent this person
        // away or closed him to questions.
        if (!person.InteractionEnabled() || !person.Owner().IsActive()) return;
        person.OnInteract(*Player::LocalPlayer());
        // Stops after twelve answers, so that a talk going round in circles is broken off below.
        for (int i = 0; i < 12 && Talk().IsSpeaking(); ++i) {
            if (Talk().Offer()) {
                const double asked = Talk().variables.Real(Talk().Offer()->first);
                // Names between 70 and 110 per cent of the suggested sum: 700 to 1,100 for 1,000.
                // So offers too low, fitting and too high all occur.
                Talk().AnswerWith(static_cast<int>(asked * Engine::Random::Range(0.7f, 1.1f)));
            } else Talk().Answer(static_cast<std::size_t>(Engine::Random::Range(0, 4)));
            Frames(1);
        }
        Talk().CancelConversation();
        Frames(2);
        EXPECT_FALSE(Trekmont::PlayerPauseHandler::Instance->StopPauseHandler());
    };
    for (int day = 0; day < 30; ++day) {
        for (int round = 0; round < 3; ++round) {
            Play(20, Coarse);
            // Holds Refs because a deal may remove people who are still on the list.
            std::vector<Engine::Ref<HouseTalkable>> people;
            for (auto* person : Scenes::FindAll<HouseTalkable>())
                if (person->InteractionEnabled()) people.emplace_back(person);
            for (int i = 0; i < 6; ++i)
                if (const auto& one = Engine::Random::Pick(std::span(people))) talkAtRandom(*one);
        }
        owners();
        EXPECT_NEAR(Money(), expected, 0.01);
        EXPECT_LE(Scenes::FindAll<Customer>().size(), 40u) << "they stay for ever";
        NextDay();
    }
    // Without enough changes of money the sums would agree without having been tested.
    EXPECT_GT(deals, 10) << Money() << " " << Market().Houses().size();
    EXPECT_GE(*CustomerSpawner::currentCustomerCount, 0);
}

}  // namespace
}  // namespace Hollwick
