/*
 * Gives tests the actions of a shop owner and several ways to count his goods. The static getters
 * dereference the running game's singletons, so the shop must be loaded first, by EnterQuietShop
 * or EnterBy. WalkTo moves the player by touch input, while LookAt teleports him, and the helpers
 * built on it check through Hovered that he really aims at the wanted object. Goods, Paid and
 * CountedGoods all return a Stock, so that the pieces in the scene, those on their way and the
 * game's own count can be compared as whole maps.
 */
#pragma once

#include <algorithm>
#include <cmath>
#include <initializer_list>
#include <map>

#include "content/people/Customers.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Rect.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
#include "store/Game/Cargo/TruckManager.h"
#include "store/Game/Cargo/TruckOrdersHolder.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/MarketOpenSign.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/Products/ProductsInteractable.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {

/// How many there are of each product.
using Stock = std::map<std::string, int>;

/// What the owner of the shop does all day.
class ShopPlayTest : public GamePlayTest {
protected:
    using GamePlayTest::GamePlayTest;

    static Trekmont::Player& Me() { return *Trekmont::Player::LocalPlayer(); }
    static Game::PlayerDatabase& Profile() { return *Game::PlayerDatabase::Instance(); }
    static Game::VelmoraReports& Report() { return *Game::VelmoraController::Instance->customerReports; }
    // Takes the first register that is found. In a shop with several, pass the wanted one to
    // SitDown.
    static Game::CashierController& Register() { return *Engine::Scenes::FindFirst<Game::CashierController>(); }
    static Inputs::PlayerActionType Mode() { return Inputs::InputManager::Instance->CurrentPlayerActionType(); }
    static Game::IProductsHandler& Hands() { return *Me().ProductsHandler(); }

    /// All products, wherever they are: on display, in a box, in somebody's basket, on the floor.
    static std::vector<Game::ProductsInfo*> AllGoods() {
        std::vector<Game::ProductsInfo*> goods;
        for (auto* scene : Engine::Scenes::All()) {
            for (const auto& root : scene->Roots()) {
                // Inactive objects are included, so goods that are switched off at the moment are
                // counted as well.
                const auto found = root->GetAllInChildren<Game::ProductsInfo>(Engine::Inactive::Include);
                goods.insert(goods.end(), found.begin(), found.end());
            }
        }
        return goods;
    }
    // A product of which there is no piece has no entry, which matters when whole maps are
    // compared.
    static Stock Goods() {
        Stock goods;
        for (const auto* product : AllGoods()) ++goods[product->Product().specialId];
        return goods;
    }
    /// All products that were paid for, in the shop and on the way.
    static Stock Paid() {
        Stock all = Goods();
        for (const auto& order : Game::Cargo::TruckManager::instance->Orders().ordersList) {
            if (!order.isProduct) continue;
            const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
            // An order stands for one pack: with 6 pieces in the shop and one order of a product
            // sold in packs of 4, the result is 10.
            all[order.specialId] += products.GetProductDataBySpecialId(order.specialId)->GetMarketBuyCount();
        }
        return all;
    }
    // Takes over the game's list as it is. An entry with a count of 0 stays in the map and makes
    // it differ from Goods.
    static Stock CountedGoods() {
        Stock goods;
        for (const auto& stock : Game::VelmoraController::Instance->productsStockCountListHolders.ProductStocks())
            goods[stock.productSpedicialId] = stock.count;
        return goods;
    }

