/*
 * Checks the whole life of furniture in the player's hands: boxes picked up, thrown, sold and
 * opened, pieces moved, placed, refused and packed, and all of it kept by a saved game. A piece is
 * either in a box that the carry controller holds or is moved by the BuildableController, and
 * Carried and Moved show which. Tests turn the player's view, let time pass so that the piece
 * follows, and then press a key or ask WhyNot for the reason of a refusal. They run in a bare
 * hall, whose sizes many of the expected numbers rest on. After saving and continuing, objects are
 * looked up again.
 */
#include "content/Game.h"
#include "content/furniture/Boxes.h"
#include "content/furniture/Dressings.h"
#include "content/furniture/Furniture.h"
#include "content/scenes/PlayMode.h"
#include "content/scenes/SceneServices.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "framework/Abilities/ICarryController.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/_Core/Player.h"
#include "store/Game/Buildable/BuildableController.h"
#include "store/Game/Buildable/BuildableGround.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Buildable/StandPlaceable.h"
#include "store/Game/Carryable/CarryEvents.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Furniture/CardboardBoxInteract.h"
#include "store/Game/Furniture/FurnitureInfo.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Office/Workers/WorkerChairController.h"
#include "store/Game/Opener/CardboardOpener.h"
#include "store/Game/Opener/PackFurniture.h"
#include "store/Game/PaintingSystem/PaintableArea.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"
#include "store/ScriptableObjects/Paint/BasePaintScriptableObject.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora::Game {
namespace {

using Engine::SceneObject;
using Engine::Scenes;
using Engine::Vec3;
using Inputs::InputManager;
using Inputs::PlayerActionType;
using Trekmont::Player;

/// An empty shop floor with a wall at its far end, and a player who looks at the floor in front of him.
class CarryingTest : public GamePlayTest {
protected:
    // The floor is 1 thick and centred at y = -0.5, so its top is at 0. The wall is 0.2 thick and
    // centred at z = 6, so the face towards the player is at z = 5.9, a number that returns in
    // many tests.
    CarryingTest() {
        AddScene("Hall", [](Engine::Scene& scene) {
            AddRunServices(scene);
            AddSolid(scene, "floor", Engine::Layers::Ground, {0, -0.5f, 0}, {30, 1, 30})
                .Add<BuildableGround>()
                .buildArea = BuildArea::ShopArea;
            AddSolid(scene, "wall", Engine::Layers::Wall, {0, 2, 6}, {30, 4, 0.2f});
            AddSceneServices(scene);
            AddSurfaces(scene);
            AddPlayMode(scene, Vec3(0), 0);
        });
    }
    // Makes a plain box collider in the given layer. It has no model, and place is its centre, not
    // its foot.
    static SceneObject& AddSolid(Engine::Scene& scene, const char* name, int layer, Vec3 place, Vec3 size) {
        auto& object = scene.Add(name);
        object.SetLayer(layer);
        object.SetPosition(place);
        object.Add<Engine::BoxCollider>().SetSize(size);
        return object;
    }
    // The hall has to be loaded before the look is set, because there is no player to turn until
    // then. A pitch of 40 looks down at the floor before him.
    void SetUp() override {
        PlayTest::SetUp();
        Load("Hall");
        PassWelcome();
        Look(0, 40);
    }

    static Player& Me() { return *Player::LocalPlayer(); }
    // Positive pitch looks down. The two frames let the new view take effect before a test presses
    // a key or reads what the player is aiming at.
    void Look(float yaw, float pitch) {
        Me().lookHandler->SetLook(yaw, pitch);
        Frames(2);
    }
    static Carryable* Carried() { return Me().CarryContoller()->CurrentCarryable(); }
    // The piece that is being placed or moved, or null when there is none.
    static Placeable* Moved() { return Me().Owner().Get<BuildableController>()->BuildableObject(); }
    static PlayerActionType Mode() { return InputManager::Instance->CurrentPlayerActionType(); }

