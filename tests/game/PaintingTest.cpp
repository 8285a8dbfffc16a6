/*
 * Checks painting in the shop from taking the roller to the saved result. A test usually takes the
 * roller, chooses a paint from the list, looks at a surface and presses the button, then reads the
 * surface's material name and the owner's money. The player's mode tells whether the roller is in
 * hand, and lists or the console may change it only for as long as they are open. Much of the rest
 * guards the aim: other rooms, a closing list, furniture and badly placed rollers must not lead to
 * wrong hits.
 */
#include "content/furniture/Furniture.h"
#include "engine/console/DeveloperConsole.h"
#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/World/WorldManager.h"
#include "store/Developer/QuantumConsoleHelper.h"
#include "store/Game/PaintingSystem/PaintableArea.h"
#include "store/Game/PaintingSystem/PaintingBrushController.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/GameSettings.h"
#include "store/ScriptableObjects/Paint/BasePaintScriptableObject.h"
#include "store/UI/Computer/ComputerController.h"
#include "store/UI/Paint/PaintUI_Template.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Inputs::PlayerActionType;

/// The shop's owner with the roller.
class PaintingTest : public ShopPlayTest {
protected:
    // The flag goes on to the shop fixture; tests that leave it out run with false.
    explicit PaintingTest(bool withPicture = false) : ShopPlayTest(withPicture) {}

    void SetUp() override {
        ShopPlayTest::SetUp();
        Load("Store");
        PassWelcome();
        Play(1);
    }
    // The path starts below "room", and a wrong one is not caught: the result is dereferenced at
    // once.
    static Game::PaintableArea& Surface(const char* path) {
        return *Scenes::FindObject("room")->Find(path)->Get<Game::PaintableArea>();
    }
    // Looks at the first material only, whose name serves as the surface's paint, such as "Sky
    // wall".
    static std::string LookOf(const char* path) {
        return Surface(path).Owner().Get<Engine::MeshRenderer>()->SharedMaterials().front()->name;
    }
    void TakeRoller() {
        const auto& roller = Scenes::FindFirst<Game::PaintingBrushController>()->Owner();
        // Aims at the middle of the visible mesh, since the object's own position need not lie
        // within it.
        const Vec3 middle = roller.GetInChildren<Engine::MeshRenderer>()->WorldBounds().Centre();
        LookAt(middle, middle + Vec3(-0.5f, 0, 0.6f));
        Press("interact 2");
        Play(0.5f);
        ASSERT_EQ(Mode(), PlayerActionType::CarryPaintRoller);
    }
    // Needs the roller in hand. The paint is picked by the text on its card, and the list is
    // closed again, so the player ends up with the view he had before.
    void Choose(const char* tab, const char* paint) {
        Play(0.2f);
        Press("Paint store");
        Play(0.6f);
        Press(tab);
        Frames(2);
        for (const auto* card : Scenes::FindAll<UI::PaintUI_Template>()) {
            if (card->paintNameText->Text() != paint) continue;
            ASSERT_TRUE(Engine::Pointing::Click(card->button->Owner()));
        }
        Press("close paints");
        Play(0.5f);
    }
    // The first point is the one looked at, the second is where he stands: here 1.9 in front of
    // the wall at z = -1.5.
    void LookAtWall() { LookAt({-3.2f, 2.2f, -1.5f}, {-3.2f, 0, 0.4f}); }
    void LookAtFloor() { LookAt({-1, 0, 1}, {-1.6f, 0, 1.6f}); }
};

TEST_F(PaintingTest, RollerPaintsTheSurfaceThePlayerLooksAt) {
    LookAtWall();
    EXPECT_FALSE(IsShown("Paint")) << "not without the roller";
    TakeRoller();
    LookAtWall();
    const double money = Profile().money;
    Press("Paint");
    // Without a chosen paint the button must cost nothing and show a message instead.
    EXPECT_EQ(Profile().money, money) << "no paint was chosen yet";
    EXPECT_TRUE(IsShown("toast"));
    Press("Paint store");
    Frames(2);
    EXPECT_FALSE(IsShown("toast")) << "over the paints";
    Press("close paints");

    Choose("Walls", "Sky");
    EXPECT_EQ(Mode(), PlayerActionType::CarryPaintRoller);
    LookAtWall();
    Press("Paint");
    EXPECT_EQ(LookOf("south wall"), "Sky wall");
    EXPECT_NE(LookOf("north wall"), "Sky wall");
    LookAt({-0.8f, 1.2f, 8.5f}, {0, 0, 3.5f});
    Play(0.2f);
    Press("Paint");
    EXPECT_EQ(LookOf("north wall"), "Sky wall") << "behind the shelves, from the middle of the shop";
    // The two walls cost 80 together and the floor 120 more, hence 200 further down. Painting a
    // wall in the colour it has costs nothing.
    EXPECT_EQ(Profile().money, money - 80);
    Play(0.2f);
    Press("Paint");
    EXPECT_EQ(Profile().money, money - 80) << "it is sky already";

    Choose("Floors", "Slate");
    LookAtFloor();
    Press("Paint");
    EXPECT_EQ(LookOf("floor"), "Slate floor");
    EXPECT_EQ(Profile().money, money - 200);
    // Leaves him too little money for the next paint. He still looks at the floor from before, so
    // a sale would show there.
    Profile().BeginWith(10);
    Choose("Floors", "Walnut");
    Press("Paint");
    EXPECT_EQ(LookOf("floor"), "Slate floor");
    Press("Throw");
    Play(0.5f);
    EXPECT_EQ(Mode(), PlayerActionType::Normal);
    // Surfaces react only while the roller is carried, so putting it away must switch them off
    // again.
    EXPECT_FALSE(Surface("floor").InteractionEnabled());
}

