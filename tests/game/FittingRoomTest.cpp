/*
 * Puts a fitting room on the test shop floor and drives it directly, without any customer walking
 * in. Each test starts from the room that SetUp made, and lets time pass with Play wherever a
 * curtain or a door has to move before it is measured. The tests follow the room through being
 * moved, closed, emptied at the end of the day and used as a place for clothes left behind. The
 * last one uses the room only as a base for the register's basket, and checks which bag is shown
 * there.
 */
#include "content/furniture/Boxes.h"
#include "content/furniture/Furniture.h"
#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "framework/_Core/Character.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/FittingRoom/FittingRoomAsk.h"
#include "store/Game/Furniture/FurnitureInteract.h"
#include "store/Game/Office/Cashier/MetalBasket.h"
#include "store/Game/ProductPaint/IProductPaintsManager.h"
#include "store/UI/StartNextDay/DailyReportEvents.h"
#include "tests/game/FakeHands.h"
#include "tests/game/GamePlayTest.h"
#include "tests/game/ShopFloor.h"

namespace Velmora::Game {
namespace {

using Engine::SceneObject;
using Engine::Scenes;

class FittingRoomTest : public GamePlayTest {
protected:
    FittingRoomTest() { AddScene("Floor", ShopFloor::Build); }
    void SetUp() override {
        PlayTest::SetUp();
        Load("Floor");
        object = Furniture::FittingRoom.Make({0, 0, 3});
        room = object->Get<FittingRoom>();
        Play(0.6f);
    }
    static std::size_t Registered() { return VelmoraController::Instance->fittingrooms.size(); }
    // Takes the first product in the catalogue that is worn at this location, so two calls with
    // the same location give two separate products of one kind. The result is null if the
    // catalogue has none.
    static ProductsInfo* Make(ProductsLocation location) {
        const auto& all = ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList;
        for (std::size_t i = 0; i < all.size(); ++i) {
            if (all[i]->productData.productsLocation != location) continue;
            auto& product = ShopFloor::MakeProduct(i);
            product.productInteractable->productsInfo = product;
            return &product;
        }
        return nullptr;
    }

    Engine::Ref<SceneObject> object;
    Engine::Ref<FittingRoom> room;
};

TEST_F(FittingRoomTest, CustomersIgnoreAFittingRoomWhileItIsMoved) {
    auto& placeable = *object->Get<Placeable>();
    EXPECT_EQ(Registered(), 1);
    placeable.StartMove(false);
    EXPECT_EQ(Registered(), 0);
    placeable.OnPlace();
    EXPECT_EQ(Registered(), 1);

    // The flag is set by hand, as no customer takes part. The curtain hangs across the room at a
    // scale of 1 and is drawn aside below 0.5.
    room->HasCustomer = true;
    room->Close();
    Play(0.3f);
    EXPECT_EQ(room->curtainSkinned->LocalScale().x, 1);
    EXPECT_FALSE(object->Get<FurnitureInteract>()->InteractionEnabled()) << "nobody moves it around a customer";
    // Closing the daily report clears the room: the customer is forgotten, the curtain opens and
    // the furniture can be handled again.
    UI::DailyReportEvents::OnDailyReportClose();
    Play(0.3f);
    EXPECT_FALSE(room->HasCustomer);
    EXPECT_LT(room->curtainSkinned->LocalScale().x, 0.5f);
    EXPECT_TRUE(object->Get<FurnitureInteract>()->InteractionEnabled());
}

TEST_F(FittingRoomTest, FittingRoomDoorOpensAndCloses) {
    auto& cabin = *Furniture::DoorCabin.Make({5, 0, 0}).Get<FittingRoom>();
    cabin.Close();
    Play(0.6f);
    EXPECT_NEAR(cabin.door->LocalEuler().y, 90, 0.01f);
    cabin.Open();
    Play(0.6f);
    // 345 is 15 degrees to the other side of 0, so the door swings through 105 degrees between
    // closed and open.
    EXPECT_NEAR(cabin.door->LocalEuler().y, 345, 0.01f);
}

TEST_F(FittingRoomTest, KeepsTheClothesThatAreLeftBehind) {
    using enum ProductsLocation;
    auto& hanger = *room->hangarProductsPoints[0];
    // The collider sits on the hanger's own object and is enabled only while something hangs
    // there.
    auto& reach = *hanger.Owner().Get<Engine::BoxCollider>();
    EXPECT_FALSE(reach.Enabled());
    // Shoes are refused although both hooks are still empty.
    EXPECT_FALSE(room->TryAddProductToHangar(Make(Shoes)));
    auto* shirt = Make(UpperBody);
    EXPECT_TRUE(room->TryAddProductToHangar(shirt));
    EXPECT_FALSE(shirt->packetTransform->Owner().ActiveSelf()) << "somebody has tried it on";
    // This goes to the other hook; the first one still holds the shirt below.
    EXPECT_TRUE(room->TryAddProductToHangar(Make(LowerBody)));
    EXPECT_FALSE(room->TryAddProductToHangar(Make(UpperBody))) << "all hooks are taken";
    EXPECT_EQ(hanger.CurrentProductsInfo(), shirt);
    EXPECT_TRUE(reach.Enabled());
    EXPECT_EQ(hanger.InteractType(), Trekmont::InteractionType::Collectable)
        << "hands that hold something can take more";
    EXPECT_FALSE(object->Get<Placeable>()->CanCarry()) << "packing it would destroy them";

    auto& person = Scenes::Add("person");
    auto& hands = person.Add<FakeHands>();
    auto& character = person.Add<Trekmont::Character>();
    hands.full = true;
    // With full hands the shirt has to stay where it is, or it would be lost.
    hanger.OnInteract(character);
    EXPECT_EQ(hanger.CurrentProductsInfo(), shirt);
    hands.full = false;
    // Each hook hands over its own product, so two interactions empty the room and it can be
    // carried again.
    for (const auto& point : room->hangarProductsPoints) point->OnInteract(character);
    EXPECT_EQ(hands.CollectedProductsCount(), 2);
    EXPECT_FALSE(reach.Enabled());
    EXPECT_TRUE(object->Get<Placeable>()->CanCarry());
}

// Plays the part of the manager that knows the player's design. Its 1 matches the index in
// shoppingBagList that the test expects to see, and the test can compare the material because both
// sides share the same pointer.
class Designs : public Engine::Component, public IProductPaintsManager {
public:
    std::optional<DesignedBag> GetDesignedBag() const override { return DesignedBag{1, material}; }
    std::shared_ptr<Engine::Material> material = std::make_shared<Engine::Material>();
};

TEST_F(FittingRoomTest, TheRegisterShowsTheBagThatThePlayerDesigned) {
    auto& basket = Boxes::AddMetalBasket(*object);
    EXPECT_TRUE(basket.firstBag[0]->Owner().IsActive());
    EXPECT_FALSE(basket.shoppingBagList[1]->Owner().IsActive());

    auto& designs = Scenes::Add("designs").Add<Designs>();
    IProductPaintsManager::Instance = designs;
    // The basket was made before there was a design, and takes it up when it is switched on again.
    basket.Owner().SetActive(false);
    basket.Owner().SetActive(true);
    EXPECT_FALSE(basket.firstBag[0]->Owner().IsActive());
    EXPECT_TRUE(basket.shoppingBagList[1]->Owner().IsActive());
    EXPECT_EQ(basket.GetCurrentSkinnedMeshRenderer()->SharedMaterials()[0], designs.material);
}

}  // namespace
}  // namespace Velmora::Game
