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
#include "tests/game/ShopPlayTest.h"

namespace Velmora {
namespace {

using Engine::Vec3;

class RearrangingTest : public ShopPlayTest {
protected:
    bool IsRefused() {
        return Engine::Scenes::FindObject("refusal")->Get<Engine::CanvasGroup>()->alpha > 0 || IsShown("toast");
    }

    static constexpr Vec3 Middle{0.4f, 0, 3};  // of the shop floor
};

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
        LookAt(place + Vec3(0, 0.6f, 0), place + Engine::Normalized(Middle - place) * 1.7f);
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
        auto& piece = **std::ranges::find_if(
            pieces, [&](auto* each) { return glm::distance(each->Owner().Position(), place) < 0.1f; });
        SCOPED_TRACE(piece.Owner().name);
        const Vec3 stood = piece.Owner().Position();
        LookAt(place + Vec3(0, 0.6f, 0), place + Engine::Normalized(Middle - place) * 1.7f);
        piece.StartMove(false);
        const auto& fallen = thing->Make(place + Vec3(0, 0.3f, 0));
        Play(1);
        Press("Put back");
        Play(1);
        EXPECT_LT(glm::distance(piece.Owner().Position(), stood), 0.01f);
        EXPECT_NEAR(fallen.Position().y, 0, 0.02f);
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
        auto& piece = kind.productPrefab->Make(shelf.PointToWorld({aside, 0.1f, 0}));
        clothes.push_back(piece.Get<Game::ProductsInfo>());
        clothes.back()->MoveTo(Game::ProductPlace::Floor);
    }
    Play(1);
    Press("Place");
    Play(1);
    ASSERT_TRUE(shelf.Get<Game::Placeable>()->IsPlaced());
    for (const auto* piece : clothes) {
        const Vec3 place = piece->Owner().Position();
        LookAt(place, place - Vec3(0, 0, 1));
        EXPECT_EQ(Hovered(), &piece->productInteractable->Owner()) << place.x << ", " << place.y << ", " << place.z;
    }
}

TEST_F(RearrangingTest, RefusalMessageDisappearsOnceFurnitureIsPlaced) {
    Load("Store");
    PassWelcome();
    Play(1);
    auto& plant = Furniture::TallPlant.Make({-7, 0, -3});
    LookAt({-5.3f, 40, 40}, {-6.6f, 0, 0});  // at the sky
    plant.Get<Game::Placeable>()->StartMove(true);
    Play(0.4f);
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
    const Vec3 here = Middle - Vec3(0, 0, 1.1f), seat = stool.Position() + Vec3(0, 0.35f, 0);
    LookAt(seat, here);
    EXPECT_EQ(Hovered(), &stool);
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
    Hands().GetProducts(**std::ranges::find_if(goods, [](const auto* one) {
        return one->Place() == Game::ProductPlace::Display &&
               one->Product().productsLocation < Game::ProductsLocation::Shoes;
    }));
    LookAt(seat, here);
    ASSERT_NE(Hovered(), nullptr);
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
    for (const auto* recipe : {&Furniture::ClothesShelf, &Furniture::FittingRoom}) {
        auto& piece = recipe->Make(Middle);
        SCOPED_TRACE(piece.name);
        piece.Get<Game::Placeable>()->StartMove(true);
        const auto opacityAt = [&](float distance) {
            LookAt(Middle + Vec3(0, 0, distance), Middle);
            Play(0.6f);
            return piece.GetInChildren<Engine::MeshRenderer>()->SharedMaterials().front()->tint.a;
        };
        const float whole = opacityAt(2);
        EXPECT_GT(whole, 0.5f);
        const float within = opacityAt(0.1f);
        EXPECT_LT(within, whole / 2);
        EXPECT_EQ(within > 0, recipe == &Furniture::FittingRoom) << "its walls are seen from in there";
        Me().buildableControllerNew->HandOver();
        piece.Destroy();
    }
}

}  // namespace
}  // namespace Velmora