TEST_F(PaintingTest, OriginalPaintRestoresEverySurface) {
    const auto& paints = *ContainerManager::Instance->basePaintScriptableObject;
    Profile().BeginWith(10000);
    for (auto* area : Scenes::FindAll<Game::PaintableArea>()) {
        SCOPED_TRACE(area->Owner().Parent()->name + "/" + area->Owner().name);
        const bool isWall = area->paintAreaType == Game::PaintAreaType::Wall;
        const auto& renderer = *area->Owner().Get<Engine::MeshRenderer>();
        // A copy of the whole list, because the renderer's materials change below.
        const auto atFirst = renderer.SharedMaterials();
        area->Painted(paints.GetPaintData(isWall ? "Sky wall" : "Slate floor"));
        // Makes sure the paint did change something; otherwise the comparison at the end would
        // hold even if nothing was ever restored.
        EXPECT_NE(renderer.SharedMaterials(), atFirst);
        area->Painted(paints.GetPaintData(isWall ? "Original wall" : "Original floor"));
        // The original paint has to survive saving and loading as well, not just the moment of
        // painting.
        area->LoadMembers(area->SaveMembers());
        EXPECT_EQ(renderer.SharedMaterials(), atFirst);
    }
}

/// Through a door frame, the player could aim past the wall into the next room. Rooms behind boards aren't his yet.
TEST_F(PaintingTest, OnlyTheRoomThePlayerIsInCanBePainted) {
    TakeRoller();
    Choose("Floors", "Slate");
    for (const float side : {-1.0f, 1.0f}) {
        // Looks slantwise through the frame from either side of its middle at z = 6. For side -1
        // he stands at z = 6.4 and aims at 5.16; for side 1 he stands at 5.6 and aims at 6.84.
        LookAt({4.6f, 0.5f, 6 + side * 0.84f}, {2.5f, 0, 6 - side * 0.4f});
        EXPECT_EQ(Hovered(), nullptr) << "at the storage room's door, " << side;
    }
    for (const float x : {0.3f, 0.95f, 1.0f, 1.5f}) {
        // Twelve aims in all from one place, spread over the width and height of the door, so that
        // gaps between the boards are tried too.
        for (const float height : {0.4f, 1.0f, 1.4f}) {
            LookAt({x, height, -1.8f}, {1, 0, 0.2f});
            EXPECT_EQ(Hovered(), nullptr) << "at the boarded-up door, " << x << ", " << height;
        }
    }
}

/// The list's close button lies over the view of the shop, where a click would paint.
TEST_F(PaintingTest, ClosingThePaintStorePaintsNothing) {
    using Engine::Input, Engine::KeyCode;
    TakeRoller();
    Choose("Floors", "Slate");
    LookAtFloor();
    const auto before = LookOf("floor");
    // With 0 frames, press and release fall into the same frame; with 5, the button is still down
    // for a while after the list has reacted.
    for (const int frames : {0, 1, 5}) {
        Press("Paint store");
        Play(0.6f);
        const auto cross = Scenes::FindObject("close paints")->Get<Engine::Rect>()->ScreenPosition();
        // One real click reaches the game twice, as a pointer for the UI and as a mouse button for
        // the paint action, so both are fed together.
        const auto set = [cross](bool down) {
            Input::FeedPointer(0, cross, down);
            Input::FeedKey(KeyCode::Mouse0, down);
        };
        set(true);
        Frames(frames);
        set(false);
        Play(0.1f);
        Tap(KeyCode::Mouse0);  // a double click, whose second half finds the mouse captured
        Play(0.8f);
        EXPECT_EQ(Mode(), PlayerActionType::CarryPaintRoller);
        EXPECT_EQ(LookOf("floor"), before) << "held for " << frames << " frames";
    }
    // The counter-check: with the list gone, the same button does paint, so the floor stayed as it
    // was because of the list and not for want of paint or aim.
    Tap(KeyCode::Mouse0);
    Play(0.2f);
    EXPECT_EQ(LookOf("floor"), "Slate floor");
}

