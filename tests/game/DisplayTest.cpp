/*
 * Puts goods on shelves, rails, mannequins and storage boxes and checks what each display accepts,
 * shows, counts and saves. The fixture builds a bare floor with a shop, a catalogue and a player
 * with fake hands, and its helpers make a product and offer it to a slot as a worker or as the
 * player would. A refused product keeps a null placeableAreaController, which the tests read as
 * the answer. Placing, unpacking and registering take game time, so many checks come after Play or
 * Frames, and the length of that wait is often part of what is tested. Furniture made within one
 * test shares the floor, hence the different positions.
 */
#include <algorithm>

#include "content/data/Catalogue.h"
#include "content/furniture/Furniture.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/_Core/Character.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/CarryController.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Opener/BoxOpenable.h"
#include "store/Game/PlaceableController/MannequinHairController.h"
#include "store/Game/PlaceableController/PlaceableInteract.h"
#include "store/Game/PlaceableController/ProductsInHandEvents.h"
#include "store/Game/PlaceableController/SignController.h"
#include "store/Game/PlaceableController/StorageBoxSign.h"
#include "store/Game/PlaceableController/StoredGoods.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInteractable.h"
#include "store/Game/Products/ProductsPacket.h"
#include "store/Game/Products/ShoesController.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "tests/game/FakeHands.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora::Game {
namespace {

using Engine::Vec3;

/// Furniture and goods on an empty floor.
class DisplayTest : public GamePlayTest {
protected:
    // The scene is only described here and gets built when SetUp loads it by name.
    DisplayTest() {
        AddScene("Floor", [](Engine::Scene& scene) {
            auto& ground = scene.Add("ground");
            // The ground is one unit thick and centred at -0.5, so its top lies at height 0, where
            // furniture is placed.
            ground.SetPosition({0, -0.5f, 0});
            ground.Add<Engine::BoxCollider>().SetSize({200, 1, 200});
            AddCatalogue(scene);
            auto& shop = scene.Add("shop");
            shop.Add<VelmoraController>().itemSpawnPoint = shop;
            auto& player = scene.Add("player");
            // Hands, carrying and character sit on the same object, so tests can get the character
            // from the owner of the hands.
            player.Add<FakeHands>();
            player.Add<CarryController>().carryPoint = player.AddChild("arms");
            player.Add<Trekmont::Character>();
        });
    }
    void SetUp() override {
        PlayTest::SetUp();
        // The scene has to exist before the hands can be found in it.
        Load("Floor");
        Frames(2);
        hands = Engine::Scenes::FindFirst<FakeHands>();
    }

    /// A product of the starting brand, such as "Man_Tshirt".
    static ProductsInfo& Make(const std::string& kind) {
        for (const auto& entry : ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList) {
            // The match is a case-sensitive part of the name and the first hit wins. "Man_Tshirt"
            // does not match "Woman_Tshirt", because the "man" in there begins with a small
            // letter.
            if (entry->productData.name.find(kind) == std::string::npos) continue;
            // New products appear above the floor and five units behind the origin, clear of the
            // displays.
            return *entry->productData.productPrefab->Make({0, 5, 5}).Get<ProductsInfo>();
        }
        // A misspelt kind stops the test with its name, since there is no product that could be
        // returned by reference.
        throw std::runtime_error("no " + kind);
    }
    static PlaceableAreaController& Place(const Engine::Template& recipe, Vec3 place = {0, 0, 0}) {
        return *recipe.Make(place).Get<PlaceableAreaController>();
    }
    static PlaceableInteractInfo& Slot(PlaceableAreaController& display, std::size_t index = 0) {
        return *display.placeableInteractInfoList.at(index);
    }
    /// The way a worker does it.
    static ProductsInfo& Put(PlaceableAreaController& display, const std::string& kind, std::size_t slot = 0) {
        // The product is passed directly and the hands are null. The product is returned even when
        // it was refused, so callers have to look at its placeableAreaController.
        auto& product = Make(kind);
        display.PlaceableChecker(Slot(display, slot), nullptr, &product);
        return product;
    }
    /// The way the player does it.
    ProductsInfo& PutByHand(PlaceableAreaController& display, const std::string& kind, std::size_t slot = 0) {
        auto& product = Make(kind);
        // The product must be in the hands first, because the display gets only the hands and
        // takes what they hold.
        hands->GetProducts(product);
        display.PlaceableChecker(Slot(display, slot), hands.Get(), nullptr);
        return product;
    }
    // Moves the product out of its display without adding it to the fake hands, so
    // hands->CurrentProduct() does not see it.
    static void Take(ProductsInfo& product) { product.MoveTo(ProductPlace::Hands); }
    static int Stock(const ProductsInfo& product) {
        return VelmoraController::Instance->productsStockCountListHolders.GetStockCount(product.Product().specialId);
    }