    // Finds a catalogue entry by the name of its prefab and throws if there is none. The reference
    // points into the catalogue itself, so tests can compare addresses to see whether a box holds
    // that very entry.
    static const Data::Furnitures::FurnitureData& Entry(std::string_view furniture) {
        for (const auto& asset : ContainerManager::Instance->baseFurnituresScriptableObjects->allFurnitureDataList) {
            if (asset->furnitureData.prefab->Name() == furniture) return asset->furnitureData;
        }
        throw std::out_of_range(std::string(furniture));
    }
    // Makes a closed box and tells it by id which furniture it holds. The default place is on the
    // floor where the player looks after SetUp.
    static SceneObject& PutBox(std::string_view furniture, Vec3 place = {0, 0, 1.7f}) {
        auto& box = Boxes::FurnitureBox.Make(place);
        box.Get<CardboardOpener>()->furnitureSpecialId = Entry(furniture).specialId;
        return box;
    }
    // Waits until the box can be aimed at, takes it and lets the lifting finish. A failed ASSERT
    // leaves just this helper, and the calling test goes on.
    void PickUp() {
        Frames(3);
        Press("interact 2");
        Play(0.35f);
        ASSERT_TRUE(Carried());
    }
    // Saves, restarts the game and loads what was saved. Writing has to be finished before the
    // restart. The level manager is fetched anew after it, and pointers to objects from before
    // must not be used any more.
    void SaveAndContinue() {
        auto& levels = *Trekmont::LevelManager::Instance();
        levels.SaveGame();
        FinishSaving();
        Restart();
        Load("Hall");
        Trekmont::LevelManager::Instance()->LoadGame();
        ASSERT_TRUE(PlayUntil([] { return !Trekmont::LevelManager::Instance()->IsLoading(); }, 5));
        Frames(2);
    }
};

TEST_F(CarryingTest, PlayerCanPickUpThrowAndSellABox) {
    auto& box = PutBox("ClothesShelf");
    Frames(3);
    Press("interact 2");
    EXPECT_EQ(Mode(), PlayerActionType::Carryable);
    Frames(1);
    Press("Throw");
    // Just one frame has passed since he took the box, so the key has to be ignored while the box
    // is still on its way to his hands.
    EXPECT_TRUE(Carried()) << "nobody throws what he is just picking up";
    Play(0.35f);
    // The position is relative to the parent, so nearly zero means that the box has arrived where
    // it is held.
    EXPECT_LT(glm::length(box.LocalPosition()), 0.01f);
    Look(0, 0);
    Press("Throw");
    EXPECT_FALSE(Carried());
    EXPECT_EQ(Mode(), PlayerActionType::Normal);
    EXPECT_FALSE(IsShown("Throw"));
    Play(2);
    EXPECT_GT(box.Position().z, 2);
    EXPECT_LT(box.Position().y, 0.5f);

    box.SetPose({0, 0, 1.7f}, Engine::NoRotation);
    Look(0, 40);
    PickUp();
    const double before = PlayerDatabase::Instance()->money;
    Press("Sell");
    Frames(2);
    // A box sells for half the market price of what is in it. The money is compared before and
    // after, so the sum he starts with does not matter.
    EXPECT_EQ(PlayerDatabase::Instance()->money - before, Entry("ClothesShelf").marketPrice / 2);
    EXPECT_EQ(Scenes::FindFirst<CardboardOpener>(), nullptr);
    EXPECT_EQ(Mode(), PlayerActionType::Normal);
}

TEST_F(CarryingTest, BoxThrownAtAWallStaysInTheRoom) {
    // At z = 5.5 he is 0.4 from the wall's face, so a box held before him sticks into the wall.
    Me().characterMotor->Teleport({0, 0, 5.5f}, Engine::NoRotation);
    auto& box = PutBox("Stool");
    box.Get<Carryable>()->Carry(Me());
    Play(0.4f);
    // Makes sure that the box really is beyond the face at 5.9, or the throw below would prove
    // nothing.
    ASSERT_GT(box.Position().z, 5.9f) << "arms reach through";
    Press("Throw");
    Play(2);
    EXPECT_LT(box.Position().z, 5.9f);
}

TEST_F(CarryingTest, UnpacksPlacesMovesAndPacksFurniture) {
    PutBox("Mirror");
    PickUp();
    Press("Open box");
    ASSERT_TRUE(Moved());
    auto& mirror = Moved()->Owner();
    EXPECT_EQ(mirror.name, "Mirror");
    EXPECT_EQ(Mode(), PlayerActionType::Buildable);
    EXPECT_FALSE(IsShown("Put back")) << "it stood nowhere before";
    EXPECT_EQ(Scenes::FindFirst<CardboardOpener>(), nullptr);
    Play(0.5f);
    EXPECT_TRUE(Moved()->CanPlace());

    // Each press turns the piece by 15 degrees, so two of them lead from 180 to 210. Placing
    // follows at once, while the piece is still turning, and it must end at the full angle.
    Press("Rotate");
    Press("Rotate");
    Press("Place");
    EXPECT_FALSE(Moved());
    EXPECT_TRUE(mirror.Get<Placeable>()->IsPlaced());
    EXPECT_NEAR(mirror.Euler().y, 180 + 30, 0.1f) << "also when he places it before it has turned";
    Play(0.5f);
    const Vec3 place = mirror.Position();
    EXPECT_NEAR(place.y, 0, 0.02f);

    Press("interact 2");
    // He turns aside with the mirror in hand, so that it is clearly away from its old place before
    // it is put back.
    Look(90, 40);
    Play(0.5f);
    EXPECT_GT(glm::distance(mirror.Position(), place), 1);
    Press("Put back");
    EXPECT_LT(glm::distance(mirror.Position(), place), 0.001f);

    // The mirror is back in front of him, so he has to look there again to take hold of it and
    // pack it.
    Look(0, 40);
    Play(0.2f);
    Press("interact 2");
    Play(0.35f);
    Press("Packit");
    Play(0.4f);
    ASSERT_TRUE(Carried());
    // Equal addresses show that the new box holds the same catalogue entry that the mirror was
    // unpacked from.
    EXPECT_EQ(Carried()->Owner().Get<CardboardOpener>()->Furniture(), &Entry("Mirror"));
    EXPECT_EQ(Scenes::FindFirst<FurnitureInfo>(), nullptr);
    EXPECT_LT(glm::length(Carried()->Owner().LocalPosition()), 0.01f);
}

TEST_F(CarryingTest, FurnitureTurnsAsLongAsTheKeyIsHeld) {
    PutBox("Mirror");
    PickUp();
    Press("Open box");
    Play(0.5f);
    const auto& mirror = Moved()->Owner();
    // Keeps the yaw at the start and gives the shortest angle from it: from 180 to 230 is 50. More
    // than half a turn would read as less, so the key is held briefly.
    const auto turned = [&mirror, before = mirror.Euler().y] {
        return std::abs(std::remainder(mirror.Euler().y - before, 360.0f));
    };
    Hold(Engine::KeyCode::R, 0.7f);
    Play(0.2f);
    const float held = turned();
    EXPECT_GT(held, 40);
    // A second after the key was released the angle must be the same, so the turning has stopped.
    Play(1);
    EXPECT_NEAR(turned(), held, 0.1f);
}

TEST_F(CarryingTest, MovedFurnitureKeepsItsDirection) {
    const auto& stool = Furniture::Stool.Make({0, 0, 1.7f});
    stool.Get<Placeable>()->StartMove(false);
    // 24 turns of 15 degrees make a full circle, so each direction that the key can give is tried.
    for (int turn = 0; turn < 24; ++turn) {
        Play(0.2f);
        Press("Rotate");
        Press("Place");
        // The direction is noted after placing and compared once the piece has been taken up
        // again, which must not turn it.
        const Vec3 facing = stool.Forward();
        SCOPED_TRACE(stool.Euler().y);
        stool.Get<Placeable>()->StartMove(false);
        Play(0.2f);
        EXPECT_LT(Engine::Angle(stool.Forward(), facing), 1);
    }
}

TEST_F(CarryingTest, FurnitureNeverPushesThePlayerThroughAWall) {
    for (const auto* furniture : {&Furniture::Mirror, &Furniture::Desk, &Furniture::Stool}) {
        SCOPED_TRACE(furniture->Name());
        Me().characterMotor->Teleport({0, 0, 3}, Engine::NoRotation);
        auto& piece = furniture->Make({0, 0, 5.5f});
        piece.Get<Placeable>()->StartMove(false);
        // Turning round takes the piece away from the wall and leaves its old place free for the
        // player.
        Look(180, 40);
        Play(0.5f);
        Me().characterMotor->Teleport({0, 0, 5.55f}, Engine::NoRotation);  // to the furniture's old place
        Look(180, 40);
        // The piece now returns to where the player stands, with the wall 0.35 behind him. It may
        // shift him, but not through the wall or below the floor.
        Press("Put back");
        ASSERT_FALSE(Moved());
        Play(1);
        EXPECT_LT(Me().Owner().Position().z, 5.7f);
        EXPECT_GT(Me().Owner().Position().y, -0.1f);
        piece.Destroy();
        Frames(1);
    }

    // The same danger exists after a load: he stands close to the wall with a box in his arms and
    // has to appear in the same spot again.
    Me().characterMotor->Teleport({0, 0, 5.58f}, Engine::NoRotation);
    Look(180, 40);
    PutBox("Mirror", {0, 0, 4}).Get<Carryable>()->Carry(Me());
    Play(0.4f);
    SaveAndContinue();
    Play(1);
    ASSERT_TRUE(Carried());
    EXPECT_LT(glm::distance(Me().Owner().Position(), Vec3(0, 0, 5.58f)), 0.05f);
}

TEST_F(CarryingTest, EverythingInTheCatalogueCanBePlacedAndPacked) {
    for (const auto& asset : ContainerManager::Instance->baseFurnituresScriptableObjects->allFurnitureDataList) {
        const auto& piece = asset->furnitureData;
        // Looks at the prototype of each prefab, so nothing is made in the hall.
        const auto& object = piece.prefab->Prototype();
        EXPECT_TRUE(object.Get<Placeable>()) << piece.name;
        EXPECT_TRUE(object.Get<Carryable>()) << piece.name;
    }
}

TEST_F(CarryingTest, FurnitureCanOnlyBePlacedOnGroundOfItsBuildArea) {
    using enum BuildArea;
    auto& floor = *Scenes::FindObject("floor")->Get<BuildableGround>();
    auto& stool = Furniture::Stool.Make({0, 0, 1.7f});
    auto& placeable = *stool.Get<Placeable>();
    // Areas are flags that can be combined. Ground that is both shop and storage refuses a piece
    // meant for the shop alone, while a piece for both may stand on shop ground. Ground open to
    // all takes a storage piece, but not one that has no area at all.
    const struct {
        BuildArea furniture, ground;
        std::string refusal;
    } cases[]{
        {ShopArea | StorageArea, ShopArea, ""},
        {ShopArea | StorageArea, StoreFront, "OnlyInShop"},
        {ShopArea, ShopArea | StorageArea, "OnlyInShop"},
        {StorageArea, ShopArea, "OnlyInShop"},
        {ShopArea | StoreFront, Stand, "CannotStandHere"},
        {StorageArea, All, ""},
        {All, ShopArea, ""},
        {CantBuildArea, CantBuildArea, "CannotStandHere"},
        {All, CantBuildArea, "CannotStandHere"},
        {None, All, "CannotStandHere"},
    };
    for (const auto& [furniture, ground, refusal] : cases) {
        placeable.buildArea = furniture;
        floor.buildArea = ground;
        Look(0, 40);
        placeable.StartMove(false);
        // A slightly different view than at the start makes the piece move to a new spot, so that
        // the rules are asked about a real move.
        Look(0, 45);
        Play(0.4f);
        // WhyNot gives null when nothing is wrong, which stands for an empty refusal in the table.
        const auto* reason = Me().buildableControllerNew->WhyNot();
        EXPECT_EQ(reason ? reason : "", refusal) << int(furniture) << " on " << int(ground);
        EXPECT_EQ(placeable.CanPlace(), refusal.empty());
        // Puts the stool back to where it began, so that the next case finds it under his view
        // again.
        Press("Put back");
        Frames(2);
    }
}

TEST_F(CarryingTest, PlayerIsToldWhenAnObjectIsInTheWayOfFurniture) {
    Furniture::StorageBox.Make({0, 0, 1.7f});
    // Sits in the Interactable layer at a yaw of 45 degrees from the player, 2 high, so his view
    // meets it before it reaches the floor.
    AddSolid(*Scenes::All().back(), "machine", Engine::Layers::Interactable, {1, 1, 1}, {0.5f, 2, 0.1f});
    auto& stool = Furniture::Stool.Make({-1.5f, 0, 1.7f});
    Look(-40, 40);
    stool.Get<Placeable>()->StartMove(false);
    Play(0.1f);
    for (const float yaw : {0.0f, 45.0f}) {  // at a box, and at a machine that hides the floor
        Look(yaw, 40);
        Play(0.4f);
        EXPECT_STREQ(Me().buildableControllerNew->WhyNot(), "InTheWay") << yaw;
    }
    // Away from both obstacles the refusal has to disappear, so the reason belongs to the spot and
    // does not stick to the piece.
    Look(-70, 40);
    Play(0.4f);
    EXPECT_FALSE(Me().buildableControllerNew->WhyNot());
}

TEST_F(CarryingTest, CounterNeedsRoomBehindItForTheCashier) {
    // Gives the refusal for a counter whose middle is fromWall away from the wall. The player
    // stands another 2 back, where a pitch of 39.5 aims: for 0.6 he is at z = 3.3 and the counter
    // at about 5.3.
    const auto whyNot = [&](float fromWall) {  // it turns towards the player who unpacks it, with its back to the wall
        auto& counter = Furniture::Counter.Make({0, 0, -3});
        counter.Get<Placeable>()->StartMove(true);
        Me().characterMotor->Teleport({0, 0, 5.9f - fromWall - 2}, Engine::NoRotation);
        Look(0, 39.5f);
        Play(0.5f);
        const auto* reason = Me().buildableControllerNew->WhyNot();
        // The controller has to let go of the counter before it is destroyed, or it would still be
        // moving it.
        Me().buildableControllerNew->HandOver();
        counter.Destroy();
        Frames(1);
        // Returning a string instead of the pointer lets the checks below compare the text, with
        // empty for no refusal.
        return std::string(reason ? reason : "");
    };
    EXPECT_EQ(whyNot(0.6f), "RoomBehind") << "his place is beyond the wall";
    EXPECT_EQ(whyNot(1.4f), "RoomBehind") << "his place is in the wall";
    EXPECT_EQ(whyNot(2), "");
    // With 2 to the wall the counter stands at about z = 3.9, and these low boxes at 4.7 are
    // between it and the wall. Each is removed before the other side is tried, so each must be
    // enough to refuse.
    for (const float aside : {-0.38f, 0.38f}) {  // beside the seats of the player and of a hired cashier
        auto& low = Furniture::StorageBox.Make({aside, 0, 4.7f});
        Frames(1);
        EXPECT_EQ(whyNot(2), "RoomBehind") << aside;
        low.Destroy();
    }
    AddSolid(*Scenes::All().back(), "shelf", Engine::Layers::Furniture, {0, 1, 5}, {0.5f, 2, 0.5f});
    EXPECT_EQ(whyNot(2), "RoomBehind");
}

TEST_F(CarryingTest, MovedCounterStaysWhereAPlayerInFrontOfItAims) {
    const auto& counter = Furniture::Counter.Make({0, 0, 2.2f}, Engine::FromEuler({0, 180, 0}));
    Frames(3);
    counter.Get<Placeable>()->StartMove(false);
    Play(0.2f);
    Look(0, 45);
    Play(1);
    // The piece had a second to settle. If it reacted to the player or to its own parts, it would
    // still be moving in the half second after this.
    const Vec3 place = counter.Position();
    Play(0.5f);
    EXPECT_LT(glm::distance(counter.Position(), place), 0.01f);
    // He began at the origin and has not walked, so any distance from it comes from being pushed.
    EXPECT_LT(glm::length(Me().Owner().Position()), 0.05f) << "the places of its queue push him";
}

TEST_F(CarryingTest, FurnitureCannotBePlacedInTheCashiersSpot) {
    Furniture::Counter.Make({0, 0, 3.4f});
    auto& stool = Furniture::Stool.Make({-1.5f, 0, 1.7f});
    stool.Get<Placeable>()->StartMove(true);
    // Straight ahead is where the cashier works; 30 degrees to the left is free floor. The same
    // stool is used for both, so the spot decides.
    for (const auto& [yaw, answer] : {std::pair{0.0f, "ServedFromHere"}, {-30.0f, ""}}) {
        Look(yaw, 40);
        Play(0.5f);
        const auto* reason = Me().buildableControllerNew->WhyNot();
        EXPECT_STREQ(reason ? reason : "", answer);
    }
}

TEST_F(CarryingTest, ClothesFitIntoAGapOnlyIfTheyAreNarrowEnough) {
    // The boxes are 0.2 wide and centred 0.24 to each side, so their inner faces are at 0.14 and
    // the gap between them is 0.28.
    for (const float side : {-1.0f, 1.0f})
        AddSolid(*Scenes::All().back(), "box", Engine::Layers::Furniture, {side * 0.24f, 0.2f, 2}, {0.2f, 0.4f, 1});
    for (const auto& [kind, fits] : {std::pair{"Man_Tshirt", true}, {"Woman_Beach_", false}}) {  // the second is a hat
        const auto& all = ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList;
        const auto entry = std::ranges::find_if(
            all, [kind](const auto& asset) { return asset->productData.name.find(kind) != std::string::npos; });
        auto& hands = *Me().ProductsHandler();
        // The hands have to be made ready to be filled before they are given a product.
        hands.StartFillable();
        hands.GetProducts(*(*entry)->productData.productPrefab->Make({0, 1, 1}).Get<ProductsInfo>());
        Play(0.4f);
        // This press takes the product from his hands into placing. The press after the check puts
        // it down if it fits.
        Press("Place");
        Play(0.4f);
        EXPECT_EQ(Moved()->CanPlace(), fits) << kind;
        Press("Place");
        Play(0.6f);
    }
}

TEST_F(CarryingTest, FurnitureCannotBePlacedBeforeASpotWasInView) {
    auto& stool = Furniture::Stool.Make({0, 0, 1.7f});
    // He looks up and away from the floor, so there has been no spot yet where the stool could go,
    // and the key must leave it in his hands.
    Look(180, -60);
    stool.Get<Placeable>()->StartMove(true);
    Play(0.4f);
    Press("Place");
    EXPECT_TRUE(Moved());
}

TEST_F(CarryingTest, MovedFurnitureFollowsThePlayersViewInOpenSpace) {
    const auto& stool = Furniture::Stool.Make({0, 0, 1.7f});
    stool.Get<Placeable>()->StartMove(false);
    Play(0.2f);
    // There is no floor in this view, so the stool keeps its last place instead of jumping.
    Look(0, -60);
    Play(0.4f);
    EXPECT_NEAR(stool.Position().z, 1.7f, 0.1f) << "it is still before him";
    // Level views in the open meet neither wall nor floor nearby. The stool still has to follow,
    // staying on the floor within 5 degrees of his heading.
    for (const float yaw : {180.0f, 190.0f, 270.0f}) {
        Look(yaw, 0);
        Play(0.6f);
        const Vec3 way = stool.Position() - Me().Owner().Position();
        EXPECT_LT(Engine::Angle(way, Me().Owner().Forward()), 5) << yaw;
        EXPECT_NEAR(way.y, 0, 0.01f) << yaw;
    }
    Press("Place");
    EXPECT_FALSE(Moved());
}

TEST_F(CarryingTest, QuickPressPlacesFurnitureWhereThePlayerLooks) {
    auto& stool = Furniture::Stool.Make({0, 0, 1.7f});
    Furniture::Mirror.Make({2.32f, 0, 0});
    stool.Get<Placeable>()->StartMove(false);
    Frames(3);
    Look(45, 40);
    // The key comes right after the turn, before the stool has travelled there. What counts is
    // where he looks, so it must end beyond x = 1.
    Press("Place");
    EXPECT_GT(stool.Position().x, 1);
    EXPECT_FALSE(Moved());

    stool.Get<Placeable>()->StartMove(false);
    Frames(3);
    // The wanted spot decides here as well: it is refused even though the stool, on its way, is
    // still where it would fit.
    Look(90, 40);  // too near to the mirror; it is still green while moving there
    Press("Place");
    EXPECT_TRUE(Moved());
    EXPECT_FALSE(Moved()->CanPlace());
}

TEST_F(CarryingTest, TableTakesItsPlantsAlongWhenMoved) {
    auto& table = Furniture::Table.Make({0, 0, 2.2f});
    auto& stand = *table.Get<StandPlaceable>();
    SceneObject* plants[] = {&Furniture::TallPlant.Make({-0.5f, 0.81f, 2.2f}),
                             &Furniture::BroadPlant.Make({0.5f, 0.81f, 2.2f})};
    // Each plant looks for what it stands on and registers with the table, which then holds both
    // in ConnectedPlaceables.
    for (auto* plant : plants) plant->Get<CanBePutStandPlaceable>()->CheckConnectedPlace();
    ASSERT_EQ(stand.ConnectedPlaceables().size(), 2);
    // A table with something on it cannot be packed up and carried, but it can be moved, as the
    // next step shows.
    EXPECT_FALSE(stand.CanCarry());

    stand.StartMove(false);
    Look(90, 40);
    Play(0.6f);
    EXPECT_GT(plants[0]->Position().x, 1);
    Press("Place");
    // After placing, the plant is an object of its own again and not a child of the table.
    EXPECT_EQ(plants[0]->Parent(), nullptr);
    Play(0.5f);
    // The height is checked half a second later, so a plant that falls off or sinks into the table
    // would show.
    EXPECT_NEAR(plants[0]->Position().y, 0.81f, 0.03f);

    // The plants are taken off one by one, because the table has to stay blocked until the last is
    // gone.
    plants[0]->Get<CanBePutStandPlaceable>()->UnconnectTable();
    EXPECT_FALSE(stand.CanCarry()) << "the other one still stands there";
    plants[1]->Get<CanBePutStandPlaceable>()->UnconnectTable();
    EXPECT_TRUE(stand.CanCarry());
}

TEST_F(CarryingTest, PlantOnAMovedTableIsNotTurnedBySavingAndLoading) {
    auto& table = Furniture::Table.Make({0, 0, 2.2f}, Engine::FromEuler({0, 90, 0}));
    auto& plant = Furniture::TallPlant.Make({0, 0.81f, 2.2f}, Engine::FromEuler({0, 30, 0}));
    plant.Get<CanBePutStandPlaceable>()->CheckConnectedPlace();
    table.Get<StandPlaceable>()->StartMove(false);
    Play(0.4f);
    // Kept as a copy, since the plant itself does not outlast the restart. The save happens while
    // the table is still in motion, with plant and table at different angles.
    const auto turned = plant.Rotation();
    SaveAndContinue();
    EXPECT_LT(Engine::Angle(Scenes::FindFirst<CanBePutStandPlaceable>()->Owner().Rotation(), turned), 1);
}

TEST_F(CarryingTest, TableCanBeCarriedAfterAPlantWasSavedAboveIt) {
    Furniture::Table.Make({0, 0, 2.2f});
    Furniture::TallPlant.Make({2, 0, 0}).Get<Placeable>()->StartMove(false);
    Frames(3);
    // Aims at the table top, so the plant hovers there without having been placed when the game is
    // saved.
    Look(0, 20);
    Play(0.6f);
    ASSERT_TRUE(Moved()->CanPlace());
    SaveAndContinue();
    ASSERT_TRUE(Carried());
    // After the load the plant is packed in his hands, so the table must not think that it still
    // stands on it.
    EXPECT_TRUE(Scenes::FindFirst<StandPlaceable>()->CanCarry());
}

TEST_F(CarryingTest, PlayerCanTargetAMirrorPastAPlantsStem) {
    const auto& plant = Furniture::TallPlant.Make({0, 1, 1.2f});
    const auto& mirror = Furniture::Mirror.Make({-0.2f, 0, 1.9f}, Engine::FromEuler({0, 180, 0}));
    // Compares the object under the player's view with the given one by address. Without anything
    // in view it is false.
    const auto isMeant = [](const SceneObject& thing) {
        const auto hover = Me().interactionHandler->Hover();
        return hover && &hover->Interactable->Object() == &thing;
    };
    // At 7 degrees to the left the view passes about 0.15 beside the plant's middle and reaches
    // the mirror behind it near x = -0.23. Straight ahead it meets the plant.
    Look(-7, 8);
    EXPECT_TRUE(isMeant(mirror));
    Look(0, -5);
    EXPECT_TRUE(isMeant(plant));
}

TEST_F(CarryingTest, PicturesHangOnWallsOnly) {
    const Engine::Template* pieces[] = {&Furniture::Pictures, &Furniture::WallClock, &Furniture::WallSpeaker};
    Me().characterMotor->Teleport({0, 0, 3.5f}, Engine::NoRotation);
    float x = -1;
    for (const auto* recipe : pieces) {
        auto& piece = recipe->Make({0, 0, 1});
        piece.Get<Placeable>()->StartMove(true);
        Look(180, 40);
        Play(0.5f);
        EXPECT_STREQ(Me().buildableControllerNew->WhyNot(), "OnlyOnWall") << recipe->Name() << " on the floor";
        // The value is used before it is raised, so the three pieces hang at x = -1, 0 and 1 and
        // are not in each other's way.
        Me().characterMotor->Teleport({x++, 0, 3.5f}, Engine::NoRotation);
        Look(0, 0);
        Play(0.5f);
        Press("Place");
        EXPECT_FALSE(Moved()) << recipe->Name();
        Play(1);
        // 5.9 is the face of the wall, so the piece is flush with it and neither floats before it
        // nor sinks in.
        EXPECT_NEAR(piece.Position().z, 5.9f, 0.01f);
        EXPECT_NEAR(piece.Position().y, 1.6f, 0.2f);
        EXPECT_LT(piece.Forward().z, -0.99f) << "its back is on the wall";
    }
}

TEST_F(CarryingTest, FurnitureAimedAtAWallIsPlacedAtItsFoot) {
    constexpr float Wall = 5.9f;
    Me().characterMotor->Teleport({0, 0, 2.5f}, Engine::NoRotation);
    for (const auto* recipe : {&Furniture::ClothesShelf, &Furniture::Stool, &Furniture::Table}) {
        auto& piece = recipe->Make({0, 0, 0});
        piece.Get<Placeable>()->StartMove(true);
        // He looks slightly upwards at the wall, so the view never meets the floor and the foot of
        // the wall has to be found from there.
        Look(0, -5);
        Play(0.5f);
        // A turned piece reaches further back than a straight one, so its distance to the wall has
        // to be worked out for the new angle.
        Press("Rotate");
        Play(0.5f);
        Press("Place");
        ASSERT_FALSE(Moved()) << recipe->Name();
        EXPECT_NEAR(piece.Position().y, 0, 0.01f) << recipe->Name();
        // The farthest point of all its colliders towards the wall, in world coordinates. It has
        // to end between 5.75 and 5.9, whatever the shape of the piece.
        float back = 0;
        for (const auto* box : piece.GetAllInChildren<Engine::BoxCollider>())
            back = std::max(back, box->WorldBounds().max.z);
        EXPECT_LT(back, Wall) << recipe->Name();
        EXPECT_GT(back, Wall - 0.15f) << recipe->Name();
        piece.Destroy();
        Frames(2);
    }
}

TEST_F(CarryingTest, MovedFurnitureStaysInViewWhenThePlayerFacesAWall) {
    for (const auto* recipe : {&Furniture::ClothesShelf, &Furniture::Stool, &Furniture::Counter}) {
        // At z = 5.45 there is 0.45 left to the wall, too little for any of these pieces.
        Me().characterMotor->Teleport({0, 0, 5.45f}, Engine::NoRotation);
        auto& piece = recipe->Make({0, 0, 3});
        piece.Get<Placeable>()->StartMove(true);
        Look(0, 0);
        Play(0.5f);
        // The piece must stay ahead of his eyes, even if it then reaches into the wall, so that he
        // sees what he holds. Placing it is refused.
        EXPECT_GT(piece.Position().z, Me().ViewTransform()->Position().z) << recipe->Name();
        Press("Place");
        EXPECT_TRUE(Moved()) << recipe->Name() << " has no room there";
        // The move is ended by hand, because the refused piece would otherwise still be held when
        // it is destroyed.
        Me().Owner().Get<BuildableController>()->HandOver();
        piece.Destroy();
        Frames(2);
    }
}

TEST_F(CarryingTest, FurnitureAimedAtTheSideOfAShelfIsPlacedAtItsFoot) {
    Furniture::ClothesShelf.Make({0.5f, 0, 2}, Engine::FromEuler({0, 90, 0}));
    auto& stool = Furniture::Stool.Make({0, 0, -3});
    stool.Get<Placeable>()->StartMove(true);
    // This view meets the side of the shelf and not the floor, so the stool has to come down to
    // the ground beside it.
    Look(8, 17);
    Play(0.5f);
    Press("Place");
    EXPECT_FALSE(Moved());
    EXPECT_NEAR(stool.Position().y, 0, 0.01f);
    EXPECT_GT(stool.Position().z, 1.8f);
}

TEST_F(CarryingTest, StorageBoxDoesNotMoveWhenThePlayerWalksIntoIt) {
    const Vec3 place(0, 0, 1.2f);
    const auto& box = Furniture::StorageBox.Make(place);
    // Runs the same half second in 30 steps and in 120, since pushing may depend on the length of
    // a step.
    for (const float rate : {60.0f, 240.0f}) {
        Me().characterMotor->Teleport(Vec3(0), Engine::NoRotation);
        Engine::Input::FeedKey(Engine::KeyCode::W, true);
        Play(0.5f, 1 / rate);
        // The key stays down until it is released, so without this he would walk on into the next
        // round.
        Engine::Input::FeedKey(Engine::KeyCode::W, false);
        // He has to have reached the box, or its standing still would prove nothing.
        EXPECT_GT(Me().Owner().Position().z, 0.7f) << rate;
        EXPECT_LT(glm::distance(box.Position(), place), 0.05f) << rate;
    }
}

TEST_F(CarryingTest, AStorageShelfCarriesBoxes) {
    auto& object = Furniture::StorageShelf.Make({0, 0, 2}, Engine::FromEuler({0, 180, 0}));
    auto& shelf = *object.Get<StandPlaceable>();
    SceneObject* boxes[] = {&Furniture::StorageBox.Make({3, 0, -3}), &Furniture::StorageBox.Make({4, 0, -3})};
    for (int i = 0; i < 2; ++i) {
        boxes[i]->Get<Placeable>()->StartMove(true);
        // Looks a little left for the first box and right for the second, which selects the two
        // places on the shelf at x = -0.285 and 0.285.
        Look(i == 0 ? -10 : 10, 10);
        Play(0.4f);
        Press("Place");
        EXPECT_FALSE(Moved());
        Play(1);
        EXPECT_NEAR(boxes[i]->Position().y, 1.02f, 0.02f);
        EXPECT_NEAR(boxes[i]->Position().x, i == 0 ? -0.285f : 0.285f, 0.01f);
    }
    EXPECT_EQ(shelf.ConnectedPlaceables().size(), 2);
    EXPECT_FALSE(shelf.CanCarry());
    auto& stool = *Furniture::Stool.Make({3, 0, -4}).Get<Placeable>();
    stool.StartMove(false);
    Look(0, 25);
    // The places on the shelf take what fits them, so a stool aimed at the same shelf is refused.
    Play(0.4f);
    EXPECT_FALSE(stool.CanPlace()) << "it is made for boxes";
    Press("Put back");

    // With both boxes on it the shelf can still be moved, and they have to keep their height on it
    // at the new place.
    shelf.StartMove(false);
    Look(90, 40);
    Play(0.6f);
    Press("Place");
    Play(0.5f);
    EXPECT_GT(boxes[0]->Position().x, 1);
    EXPECT_NEAR(boxes[0]->Position().y, 1.02f, 0.03f);
}

TEST_F(CarryingTest, ShelfFromAnOldSaveStaysPlacedAfterItsTypeChanged) {
    auto& shelf = Furniture::StorageShelf.Make({0, 0, 2});
    // The shelf already has a StandPlaceable, so for a moment it has two components that count as
    // Placeable.
    shelf.Add<Placeable>().LoadMembers({true, false});  // as an old save has it
    Frames(2);
    // The state has to pass to the StandPlaceable within two frames, and the extra component has
    // to go. The count of 1 is the StandPlaceable itself, which is found as a Placeable too.
    EXPECT_TRUE(shelf.Get<StandPlaceable>()->IsPlaced());
    EXPECT_EQ(shelf.GetAll<Placeable>().size(), 1);
}

TEST_F(CarryingTest, ShoeShelfKeepsItsDecorationWhenPackedAndUnpacked) {
    // Counts the models named lid in all scenes, as a measure of whether the decoration is there.
    // The shelf with its dressing has two.
    const auto countLids = [] {
        return std::ranges::count_if(Scenes::FindAll<Engine::MeshRenderer>(),
                                     [](const auto* model) { return model->Owner().name == "lid"; });
    };
    auto& shelf = Furniture::ShoeShelf.Make({0, 0, 2});
    auto& pack = *shelf.Get<PackFurniture>();
    pack.Dress(Dressings::TealAndRoseBoxes.Name());
    pack.LoadMembers({true, ""});
    EXPECT_EQ(countLids(), 2) << "older games say nothing of it";

    shelf.Get<Carryable>()->Carry(Me());
    SaveAndContinue();
    ASSERT_TRUE(Carried());
    // A packed shelf is just a box, so there are no lids until it is unpacked. The dressing has to
    // travel in the box and through the save.
    EXPECT_EQ(countLids(), 0);
    WaitForCover();
    Press("Open box");
    Play(0.5f);
    EXPECT_EQ(countLids(), 2);
    Press("Place");
    SaveAndContinue();
    EXPECT_EQ(countLids(), 2);
}

TEST_F(CarryingTest, UnpackedFurnitureKeepsItsPaintAndVariant) {
    // Packs the piece, saves, loads, unpacks and places it. The result is a new object; the one
    // passed in must not be used afterwards.
    const auto packAndUnpack = [this](SceneObject& piece) -> SceneObject& {
        piece.Get<Carryable>()->Carry(Me());
        SaveAndContinue();
        WaitForCover();
        Press("Open box");
        Play(0.5f);
        auto& unpacked = Moved()->Owner();
        Press("Place");
        return unpacked;
    };
    // The entry is copied, because it is needed again after a restart.
    const auto paint = ContainerManager::Instance->basePaintScriptableObject->allPaintDataList.back()->paintData;
    auto& stage = Furniture::Stage.Make({0, 0, 2});
    stage.GetInChildren<PaintableArea>()->SetPaint(paint.paintName);
    const auto& painted = packAndUnpack(stage);
    EXPECT_EQ(painted.GetInChildren<PaintableArea>()->Paint(), paint.paintName);
    const auto& top = *painted.Find("top")->Get<Engine::MeshRenderer>();
    // The material is compared by name as well, so that the paint is really on the model and not
    // just noted in the area.
    EXPECT_EQ(top.SharedMaterials().front()->name, paint.paintMaterial->name);

    auto& chair = Furniture::Chair.Make({3, 0, 2});
    chair.Get<PackFurniture>()->Dress(Dressings::OwnersChair.Name());
    // The owner's variant of the chair has its worker controller switched off, and unpacking must
    // not switch it on again.
    EXPECT_FALSE(packAndUnpack(chair).Get<WorkerChairController>()->Enabled());
}

TEST_F(CarryingTest, CarriedBoxIsBackInThePlayersHandsAfterALoad) {
    PutBox("Mirror");
    PickUp();
    SaveAndContinue();
    ASSERT_TRUE(PlayUntil([] { return Carried() != nullptr; }, 2));
    EXPECT_EQ(Carried()->Owner().Get<CardboardOpener>()->Furniture(), &Entry("Mirror"));
    WaitForCover();

    Press("Open box");
    Play(0.4f);
    // A piece that is in motion is saved as if packed, so after the load he holds a box again and
    // not loose furniture.
    SaveAndContinue();  // while it is being moved
    int pickUps = 0;
    // Listens after the load has finished. A pick-up that came later would be counted here, so
    // zero means that the box was in his hands from the start.
    CarryEvents::OnCarry.Add(nullptr, [&](ICarryable&) { ++pickUps; });
    Play(2);
    EXPECT_EQ(pickUps, 0) << "he had it at once";
    ASSERT_TRUE(Carried()) << "packed again";

    Press("Throw");
    Play(1);
    // A second save after the throw must not remember the box as carried from the one before.
    SaveAndContinue();
    Play(2);
    EXPECT_FALSE(Carried()) << "what was thrown stays on the floor";
    EXPECT_NE(Scenes::FindFirst<CardboardOpener>(), nullptr);
}

}  // namespace
}  // namespace Velmora::Game
