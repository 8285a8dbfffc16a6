/*
 * Plays the store scene and moves furniture about as a player would: pick a piece up, look
 * somewhere, press a key and see whether it was placed, put back or refused. StartMove turns a
 * piece into a hologram that follows the player's look, so tests aim with LookAt and then let some
 * time pass before they ask CanPlace or WhyNot. Others check what the player can point at or walk
 * through once pieces and clothes stand close together. Many of them build at Middle, a spot on
 * the shop floor.
 */
#include "content/furniture/Furniture.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/Abilities/IPlaceableController.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora {
namespace {

using Engine::Vec3;

class RearrangingTest : public ShopPlayTest {
protected:
    // Either sign of a refusal counts, the fading message or the toast. The object named refusal
    // must exist in the scene, as it is used unchecked.
    bool IsRefused() {
        return Engine::Scenes::FindObject("refusal")->Get<Engine::CanvasGroup>()->alpha > 0 || IsShown("toast");
    }

    static constexpr Vec3 Middle{0.4f, 0, 3};  // of the shop floor
};

// Goes through the furniture of the loaded store one piece at a time, so each is tried among its
// real neighbours. A piece must not be blocked by the place it has just left.
TEST_F(RearrangingTest, MovedFurnitureCanBePlacedWhereItStood) {
    Load("Store");
    PassWelcome();
    Play(1);
    for (auto* piece : Engine::Scenes::FindAll<Game::Placeable>()) {
        const auto& object = piece->Owner();
        const auto* body = object.Get<Engine::Rigidbody>();
        if (!body || body->Constraints() != Engine::FreezeAll) continue;  // not furniture
        SCOPED_TRACE(object.name);
        const Vec3 place = object.Position();
        // Looks at a point 0.6 above the piece's foot from 1.7 away, on the side towards the
        // middle of the shop, where a player would have room to stand.
        LookAt(place + Vec3(0, 0.6f, 0), place + Engine::Normalized(Middle - place) * 1.7f);
        // Null for pieces without writing, which is why both checks below let a missing canvas
        // pass.
        const auto* writing = object.GetInChildren<Engine::Canvas>();  // such as the one on a register
        piece->StartMove(false);
        Play(0.4f);
        EXPECT_TRUE(piece->CanPlace());
        EXPECT_FALSE(writing && writing->Enabled()) << "a hologram has none";
        Press("Place");
        EXPECT_TRUE(piece->IsPlaced());
        EXPECT_TRUE(!writing || writing->Enabled());
        EXPECT_LT(glm::distance(object.Position(), place), 0.001f);
        Frames(2);
    }
}

TEST_F(RearrangingTest, FurniturePutBackPushesAsideThingsInItsPlace) {
    Load("Store");
    PassWelcome();
    const Vec3 atWall{4.28f, 0, 1.3f}, amongOthers{-1.1f, 0, 2.7f};
    for (const auto& [place, thing] : {std::pair{atWall, &Furniture::StorageBox},
                                       {amongOthers, &Furniture::StorageBox},
                                       {amongOthers, &Furniture::PaintRoller}}) {
        const auto pieces = Engine::Scenes::FindAll<Game::Placeable>();
        // The piece is known only by where it stands, to within 0.1, and the result is used
        // unchecked. Moving furniture in the store scene means changing the two places above.
        auto& piece = **std::ranges::find_if(
            pieces, [&](auto* each) { return glm::distance(each->Owner().Position(), place) < 0.1f; });
        SCOPED_TRACE(piece.Owner().name);
        const Vec3 stood = piece.Owner().Position();
        LookAt(place + Vec3(0, 0.6f, 0), place + Engine::Normalized(Middle - place) * 1.7f);
        piece.StartMove(false);
        // Made while the piece is in the player's hands, so the thing drops onto the floor the
        // piece has left.
        const auto& fallen = thing->Make(place + Vec3(0, 0.3f, 0));
        Play(1);
        Press("Put back");
        Play(1);
        EXPECT_LT(glm::distance(piece.Owner().Position(), stood), 0.01f);
        // Lying on the floor rules out that the thing ended up on top of the piece or was lifted
        // by it.
        EXPECT_NEAR(fallen.Position().y, 0, 0.02f);
        // Looks from the open side of the piece. Hovering the thing proves that it was pushed out
        // to where the player can still reach it.
        LookAt(fallen.Position() + Vec3(0, 0.05f, 0), fallen.Position() + Engine::Normalized(Middle - place) * 1.2f);
        EXPECT_EQ(Hovered(), &fallen);
    }
}

TEST_F(RearrangingTest, FurnitureIsNotPlacedOnTopOfClothes) {
    Load("Store");
    PassWelcome();
    auto& shelf = Furniture::HatShelf.Make(Middle);
    shelf.Get<Game::Placeable>()->StartMove(true);
    LookAt(Middle + Vec3(0, 0, 1), Middle - Vec3(0, 0, 1));
    Play(0.4f);
    std::vector<Game::ProductsInfo*> clothes;
    for (const float aside : {-0.3f, 0.0f, 0.3f}) {
        const auto& kind = AllGoods().front()->Product();
        // Placed relative to the hologram after it has followed the look, so the three garments
        // lie in its footprint wherever it has come to rest.
        auto& piece = kind.productPrefab->Make(shelf.PointToWorld({aside, 0.1f, 0}));
        clothes.push_back(piece.Get<Game::ProductsInfo>());
        clothes.back()->MoveTo(Game::ProductPlace::Floor);
    }
    Play(1);
    Press("Place");
    Play(1);
    // The clothes do not prevent the placing, so without this check the hover tests below could
    // pass beside a shelf that was never set down.
    ASSERT_TRUE(shelf.Get<Game::Placeable>()->IsPlaced());
    // Each garment must have come to lie where a look from one step away meets it and not the
    // shelf.
    for (const auto* piece : clothes) {
        const Vec3 place = piece->Owner().Position();
        LookAt(place, place - Vec3(0, 0, 1));
        EXPECT_EQ(Hovered(), &piece->productInteractable->Owner()) << place.x << ", " << place.y << ", " << place.z;
    }
}

TEST_F(RearrangingTest, NothingIsPlacedInAPileOfClothesThatThePlayerHasSetDown) {
    Load("Store");
    PassWelcome();
    const auto& kind = AllGoods().front()->Product();
    const auto make = [&](Vec3 place) -> auto& { return *kind.productPrefab->Make(place).Get<Game::ProductsInfo>(); };
    make(Middle).MoveTo(Game::ProductPlace::Pile);
    // Moves the look, waits for the held thing to catch up and returns the reason for a refusal.
    // No reason becomes an empty text, so that results compare by content and a null pointer is
    // never turned into a string.
    const auto whyNot = [&](Vec3 place) {
        LookAt(place, Middle - Vec3(0, 0, 1.5f));
        Play(0.6f);
        const auto* reason = Me().buildableControllerNew->WhyNot();
        return std::string(reason ? reason : "");
    };
    const Vec3 beside = Middle + Vec3(0.8f, 0, 0);
    Furniture::Stool.Make(beside).Get<Game::Placeable>()->StartMove(true);
    EXPECT_EQ(whyNot(Middle), "InTheWay");
    EXPECT_EQ(whyNot(beside), "");
    Press("Place");
    Play(0.4f);

    // The same rule is now tried with a garment in hand in place of a stool.
    Hands().StartFillable();
    Hands().GetProducts(make(Middle + Vec3(0, 1, 0)));
    Play(0.4f);
    Press("Place");
    EXPECT_EQ(whyNot(Middle), "InTheWay");
    // Tried on the other side of the pile, since the stool now stands on the first free spot.
    EXPECT_EQ(whyNot(Middle - Vec3(0.8f, 0, 0)), "");
}

TEST_F(RearrangingTest, FurnitureIsNotPlacedInClothesOnARail) {
    Load("Store");
    PassWelcome();
    const auto& rail = Furniture::Rail.Make(Middle);
    // Only 0.35 behind the first rail, near enough for the clothes on it to matter.
    const Vec3 close = Middle + Vec3(0, 0, 0.35f);
    auto& other = *Furniture::Rail.Make(close).Get<Game::Placeable>();
    const auto goods = AllGoods();
    // The store must have a shirt among its goods, as the search result is used unchecked.
    const auto& shirt = (*std::ranges::find_if(goods, [](const auto* one) {
                            return one->Product().name.find("Tshirt") != std::string::npos;
                        }))->Product();
    // Fills each slot, so that there are clothes along the whole rail.
    for (const auto& slot : rail.Get<Game::PlaceableAreaController>()->placeableInteractInfoList)
        slot->Put(*shirt.productPrefab->Make().Get<Game::ProductsInfo>());
    const auto lookTo = [&](Vec3 place) {
        // The player stands beyond the second rail, so the full one is not between him and the
        // place he looks at.
        LookAt(place, Middle + Vec3(0, 0, 2));
        Play(0.6f);
    };
    lookTo(close);
    other.StartMove(false);
    Play(0.6f);
    EXPECT_TRUE(other.CanPlace()) << "it already stood there";
    // Moved 0.2 sideways the distance between the rails is still 0.35 and the old place no longer
    // excuses it. Moved 0.2 further back instead, the distance is 0.55 and the clothes have room.
    lookTo(close + Vec3(0.2f, 0, 0));
    EXPECT_FALSE(other.CanPlace());
    lookTo(close + Vec3(0, 0, 0.2f));
    EXPECT_TRUE(other.CanPlace());
    Press("Put back");
    EXPECT_TRUE(other.IsPlaced());
}

TEST_F(RearrangingTest, NothingIsPlacedWhereCustomersLayTheirGoods) {
    Load("Store");
    PassWelcome();
    const auto& counter = Register().Owner();
    Furniture::StorageBox.Make(Middle).Get<Game::Placeable>()->StartMove(true);
    for (const auto* place : {Register().itemDropStartPoint.Get(), Register().shoppingBagParent.Get()}) {
        const Vec3 there = counter.PointToLocal(place->Position());
        // The place is turned into the counter's own coordinates to stand right before it, 1.2
        // along the counter's z axis and on the floor, however the counter is turned.
        LookAt(place->Position(), counter.PointToWorld({there.x, 0, 1.2f}));
        Play(0.6f);
        const auto* reason = Me().buildableControllerNew->WhyNot();
        EXPECT_STREQ(reason ? reason : "", "ServedFromHere") << place->name;
    }
}

TEST_F(RearrangingTest, PlantsFindRoomOnATableOnlyBesideTheClothes) {
    Load("Store");
    PassWelcome();
    const auto& table = Furniture::Table.Make(Middle);
    // Picks a slot at the left end of the table, so only that side is taken: the plant is refused
    // at x = -0.4 and fits at 0.4.
    auto& slot = **std::ranges::find_if(table.Get<Game::PlaceableAreaController>()->placeableInteractInfoList,
                                        [](const auto& one) { return one->Owner().LocalPosition().x < -0.5f; });
    slot.Put(*AllGoods().front()->Product().productPrefab->Make().Get<Game::ProductsInfo>());
    Play(0.5f);
    auto& plant = *Furniture::TallPlant.Make({-7, 0, -3}).Get<Game::Placeable>();
    plant.StartMove(true);
    for (const auto& [x, isFree] : {std::pair{-0.4f, false}, {0.4f, true}}) {
        const Vec3 place = table.PointToWorld({x, 0.8f, 0});
        LookAt(place, place - Vec3(0, 0, 1.1f));
        Play(0.6f);
        EXPECT_EQ(plant.CanPlace(), isFree) << x;
    }
}

TEST_F(RearrangingTest, MannequinsAreSolid) {
    Load("Store");
    PassWelcome();
    auto& mannequin = Furniture::MannequinWoman.Make(Middle);
    // Being solid must not hide the slots, so each is looked at before the player walks into the
    // figure.
    for (const auto& slot : mannequin.Get<Game::PlaceableAreaController>()->placeableInteractInfoList)
        LookAtSlot(*slot);
    LookAt(Middle, Middle - Vec3(0, 0, 1.2f));
    // Starting 1.2 away, the player would walk through the middle if nothing stopped him; he has
    // to stay at least 0.4 short of it.
    Hold(Engine::KeyCode::W, 1.5f);
    EXPECT_LT(Me().Owner().Position().z, Middle.z - 0.4f);

    auto& stool = *Furniture::Stool.Make(Middle + Vec3(1, 0, 0)).Get<Game::Placeable>();
    stool.StartMove(true);
    LookAt(Middle, Middle - Vec3(0, 0, 1.5f));
    Play(0.6f);
    // The hologram may give way to a free spot nearby, so it is wrong only if it can be placed and
    // is also within 0.3 of the mannequin.
    EXPECT_FALSE(stool.CanPlace() && glm::distance(stool.Owner().Position(), Middle) < 0.3f);
}

TEST_F(RearrangingTest, PlayerCannotWalkThroughAClosedDoorOfAFittingRoomButAlwaysOut) {
    Load("Store");
    PassWelcome();
    auto& cabin = *Furniture::DoorCabin.Make(Middle).Get<Game::FittingRoom>();
    // Sets the player down at one depth, walks him towards another and returns how far from the
    // cabin's centre he ended. Results below 0.5 mean he is inside, results above 0.8 that he is
    // outside.
    const auto walk = [&](float from, float to) {
        LookAt(Middle + Vec3(0, 1.5f, to), Middle + Vec3(0, 0, from));
        Hold(Engine::KeyCode::W, 1.5f);
        return Me().Owner().Position().z - Middle.z;
    };
    constexpr float Before = 1.5f, Within = 0;
    EXPECT_LT(walk(Before, Within), 0.5f) << "it is open";
    cabin.Close();
    Play(1);
    EXPECT_GT(walk(Within, Before), 0.8f) << "he was in there already";
    Play(0.1f);
    // The door that has just let him out must stop him on the way back in.
    EXPECT_GT(walk(Before, Within), 0.8f);
    cabin.Open();
    Play(1);
    EXPECT_LT(walk(Before, Within), 0.5f);
}

TEST_F(RearrangingTest, RefusalMessageDisappearsOnceFurnitureIsPlaced) {
    Load("Store");
    PassWelcome();
    Play(1);
    auto& plant = Furniture::TallPlant.Make({-7, 0, -3});
    LookAt({-5.3f, 40, 40}, {-6.6f, 0, 0});  // at the sky
    plant.Get<Game::Placeable>()->StartMove(true);
    Play(0.4f);
    // With the look at the sky there is no floor to place the plant on, so this press has to be
    // refused.
    Press("Place");
    Play(0.5f);
    EXPECT_TRUE(IsRefused());
    LookAt({-5.9f, 0, -0.8f}, {-7, 0, 0.2f});
    Play(0.4f);
    Press("Place");
    Play(0.5f);
    EXPECT_FALSE(IsRefused());
}

TEST_F(RearrangingTest, PackingAFullShelfIsRefusedWithAMessage) {
    Load("Store");
    PassWelcome();
    Play(1);
    const auto& goods = AllGoods();
    // Takes the first garment on display to reach the shelf that holds it, which is thereby known
    // not to be empty.
    const auto shown = std::ranges::find(goods, Game::ProductPlace::Display, &Game::ProductsInfo::Place);
    (*shown)->placeableAreaController->placeable->StartMove(false);
    Play(0.4f);
    Tap(Engine::KeyCode::F);
    EXPECT_TRUE(IsRefused());
}

TEST_F(RearrangingTest, PlayerReachesFurnitureThroughAnEmptyRail) {
    Load("Store");
    PassWelcome();
    const auto& rail = Furniture::Rail.Make(Middle);
    auto& stool = Furniture::Stool.Make(Middle + Vec3(0.1f, 0, 0.6f));
    // The player, the rail and the stool are nearly in line, so the look to the seat passes
    // through the rail's empty space.
    const Vec3 here = Middle - Vec3(0, 0, 1.1f), seat = stool.Position() + Vec3(0, 0.35f, 0);
    LookAt(seat, here);
    EXPECT_EQ(Hovered(), &stool);
    // Points on the rail's own parts, above, beside and below the gap, still have to select the
    // rail.
    for (const Vec3 part : {Vec3(0.2f, 1.5f, 0), Vec3(0.75f, 1, 0), Vec3(-0.3f, 0.15f, 0)}) {
        LookAt(Middle + part, here);
        EXPECT_EQ(Hovered(), &rail) << part.x;
    }
    EXPECT_TRUE(IsShown("interact 2"));
    stool.SetActive(false);
    LookAt(seat, here);
    EXPECT_EQ(Hovered(), &rail) << "there is nothing else that he could mean";
    stool.SetActive(true);

    const auto goods = AllGoods();
    Hands().StartFillable();
    // Takes a garment from display whose location comes before Shoes in the enumeration, so that
    // it is a kind that the rail accepts.
    Hands().GetProducts(**std::ranges::find_if(goods, [](const auto* one) {
        return one->Place() == Game::ProductPlace::Display &&
               one->Product().productsLocation < Game::ProductsLocation::Shoes;
    }));
    LookAt(seat, here);
    ASSERT_NE(Hovered(), nullptr);
    // With a garment in hand the same look finds a child of the rail and no longer the stool
    // behind it.
    EXPECT_EQ(Hovered()->Parent(), &rail) << "all of the place is for them";
    Press("interact");
    Play(0.5f);
    LookAt(Middle + Vec3(0, 0.8f, 0), here);
    EXPECT_EQ(Hovered()->Parent(), &rail) << "something hangs there";
}

TEST_F(RearrangingTest, PlantCanBePlacedInFrontOfTheShop) {
    Load("Store");
    PassWelcome();
    auto& plant = Furniture::TallPlant.Make({-7, 0, -3});
    LookAt({-5.9f, 0, -0.8f}, {-7, 0, 0.2f});
    plant.Get<Game::Placeable>()->StartMove(true);
    Play(0.4f);
    Press("Place");
    EXPECT_TRUE(plant.Get<Game::Placeable>()->IsPlaced());
}

TEST_F(RearrangingTest, FurnitureBeingMovedFadesWhenThePlayerIsClose) {
    Load("Store");
    PassWelcome();
    // The shelf vanishes completely when it is right before the eyes, while the fitting room keeps
    // some opacity.
    for (const auto* recipe : {&Furniture::ClothesShelf, &Furniture::FittingRoom}) {
        auto& piece = recipe->Make(Middle);
        SCOPED_TRACE(piece.name);
        piece.Get<Game::Placeable>()->StartMove(true);
        const auto opacityAt = [&](float distance) {
            // The player stands at Middle and only his look moves, so the hologram is drawn from 2
            // away to almost where he is.
            LookAt(Middle + Vec3(0, 0, distance), Middle);
            Play(0.6f);
            return piece.GetInChildren<Engine::MeshRenderer>()->SharedMaterials().front()->tint.a;
        };
        const float whole = opacityAt(2);
        EXPECT_GT(whole, 0.5f);
        const float within = opacityAt(0.1f);
        EXPECT_LT(within, whole / 2);
        EXPECT_EQ(within > 0, recipe == &Furniture::FittingRoom) << "its walls are seen from in there";
        // The controller has to let go of the piece before it is destroyed and the next one is
        // picked up.
        Me().buildableControllerNew->HandOver();
        piece.Destroy();
    }
}

}  // namespace
}  // namespace Velmora