    Engine::Ref<FakeHands> hands;
};

TEST_F(DisplayTest, ShelfSlotHoldsASingleKindOfProductUpToItsCapacity) {
    auto& shelf = Place(Furniture::ClothesShelf);
    auto& slot = Slot(shelf);
    for (int i = 0; i < slot.PlaceableAreaCapacity(); ++i) Put(shelf, "Man_Tshirt");
    auto& surplus = Put(shelf, "Man_Tshirt");
    EXPECT_EQ(slot.PlacedProductsCount(), slot.PlaceableAreaCapacity());
    // Without a controller the surplus piece belongs to no display, and its collider has to stay
    // on so that it can be picked up.
    EXPECT_FALSE(surplus.placeableAreaController);
    EXPECT_TRUE(surplus.productBoxCollider->Enabled()) << "it still lies on the floor";

    Play(1);
    const auto& held = slot.ProductsInfoList();
    for (std::size_t i = 0; i < held.size(); ++i) {
        const float above = held[i]->Owner().Position().y - held[0]->Owner().Position().y;
        // Pieces lie on each other by their own height: at a height of 0.03 the third one, index
        // 2, lies 0.06 above the first.
        EXPECT_NEAR(above, held[0]->Product().height * static_cast<float>(i), 1e-4f);
        EXPECT_FALSE(held[i]->productBoxCollider->Enabled());
        EXPECT_FALSE(held[i]->packetTransform->Owner().ActiveSelf());
    }
    // This frees one place, so the trousers are refused for their kind and not for lack of room.
    // The shirt after them proves that the place was free.
    Take(*slot.TopProduct());
    EXPECT_FALSE(Put(shelf, "Man_Pants").placeableAreaController) << "another kind";
    EXPECT_TRUE(Put(shelf, "Man_Tshirt").placeableAreaController);
}

TEST_F(DisplayTest, ShoesFitOnlyOnShoeShelvesAndInStorageBoxes) {
    const auto takesShoes = [](PlaceableAreaController& display) {
        return static_cast<bool>(Put(display, "Woman_Sneakers").placeableAreaController);
    };
    EXPECT_FALSE(takesShoes(Place(Furniture::ClothesShelf)));
    EXPECT_FALSE(takesShoes(Place(Furniture::HatShelf, {3, 0, 0})));
    EXPECT_TRUE(takesShoes(Place(Furniture::ShoeShelf, {6, 0, 0})));
    EXPECT_TRUE(takesShoes(Place(Furniture::StorageBox, {9, 0, 0})));
    EXPECT_FALSE(Put(Place(Furniture::Rail, {12, 0, 0}), "Woman_Hat").placeableAreaController);
}

TEST_F(DisplayTest, ShelvesWithProductsCannotBeCarried) {
    auto& shelf = Place(Furniture::ClothesShelf);
    auto& first = Put(shelf, "Man_Tshirt", 0);
    auto& second = Put(shelf, "Man_Pants", 1);
    // The second slot is emptied first, so a check that looked only at the slot emptied last would
    // wrongly allow carrying.
    Take(second);
    EXPECT_FALSE(shelf.placeable->CanCarry()) << "the first slot isn't empty";
    Take(first);
    EXPECT_TRUE(shelf.placeable->CanCarry());

    auto& box = Place(Furniture::StorageBox, {3, 0, 0});
    Put(box, "Man_Tshirt");
    // A storage box may be carried while it holds goods, unlike a shelf.
    EXPECT_TRUE(box.placeable->CanCarry());
}

TEST_F(DisplayTest, ProductStaysIntactWhenTakenBackAtOnce) {
    auto& shelf = Place(Furniture::ClothesShelf);
    auto& box = Place(Furniture::StorageBox, {3, 0, 0});
    for (auto* display : {&shelf, &box}) {
        auto& product = Put(*display, "Man_Tshirt");
        // After 0.15 seconds the placing is still under way. The full second that follows gives
        // anything it left running the time to wrongly hide the product or switch off its
        // collider.
        Play(0.15f);
        Take(product);
        product.MoveTo(ProductPlace::Floor);
        Play(1);
        EXPECT_TRUE(product.Owner().IsActive());
        EXPECT_TRUE(product.productBoxCollider->Enabled());
        EXPECT_TRUE(product.packetTransform->Owner().ActiveSelf());
    }
}

TEST_F(DisplayTest, AStorageBoxHidesAndCountsItsGoods) {
    auto& box = Place(Furniture::StorageBox);
    // Reads the label anew on each call, so the same lambda serves before and after a change.
    const auto text = [&] { return box.Owner().GetInChildren<Engine::SolidText>()->Text(); };
    auto& product = Put(box, "Man_Tshirt");
    auto& fromTheFloor = Make("Man_Tshirt");
    fromTheFloor.MoveTo(ProductPlace::Floor);
    // This is the path for goods that already lay on the floor. Besides being counted, they must
    // stop being offered to the stockers.
    Slot(box).MoveProductsToPlaceableAndCarryable(fromTheFloor);
    EXPECT_FALSE(fromTheFloor.AisleWorkerCanCollectThis()) << "stockers would take it out of the box";
    EXPECT_EQ(text(), "2");
    Play(1);
    EXPECT_FALSE(product.Owner().IsActive());
    // The piece put in last is on top, so taking it and then the first one empties the box.
    Take(*Slot(box).TopProduct());
    Take(product);
    EXPECT_TRUE(product.Owner().IsActive());
    EXPECT_EQ(text(), "0");
}

TEST_F(DisplayTest, AStorageBoxLooksAsFullAsItIs) {
    auto& box = Place(Furniture::StorageBox);
    auto& slot = Slot(box);
    // Collects the meshes of the box's likeness, which stand in for the hidden products. The list
    // is built on each call because the likeness is rebuilt when the contents change.
    const auto seen = [&] {
        std::vector<const Engine::Mesh*> meshes;
        for (const auto* part : slot.storedGoods->Owner().GetAllInChildren<Engine::MeshRenderer>())
            meshes.push_back(part->mesh.get());
        return meshes;
    };
    auto& shirt = Make("Man_Tshirt");
    // The folded mesh is looked up beforehand so that it can be recognised by its address among
    // the meshes shown.
    const auto* folded = shirt.skinnedMeshRenderer->LookOf(ProductPoses::Folded).get();
    shirt.skinnedMeshRenderer->SetBlendWeight(ProductPoses::Hung, 100);  // as if taken from a rail
    slot.MoveProductsToPlaceableAndCarryable(shirt);
    Play(1);
    EXPECT_EQ(std::ranges::count(seen(), folded), 1);
    Take(shirt);
    Frames(1);
    EXPECT_TRUE(seen().empty());

    std::size_t before = 0;
    // Starting from 0, each larger count has to show more meshes than the one before, yet 20
    // pieces must stay below ten. The likeness therefore grows with the contents but not by one
    // mesh for each piece.
    for (const int count : {1, 5, 20}) {
        slot.LoadMembers({shirt.Product().specialId, count, false});
        Frames(1);
        EXPECT_GT(seen().size(), before) << count;
        EXPECT_LT(seen().size(), 10u) << "cheap to draw";
        before = seen().size();
    }
    slot.LoadMembers({Make("Man_Sneakers").Product().specialId, 2, false});
    Frames(1);
    // Loading shoes replaces the shirts, so no folded shirt may be left in the likeness.
    EXPECT_EQ(std::ranges::count(seen(), folded), 0);
    EXPECT_FALSE(seen().empty());
}

TEST_F(DisplayTest, MovedStorageBoxLosesItsHologramLookWhenPlaced) {
    auto& box = Place(Furniture::StorageBox);
    const auto& shirt = Put(box, "Man_Tshirt");
    Play(0.2f);
    auto& moved = *box.placeable;
    moved.StartMove(false);
    // While moved, the box and its contents are drawn with the hologram material. A second passes
    // so that the contents have been drawn that way before the box is set down.
    moved.ActiveGreenHologram();
    Play(1);
    moved.OnPlace();
    Play(0.5f);
    EXPECT_FALSE(shirt.Owner().ActiveSelf()) << "its likeness lies there";
    // The contents' likeness hangs below the box as well, so this loop covers both it and the box
    // itself.
    for (const auto* part : box.Owner().GetAllInChildren<Engine::MeshRenderer>())
        EXPECT_EQ(std::ranges::count(part->SharedMaterials(), moved.greenMaterial), 0) << part->Owner().name;
}

TEST_F(DisplayTest, WorkersKnowTheBoxesOfTheStorageArea) {
    // Each area is given by its lowest and highest corner in x and z. The two areas meet in the
    // point (55, 57).
    VelmoraController::Instance->storageAreas = {{{38, 47}, {55, 57}}, {{55, 57}, {72, 70}}};
    const auto& known = VelmoraController::Instance->storageboxList_InStorageArea;
    const struct {
        Vec3 place;
        // The lower edge belongs to an area and the upper edge does not. (55, 57) is past the
        // first area but opens the second. (55, 56.9) is past the first in x and short of the
        // second in z, so it is in neither. (72, 70) lies on the upper edge of the second and is
        // outside.
        bool isStorage;
    } cases[]{{{55, 0, 57}, true},
              {{55, 0, 56.9f}, false},
              {{54.9f, 0, 56.9f}, true},
              {{72, 0, 70}, false},
              {{0, 0, 0}, false}};
    for (const auto& [place, isStorage] : cases) {
        auto& box = Place(Furniture::StorageBox, place);
        Play(0.5f);
        // Half a second is too early for a box to be registered, even inside an area. After one
        // and a half seconds it has to be known.
        EXPECT_TRUE(known.empty());
        Play(1);
        EXPECT_EQ(known.size(), isStorage ? 1u : 0u) << place.x << ", " << place.z;
        // The box has to go before the next case, because the list must start out empty again.
        box.Owner().Destroy();
        Frames(2);
        EXPECT_TRUE(known.empty());
    }

    auto& box = Place(Furniture::StorageBox, {50, 0, 50});
    auto& carryable = *box.Owner().Get<Carryable>();
    Play(1.5f);
    // A carried box leaves the list at once, without waiting for a frame.
    carryable.OnCarryStarted();
    EXPECT_TRUE(known.empty());
    carryable.OnCarryThrow();
    Play(2);
    // Two seconds after the throw the box is picked up again. The wait begun by that throw must be
    // called off, or the box would be listed while it is being carried.
    carryable.OnCarryStarted();
    Play(5);
    EXPECT_TRUE(known.empty()) << "picked up again in time";
    carryable.OnCarryThrow();
    // A thrown box takes longer to be registered than a newly placed one, so this wait is longer
    // than the first.
    Play(4.5f);
    EXPECT_EQ(known.size(), 1u);
}

TEST_F(DisplayTest, TheShopHasAStorageArea) {
    Load("Store");
    // The real shop brings its own storage areas. One box stands inside and one outside, so the
    // list must contain just the slot of the first.
    auto& stored = Place(Furniture::StorageBox, {7.2f, 0.1f, 6});
    Place(Furniture::StorageBox, {1, 0.1f, 1});
    Play(2);
    const auto& known = VelmoraController::Instance->storageboxList_InStorageArea;
    ASSERT_EQ(known.size(), 1u);
    EXPECT_EQ(known.front(), &Slot(stored));
}

TEST_F(DisplayTest, CustomersIgnoreADisplayWhileItIsMoved) {
    auto& shelf = Place(Furniture::ClothesShelf);
    const auto& known = VelmoraController::Instance->placeableInteractList;
    Frames(2);
    // Each slot of a display is listed separately, so a shelf adds as many entries as it has
    // slots.
    EXPECT_EQ(known.size(), shelf.placeableInteractInfoList.size());
    auto& product = Put(shelf, "Man_Tshirt");
    shelf.placeable->StartMove(false);
    // All slots leave the list at the start of the move, also the empty ones, and return in full
    // when the shelf is placed.
    EXPECT_TRUE(known.empty());
    shelf.placeable->OnPlace();
    EXPECT_EQ(known.size(), shelf.placeableInteractInfoList.size());
    // Placing a shelf turns on what the move had turned off, but the collider of a shelved product
    // has to stay off.
    EXPECT_FALSE(product.productBoxCollider->Enabled()) << "nobody may take it past its slot";
}

TEST_F(DisplayTest, DressesAMannequin) {
    auto& woman = Place(Furniture::MannequinWoman);
    // The names give the order of the mannequin's slots, so they serve as indexes.
    enum { Upper, Lower, Shoes, Hat };
    auto& hair = *Slot(woman, Hat).Owner().Get<MannequinHairController>()->hairModel;

    EXPECT_FALSE(PutByHand(woman, "Man_Tshirt").placeableAreaController);
    // The dress is offered to the lower slot but fills the upper one too. Each of the two counts
    // it, although there is only one piece.
    auto& dress = PutByHand(woman, "Woman_Dress", Lower);
    EXPECT_TRUE(Slot(woman, Upper).Holds(dress));
    EXPECT_EQ(Slot(woman, Lower).PlacedProductsCount(), 1);
    EXPECT_FALSE(PutByHand(woman, "Woman_Skirt", Lower).placeableAreaController);
    // The man's shirt and the skirt were refused and remain. The dress has left the hands.
    EXPECT_EQ(hands->CollectedProductsCount(), 2) << "what doesn't fit stays in the hands";

    auto& hat = PutByHand(woman, "Woman_Hat", Hat);
    auto& shoes = PutByHand(woman, "Woman_Sneakers", Shoes);
    Play(1);
    // The hat takes the place of the hair, so the hair is hidden for as long as the hat is worn.
    EXPECT_FALSE(hair.ActiveSelf());
    EXPECT_TRUE(shoes.shoesController->leftShoes.object->IsActive());
    // On a mannequin the shoes are worn and their packet disappears. On a shelf the packet stays
    // beside the unpacked pair.
    EXPECT_FALSE(shoes.packetTransform->Owner().IsActive());
    EXPECT_EQ(dress.skinnedMeshRenderer->BlendWeight(ProductPoses::Worn), 100);
    const auto* worn = dress.skinnedMeshRenderer->Owner().Get<Engine::MeshRenderer>();
    EXPECT_EQ(worn->mesh, dress.skinnedMeshRenderer->meshes[ProductPoses::Worn]);

    // Each piece is taken only once. The dress has to clear both of its slots, which the loop at
    // the end checks.
    for (auto* product : {&hat, &shoes, &dress}) Take(*product);
    Play(0.5f);
    EXPECT_TRUE(hair.ActiveSelf());
    EXPECT_FALSE(shoes.shoesController->leftShoes.object->IsActive());
    EXPECT_TRUE(shoes.packetTransform->Owner().IsActive());
    EXPECT_NE(worn->mesh, dress.skinnedMeshRenderer->meshes[ProductPoses::Worn]);
    for (const auto& slot : woman.placeableInteractInfoList) EXPECT_EQ(slot->PlacedProductsCount(), 0);
}

TEST_F(DisplayTest, OnlyTheFirstPairOfShoesInASlotIsUnpacked) {
    for (const auto type : {PlaceableType::Shoes, PlaceableType::Shelf}) {  // a row for shoes on any shelf
        // The type's number serves as the position, which keeps the two shelves apart.
        auto& shelf = Place(Furniture::ShoeShelf, {static_cast<float>(type), 0, 0});
        shelf.placeableAreaPropertyData.placeableType = type;
        // The first pair gets a second to unpack before the next arrives, so the second pair meets
        // a slot that already shows shoes.
        auto& first = Put(shelf, "Woman_Sneakers");
        Play(1);
        auto& second = Put(shelf, "Woman_Sneakers");
        Play(1);
        EXPECT_TRUE(first.shoesController->leftShoes.object->IsActive());
        EXPECT_FALSE(second.shoesController->leftShoes.object->IsActive());
        EXPECT_TRUE(first.packetTransform->Owner().IsActive());
        // Removing the packed pair must leave the unpacked one as it is. Only taking that one
        // packs its shoes again.
        Take(second);
        EXPECT_TRUE(first.shoesController->leftShoes.object->IsActive());
        Take(first);
        EXPECT_FALSE(first.shoesController->leftShoes.object->IsActive());
    }
}

TEST_F(DisplayTest, ShoesStayInTheirBoxWhereThereIsNoPlaceBesideIt) {
    auto& shelf = Place(Furniture::ClothesShelf);
    // The slots are made to accept shoes, though this shelf has no points for an unpacked pair.
    // The pair must then stay packed and not fail while looking for such a point.
    for (const auto& slot : shelf.placeableInteractInfoList) slot->productsLocation = ProductsLocation::Shoes;
    const auto& pair = Put(shelf, "Woman_Sneakers");
    Play(1);
    EXPECT_TRUE(pair.packetTransform->Owner().IsActive());
    // Loading is checked as well, since it fills a slot without going through the placing of a
    // single pair.
    Slot(shelf, 1).LoadMembers({pair.Product().specialId, 2, false});
    EXPECT_EQ(Slot(shelf, 1).PlacedProductsCount(), 2);
}

TEST_F(DisplayTest, EveryShoeBoxLidClosesWhenSeveralOpenTogether) {
    auto& shelf = Place(Furniture::ShoeShelf);
    std::vector<const ProductsInfo*> pairs;
    for (const std::size_t slot : {0, 1, 2}) {
        pairs.push_back(&Put(shelf, "Woman_Sneakers", slot));
        // The next lid starts 0.26 seconds after the one before, while that one may still be
        // moving. Each pair must keep its own motion, or a lid would be left open.
        Play(0.26f);
    }
    Play(1);
    for (const auto* pair : pairs)
        EXPECT_LT(Engine::Angle(pair->shoesController->capPivot->LocalRotation(), Engine::NoRotation), 1);
}

TEST_F(DisplayTest, HalfAMannequinIsTooShortForADress) {
    auto& half = Place(Furniture::HalfMannequinWoman);
    // Both refusals come while the slot is still empty, so they are due to the garment and not to
    // a lack of room.
    EXPECT_FALSE(Put(half, "Woman_Dress").placeableAreaController);
    EXPECT_FALSE(Put(half, "Woman_Skirt").placeableAreaController);
    EXPECT_TRUE(Put(half, "Woman_Tshirt").placeableAreaController);
    EXPECT_TRUE(Put(half, "Woman_Hat", 1).placeableAreaController);
}

TEST_F(DisplayTest, DisplayExplainsARefusalAndLeavesTheProductInHand) {
    auto& shelf = Place(Furniture::ClothesShelf);
    auto& woman = Place(Furniture::MannequinWoman, {3, 0, 0});
    auto& rail = Place(Furniture::Rail, {6, 0, 0});
    auto& box = Place(Furniture::StorageBox, {9, 0, 0});
    Put(box, "Man_Tshirt");
    Put(shelf, "Man_Tshirt");
    // With room for one piece, a single shirt fills the slot. This gives "IsFull" for the same
    // kind that is on it.
    Slot(shelf, 1).placeableAreaCapacity = 1;
    Put(shelf, "Man_Tshirt", 1);
    Put(woman, "Woman_Skirt");
    auto& dressed = Place(Furniture::MannequinWoman, {12, 0, 0});
    Put(dressed, "Woman_Dress");
    const struct {
        PlaceableAreaController& display;
        std::size_t slot;
        const char* kind;
        // The expected reasons depend on what was put in above. On slot 0 of the skirt-wearing
        // mannequin another skirt is told "IsFull" and a dress "HoldsAnother". On the dressed one,
        // slot 1 answers for the dress as well, although the dress was offered to slot 0.
        const char* answer;
    } cases[] = {{shelf, 0, "Man_Pants", "HoldsAnother"},   {box, 0, "Man_Pants", "BoxHoldsAnother"},
                 {shelf, 1, "Man_Tshirt", "IsFull"},        {shelf, 2, "Man_Sneakers", "DoesNotGoHere"},
                 {rail, 0, "Man_Hat", "DoesNotGoHere"},     {woman, 0, "Man_Tshirt", "DoesNotGoHere"},
                 {woman, 0, "Woman_Dress", "HoldsAnother"}, {woman, 0, "Woman_Skirt", "IsFull"},
                 {dressed, 1, "Woman_Dress", "IsFull"},     {dressed, 1, "Woman_Skirt", "HoldsAnother"}};
    for (const auto& [display, slot, kind, answer] : cases) {
        auto& product = Make(kind);
        hands->GetProducts(product);
        // WhyNot only asks while Take tries, and both must give the same reason, as the hint shown
        // beforehand has to agree with what happens.
        EXPECT_STREQ(display.WhyNot(product.Product(), Slot(display, slot)), answer) << kind;
        EXPECT_STREQ(display.Take(product, Slot(display, slot)), answer) << kind;
        EXPECT_EQ(hands->CurrentProduct(), &product) << kind;
    }
}

TEST_F(DisplayTest, PileSinksByOneHatWhenItsLowestIsTaken) {
    // Puts a hat down as part of a pile, at a given place and without any display. The trailing
    // auto& keeps the lambda from returning a copy.
    const auto lay = [](Vec3 place) -> auto& {
        auto& hat = Make("Man_Hat");
        hat.MoveTo(ProductPlace::Pile);
        hat.Owner().SetPosition(place);
        return hat;
    };
    auto& lowest = lay({0, 0, 0});
    const Vec3 up{0, lowest.Product().height, 0}, aside{0.05f, 0, 0};
    // Middle and top lie one and two hats above the lowest. The neighbour is at the height of the
    // middle one but 0.05 to the side, which is enough to belong to another pile.
    const auto &middle = lay(up), &top = lay(up * 2.0f), &neighbour = lay(up + aside);
    Take(lowest);
    // Each hat of the pile moves down by one height: the middle one to the floor and the top one
    // to where the middle was.
    EXPECT_LT(glm::distance(middle.Owner().Position(), Vec3(0)), 1e-4f);
    EXPECT_LT(glm::distance(top.Owner().Position(), up), 1e-4f);
    EXPECT_LT(glm::distance(neighbour.Owner().Position(), up + aside), 1e-4f) << "it lies in another pile";
}

TEST_F(DisplayTest, BoxLidOpensWhenAProductIsPutInOrTakenOut) {
    auto& box = Place(Furniture::LiddedBox);
    auto& lid = *box.Owner().Get<BoxOpenable>();
    const auto& flap = *lid.flaps.front().hinge;
    auto& shirt = Put(box, "Man_Tshirt");
    Play(1);
    EXPECT_TRUE(lid.IsOpened());
    // The absolute value is used because the flap may open in either direction.
    EXPECT_GT(std::abs(flap.LocalRotation().z), 0.5f);
    // The lid is closed by hand first, so that the opening caused by taking the shirt can be seen.
    lid.Close();
    Play(1);
    EXPECT_NEAR(flap.LocalRotation().z, 0, 1e-3f);
    Take(shirt);
    EXPECT_TRUE(lid.IsOpened());

    auto& loaded = *Place(Furniture::LiddedBox, {3, 0, 0}).Owner().Get<BoxOpenable>();
    // The lid was open when saved. The loaded flap has to stand open at once, as no time passes
    // before the check.
    loaded.LoadMembers(lid.SaveMembers());
    EXPECT_GT(std::abs(loaded.flaps.front().hinge->LocalRotation().z), 0.5f);
}

TEST_F(DisplayTest, ProductsReturnToTheirShelvesAfterLoading) {
    struct Case {
        const Engine::Template& recipe;
        const char* kind;
        int count;
    };
    const Case cases[]{{Furniture::ClothesShelf, "Man_Tshirt", 3},
                       {Furniture::Rail, "Man_Shirt", 2},
                       {Furniture::ShoeShelf, "Man_Sneakers", 2},
                       {Furniture::HatShelf, "Man_Hat", 2},
                       {Furniture::StorageBox, "Man_Pants", 4}};
    for (const auto& [recipe, kind, count] : cases) {
        auto& old = Place(recipe);
        for (int i = 0; i < count; ++i) Put(old, kind);
        // The members and the id are copied out before the old display is destroyed, since its
        // slot and products go with it.
        const auto members = Slot(old).SaveMembers();
        const auto id = Slot(old).TopProduct()->Product().specialId;
        old.Owner().Destroy();
        Frames(2);

        auto& display = Place(recipe);
        auto& slot = Slot(display);
        slot.LoadMembers(members);
        slot.LoadMembers(members);  // replaces whatever was there
        Frames(2);
        // The count is asserted because the lines below use the top product, which an empty slot
        // would not have.
        ASSERT_EQ(static_cast<int>(slot.ProductsInfoList().size()), count) << kind;
        EXPECT_EQ(slot.PlacedProductsCount(), count);
        EXPECT_EQ(slot.LastProductSpecialId(), id);
        const bool isBox = display.Is(PlaceableType::StorageBox);
        EXPECT_EQ(display.placeable->CanCarry(), isBox);
        // Stock is counted only some time after the game reports that it was loaded, so the event
        // is raised by hand and followed by 1.2 seconds. The goods of the first of the two loads
        // must not be counted.
        Trekmont::LevelEvents::onGameLoaded();
        Play(1.2f);
        EXPECT_EQ(Stock(*slot.TopProduct()), count) << kind;
        display.Owner().Destroy();
        Frames(2);
    }
}

TEST_F(DisplayTest, LoadedShoesMoveWithTheirShelf) {
    auto& old = Place(Furniture::ShoeShelf);
    Put(old, "Man_Sneakers");
    const auto members = Slot(old).SaveMembers();
    old.Owner().Destroy();
    Frames(2);
    auto& shelf = Place(Furniture::ShoeShelf);
    auto& slot = Slot(shelf);
    slot.LoadMembers(members);
    Frames(1);
    // The shelf moves after its shoes were loaded, so shoes placed by world position alone would
    // stay behind. The check compares the left shoe with its point on the shelf in the new place.
    shelf.Owner().SetPosition(shelf.Owner().Position() + Engine::Vec3(1, 0, 0));  // it was saved while being moved
    Play(0.5f);
    const auto& shoe = *slot.TopProduct()->shoesController->leftShoes.object;
    EXPECT_LT(glm::distance(shoe.Position(), slot.placePointList.at(0)->Child(0).Position()), 0.02f);
}

TEST_F(DisplayTest, DamagedDisplaySavesAreCorrectedOrRejected) {
    auto& shelf = Place(Furniture::ClothesShelf);
    const auto id = Make("Man_Tshirt").Product().specialId;
    // Too large a count is cut down to the capacity and a negative one counts as none. The third
    // value may be left out, but without a count the load throws.
    Slot(shelf).LoadMembers({id, 1000, false});
    EXPECT_EQ(Slot(shelf).PlacedProductsCount(), Slot(shelf).PlaceableAreaCapacity());
    Slot(shelf).LoadMembers({id, -3});
    EXPECT_EQ(Slot(shelf).PlacedProductsCount(), 0);
    EXPECT_THROW(Slot(shelf).LoadMembers({id}), std::exception);

    auto& box = Place(Furniture::StorageBox, {3, -2000, 0});
    // An empty value with a count of 0 is the save of a box that never held anything, so it has to
    // load without a product.
    Slot(box).LoadMembers({Engine::Value(), 0});
    EXPECT_GT(box.Owner().Position().y, -1) << "a lost box returns";
}

TEST_F(DisplayTest, ProductsCountAsStockOnlyWhileTheyExist) {
    auto& product = Make("Man_Tshirt");
    auto& lost = Make("Man_Tshirt");
    lost.Owner().SetPosition({0, -1500, 0});
    // Loading its own members sends the product through the check for a position far below the
    // floor.
    lost.LoadMembers(lost.SaveMembers());
    Trekmont::LevelEvents::onGameLoaded();
    Play(0.5f);
    // Half a second after loading nothing is counted yet. At one and a half seconds there is one
    // piece and not two, since the lost one is left out.
    EXPECT_EQ(Stock(product), 0);
    Play(1);
    EXPECT_EQ(Stock(product), 1) << "what fell out of the world doesn't count";

    const auto& loose = VelmoraController::Instance->productsListInGrouncd;
    EXPECT_EQ(loose.size(), 1u) << "stockers know what lay around in the saved game";
    // The product is already on the list of loose goods, so putting it on the floor again must not
    // add it twice.
    product.MoveTo(ProductPlace::Floor);
    EXPECT_EQ(loose.size(), 1u);
    product.Owner().Destroy();
    Frames(2);
    EXPECT_TRUE(loose.empty());
}

TEST_F(DisplayTest, ShowsWhereTheProductInHandBelongs) {
    auto& shelf = Place(Furniture::ClothesShelf);
    auto& shirt = Put(shelf, "Man_Tshirt", 0);
    Put(shelf, "Man_Pants", 1);
    auto& inHand = Make("Man_Tshirt");
    // Asks whether the outline of a slot's sign is lit.
    const auto shown = [&](std::size_t slot) { return Slot(shelf, slot).signInfoOutlinableInfo->IsShown(); };
    Take(shirt);
    // The event is raised directly because Make and Take do not report anything to the hands. Slot
    // 0 is empty but last held this shirt, slot 1 holds trousers and slot 2 never held anything,
    // so only slot 0 lights up.
    ProductsInHandEvents::lastCarryProductChanged(&inHand, 1);
    EXPECT_TRUE(shown(0)) << "an empty slot remembers";
    EXPECT_FALSE(shown(1));
    EXPECT_FALSE(shown(2));
    ProductsInHandEvents::InteractProductHandlerEnd();
    EXPECT_FALSE(shown(0));
}

/// Which of the three buttons are offered.
std::string Offers(const Trekmont::Interactable& thing) {
    // One letter for each button, in order. For example, "x--" means that only the first one is
    // offered.
    std::string offers;
    for (int i = 0; i < 3; ++i) offers += thing.Button(i).offered ? "x" : "-";
    return offers;
}

TEST_F(DisplayTest, PlayerCanFillEmptyOrMoveAShelf) {
    auto& player = *hands->Owner().Get<Trekmont::Character>();
    auto& shelf = Place(Furniture::ClothesShelf);
    auto& box = Place(Furniture::StorageBox, {3, 0, 0});
    Frames(2);
    auto& slot = Slot(shelf);
    auto& interact = *slot.Owner().Get<PlaceableInteract>();
    // The hologram is searched by name each time, because it comes and goes with the hover.
    const auto hologram = [&] { return slot.placePointList.front()->Find("hologram"); };
    interact.OnHoverStart(player);
    EXPECT_EQ(Offers(interact), "--x");
    EXPECT_TRUE(shelf.outlinableZumo->IsShown()) << "all of it can be carried";
    EXPECT_FALSE(hologram());

    auto& loose = Make("Man_Tshirt");
    loose.productInteractable->OnInteract(player);
    // The hover is started again so that the shelf sees what is now in the hands.
    interact.OnHoverStart(player);
    EXPECT_EQ(Offers(interact), "x--");
    EXPECT_FALSE(shelf.outlinableZumo->IsShown());
    EXPECT_TRUE(hologram()) << "there it would lie";
    Put(shelf, "Man_Pants", 1);
    auto& other = *Slot(shelf, 1).Owner().Get<PlaceableInteract>();
    auto& thrown = Make("Man_Pants");
    // The trousers become the current product and match slot 1, so there is nothing to object to
    // yet.
    hands->GetProducts(thrown);
    other.OnHoverStart(player);
    EXPECT_NE(other.DescriptionText().Read(), "Another product is here");
    // With the trousers gone, the shirt is the current product again. The text has to change
    // within a frame although no new hover begins.
    thrown.MoveTo(ProductPlace::Floor);
    Frames(1);
    EXPECT_EQ(other.DescriptionText().Read(), "Another product is here") << "before he tries";
    other.OnHoverEnd(player);
    interact.OnInteract(player);
    Frames(1);
    EXPECT_FALSE(hologram());
    EXPECT_TRUE(slot.Holds(loose));
    EXPECT_EQ(Offers(interact), "-xx");
    // The slot is emptied by someone else during the hover, and the second button has to vanish by
    // itself.
    Take(loose);
    Frames(1);
    EXPECT_EQ(Offers(interact), "--x") << "a customer was faster";
    Slot(shelf).Put(loose);
    Frames(1);

    // With full hands the button must leave the shirt in its slot and not lose it on the way.
    hands->full = true;
    interact.OnInteractSecondButton(player);
    EXPECT_TRUE(slot.Holds(loose));
    hands->full = false;
    interact.OnInteractSecondButton(player);
    EXPECT_EQ(hands->CurrentProduct(), &loose);
    interact.OnInteract(player);

    // With a box on the arms only the second button remains, and it now moves goods from the shelf
    // into that box and not into the hands.
    box.Owner().Get<Carryable>()->Carry(player);
    interact.OnHoverStart(player);
    EXPECT_EQ(Offers(interact), "-x-");
    interact.OnInteractSecondButton(player);
    EXPECT_TRUE(Slot(box).Holds(loose)) << "straight into the carried box";
    // Slot 0 is empty again and may take another kind. The box holds a shirt, so the trousers have
    // to stay where they are.
    auto& trousers = Put(shelf, "Man_Pants");
    interact.OnHoverStart(player);
    interact.OnInteractSecondButton(player);
    EXPECT_TRUE(slot.Holds(trousers)) << "the box holds another kind";
    // A loose shirt also goes into the carried box, which then holds two, while the hands stay
    // empty.
    Make("Man_Tshirt").productInteractable->OnInteract(player);
    EXPECT_EQ(Slot(box).PlacedProductsCount(), 2);
    EXPECT_EQ(hands->CollectedProductsCount(), 0);
    Play(1);
    EXPECT_FALSE(loose.Owner().IsActive());
    const auto likeness = Slot(box).storedGoods->Owner().GetAllInChildren<Engine::MeshRenderer>();
    EXPECT_FALSE(likeness.empty());
    for (const auto* part : likeness) EXPECT_TRUE(part->inHands) << "or it would be drawn behind the carried box";
}

TEST_F(DisplayTest, PlayerCanTakeADressOffAtEitherHalfOfTheBody) {
    auto& player = *hands->Owner().Get<Trekmont::Character>();
    auto& woman = Place(Furniture::MannequinWoman);
    auto& dress = Put(woman, "Woman_Dress");
    Play(1);
    // The dress was put on through slot 0 and is taken through slot 1, so the second slot has to
    // find the piece that both share.
    auto& skirt = *Slot(woman, 1).Owner().Get<PlaceableInteract>();
    skirt.OnHoverStart(player);
    EXPECT_EQ(Offers(skirt), "-xx");
    skirt.OnInteractSecondButton(player);
    EXPECT_EQ(hands->CurrentProduct(), &dress);
    Frames(1);
    // The dress is now in the hands and the slot is free, so the same button row offers to put it
    // back.
    EXPECT_EQ(Offers(skirt), "x--");
}

TEST_F(DisplayTest, MannequinPreviewsShoesOnItsFeet) {
    auto& woman = Place(Furniture::MannequinWoman);
    auto& shoes = Make("Woman_Sneakers");
    hands->GetProducts(shoes);
    Frames(2);
    Slot(woman, 2).Owner().Get<PlaceableInteract>()->OnHoverStart(*hands->Owner().Get<Trekmont::Character>());
    const auto& preview = *Slot(woman, 2).placePointList.front()->Find("hologram");
    const auto parts = preview.GetAllInChildren<Engine::MeshRenderer>();
    // The preview shows two single shoes and no packet. Both use the mesh of the left one.
    EXPECT_EQ(parts.size(), 2u);
    for (const auto* part : parts)
        EXPECT_EQ(part->mesh, shoes.shoesController->leftShoes.model->Get<Engine::MeshRenderer>()->mesh);
}

TEST_F(DisplayTest, ClothesSwingSmoothlyWhenTheirHookIsUsedAgainAtOnce) {
    auto& rail = Place(Furniture::Rail);
    const auto& hook = *Slot(rail).placePointList.front();
    auto& first = PutByHand(rail, "Man_Tshirt");
    Play(1);
    Take(first);
    // After 0.3 seconds the hook may still be swinging from the first removal, so the second
    // garment arrives in the middle of that motion.
    Play(0.3f);
    PutByHand(rail, "Man_Pants");
    float most = 0;
    for (int i = 0; i < 200; ++i) {
        const Vec3 before = hook.Up();
        Frames(1);
        // Measures how far the tip of the hook's up direction travels in one frame. The first
        // three frames are left out, so the largest step comes from the swing itself.
        if (i > 2) most = std::max(most, glm::distance(hook.Up(), before));
    }
    // The hook must move visibly but never jump. For a direction of length 1, a step of 0.08 is a
    // turn of about 4.6 degrees in one frame. At the end it has to hang straight again.
    EXPECT_GT(most, 0.01f);
    EXPECT_LT(most, 0.08f);
    EXPECT_LT(glm::distance(hook.Up(), Engine::Up), 0.02f);
}

}  // namespace
}  // namespace Velmora::Game
