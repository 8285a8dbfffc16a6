/*
 * Checks how the shop picks shelves, fitting rooms and registers for a customer, and how it keeps
 * its report and stock counts. The fixture bakes two separate floors with the customer on the
 * first, so anything placed on the second can't be walked to. Tests register furniture with the
 * shop, ask for a place several times where the choice is random, and read the reason the shop
 * gives when it finds none.
 */
#include "engine/navigation/Navigation.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/PlayTest.h"
#include "store/Game/Customer/CustomerGetCashierPointInfo.h"
#include "store/Game/Customer/CustomerGetFittingRoomInfo.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"

namespace Velmora::Game {
namespace {

using Engine::SceneObject;
using Engine::Scenes;
using Engine::Vec3;

// Here is on the customer's floor, Island on the other one.
constexpr Vec3 Here{2, 0, 2}, Island{20, 0, 2};

/// A floor, and another one that can't be reached. Furniture stays inactive: only the registry is tested.
class StoreRegistryTest : public Engine::PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        // Each floor is 10 wide with its top at height 0. They cover x from -5 to 5 and from 15 to
        // 25, which leaves a gap of 10 between them.
        for (const Vec3 centre : {Vec3(0), Vec3(20, 0, 0)}) {
            auto& floor = At(centre - Vec3(0, 0.5f, 0));
            floor.SetLayer(Engine::Layers::Ground);
            floor.Add<Engine::BoxCollider>().SetSize({10, 1, 10});
        }
        shop = &Scenes::Add("shop").Add<VelmoraController>();
        customer = &At(Vec3(0));
        // Baked last, so that both floors are part of the walkable area.
        Engine::Navigation::Bake();
    }
    static SceneObject& At(Vec3 place) {
        auto& object = Scenes::Add("thing");
        object.SetPosition(place);
        return object;
    }
    template <class T>
    static T& Add(Vec3 place) {
        auto& object = At(place);
        // Switched off before the component is added, so the component never sees an active
        // object.
        object.SetActive(false);
        return object.Add<T>();
    }
    // The slot itself is always Here, so whether it can be reached depends on the stands alone.
    static PlaceableInteractInfo& AddSlot(std::vector<Engine::Ref<SceneObject>> stands) {
        auto& slot = Add<PlaceableInteractInfo>(Here);
        slot.placeableAreaController = Add<PlaceableAreaController>(Here);
        slot.itemTakePoints = std::move(stands);
        return slot;
    }
    // All places of a register share one position. Tests compare pointers into customerPoints, so
    // no place may be added once a pointer has been handed out.
    static CashierController& AddRegister(bool hasWorker, int places, Vec3 place = Here) {
        auto& cashier = Add<CashierController>(place);
        for (int i = 0; i < places; ++i) {
            auto& point = cashier.customersPointHolder.customerPoints.emplace_back();
            point.pointWalkable = true;
            point.pointTransform = At(place);
        }
        if (hasWorker) cashier.SetHasWorker(true);
        return cashier;
    }
    VelmoraController* shop = nullptr;
    SceneObject* customer = nullptr;
};

TEST_F(StoreRegistryTest, CustomersAreSentOnlyToReachableShelves) {
    shop->AddPlaceableArea(AddSlot({At(Island)}));
    EXPECT_EQ(shop->GetShelfRandom(*customer), nullptr);

    auto& stand = At(Here);
    // One stand of this slot is out of reach. The shop must still offer the slot, but with the
    // other stand; ten tries make a lucky pick unlikely.
    auto& near = AddSlot({At(Island), stand});
    shop->AddPlaceableArea(near);
    for (int i = 0; i < 10; ++i) {
        VelmoraController::Point point;
        EXPECT_EQ(shop->GetShelfRandom(*customer, point), &near);
        EXPECT_EQ(point, &stand);
    }
    shop->AddMannequinPlaceableArea(near);
    VelmoraController::Point point;
    EXPECT_EQ(shop->GetRandomMannequin(*customer, point), nullptr) << "it wears nothing";
}

TEST_F(StoreRegistryTest, TellsWhyThereIsNoFittingRoom) {
    CustomerGetFittingRoomInfo why;
    EXPECT_EQ(shop->GetFittingRoom(*customer, why), nullptr);
    EXPECT_FALSE(why.hasFittingRoomInScene);
    auto& taken = Add<FittingRoom>(Here);
    taken.HasCustomer = true;
    // Adding the same room twice must register it once.
    for (int i = 0; i < 2; ++i) shop->AddFittingRoom(taken);
    EXPECT_EQ(shop->fittingrooms.size(), 1u);
    shop->AddFittingRoom(Add<FittingRoom>(Island));
    EXPECT_EQ(shop->GetFittingRoom(*customer, why), nullptr);
    // The island room is empty but unreachable, so it gives its own reason and doesn't stop the
    // shop from saying that all rooms are taken.
    EXPECT_TRUE(why.hasFittingRoomInScene && why.hasCustomerInAllFittingRooms && why.showPointNotWalkableMessage);
    taken.HasCustomer = false;
    EXPECT_EQ(shop->GetFittingRoom(*customer, why), &taken);
}