    /// One thumb pushes the stick, the other turns the view towards the target. False if it takes longer than that.
    bool WalkTo(Engine::Vec3 target, float seconds) {
        using Engine::Input, Engine::Vec2, Engine::Vec3;
        constexpr int Left = 1, Right = 2;
        const auto& body = Me().Owner();
        const Vec2 stick = Engine::Scenes::FindObject("move")->Get<Engine::Rect>()->ScreenPosition();
        const Vec2 middle = Engine::Application::ScreenPixels() * 0.5f;
        Input::FeedPointer(Left, stick, true);
        Input::FeedPointer(Right, middle, true);
        // Both thumbs rest at their starting points for a frame before they are moved.
        Frames(1);
        // How far the right thumb has been dragged from the middle, in pixels; negative is to the
        // left.
        float drawn = 0;
        const bool arrived = PlayUntil(
            [&] {
                const Vec3 way = target - body.Position();
                const float bearing = glm::degrees(std::atan2(way.x, way.z));
                // The remainder gives the shorter way round: a bearing of 170 with a view at -170
                // differs by 340, which becomes a turn of -20 degrees.
                const float turn = std::remainder(bearing - body.Euler().y, 360.0f);
                if (std::abs(drawn) > middle.x * 0.8f) {  // lift the thumb, and drag on from the middle
                    Input::FeedPointer(Right, middle + Vec2(drawn, 0), false);
                    drawn = 0;
                } else {
                    // Drags 4 pixels for each degree, at most 60 in one step: 10 degrees give 40
                    // pixels, 90 degrees give 60. The turn gets slower near the target, so it
                    // doesn't swing past it.
                    drawn += std::clamp(turn * 4, -60.0f, 60.0f);
                    Input::FeedPointer(Right, middle + Vec2(drawn, 0), true);
                }
                // He walks on only while the target is within 30 degrees of his view. Otherwise he
                // would circle around a near target.
                const float push = std::abs(turn) < 30 ? 80.0f : 0;
                Input::FeedPointer(Left, stick - Vec2(0, push), true);
                // Height is ignored, so the target may lie above or below the floor.
                return glm::length(Vec2(way.x, way.z)) < 0.4f;
            },
            seconds, 0.05f);
        // Both thumbs are lifted after a timeout too, so that no touch stays down for the next
        // step of the test.
        Input::FeedPointer(Left, stick, false);
        Input::FeedPointer(Right, middle + Vec2(drawn, 0), false);
        Frames(1);
        return arrived;
    }
    /// Steps in front of something and looks at it.
    void LookAt(Engine::Vec3 target, Engine::Vec3 from) {
        // The height of `from` is replaced, so callers may pass a point at any height.
        from.y = 0.02f;
        Me().characterMotor->Teleport(from, Engine::NoRotation);
        Frames(2);
        Face(target);
        Frames(8);  // what was just used can't be used again for a moment
    }
    // Null when nothing is hovered.
    static Engine::SceneObject* Hovered() {
        const auto hover = Me().interactionHandler->Hover();
        return hover ? &hover->Interactable->Object() : nullptr;
    }
    /// Looks from the first of these places where no worker stands in between.
    void LookPastStaff(Engine::Vec3 target, std::initializer_list<Engine::Vec3> from) {
        // A place will do when something other than a worker is hovered there; it needn't be the
        // target. If no place will do, he stays at the last one and no failure is reported.
        for (const auto& place : from) {
            LookAt(target, place);
            if (Hovered() && !Hovered()->Get<Game::WorkerBase>()) return;
        }
    }
    void LookAtBox(const Engine::SceneObject& box) {
        LookAt(box.Position() + Engine::Vec3(0, 0.2f, 0), box.Position() + Engine::Vec3(1.1f, 0, 0));
        // A failed ASSERT leaves this helper but not its caller, so a test that must stop here has
        // to ask HasFailure itself.
        ASSERT_EQ(Hovered(), &box);
    }
    void LookAtSlot(const Game::PlaceableInteractInfo& slot) {
        const auto& display = slot.placeableAreaController->Owner();
        const auto reach = slot.Owner().Get<Engine::Collider>()->WorldBounds();
        // Both points follow the display's own axes, so this works however the furniture is
        // turned. The aim is the middle of the slot's collider, moved 0.15 towards the front.
        LookAt((reach.min + reach.max) * 0.5f + display.Forward() * 0.15f, display.PointToWorld({0, 0, 1.15f}));
        ASSERT_EQ(Hovered(), &slot.Owner());
    }
    // The furniture's object name must match exactly. Without an empty slot it throws, so callers
    // get a valid reference.
    static Game::PlaceableInteractInfo& EmptySlot(std::string_view furniture) {
        for (auto* slot : Engine::Scenes::FindAll<Game::PlaceableInteractInfo>())
            if (!slot->TopProduct() && slot->placeableAreaController->Owner().name == furniture) return *slot;
        throw std::out_of_range(std::string(furniture));
    }
    /// The customer wants to buy `count` pieces of one product.
    static Game::CustomerShop& SendCustomer(const Data::Products::ProductData& wish, int count,
                                            std::size_t figure = 2) {
        // The first spawn point also serves as the way out, so the spawner needs at least one.
        auto& exit = *Engine::Scenes::FindFirst<Game::CustomerSpawnerShop>()->spawnPoints.front();
        auto& customer = *CustomerFigures()[figure]->Make({-6, 0, 1.5f}).Get<Game::CustomerShop>();
        customer.BuyModelList = {{wish, count}};
        customer.Setup(&exit, nullptr);
        return customer;
    }
    void OpenShop() {
        const auto& sign = Engine::Scenes::FindFirst<Game::MarketOpenSign>()->Owner();
        // The other two places are tried when a worker hides the sign.
        LookPastStaff(sign.Position() - Engine::Vec3(0, 0.1f, 0), {{-2.6f, 0, 1.5f}, {-2.9f, 0, 2}, {-2.9f, 0, 1}});
        Press("interact");
    }
    void SitDown() { SitDown(Register()); }
    void SitDown(const Game::CashierController& at) {
        const auto& desk = at.Owner();
        // He stands on the negative z side of the desk, in the desk's own space, and looks at it
        // from there.
        LookAt(desk.PointToWorld({0, 0.7f, 0}), desk.PointToWorld({0, 0, -1.3f}));
        Press("interact");
        Play(1);
    }
    using GamePlayTest::Tap;
    // Aims half the product's height above its origin. The using declaration above keeps the
    // inherited overloads visible; without it this one would hide them, and the call with a Vec2
    // would not compile.
    void Tap(const Game::ProductsInfo& product) {
        const auto point =
            Engine::Camera::WorldToScreen(product.Owner().PointToWorld({0, product.Product().height / 2, 0}));
        ASSERT_TRUE(point);
        Tap(Engine::Vec2(*point));
        Play(0.12f);
    }
    /// Scans from the top of the pile down, then again what was hidden by something else.
    void ScanAll() {
        auto goods = Register().CounterProducts();
        std::ranges::reverse(goods);
        for (int i = 0; i < 3; ++i) {
            for (const auto* item : goods) {
                // A piece that is no longer on this layer is skipped, so the second and third
                // rounds tap just what the earlier ones missed. The pointers are used in all three
                // rounds and must stay valid for that long.
                if (item->productInteractable->Owner().Layer() != Engine::Layers::CounterActive) continue;
                // While a piece still waits to be scanned, payment must not be offered.
                EXPECT_FALSE(IsShown("Take money"));
                Tap(*item);
            }
        }
        EXPECT_EQ(Register().ItemCountInCasiher(), 0);
    }
    /// Enters a new shop, or the saved one, without the crowd.
    void EnterQuietShop(bool isNew) {
        Load("MainMenu");
        auto& levels = *Trekmont::LevelManager::Instance();
        isNew ? levels.LoadScene("Store") : levels.LoadGame();
        ASSERT_TRUE(PlayUntil(
            [] { return Engine::Scenes::ActiveName() == "Store" && !Trekmont::LevelManager::Instance()->IsLoading(); },
            5));
        Play(3);  // until the black cover is gone
        // The spawner belongs to the scene, so it is switched off anew after each load. Customers
        // can still be made by SendCustomer.
        Engine::Scenes::FindFirst<Game::CustomerSpawnerShop>()->SetEnabled(false);
        if (isNew) PassWelcome();
    }
    void SaveAndContinueQuietly() {
        Trekmont::LevelManager::Instance()->SaveGame();
        // The save must be complete before the restart, as the shop is then loaded from it.
        FinishSaving();
        Restart();
        EnterQuietShop(false);
    }
    /// Goes from the first screen into the shop, by "new game" or "continue".
    void EnterBy(const char* button) {
        // Unlike EnterQuietShop, this leaves the customer spawner running and doesn't pass the
        // welcome.
        Load("Splash");
        ASSERT_TRUE(PlayUntil([&] { return IsShown(button); }, 5));
        Press(button);
        ASSERT_TRUE(PlayUntil([] { return Engine::Scenes::ActiveName() == "Store"; }, 5));
        Play(2);
        WaitForCover();
    }
    void SaveAndQuit() {
        Press("pause");
        Play(0.5f);
        Press("save");
        // The saving has to end before the game is left by the last button.
        FinishSaving();
        Play(0.5f);
        Press("pause");
        Play(0.5f);
        Press("quit game");
    }
};

}  // namespace Velmora
