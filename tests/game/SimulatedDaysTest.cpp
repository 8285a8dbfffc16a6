/*
 * Plays ten shortened shop days per seed and checks that shoppers keep moving, that goods leave
 * only by being sold and that each day ends with the same scene objects. SetUp loads the store,
 * puts a switchable obstacle in the door and records what the display slots hold. A day then runs
 * Trade, Sleep and Restock in that order: Sleep compares against totals Trade took at opening, and
 * Restock brings back the goods so that the object counts can be compared. The test parameter is
 * both the random seed and the measure of how far the game has progressed.
 */
#include <map>

#include "engine/core/Random.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
#include "store/Game/Buildable/BuildableController.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/FittingRoom/FittingRoomAsk.h"
#include "store/Game/Office/MarketOpenSign.h"
#include "store/Game/Office/VelmoraReports.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"
#include "tests/game/ShopFloor.h"

namespace Velmora::Game {
namespace {

using Engine::Random;
using Engine::Scenes;
using Engine::Vec3;
using ShopFloor::WorldManager;
using Trekmont::Player;
using Trekmont::WorldManagement::DayStatus;

/// One long game in the real shop. The player rebuilds it all day, closes it at odd times and blocks its door.
class SimulatedDaysTest : public GamePlayTest, public testing::WithParamInterface<int> {
protected:
    void SetUp() override {
        GamePlayTest::SetUp();
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
        Load("Store");
        PassWelcome();
        constexpr float ShortDay = 4;  // two minutes from opening to closing
        WorldManager::Instance->SetDayDuration(ShortDay);
        Scenes::FindFirst<CashierController>()->Owner().Add<ShopFloor::QuickCashier>();
        auto& wall = Scenes::Add("wall in the door");
        wall.SetPosition({-4.5f, 0, 1.5f});
        ShopFloor::AddObstacle(wall, {0.6f, 2, 2});
        door = wall.Get<Engine::NavObstacle>();
        door->SetEnabled(false);
        // Taken before the first day starts, because Restock loads these members back after each
        // day.
        for (auto* slot : Scenes::FindAll<PlaceableInteractInfo>()) stock.emplace_back(slot, slot->SaveMembers());
    }

    static void TurnSign() { Scenes::FindFirst<MarketOpenSign>()->OnInteract(*Player::LocalPlayer()); }

    /// Picks up a piece, looks somewhere else, and puts it there or, if it doesn't fit, back.
    void MoveSomething() {
        auto& player = *Player::LocalPlayer();
        const auto pieces = Scenes::FindAll<Placeable>();
        auto& piece = *pieces[static_cast<std::size_t>(Random::Range(0, static_cast<int>(pieces.size())))];
        const auto* cashier = piece.Owner().Get<CashierController>();
        // A till with a customer stays where it is. The move is then skipped for this round; no
        // other piece is picked instead.
        if (cashier && cashier->HasCustomer()) return;
        player.characterMotor->Teleport({Random::Range(-3.0f, 3.0f), 0.1f, Random::Range(0.0f, 7.0f)});
        piece.StartMove(false);
        player.lookHandler->SetLook(Random::Range(0.0f, 360.0f), Random::Range(20.0f, 50.0f));
        Play(1, 0.05f);
        auto& building = *player.GetModule<BuildableController>();
        building.PlaceWhereAimed();
        // A piece still in hand after PlaceWhereAimed did not fit. Cancelling puts it back, so
        // that the check below holds and the next move starts with empty hands.
        if (building.BuildableObject()) building.CancelButtonClick();
        EXPECT_TRUE(piece.IsPlaced());
    }

    static int CountSold() { return VelmoraController::Instance->customerReports->numberOfProductsSold; }

    void Trade() {
        soldBefore = CountSold();
        goods = static_cast<int>(Scenes::FindAll<ProductsInfo>().size());
        TurnSign();
        // Counts rounds, not time: a round in which MoveSomething moves a piece plays a second of
        // its own on top of the one below.
        for (int second = 0; WorldManager::Instance->CurrentDayStatus() != DayStatus::DayEnd; ++second) {
            // A failed assertion leaves only Trade. Sleep and Restock still run for this day
            // before the loop in the test stops.
            ASSERT_LT(second, 300) << "the day never ends";
            if (second % 10 == 5) MoveSomething();
            // The sign is used in rounds 30, 80, 130 and so on, and again six rounds later in 36,
            // 86, 136.
            if (second % 50 == 30 || second % 50 == 36) TurnSign();
            // Blocks the door for nine rounds out of forty: 31 to 39, then 71 to 79.
            door->SetEnabled(second % 40 > 30);
            Play(1, 0.05f);
            Watch();
        }
    }

