/*
 * Plays through the furnished store as its owner and checks what he sees, where he can walk, what
 * he can take and how customers move around him. The tests build on ShopPlayTest, whose helpers
 * let time pass, feed input and report state. PlayerTest adds opening the shop for a crowd.
 * StoreSceneTest loads the store before its tests begin, while tests on the other fixtures load or
 * enter it themselves. Scene objects don't outlive a restart, so the tests that save and load
 * carry only plain values across it, such as positions or the lines of an inventory, and look
 * everything else up again.
 */
#include <algorithm>
#include <cmath>
#include <map>
#include <set>

#include "content/Game.h"
#include "content/furniture/Furniture.h"
#include "content/people/Customers.h"
#include "content/scenes/Building.h"
#include "engine/input/Input.h"
#include "engine/navigation/NavAgent.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/_Core/Player.h"
#include "legacy/Utility/ExtensionMethods.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Game/PlaceableController/ProductsHandlerInfo.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/ShopFloor.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora {
namespace {

using Engine::Vec2;
using Engine::Vec3;

/// Plays with both thumbs.
class PlayerTest : public ShopPlayTest {
protected:
    using ShopPlayTest::ShopPlayTest;

    /// All customers at once, with a quick cashier at the register.
    void OpenFor(int customers) {
        // The result of each spawn is ignored, so fewer customers than asked for may turn up.
        // OpenFor(0) opens the shop and leaves the spawning to the caller.
        Frames(5);
        Game::ShopFloor::Open();
        Engine::Scenes::FindFirst<Game::CashierController>()->Owner().Add<Game::ShopFloor::QuickCashier>();
        Frames(5);
        for (int i = 0; i < customers; ++i) Game::ShopFloor::Spawner().TrySpawnNewCustomer();
    }

    // Looked up on each call instead of being kept, so it still names the right object after
    // another scene has been loaded.
    static Engine::SceneObject& Player() { return Me().Owner(); }
};

// For tests that need the store from their first line on. Scene and welcome are dealt with in
// SetUp, after the base class has done its own, so these tests must not load the store again.
class StoreSceneTest : public PlayerTest {
protected:
    StoreSceneTest() : PlayerTest(true) {}

    void SetUp() override {
        PlayerTest::SetUp();
        Load("Store");
        PassWelcome();
    }

    // Presses in the middle of the screen, drags by the given number of pixels and lets go there.
    // Each state gets a frame of its own; without that, press, drag and release would fall
    // together and there would be no movement between two frames to measure.
    void DrawThumb(Vec2 way) {
        const Vec2 middle = Engine::Application::ScreenPixels() * 0.5f;
        Engine::Input::FeedPointer(1, middle, true);
        Frames(1);
        Engine::Input::FeedPointer(1, middle + way, true);
        Frames(1);
        Engine::Input::FeedPointer(1, middle + way, false);
        Frames(1);
    }

    /// 0 black, 1 white.
    double Brightness() {
        // Averages the green channel alone, as a cheap measure of brightness. Pixels are four
        // bytes each, so green is found at 1, 5, 9 and so on. Two pixels with green 255 and 0 add
        // up to 255, and 255 / (63.75 * 8) gives 0.5. The picture must have at least one pixel.
        const auto picture = Draw();
        const auto& pixels = picture->Pixels();
        double green = 0;
        for (std::size_t i = 1; i < pixels.size(); i += 4) green += pixels[i];
        return green / (255.0 / 4 * static_cast<double>(pixels.size()));
    }