TEST_F(StoreRegistryTest, CustomersUsuallyPreferStaffedRegisters) {
    auto& own = AddRegister(false, 1);
    auto& staffed = AddRegister(true, 1);
    shop->AddCashier(own);
    shop->AddCashier(staffed);
    CashierCustomerPoint* point = nullptr;
    CustomerGetCashierPointInfo why;
    int mine = 0;
    // One customer in five goes to the unstaffed register: about 200 of 1000. The standard
    // deviation is near 13, so a margin of 50 rarely fails by chance, while an even split, about
    // 500, would fail clearly.
    for (int i = 0; i < 1000; ++i) mine += shop->GetCashier(*customer, point, why) == &own;
    EXPECT_NEAR(mine, 200, 50);

    auto& somebody = Add<CustomerShop>(Here);
    // The staffed register's only place is now occupied, so the other one is the sole choice.
    staffed.customersPointHolder.customerPoints[0].customer = somebody;
    EXPECT_EQ(shop->GetCashier(*customer, point, why), &own);
    EXPECT_EQ(point, &own.customersPointHolder.customerPoints[0]);
    point->customer = somebody;
    EXPECT_EQ(shop->GetCashier(*customer, point, why), nullptr);
    EXPECT_TRUE(why.hasCustomerInAllCashierPoints);
    // Both registers can be reached and are merely full, so only that reason is given.
    EXPECT_FALSE(why.showPointNotWalkableMessage);
}

TEST_F(StoreRegistryTest, CustomersQueueAtThePlayersRegisterNotAtUnstaffedOnes) {
    for (int i = 0; i < 3; ++i) shop->AddCashier(AddRegister(false, 1));
    auto& own = *shop->cashierList[1];
    // None of the three has a worker; the player's presence alone must decide all 20 picks.
    own.HasPlayer = true;
    CashierCustomerPoint* point = nullptr;
    CustomerGetCashierPointInfo why;
    for (int i = 0; i < 20; ++i) EXPECT_EQ(shop->GetCashier(*customer, point, why), &own);
}

// Two of the three places can be reached, but the queue begins at the first, so the whole register
// is refused.
TEST_F(StoreRegistryTest, CustomersAvoidARegisterWhoseFirstPlaceIsUnreachable) {
    auto& blocked = AddRegister(false, 3);
    blocked.customersPointHolder.customerPoints[0].pointTransform = At(Island);
    shop->AddCashier(blocked);
    CashierCustomerPoint* point = nullptr;
    CustomerGetCashierPointInfo why;
    EXPECT_EQ(shop->GetCashier(*customer, point, why), nullptr);
    EXPECT_TRUE(why.showPointNotWalkableMessage);
}

TEST_F(StoreRegistryTest, KeepsItsReportWhenTheSavedOneIsBroken) {
    VelmoraReports::AddTotalCustomerCount();
    // Announced beforehand, because loading data that isn't a report logs an error.
    ExpectError("saved report");
    shop->LoadMembers({7});
    ASSERT_TRUE(shop->customerReports);
    EXPECT_EQ(shop->customerReports->totalCustomerCount, 1);
    VelmoraReports::AddNumberOfProductsSoldCount(3);
    VelmoraReports::AddTotalEarnedXpCount(-1);
    // The reset clears the day's XP and keeps the running total of -1. Products sold have no daily
    // reset, so the 3 remain.
    VelmoraReports::ResetCustomerReportDatas();
    EXPECT_EQ(shop->customerReports->totalEarnedXpDay, 0);
    EXPECT_EQ(shop->customerReports->totalEarnedXpDay_All, -1);
    EXPECT_EQ(shop->customerReports->numberOfProductsSold, 3);
}

TEST_F(StoreRegistryTest, CountsStock) {
    auto& stock = shop->productsStockCountListHolders;
    int told = 0;
    ProductsStockCountListHolder::OnProductStockUpdated.Add(nullptr, [&] { ++told; });
    stock.AddStockCount("cap", 1);
    stock.AddStockCount("cap", 1);
    EXPECT_EQ(stock.GetStockCount("cap"), 2);
    // One more removal than there are caps: the count stops at zero and the entry disappears from
    // the list.
    for (int i = 0; i < 3; ++i) stock.RemoveStockCount("cap");
    EXPECT_EQ(stock.GetStockCount("cap"), 0);
    EXPECT_TRUE(stock.ProductStocks().empty());
    // Two additions and three removals, so the removal that found nothing is announced as well.
    EXPECT_EQ(told, 5);
}

}  // namespace
}  // namespace Velmora::Game