    void Watch() {
        for (const auto* person : Scenes::FindAll<CustomerShop>()) {
            auto& [place, since] = places[person->Owner().InstanceId()];
            const Vec3 now = person->Owner().Position();
            ++since;
            // `place` is where the shopper last counted as moved, not the position one round ago.
            // Someone creeping 0.1 per round is therefore 0.4 away after four rounds and starts
            // again from 0.
            if (glm::distance(now, place) > 0.3f) {
                place = now;
                since = 0;
            }
            // Tests for exactly 90, so a shopper who stays put is reported once and not again in
            // every later round.
            EXPECT_NE(since, 90) << "stuck at " << now.x << ", " << now.y << ", " << now.z << ", status "
                                 << static_cast<int>(person->WalkStatus()) << ", walking " << person->IsWalking();
        }
    }

    void Sleep() {
        // Trade can end in a round that left the door blocked.
        door->SetEnabled(false);
        Press("day report");
        ASSERT_TRUE(PlayUntil([this] { return IsShown("start next day"); }, 20, 0.05f));
        EXPECT_TRUE(Scenes::FindAll<CustomerShop>().empty());
        const int sold = CountSold() - soldBefore;
        // With 200 products at opening and 35 sold, 165 must be left, wherever they lie or hang.
        EXPECT_EQ(static_cast<int>(Scenes::FindAll<ProductsInfo>().size()), goods - sold) << "sold: " << sold;
        for (const auto* product : Scenes::FindAll<ProductsInfo>()) {
            const auto* parent = product->Owner().Parent();
            const bool isShown = product->placeableInteractInfo && product->placeableInteractInfo->Holds(*product);
            // A product without a parent passes. One with a parent must be held by the slot it
            // refers to, with the slot agreeing, or hang on an object with FittingRoomAsk.
            EXPECT_TRUE(!parent || isShown || parent->Get<FittingRoomAsk>())
                << product->Owner().name << " is stuck in " << parent->name;
        }
        Press("start next day");
        FinishSaving();
        Play(3, 0.05f);
    }

    /// Clears floor and hangers, and fills the displays as on the first day.
    void Restock() {
        for (auto* product : Scenes::FindAll<ProductsInfo>()) {
            EXPECT_GT(product->Owner().Position().y, -0.5f) << product->Owner().name << " fell out of the world";
            product->Owner().Destroy();
        }
        for (const auto& [slot, members] : stock) slot->LoadMembers(members);
        Play(2, 0.05f);
    }

    /// By name, including the name of the object they belong to.
    static std::map<std::string, int> CountObjects() {
        std::map<std::string, int> counts;
        // Receives itself as an argument because a lambda has no name to call itself by.
        const auto count = [&](const auto& self, const Engine::SceneObject& object) -> void {
            ++counts[(object.Parent() ? object.Parent()->name + "/" : "") + object.name];
            for (std::size_t i = 0; i < object.ChildCount(); ++i) self(self, object.Child(i));
        };
        for (const auto* scene : Scenes::All())
            for (const auto& root : scene->Roots()) count(count, *root);
        return counts;
    }

    Engine::Ref<Engine::NavObstacle> door;
    std::vector<std::pair<Engine::Ref<PlaceableInteractInfo>, Engine::ValueList>> stock;
    std::map<int, std::pair<Vec3, int>> places;
    int goods = 0, soldBefore = 0;  // at the start of the day
};

TEST_P(SimulatedDaysTest, ShopHasTheSameObjectsAfterEachSimulatedDay) {
    constexpr int Days = 10;
    Random::Seed(static_cast<std::uint64_t>(GetParam()));
    WorldManager::Instance->SetTotalDays(GetParam() * Days);  // each run has more customers than the last
    std::map<std::string, int> objects;
    for (int day = 0; day < Days && !HasFailure(); ++day) {
        SCOPED_TRACE("day " + std::to_string(day));
        Trade();
        Sleep();
        Restock();
        const auto now = CountObjects();
        if (day == 0) objects = now;
        // After day 0 this compares the counts with themselves; from day 1 on, a name not seen
        // before is looked up as 0 and fails.
        for (const auto& [name, count] : now) EXPECT_EQ(count, objects[name]) << name;
    }
    EXPECT_GT(CountSold(), 0);
}
// Gives the parameters 0 to 4, so SetTotalDays gets 0, 10, 20, 30 and 40.
INSTANTIATE_TEST_SUITE_P(Weeks, SimulatedDaysTest, testing::Range(0, 5));

}  // namespace
}  // namespace Velmora::Game
