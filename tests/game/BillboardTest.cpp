/*
 * Rents the billboard outside the store and follows it through its price, its three days and a
 * saved game, then checks that it doesn't block the way. Board and Running look at the two sides
 * of a rental, the board itself and the customer spawner's count of ads, which have to agree.
 */
#include "engine/render/SolidText.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Billboard/BillboardController.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Trekmont::WorldManagement::WorldManager;

class BillboardTest : public ShopPlayTest {
protected:
    // Looks the board up at each call, because a restart replaces the scene's objects.
    static Game::BillboardController& Board() { return *Scenes::FindFirst<Game::BillboardController>(); }
    static int Running() { return Game::VelmoraController::Instance->customerShopSpawner->AdsCount; }
    // The day is set before the event goes out, so that those who hear it read the new one.
    static void BeginDay(int day) {
        WorldManager::Instance->SetTotalDays(day);
        WorldManager::OnNextDayStarted();
    }
};

TEST_F(BillboardTest, BillboardIsRentedForThreeDaysAndStaysRentedAfterLoading) {
    Load("Store");
    PassWelcome();
    Play(1);
    const auto& board = Board().Owner();
    const auto middle = board.PointToWorld({0, 1.9f, 0});
    const auto use = [&] {
        LookAt(middle, board.PointToWorld({0, 0, 1.5f}));
        Press("interact");
    };
    // One dollar short of the price of 300; with 400 he keeps 100.
    Profile().BeginWith(299);
    use();
    EXPECT_FALSE(Board().HasAds()) << "too little money";
    Profile().BeginWith(400);
    use();
    EXPECT_TRUE(Board().HasAds());
    EXPECT_EQ(Profile().money, 100);
    EXPECT_EQ(Running(), 1);
    EXPECT_EQ(Board().storeNameText->Text(), "VELMORA");
    EXPECT_TRUE(Board().storeNameText->Owner().IsActive());
    const int today = WorldManager::Instance->TotalDays();
    BeginDay(today + 2);
    EXPECT_TRUE(Board().HasAds());

    SaveAndQuit();
    Restart();
    EnterBy("continue");
    EXPECT_EQ(Running(), 1);
    // Rented on day N, the board lasts through N + 2 and ends as N + 3 begins, here counted on
    // from the loaded game.
    BeginDay(today + 3);
    EXPECT_FALSE(Board().HasAds());
    EXPECT_EQ(Running(), 0);
    EXPECT_TRUE(Board().InteractionEnabled());
}

TEST_F(BillboardTest, PlayerCanWalkBelowTheBillboard) {
    Load("Store");
    PassWelcome();
    const auto& board = Board().Owner();
    LookAt(board.PointToWorld({0, 1.6f, -1}), board.PointToWorld({0, 0, 1}));
    // He starts at z = 1 facing the board, so ending below -0.5 means that he has passed under it.
    Hold(Engine::KeyCode::W, 1);
    EXPECT_LT(board.PointToLocal(Me().Owner().Position()).z, -0.5f);
}

}  // namespace
}  // namespace Velmora