    // Takes a picture through a temporary camera whose priority of 10 is meant to win over the
    // player's. Only the screens that were shown are switched off and on again, so a screen that
    // was hidden before stays hidden. Eye and target must differ, since their difference is the
    // direction of view.
    void TakePictureFrom(Vec3 eye, Vec3 target, const char* name) {
        const auto screens = Engine::Canvas::Shown(Engine::Canvas::Space::Screen);
        for (auto* screen : screens) screen->SetEnabled(false);
        auto& object = Engine::Scenes::Add("eye");
        object.SetPose(eye, Engine::LookRotation(target - eye));
        object.Add<Engine::Camera>().priority = 10;
        Frames(1);
        TakePicture(name);
        object.Destroy();
        for (auto* screen : screens) screen->SetEnabled(true);
    }
};

TEST_F(StoreSceneTest, OpenStoreIsNeitherTooDarkNorTooBright) {
    OpenFor(14);
    // Puts the customers 0.7 m in front of their targets at once, so that the picture shows a busy
    // shop without a long wait. The agent is warped to the same spot, because object and agent
    // would otherwise disagree about where the customer is. Each customer needs a target by now.
    for (const auto& customer : Game::ShopFloor::Spawner().SpawnedCustomerList()) {
        customer->Owner().SetPosition(customer->Target()->Position() - customer->Target()->Forward() * 0.7f);
        customer->Owner().Get<Engine::NavAgent>()->Warp(customer->Owner().Position());
    }
    Play(6, 0.1f);
    // Accepts 0.35 to 0.85, wide enough for changes of decoration but not for a black or
    // washed-out picture.
    EXPECT_NEAR(Brightness(), 0.6, 0.25);
    TakePictureFrom({2.35f, 1.65f, -0.35f}, {-0.80f, 0.84f, 7.4f}, "store");
    TakePictureFrom({-3.6f, 1.65f, 1.5f}, {4, 1, 3.5f}, "store-door");
    TakePictureFrom({3.6f, 1.65f, 6.2f}, {-2, 0.9f, -1}, "store-checkout");
    TakePictureFrom({-3.8f, 1.65f, 7.6f}, {2, 1, 0}, "store-corner");
    TakePictureFrom({-11, 1.7f, -1}, {-4.5f, 1.6f, 4}, "store-street");
    TakePictureFrom({-6, 1.65f, -6}, {-8, 1.2f, 12}, "store-pavement");
    TakePictureFrom({-7.0f, 1.65f, 6.6f}, {-3.8f, 1.2f, 5.2f}, "store-window");
    TakePictureFrom({0.6f, 1.65f, 2.2f}, {3.4f, 0.9f, -1.2f}, "store-office");
    TakePictureFrom({-0.6f, 1.65f, 6.1f}, {0.2f, 1.1f, 8.4f}, "store-shelves");
}

TEST_F(StoreSceneTest, PicturesShowRoomsBeforeAndAfterUpgrades) {
    // The same view is taken before and after the upgrades, so that the two pictures can be
    // compared directly. The other two look into the back rooms and are taken only once the
    // upgrades are done.
    constexpr Vec3 Shop{-0.6f, 1.65f, 5.4f}, SouthDoor{1.2f, 1.3f, -3};
    TakePictureFrom(Shop, SouthDoor, "rooms-closed");
    auto& upgrade = *Game::VelmoraController::Instance->officeUpgrade;
    for (int i = 0; i < 2; ++i) upgrade.ShopAreaLevelUpgraded();
    upgrade.WarehouseAreaLevelUpgraded();
    TakePictureFrom(Shop, SouthDoor, "rooms-open");
    TakePictureFrom({8.8f, 1.65f, 8}, {7, 1.2f, 2}, "rooms-storage");
    TakePictureFrom({9.2f, 1.65f, -6.2f}, {1, 1.2f, -2.5f}, "rooms-back");
}

TEST_F(StoreSceneTest, PlayerIsToldWhyHeCannotLeaveTheStreet) {
    auto& me = *Trekmont::Player::LocalPlayer();
    me.characterMotor->Teleport({-8, 0, 27});
    me.lookHandler->SetLook(0, 0);
    // Compares the whole text, markup included, with that of each label in the scene. A change to
    // the wording or its tags has to be repeated here.
    const auto isTold = [] {
        return std::ranges::any_of(Engine::Scenes::FindAll<Engine::Label>(), [](const auto* label) {
            return label->Text() == "<i>Not too far: you are needed in the shop</i>";
        });
    };
    // Checked before he walks as well, or a message that is there from the start would let the
    // test pass.
    EXPECT_FALSE(isTold());
    Hold(Engine::KeyCode::W, 2);
    Play(0.5f);
    TakePicture("street-end");
    EXPECT_TRUE(isTold());
}

TEST_F(StoreSceneTest, PlayerCanWalkFromTheStreetToTheCheckout) {
    TakePicture("way-1-street");
    // Each leg starts where the last one ended, so a failed leg ends the test instead of making
    // the next ones fail for no reason of their own.
    ASSERT_TRUE(WalkTo({-3, 0, 1.5f}, 4));
    TakePicture("way-2-door");
    ASSERT_TRUE(WalkTo({1.7f, 0, 2}, 5));
    ASSERT_TRUE(WalkTo({2.1f, 0, 3.3f}, 4));
    DrawThumb({60, 90});
    TakePicture("way-3-checkout");
}

TEST_F(PlayerTest, WalksInAndOutAndStaysInTheWorld) {
    Load("Store");
    PassWelcome();
    // Goes in by the door, round to the checkout and back out the same way, then along the street.
    // The message tells where he got stuck, which the target alone wouldn't.
    for (const Vec3 place : {Vec3(-3, 0, 1.5f), Vec3(1.7f, 0, 2), Vec3(2.4f, 0, 4.05f), Vec3(1.7f, 0, 2),
                             Vec3(-3, 0, 1.5f), Vec3(-7, 0, 1.5f), Vec3(-15, 0, 1)}) {
        ASSERT_TRUE(WalkTo(place, 10)) << "to " << place.x << ", " << place.z << "; stands at " << Player().Position().x
                                       << ", " << Player().Position().z;
    }
    EXPECT_FALSE(WalkTo({-4.95f, 0, 3.9f}, 8)) << "the flowers before the window";
    // These places lie beyond the ends of the world in all four directions. He must fail to get
    // there, and his height must stay within 0.2 m of the ground, so he has neither fallen off nor
    // climbed anything.
    for (const Vec3 place : {Vec3(-60, 0, 1.5f), Vec3(-15, 0, 80), Vec3(-6, 0, -80), Vec3(60, 0, 1.5f)}) {
        EXPECT_FALSE(WalkTo(place, 30));
        EXPECT_NEAR(Player().Position().y, 0, 0.2f);
    }
}

TEST_F(PlayerTest, LeavesTheCheckoutOnEitherSide) {
    Load("Store");
    PassWelcome();
    const auto& counter = Register().Owner();
    // He starts at the cashier's place once for each side and then makes two walks. For -1.4 he
    // goes to the end at -0.8 first and from there along the side of the counter to 0.9. The
    // points are relative to the counter, so the test still holds if the counter is moved or
    // turned.
    for (const float side : {-1.4f, 1.4f}) {
        Me().characterMotor->Teleport(Register().playerPoint->Position());
        for (const float way : {-0.8f, 0.9f})
            EXPECT_TRUE(WalkTo(counter.PointToWorld({side, 0, way}), 5)) << "at " << side << ", " << way;
    }
}

TEST_F(PlayerTest, GetsPastCustomersWhoStandInHisWay) {
    Load("Store");
    PassWelcome();
    std::vector<const Engine::SceneObject*> row;
    // Five customers stand 0.6 m apart across his way, from x = -0.3 to 2.1. He walks along x = 1
    // from z = 2.6 to 5.2, so the third one, at 0.9, is nearest to his line and is the one checked
    // afterwards.
    for (const float x : {-0.3f, 0.3f, 0.9f, 1.5f, 2.1f}) row.push_back(&CustomerFigures()[1]->Make({x, 0, 4}));
    Frames(5);
    Me().characterMotor->Teleport({1, 0.1f, 2.6f});
    EXPECT_TRUE(WalkTo({1, 0, 5.2f}, 5));
    // Time for the customers to return. It has to come before the check, as they may still be out
    // of place when he has just got through.
    Play(4);
    EXPECT_NEAR(row[2]->Position().x, 0.9f, 0.05f) << "back in his place";
}

TEST_F(PlayerTest, PlayerCannotPushACustomerIntoTheAislesEndWall) {
    constexpr float End = 4.8f;
    Load("Store");
    PassWelcome();
    auto& aisle = Engine::Scenes::Add("aisle");
    // The wall is 0.2 m thick around z = 4.9, so its near face lies at 4.8, which is End. The
    // sides leave a gap from x = 0.6 to 1.4, too narrow to step out of the way, so the customer
    // can only be pushed onwards.
    AddSolid(aisle, "end", Engine::Layers::Wall, {1, 1, End + 0.1f}, {1.2f, 2, 0.2f});
    for (const float x : {0.5f, 1.5f}) AddSolid(aisle, "side", Engine::Layers::Wall, {x, 1, 4}, {0.2f, 2, 1.6f});
    const auto& customer = CustomerFigures()[1]->Make({1, 0, 3.9f});
    Frames(5);
    Me().characterMotor->Teleport({1, 0.1f, 2.6f});
    // The goal lies behind the wall and can't be reached, so the result is ignored. What counts is
    // that the customer, pushed from 3.9 towards the wall, stays in front of z = 4.6.
    WalkTo({1, 0, End + 1}, 4);
    EXPECT_LT(customer.Position().z, End - 0.2f);
}

TEST_F(PlayerTest, CustomerIsHiddenWhileThePlayerStandsInsideHim) {
    Load("Store");
    PassWelcome();
    auto& customer = CustomerFigures()[1]->Make({1, 0, 3});
    // Returns how many of the customer's meshes are drawn with the player at the given place. The
    // short wait lets the change take effect before they are counted.
    const auto seenFrom = [&](Engine::Vec3 place) {
        Me().characterMotor->Teleport(place);
        Play(0.3f);
        const auto parts = customer.GetAllInChildren<Engine::MeshRenderer>();
        return std::ranges::count_if(parts, [](const auto* part) { return part->Enabled(); });
    };
    // The count from 1 m away serves as the measure for later. It is compared with itself at the
    // end, so the test doesn't depend on how many parts a figure has.
    const auto whole = seenFrom({0, 0.1f, 3});
    EXPECT_GT(whole, 0);
    customer.Get<Engine::CapsuleCollider>()->SetEnabled(false);  // or the two would push each other away
    EXPECT_EQ(seenFrom({1.1f, 0.1f, 3}), 0);
    EXPECT_EQ(seenFrom({0, 0.1f, 3}), whole);
}

TEST_F(PlayerTest, FootstepSoundsMatchTheGround) {
    Load("Store");
    PassWelcome();
    const auto walk = [this](Vec3 from, Vec3 to) {
        Play(1.2f);  // until the last footsteps have faded
        Me().characterMotor->Teleport(from);
        EXPECT_TRUE(WalkTo(to, 5));
    };
    walk({-6.5f, 0.1f, 5}, {-6.5f, 0, 2.5f});
    EXPECT_TRUE(Heard("Stone_SoftFootstep")) << "the pavement";
    walk({1.05f, 0.1f, 2.4f}, {1.05f, 0, 4.8f});
    EXPECT_TRUE(Heard("Wood_SoftFootstep"));
    // Must come before the walk over the rug. It shows that the soft sound belongs to the rug and
    // not to the wooden floor beside it.
    EXPECT_FALSE(Heard("Soft_SoftFootstep"));
    walk({-2.55f, 0.1f, 2.2f}, {0.15f, 0, 2.2f});
    EXPECT_TRUE(Heard("Soft_SoftFootstep")) << "the rug";
}

TEST_F(PlayerTest, UpgradedRoomsOpenAndStayOpen) {
    Load("Store");
    PassWelcome();
    // One point in each room. Storage is open from the start; south opens with the first shop
    // upgrade; east and the second storage room are checked once another shop upgrade and a
    // warehouse upgrade have followed.
    const Vec3 shop{1, 0, 1}, storage{7.2f, 0, 6}, south{1, 0, -4.2f}, east{7.2f, 0, -4.2f}, secondStorage{7.2f, 0, 1};
    // Asks navigation for a way from the shop to the room, wherever the player is. It keeps only
    // plain positions, so it can be used again after the restart below.
    const auto isOpen = [&](Vec3 room) {
        Play(1);  // walkable ground is updated bit by bit
        Engine::NavPath path;
        return Engine::Navigation::FindPath(shop, room, path);
    };
    const auto upgrade = [] { return Game::VelmoraController::Instance->officeUpgrade.Get(); };
    EXPECT_TRUE(isOpen(storage));
    for (const Vec3 room : {south, east, secondStorage}) EXPECT_FALSE(isOpen(room)) << room.x << ", " << room.z;
    // He has to be inside the shop before the closed room is tried, or the walk could fail on the
    // way there and prove nothing.
    for (const Vec3 place : {Vec3(-3, 0, 1.5f), shop}) ASSERT_TRUE(WalkTo(place, 10));
    EXPECT_FALSE(WalkTo(south, 4));

    upgrade()->ShopAreaLevelUpgraded();
    Frames(3);
    EXPECT_TRUE(isOpen(south));
    EXPECT_FALSE(isOpen(east));
    upgrade()->ShopAreaLevelUpgraded();
    upgrade()->WarehouseAreaLevelUpgraded();
    for (const Vec3 place : {south, east}) ASSERT_TRUE(WalkTo(place, 10)) << "to " << place.x << ", " << place.z;

    auto& stool = Furniture::Stool.Make(shop);
    stool.Get<Game::Placeable>()->StartMove(false);
    Trekmont::Player::LocalPlayer()->lookHandler->SetLook(90, 45);
    Play(0.5f);
    Press("Place");
    // He stands at x = 7.2 in the east room, so the stool must end up beyond 7.7. That shows that
    // furniture can be put down on ground that only an upgrade has opened.
    EXPECT_GT(stool.Position().x, east.x + 0.5f);
    EXPECT_TRUE(stool.Get<Game::Placeable>()->IsPlaced());

    Trekmont::LevelManager::Instance()->SaveGame();
    // Saving has to be complete before the restart, or the game loaded afterwards might lack the
    // upgrades.
    FinishSaving();
    Restart();
    Load("Store");
    Trekmont::LevelManager::Instance()->LoadGame();
    ASSERT_TRUE(PlayUntil([] { return !Trekmont::LevelManager::Instance()->IsLoading(); }, 10));
    Frames(3);
    for (const Vec3 room : {south, east, secondStorage}) EXPECT_TRUE(isOpen(room)) << room.x << ", " << room.z;
}

/// What the owner would miss: every pile on its display, every piece of furniture, his money and his position.
std::vector<std::string> TakeInventory() {
    std::vector<std::string> lines;
    const auto note = [&](const Engine::SceneObject& object, const std::string& what) {
        // In decimetres, with an offset so that snapped positions aren't on the edge of rounding.
        const Vec3 place = glm::round(object.Position() * 10.0f + 0.25f);
        // Height is left out, so equal piles above each other give equal lines, but still one line
        // for each pile. As an example of the rounding, 1.55 m becomes 15.5 + 0.25 = 15.75 and so
        // 16, and 1.549 m gives 16 too.
        lines.push_back(what + " at " + Engine::FormatNumber(place.x, "0") + ", " + Engine::FormatNumber(place.z, "0"));
    };
    for (const auto* slot : Engine::Scenes::FindAll<Game::PlaceableInteractInfo>()) {
        const auto* top = slot->TopProduct();
        if (top) note(slot->Owner(), std::to_string(slot->PlacedProductsCount()) + " " + top->Product().specialId);
    }
    for (const auto* furniture : Engine::Scenes::FindAll<Game::Placeable>()) {
        // Placeables that handle products themselves are skipped here. Their contents still count
        // among the products below, if they are within the bounds.
        if (!furniture->Owner().Get<Game::ProductsHandlerInfo>()) note(furniture->Owner(), furniture->Owner().name);
    }
    note(Trekmont::Player::LocalPlayer()->Owner(), "the owner");
    const auto isInReach = [](const Game::ProductsInfo* product) {
        // Counts heights from -0.2 to 2.2 m and x from -4.5 to 4.5 m. Products outside these
        // bounds aren't part of the comparison.
        return std::abs(product->Owner().Position().y - 1) < 1.2f && std::abs(product->Owner().Position().x) < 4.5f;
    };
    lines.push_back(std::to_string(std::ranges::count_if(Engine::Scenes::FindAll<Game::ProductsInfo>(), isInReach)) +
                    " products, also those in his hands");
    lines.push_back("$" + std::to_string(Game::PlayerDatabase::Instance()->money));
    // The order in which objects are found may differ after a load. Sorting makes two inventories
    // equal whenever their lines are.
    std::ranges::sort(lines);
    return lines;
}

TEST_F(PlayerTest, PlayerFindsTheShopUnchangedAfterLoading) {
    EnterBy("new game");
    PassWelcome();
    ASSERT_TRUE(WalkTo({2.4f, 0, 1.5f}, 10));
    const auto shelf = Trekmont::Player::LocalPlayer()->interactionHandler->Hover();
    ASSERT_TRUE(shelf);
    EXPECT_TRUE(IsShown("prompt"));
    EXPECT_TRUE(shelf->Interactable->Object().Get<OutlinableZumo>()->IsShown());
    Hold("interact 2", 0.5f);
    EXPECT_GT(Trekmont::Player::LocalPlayer()->ProductsHandler()->CollectedProductsCount(), 1) << "one after another";
    Play(1);

    // Taken after the products have had a second to settle in his hands. It consists of strings,
    // so it survives the restart that destroys the objects it describes.
    const auto left = TakeInventory();
    SaveAndQuit();
    Restart();
    EnterBy("continue");
    EXPECT_EQ(TakeInventory(), left);
}

TEST_F(PlayerTest, SecondTapTakesAnotherProduct) {
    EnterBy("new game");
    PassWelcome();
    const auto& box = *Engine::Scenes::FindObject("StorageBox");
    LookAt(box.Position() + Vec3(0, 0.15f, 0), box.PointToWorld({0, 0, 1}));
    // The place on the screen is read once and both taps go there, like a thumb that doesn't move.
    // If the button moved away after the first product, the second tap would miss it.
    const Engine::Vec2 thumb = Engine::Scenes::FindObject("interact 2")->Get<Engine::Rect>()->ScreenPosition();
    for (int taps = 1; taps <= 2; ++taps) {
        Tap(thumb);
        EXPECT_EQ(Hands().CollectedProductsCount(), taps);
        // The box can't be used again for a moment after a product is taken, so a second tap
        // without this pause would do nothing.
        Play(0.6f);
    }
}

TEST_F(PlayerTest, CustomersCanReachEveryFilledDisplay) {
    Load("Store");
    Play(2);
    auto& shop = *Game::VelmoraController::Instance;
    const auto& street = *shop.customerShopSpawner->spawnPoints.front();
    // Holds displays, not slots: one slot that customers are sent to is enough to cross off its
    // whole display. Displays without products are never entered, since nobody is expected there.
    std::set<const Engine::SceneObject*> unreached;
    for (const auto* slots : {&shop.placeableInteractList, &shop.mannequinPlaceableInteractList})
        for (const auto& slot : *slots)
            if (slot->PlacedProductsCount() > 0) unreached.insert(&slot->placeableAreaController->Owner());
    Engine::Ref<Engine::SceneObject> point;
    // The shop picks at random, so it is asked until each display has come up, at most 500 times.
    // Whatever is left then is reported by name and place.
    for (int i = 0; i < 500 && !unreached.empty(); ++i) {
        for (const auto* slot : {shop.GetShelfRandom(street, point), shop.GetRandomMannequin(street, point)}) {
            ASSERT_TRUE(slot);
            unreached.erase(&slot->placeableAreaController->Owner());
            EXPECT_LT(std::abs(point->Position().x), 4.5f) << "not through the window";
        }
    }
    for (const auto* display : unreached)
        ADD_FAILURE() << display->name << " " << display->Position().x << ", " << display->Position().z;
}

TEST_F(PlayerTest, CustomersNeitherAppearNorVanishNearAPlayerWhoLooksAlongTheStreet) {
    constexpr float Far = 20;
    const Vec3 door{-5.5f, 0.05f, 1.5f};
    Load("Store");
    PassWelcome();
    OpenFor(0);
    Me().characterMotor->Teleport(door);
    auto& spawner = Game::ShopFloor::Spawner();
    std::vector<std::pair<Engine::Ref<Engine::SceneObject>, Vec3>> customers;
    // He looks along the street one way and then the other, and each time eight customers have to
    // appear where he can't see them. The newest customer is the last in the spawner's list, which
    // is how the one just made is found.
    for (const float side : {10.0f, -10.0f}) {
        Face(door + Vec3(0, 1.5f, side));
        Frames(2);
        for (int i = 0; i < 8; ++i) {
            ASSERT_TRUE(spawner.TrySpawnNewCustomer());
            auto& customer = spawner.SpawnedCustomerList().back()->Owner();
            EXPECT_FALSE(ExtensionMethods::IsSeenAt(customer.Position())) << customer.Position().z;
            customers.emplace_back(customer, customer.Position());
        }
    }
    // Blocks the pavement at z = 12, on the side behind his back, as he was last turned towards
    // negative z. New customers must then come from the side he sees. Navigation is updated by
    // hand, or the next spawns could still count on the old way.
    auto& barrier = Game::ShopFloor::AddObstacle(Engine::Scenes::Add("barrier"), {4, 1, 0.5f});
    barrier.SetPosition({-6, 0, 12});
    Engine::Navigation::UpdateNow();
    for (int i = 0; i < 8; ++i)
        EXPECT_TRUE(spawner.TrySpawnNewCustomer()) << "from the other side, though the player sees it";
    barrier.Destroy();
    Engine::Navigation::UpdateNow();

    Game::VelmoraController::Instance->marketOpenStatus = Game::MarketOpenStatus::Close;  // they turn back
    const auto everybodyHasLeft = [&] {
        std::erase_if(customers, [&](auto& one) {
            auto& [customer, place] = one;
            // Remembers the last place of each customer while he exists. Once he is gone the
            // reference is empty, and that place is judged: it must be out of view or more than 20
            // m from the door. Then he is dropped from the list, so he is judged only once.
            if (customer) place = customer->Position();
            else EXPECT_TRUE(!ExtensionMethods::IsSeenAt(place) || glm::distance(place, door) > Far) << place.z;
            return !customer;
        });
        return customers.empty();
    };
    EXPECT_TRUE(PlayUntil(everybodyHasLeft, 60, 0.05f));
}

TEST_F(PlayerTest, CustomersCanStillReachAShelfBehindAPlant) {
    Load("Store");
    const auto& shelf = *Engine::Scenes::FindObject("HatShelf");
    auto& shop = *Game::VelmoraController::Instance;
    const auto& street = *shop.customerShopSpawner->spawnPoints.front();
    for (const Vec3 place : {Vec3(-0.3f, 0, 1.05f), {-0.45f, 0, 1.2f}, {-0.6f, 0, 1.65f}}) {  // between it and a rail
        auto& plant = Furniture::BroadPlant.Make(shelf.PointToWorld(place));
        Play(0.5f);
        // Only the slots of this shelf are looked at. One point per slot that can be reached from
        // the street is enough, as a customer needs only one place to stand.
        for (const auto& slot : shop.placeableInteractList) {
            if (&slot->placeableAreaController->Owner() != &shelf) continue;
            EXPECT_TRUE(std::ranges::any_of(slot->ItemTakePoints(), [&](const auto& point) {
                return shop.CanReach(street, *slot, *point);
            })) << place.z;
        }
        // The next plant has to stand there alone, or two of them together could block what
        // neither blocks by itself.
        plant.Destroy();
        Play(0.1f);
    }
}

TEST_F(PlayerTest, HandsStayFreeWhenTakeIsPressedTooSoon) {
    EnterBy("new game");
    PassWelcome();
    const auto& box = *Engine::Scenes::FindObject("StorageBox");
    LookAt(box.Position() + Vec3(0, 0.15f, 0), box.PointToWorld({0, 0, 1}));
    for (const char* button : {"interact 2", "interact", "interact 2"}) {
        Play(0.15f);  // the box can't be used again for a moment
        Press(button);
    }
    EXPECT_EQ(Hands().CollectedProductsCount(), 0);
    EXPECT_EQ(Mode(), Inputs::PlayerActionType::Normal) << "nobody can put down an empty tray";
    // The same button works after a longer pause, which shows that the hands above were empty
    // because of the timing and not because the box was out of reach.
    Play(0.6f);
    Press("interact 2");
    EXPECT_EQ(Hands().CollectedProductsCount(), 1);
}

TEST_F(PlayerTest, IsOfferedThePileUnderTheCrosshair) {
    EnterBy("new game");
    PassWelcome();
    const auto& table = *Engine::Scenes::FindObject("Table");
    for (const float side : {0.75f, -0.75f}) {  // from close by, the back row is visible over the front one
        for (const auto& slot : table.Get<Game::PlaceableAreaController>()->placeableInteractInfoList) {
            const auto* top = slot->TopProduct();
            if (!top) continue;
            const Vec3 place = slot->Owner().LocalPosition();
            // Looks 2 cm above the top product, standing level with its pile at the table's long
            // side. Empty slots are skipped, as they have no product to look at.
            LookAt(top->Owner().Position() + Vec3(0, 0.02f, 0), table.PointToWorld({place.x, 0, side}));
            EXPECT_EQ(Hovered(), &slot->Owner()) << place.x << ", " << place.z << " from " << side;
        }
    }
}

TEST_F(PlayerTest, PlayerCanTargetShelfProductsFromTheSide) {
    EnterBy("new game");
    PassWelcome();
    int seen = 0;
    for (const auto* slot : Engine::Scenes::FindAll<Game::PlaceableInteractInfo>()) {
        const auto& shelf = slot->placeableAreaController->Owner();
        const auto* top = slot->TopProduct();
        if (shelf.name != "ShoeShelf" || !top || slot->Owner().LocalPosition().y < 1)
            continue;  // boards hide the lower ones
        for (const float side : {-0.9f, 0.9f}) {
            // He stands 0.9 m aside and 0.9 m in front, so at about 45 degrees to the shelf's
            // middle.
            LookAt(top->Owner().PointToWorld({0, 0.06f, 0.1f}), shelf.PointToWorld({side, 0, 0.9f}));
            EXPECT_EQ(Hovered(), &slot->Owner()) << slot->Owner().name << " from " << side;
            ++seen;
        }
    }
    // Guards against a loop that finds nothing and passes. Each pile is tried from two sides, so
    // one pile gives 2 and isn't enough, while two piles give 4.
    EXPECT_GT(seen, 2);
}

/// Shelves are carried about for minutes, also onto people. Nobody may stay inside one, or stop for ever.
class CrowdTest : public PlayerTest {
protected:
    // Tests a ball of 10 cm radius at half a metre above the feet. Somebody who only brushes
    // furniture with his shoulder isn't inside it; somebody with his middle in a shelf or a wall
    // is.
    static bool IsInsideFurniture(const Engine::SceneObject& person) {
        const auto mask = Engine::MaskOf(Engine::Layers::Furniture, Engine::Layers::Wall);
        return !Engine::Physics::OverlapSphere(person.Position() + Vec3(0, 0.5f, 0), 0.1f, mask).empty();
    }
};

TEST_F(CrowdTest, CustomersDoNotGetStuckWhileFurnitureIsMoved) {
    Load("Store");
    OpenFor(24);
    // What is known of one customer between two rounds. A new record starts at the origin, so
    // somebody seen for the first time elsewhere counts as having moved.
    struct Record {
        Vec3 place{0};
        float still = 0, inside = 0;  // seconds
    };
    std::map<const Game::CustomerShop*, Record> records;

    constexpr std::pair<const char*, Vec3> Moves[] = {
        {"Table", {0.3f, 0, 3}},        {"Rail", {-1.5f, 0, 3.5f}},          {"ShoeShelf", {-2.6f, 0, 2.6f}},
        {"Table", {-1.7f, 0, 4.5f}},    {"ClothesShelf", {0.2f, 0, 5}},      {"Rail", {-2, 0, 6}},
        {"ShoeShelf", {2.5f, 0, 3.5f}}, {"ClothesShelf", {-3.35f, 0, 8.28f}}};
    constexpr float Second = 1;
    for (int second = 0; second < 240; ++second) {
        if (second % 15 == 14) {
            // Something is moved at seconds 14, 29, 44 and so on, 16 times in all, so each entry
            // has its turn twice. At second 134 the index is 134 / 15 = 8, and 8 % 8 starts the
            // list again.
            const auto& [name, place] = Moves[static_cast<std::size_t>(second / 15) % std::size(Moves)];
            Engine::Scenes::FindObject(name)->SetPosition(place);
        }
        Play(Second, 0.05f);
        for (const auto* customer : Engine::Scenes::FindAll<Game::CustomerShop>()) {
            auto& record = records[customer];
            const Vec3 now = customer->Owner().Position();
            // Standing on purpose doesn't count as stuck. The place is only renewed after more
            // than 0.3 m, so slow progress adds up: at 0.12 m per second the distance is 0.12,
            // 0.24, then 0.36, and the time starts again.
            const bool strolls = !customer->IsWalking() || glm::distance(now, record.place) > 0.3f;
            record.still = strolls ? 0 : record.still + Second;
            if (strolls) record.place = now;
            record.inside = IsInsideFurniture(customer->Owner()) ? record.inside + Second : 0;
            EXPECT_LE(record.still, 30) << customer->Owner().name << " at " << now.x << ", " << now.z;
            EXPECT_LE(record.inside, 5) << customer->Owner().name << " at " << now.x << ", " << now.z;
        }
    }
    // Without this the test could pass with a shop in which nobody gets stuck because nobody buys.
    EXPECT_GT(Game::VelmoraController::Instance->customerReports->satisfiedCustomer, 8);
}

}  // namespace
}  // namespace Velmora