TEST_F(PaintingTest, RollerPaintsPaintableFurniture) {
    auto& stage = Furniture::Stage.Make({-1, 0, 1.5f});
    Play(0.5f);
    const auto& top = *stage.Find("top");
    // The stage and its top have a collider each. Without the roller the stage's own is on and the
    // top's off; the roller turns on the top's, so that the top can be aimed at.
    const auto isSolid = [](const Engine::SceneObject& part) { return part.Get<Engine::BoxCollider>()->Enabled(); };
    EXPECT_TRUE(isSolid(stage));
    EXPECT_FALSE(isSolid(top));
    TakeRoller();
    Choose("Floors", "Slate");
    EXPECT_TRUE(isSolid(top));
    LookAt({-1, 0.16f, 1.5f}, {-1, 0, 2.9f});
    Press("Paint");
    TakePicture("shop-stage-painted");
    EXPECT_EQ(top.Get<Engine::MeshRenderer>()->SharedMaterials().front()->name, "Slate floor");
    // The floor beneath must not be painted along with the stage.
    EXPECT_NE(LookOf("floor"), "Slate floor");
    Press("Throw");
    Play(0.5f);
    EXPECT_TRUE(isSolid(stage));
    EXPECT_FALSE(isSolid(top));
}

TEST_F(PaintingTest, RollerIsNeverPutIntoAWallOrFurniture) {
    constexpr float West = -4.5f, South = -1.5f;
    auto& desk = Scenes::FindFirst<Game::Computer::ComputerController>()->Owner();
    const auto& roller = Scenes::FindFirst<Game::PaintingBrushController>()->Owner();
    // The second place is in the corner, at (-3.8, 0, -1.17), where the desk leaves little room
    // towards either wall.
    const Vec3 place = roller.Position(), atWall{West + 0.7f, 0, South + 0.33f};
    // A bin stands almost exactly where the roller was, so that it can't simply go back there.
    Furniture::TrashBin.Make({place.x, 0, place.z + 0.1f});
    for (const Vec3 here : {desk.Position(), atWall}) {
        desk.SetPosition(here);
        // The new day puts the roller beside the desk, so the desk has to be moved first.
        Trekmont::WorldManagement::WorldManager::OnNextDayStarted();
        Play(1);
        const Vec3 middle = roller.GetInChildren<Engine::MeshRenderer>()->WorldBounds().Centre();
        EXPECT_LT(glm::distance(middle, here), 2) << "too far away to be noticed";
        LookAt(middle, middle + Vec3(0, 0, 0.8f));
        // Being hovered from 0.8 away shows that nothing encloses or hides the roller.
        EXPECT_EQ(Hovered(), &roller) << middle.x << ", " << middle.y << ", " << middle.z;
    }
}

TEST_F(PaintingTest, RollerStaysInHandAfterTheDeveloperConsoleCloses) {
    Game::Settings::GameSettings::Instance->isAdmin = true;
    Scenes::Add("developer").Add<QuantumConsoleHelper>();
    TakeRoller();
    Press("Paint store");
    Play(0.6f);
    // Opens the console and closes it at once. Closing must bring back the mode from before: Pause
    // while the list is open, and the roller in hand once it is closed.
    for (const bool open : {true, false}) Engine::DeveloperConsole::SetOpen(open);
    EXPECT_EQ(Mode(), PlayerActionType::Pause) << "the paints are still there";
    Press("close paints");
    for (const bool open : {true, false}) Engine::DeveloperConsole::SetOpen(open);
    EXPECT_EQ(Mode(), PlayerActionType::CarryPaintRoller);
}

TEST_F(PaintingTest, PaintAndHeldRollerAreStillThereAfterARestart) {
    TakeRoller();
    Choose("Walls", "Butter");
    LookAtWall();
    Press("Paint");
    SaveAndQuit();
    Restart();
    // The game is entered from the save; LookOf then finds the wall anew in the loaded shop.
    EnterBy("continue");
    EXPECT_EQ(LookOf("south wall"), "Butter wall");
    EXPECT_EQ(Mode(), PlayerActionType::CarryPaintRoller) << "it was in the hands";
}

/// Pictures of all paints in the shop, to be judged by eye.
class PaintPictureTest : public PaintingTest {
protected:
    PaintPictureTest() : PaintingTest(true) {}
};

TEST_F(PaintPictureTest, ShowsThePaintStore) {
    TakeRoller();
    LookAtWall();
    Choose("Walls", "Sky");
    Play(1);
    TakePicture("paint-roller");
    // The list is closed and opened again for each tab, so each picture shows it freshly opened.
    for (const char* tab : {"Walls", "Floors"}) {
        Press("Paint store");
        Play(0.6f);
        Press(tab);
        Frames(3);
        TakePicture(std::string("paint-store-") + tab);
        Press("close paints");
        Play(0.5f);
    }
}

}  // namespace
}  // namespace Velmora
