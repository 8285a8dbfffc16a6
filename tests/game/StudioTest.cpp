/*
 * Plays the painting studio through its buttons, fingers and keys and checks the outcome mostly by
 * comparing pixels. The fixture walks from the loaded store to the computer and on into the
 * studio, and its helpers then press a tool, draw in shares of the screen and take copies of the
 * painted picture. Tests must enter the studio before they draw or read the picture, and choose a
 * tool before a stroke can leave paint. From there they follow a design through undo, questions
 * before loss, buying, and its way onto the shelf and into a customer's hands. The last test needs
 * no running game: it shoots rays at garment meshes to see where the print lies on each.
 */
#include <glm/gtx/intersect.hpp>

#include "engine/render/Light.h"
#include "engine/render/Material.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/render/Texture.h"
#include "engine/scene/Time.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Customer/CustomerHands.h"
#include "store/Game/Office/Cashier/MetalBasket.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/PaintSceneManken.h"
#include "store/Game/ProductPaint/PaintablePreviewModelController.h"
#include "store/Game/ProductPaint/PaintedProductDatasHolder.h"
#include "store/Game/ProductPaint/PaintingHand.h"
#include "store/Game/ProductPaint/ProductDesignSlotsHolder.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/ScriptableObjects/Products/ProductScriptableObjects.h"
#include "store/UI/ProductPaint/ProductPaintUIManager.h"
#include "store/UI/ProductPaint/StickerTemplate.h"
#include "tests/game/ComputerPlayTest.h"

namespace Velmora::Game::ProductPaint {
namespace {

using Engine::Input;
using Engine::KeyCode;
using Engine::Vec2;
using Engine::Vec3;
using Pixels = std::vector<std::uint8_t>;

/// From the shop's computer into the studio and back.
class StudioTest : public ComputerPlayTest {
protected:
    explicit StudioTest(bool withPicture = false) : ComputerPlayTest(withPicture) {}

    // Looks the scene up at each call, so nothing here holds on to a studio across a scene change.
    static PaintScene& Studio() { return *PaintScene::Instance; }
    // Returns a copy, so a picture kept by a test stays as it was while later strokes change the
    // studio's own.
    static Pixels Painted() { return Studio().Picture()->Pixels(); }
    // Reads just the fourth byte of each pixel, its alpha, so colour left under zero alpha still
    // counts as clear.
    static bool IsClear() {
        const auto pixels = Painted();
        for (std::size_t i = 3; i < pixels.size(); i += 4)
            if (pixels[i] > 0) return false;
        return true;
    }

    void SitDownAtTheComputer() {
        Load("Store");
        PassWelcome();
        Play(1);
        Use();
        Open("Shop", "Designs");
    }
    // Unlocks the design first and gives the interface two frames before it presses the button
    // that opens the studio.
    void Enter() {
        SitDownAtTheComputer();
        Press("unlock");
        Frames(2);
        Customize();
    }
    // A failed ASSERT ends just this helper, not the test that called it; the failure is still
    // recorded.
    void Customize() {
        Press("customize");
        Play(1);
        ASSERT_TRUE(Studio().IsActive());
    }
    void Choose(const char* tool) {
        Press(tool);
        Play(0.6f);
    }
    // Runs one frame per call, so each place is seen as a step of its own. Shares are scaled by
    // the window: in one of 960 by 1080, Chest at (0.4, 0.45) becomes pixel (384, 486).
    void Touch(int finger, Vec2 place, bool down = true) {
        Input::FeedPointer(finger, place * Vec2(width, height), down);
        Frames(1);
    }
    /// Shares of the screen, from the top left.
    void Draw(std::initializer_list<Vec2> line) {
        // Finger 1 stays down from point to point and is lifted where the line ends, so three
        // points take four frames. A single point gives a press and a release in the same place.
        // The list must not be empty, because its last point is read for the release.
        for (const auto& point : line) Touch(1, point);
        Touch(1, *(line.end() - 1), false);
    }
    // Chest lies on the garment, where a tool leaves its mark; a drag that begins at Beside misses
    // the cloth and turns the model instead.
    static constexpr Vec2 Chest{0.4f, 0.45f}, Beside{0.2f, 0.8f};
};

// Asks the base for pictures; the tests that call TakePicture are built on this one.
class StudioPictureTest : public StudioTest {
protected:
    StudioPictureTest() : StudioTest(true) {}
};

TEST_F(StudioPictureTest, PaintedDesignIsBoughtAndCanBeEditedAgain) {
    Enter();
    TakePicture("studio-garment");
    Choose("Brush");
    // Shares count from the top, so (0.35, 0.35), (0.4, 0.45) and (0.45, 0.35) make a V on the
    // chest.
    Draw({Chest - Vec2(0.05f, 0.1f), Chest, Chest + Vec2(0.05f, -0.1f)});
    TakePicture("studio-brush");
    Choose("Stickers");
    Draw({Chest + Vec2(0, 0.1f)});
    TakePicture("studio-stickers");
    // Both are noted before the purchase, to compare the picture on the next visit and the price
    // of 100 afterwards.
    const auto painted = Painted();
    const double money = Profile().money;
    Press("buy");
    Play(1);
    EXPECT_FALSE(Studio().IsActive());
    EXPECT_EQ(Profile().money, money - 100);
    TakePicture("studio-sold");
    EXPECT_TRUE(IsShown("add to cart"));

    // The design continues as it was bought, and that part can't be undone.
    Customize();
    EXPECT_EQ(Painted(), painted);
    EXPECT_FALSE(Studio().hand->CanUndo());
    // Nothing new was painted since the design was reopened, so a single Escape leaves without a
    // question.
    Tap(KeyCode::Escape);
    Play(0.5f);
    EXPECT_FALSE(Studio().IsActive());
    EXPECT_TRUE(IsShown("customize")) << "the key left the computer, too";
}

TEST_F(StudioTest, StudioLightDoesNotChangeWithTheHour) {
    Enter();
    const auto light = [] { return Engine::Lighting::Current().skyUp; };
    const auto studio = light();
    Trekmont::WorldManagement::WorldManager::Instance->SetHour(21);
    Play(0.1f);
    EXPECT_EQ(light(), studio);
    Tap(KeyCode::Escape);
    Play(0.5f);
    // Proves that the late hour did take hold. Without this, the equal light inside could just
    // mean that SetHour had changed nothing.
    EXPECT_LT(light().r, studio.r / 2) << "it is dark outside";
}

/// From the brush to the street: ordered, unpacked, bought, and carried out in the player's own bag.
TEST_F(StudioPictureTest, CustomerBuysThePaintedShirtAndCarriesItInThePaintedBag) {
    Enter();
    Choose("Brush");
    Draw({Chest - Vec2(0.05f, 0.1f), Chest, Chest + Vec2(0.05f, -0.1f)});
    // Kept from before the purchase, since the studio's picture is replaced when the bag is
    // painted later; the texture on the shelf is measured against this copy.
    const auto shirt = Painted();
    Press("buy");
    Play(1);
    Press("add to cart");
    Press("open cart");
    Frames(2);
    Press("buy");
    Press("close cart");

    Profile().level = 30;
    Profile().BeginWith(1000);
    Open("Store manager");
    Press("shopping bag");
    Play(1);
    Choose("Brush");
    Draw({Chest - Vec2(0.1f, 0), Chest + Vec2(0.1f, 0.1f)});
    TakePicture("studio-bag");
    const auto bag = Painted();
    Press("buy");
    Play(1);
    Press("desktop");
    Press("back to the store");

    // The delivery takes time: first a box has to exist, then the truck must be gone, and only
    // then does the player turn to the box.
    ASSERT_TRUE(PlayUntil([] { return Engine::Scenes::FindFirst<Cargo::ProductCargoBox>(); }, 10));
    ASSERT_TRUE(PlayUntil([] { return !Cargo::TruckManager::instance->TruckComing(); }, 6));
    Play(1);
    LookAtBox(Engine::Scenes::FindFirst<Cargo::ProductCargoBox>()->Owner());
    Press("interact");
    Play(0.3f);
    auto& slot = EmptySlot("ClothesShelf");
    LookAtSlot(slot);
    Press("interact");
    Play(0.6f);
    ASSERT_TRUE(slot.TopProduct());
    const auto& product = slot.TopProduct()->Product();
    const auto& cloth = *slot.TopProduct()->skinnedMeshRenderer->Owner().Get<Engine::MeshRenderer>();
    // Stops the test before the next line would read through a missing texture.
    ASSERT_TRUE(cloth.SharedMaterials()[0]->texture);
    EXPECT_EQ(cloth.SharedMaterials()[0]->texture->Pixels(), shirt);
    TakePicture("painted-shelf");

    // Switched off before the shop opens, so that goods on the counter come from the customer sent
    // below and not from a chance visitor.
    Engine::Scenes::FindFirst<CustomerSpawnerShop>()->SetEnabled(false);
    OpenShop();
    // Held as a Ref because the end of the test waits for it to become empty, once the customer is
    // gone.
    const Engine::Ref<CustomerShop> customer = SendCustomer(product, 1);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    SitDown();
    TakePicture("painted-counter");
    ScanAll();
    Play(1.5f);
    Press("Take money");
    Play(0.5f);
    Press("Leave");
    const auto& carried = *customer->Hands().metalBasket->GetCurrentSkinnedMeshRenderer();
    EXPECT_TRUE(carried.Owner().IsActive());
    ASSERT_TRUE(carried.SharedMaterials()[0]->texture);
    const auto& seen = carried.SharedMaterials()[0]->texture->Pixels();
    // The loop below uses one index for both pictures, so they must be equally long.
    ASSERT_EQ(seen.size(), bag.size());
    int lost = 0;  // painted pixels that changed
    // Counts pixels that are fully opaque in the design and differ in any of their three colour
    // bytes. With (10, 20, 30, 255) in the design, a carried (10, 20, 31, 255) adds one. A design
    // pixel with alpha 128 is passed over, as the bag beneath may show through it.
    for (std::size_t i = 0; i < bag.size(); i += 4)
        lost += bag[i + 3] == 255 && !std::equal(&bag[i], &bag[i] + 3, &seen[i]);
    EXPECT_EQ(lost, 0);
    Play(2);
    const auto& buyer = customer->Owner();
    LookAt(buyer.Position() + Vec3(0, 0.8f, 0), buyer.Position() + buyer.Forward() * 0.9f - buyer.Right() * 1.6f);
    TakePicture("painted-bag");
    EXPECT_TRUE(PlayUntil([&] { return !customer; }, 60));
}

TEST_F(StudioTest, EraserUncoversTheBlackPaperOfABagThatWasBought) {
    SitDownAtTheComputer();
    Profile().level = 30;
    Profile().BeginWith(1000);
    Open("Store manager");
    // The first round paints and buys; the second opens the bought bag and erases along the very
    // same line, then buys again. Erasing has to work on paint that came from an earlier purchase.
    for (const char* tool : {"Brush", "Eraser"}) {
        Press("shopping bag");
        Play(1);
        EXPECT_EQ(Engine::Scenes::FindObject("turned")->Get<Engine::Slider>()->Value(), -20) << "not from the front";
        Choose(tool);
        Draw({Chest - Vec2(0.1f, 0), Chest + Vec2(0.1f, 0.1f)});
        Press("buy");
        Play(1);
    }
    // Taken from the material of the bought bag, not from the studio, so the check covers what the
    // shop will use.
    const auto bag = ProductPaintsManager::Instance->GetDesignedBag()->material->texture->Pixels();
    int white = 0;
    // The third byte of a pixel is high for white and low for black paper, so anything above 200
    // gives away a light spot left by brush or eraser.
    for (std::size_t i = 0; i < bag.size(); i += 4) white += bag[i + 2] > 200;
    EXPECT_EQ(white, 0);
}

TEST_F(StudioTest, AsksBeforeAPaintingIsLost) {
    Enter();
    Choose("Brush");
    Draw({Chest, Chest + Vec2(0.05f, 0.1f)});
    Press("leave");
    Frames(1);
    // Taken while the question is open, to show that going on leaves the painting as it was.
    const auto painted = Painted();
    Press("go on painting");
    EXPECT_TRUE(Studio().IsActive());
    EXPECT_EQ(Painted(), painted);

    // Taps the key and tells whether the question is now up. The three calls must give true,
    // false, true; the odd number leaves it open for the press that follows.
    const auto escape = [this] {
        Tap(KeyCode::Escape);
        return Studio().leaveQuestion->IsVisible();
    };
    EXPECT_TRUE(escape());
    EXPECT_FALSE(escape()) << "the same key takes the question back";
    EXPECT_TRUE(escape());
    Press("throw it away");
    EXPECT_FALSE(Studio().IsActive());
}

TEST_F(StudioTest, ClosingTheWindowAsksAboutThePaintingFirst) {
    // Asks to close as the window would, then lets the game run on so that a question can appear
    // before the next press.
    const auto close = [this] {
        Engine::Application::Close(true);
        Play(0.5f);
    };
    Enter();
    Choose("Brush");
    Draw({Chest, Chest + Vec2(0.05f, 0.1f)});
    Play(2);
    close();
    Press("go on painting");
    Play(0.5f);
    EXPECT_TRUE(Studio().IsActive());
    // The question must not leave the game's time standing still once the player goes on.
    EXPECT_EQ(Engine::Time::Scale(), 1);

    // Closing has to reach the painting's question even while the import window is open.
    Press("Import");
    Frames(2);
    close();
    Press("throw it away");
    Play(0.5f);
    EXPECT_FALSE(Studio().IsActive());
    EXPECT_EQ(Engine::Time::Scale(), 0) << "the game goes on closing, with its own question";
    // Declines the game's own question and resumes, because the last part needs a running game to
    // enter the studio again.
    Press("close leave question");
    Play(0.5f);
    Press("resume");
    Play(0.5f);

    Customize();
    Choose("Brush");
    Draw({Chest, Chest + Vec2(0.05f, 0.1f)});
    Play(2);
    // Makes sure there is something to save; otherwise the final check would pass without any
    // saving.
    ASSERT_TRUE(Trekmont::LevelManager::Instance()->HasUnsavedWork());
    close();
    // The first call brings up the question and the second comes while it is unanswered, which
    // must count as going ahead, with the work saved.
    close();
    FinishSaving();
    EXPECT_FALSE(Trekmont::LevelManager::Instance()->HasUnsavedWork()) << "closed again without an answer";
}

TEST_F(StudioTest, GemButtonIsBackAfterThePlayerLeftTheGameFromTheStudio) {
    Enter();
    Play(2);
    Engine::Application::Close(true);
    // Nothing was painted, so no question of the studio comes first and these are the game's own
    // buttons, in the order they appear. Each gets half a unit of play before it is pressed.
    for (const char* button : {"close leave question", "main menu", "don't save"}) {
        Play(0.5f);
        Press(button);
    }
    ASSERT_TRUE(PlayUntil([] { return Engine::Scenes::ActiveName() == "MainMenu"; }, 5));
    WaitForCover();
    Trekmont::LevelManager::Instance()->LoadScene("Store");
    ASSERT_TRUE(PlayUntil([] { return Engine::Scenes::ActiveName() == "Store"; }, 5));
    PassWelcome();
    // The store was loaded afresh after leaving from inside the studio, so the button works only
    // if the studio's hiding of it did not outlast the old scene.
    Press("exchange gems");
    EXPECT_TRUE(IsShown("gem exchange"));
}

TEST_F(StudioTest, UndoRevertsPaintingStrokeByStroke) {
    Enter();
    Choose("Brush");
    // Press and release are both fed before a frame runs, unlike with Touch, so the whole tap
    // falls between two frames and must still paint.
    Input::FeedPointer(1, Chest * Vec2(width, height), true);
    Input::FeedPointer(1, Chest * Vec2(width, height), false);
    Frames(1);
    EXPECT_FALSE(IsClear()) << "a quick tap leaves a dot";
    const auto dot = Painted();
    Draw({Chest, Chest + Vec2(0.05f, 0.1f)});
    const auto line = Painted();
    Choose("Eraser");
    Draw({Chest});
    // Confirms that the eraser changed something, so that the undo after it has a stroke to take
    // back.
    EXPECT_NE(Painted(), line);
    Press("Undo");
    EXPECT_EQ(Painted(), line);

    Choose("Stickers");
    Draw({Chest});
    const auto upright = Painted();
    Press("Turn");  // on the slider, which may change the angle
    // Changes the sticker just put on to another size and angle. This redraws it within the same
    // step, which is why one undo leads straight back to the line without any sticker.
    Studio().hand->SetSticker({Studio().hand->Sticker().picture, 0.2f, 45});
    EXPECT_NE(Painted(), upright);
    Press("Undo");
    EXPECT_EQ(Painted(), line) << "turning a sticker doesn't put on another";
    // Feeds both keys without running a frame, so pressing and releasing in a row is over before
    // the game looks. The undo must neither be missed nor repeat: the line goes and the dot stays.
    const auto undoKeys = [](bool down) {
        for (const auto key : {KeyCode::Z, KeyCode::LeftControl}) Input::FeedKey(key, down);
    };
    undoKeys(true);
    undoKeys(false);
    Play(0.3f);
    EXPECT_EQ(Painted(), dot) << "a press that is over before the next frame, and only one stroke";
    Choose("Brush");
    Press("paint all over");
    EXPECT_NE(Painted(), dot);
    Press("Undo");
    EXPECT_EQ(Painted(), dot);
    Press("Undo all");
    EXPECT_TRUE(IsClear());

    // Three strokes from the chest, ending 0, 0.02 and 0.04 to the right, give the held keys
    // several steps to take back.
    for (int i = 0; i < 3; ++i) Draw({Chest, Chest + Vec2(0.02f * static_cast<float>(i), 0.1f)});
    const auto lines = Painted();
    Press("Import");
    Frames(1);
    undoKeys(true);
    Play(1);
    undoKeys(false);
    EXPECT_EQ(Painted(), lines) << "the keys are for the files now";
    Press("give up");
    Frames(1);
    Press("leave");
    Frames(1);
    // The keys stay down through the question and are released only at the end of the test. While
    // the question is open nothing changes; after it closes, the same hold undoes all three
    // strokes.
    undoKeys(true);
    Play(1);
    EXPECT_EQ(Painted(), lines) << "a question lies over the tools";
    Press("go on painting");
    Play(1);
    EXPECT_TRUE(IsClear()) << "held on, the keys take back everything";
    undoKeys(false);
}

TEST_F(StudioTest, StickerSlidersLeaveAnImportedDesignAlone) {
    Enter();
    Choose("Stickers");
    Draw({Chest});
    // Two by two pixels of four bytes each make the 16 bytes, all set to 200.
    Studio().LoadModelTexture(Engine::Texture(2, 2, Engine::Bytes(16, 200)));  // from the player's file
    const auto imported = Painted();
    // The sticker lies beneath the import now, so redrawing it with new settings would wipe out
    // the imported design.
    Studio().hand->SetSticker({Studio().hand->Sticker().picture, 0.2f, 45});
    EXPECT_EQ(Painted(), imported);
    // One undo is for the import and one for the sticker, which shows that the slider change added
    // no step of its own.
    Press("Undo");
    Press("Undo");
    EXPECT_TRUE(IsClear());
}

TEST_F(StudioTest, ChosenStickerStaysWhenAnotherToolWasUsed) {
    Enter();
    Choose("Stickers");
    const auto sticker = [] { return Studio().hand->Sticker().picture; };
    const auto first = sticker();
    // Takes the third template, so at least three must exist; the check below makes sure that it
    // differs from the one chosen at first.
    Engine::Scenes::FindAll<UI::StickerTemplate>()[2]->button->Click();
    const auto chosen = sticker();
    ASSERT_NE(chosen, first);
    Choose("Brush");
    Choose("Stickers");
    EXPECT_EQ(sticker(), chosen);
}

TEST_F(StudioTest, RemovedStickersCanNoLongerBeStuckOn) {
    const auto own = [] { return ProductPaintsManager::Instance->paintDatasHolder; };
    Enter();
    for (int i = 0; i < 2; ++i)
        own()->AddNewImportedSticker(PaintedPicture(Engine::Texture(2, 2, Engine::Bytes(16, 200))));
    Choose("Stickers");
    Press("My own");
    Frames(2);
    // Finds the first template anew each time, since the list changes with every removal, and taps
    // where its button is on the screen.
    const auto remove = [this] {
        const auto& button = *Engine::Scenes::FindFirst<UI::StickerTemplate>()->removeButton;
        Tap(button.Owner().Get<Engine::Rect>()->ScreenPosition());
    };
    remove();
    remove();
    // Two taps without a pause remove one of the two stickers; after half a unit of play the next
    // tap counts again.
    ASSERT_EQ(own()->importedStickers.size(), 1u) << "a double click";
    Play(0.5f);
    remove();
    ASSERT_TRUE(own()->importedStickers.empty());
    // The sticker tool is still in hand but its last picture is gone, so the touch must leave the
    // cloth clear.
    Draw({Chest});
    EXPECT_TRUE(IsClear());
}

TEST_F(StudioTest, WritesThePictureAsTextAndReadsItAgain) {
    Enter();
    Choose("Brush");
    Draw({Chest, Chest + Vec2(0.05f, 0.1f)});
    const auto line = Painted();
    auto& model = *Engine::Scenes::FindFirst<PaintSceneManken>()->SelectedModel();
    const auto text = model.GetPaintexTextureBase64();
    // Empties the picture first, so that the equal pixels at the end can come only from the text.
    Press("Undo all");
    ASSERT_TRUE(IsClear());
    model.LoadTexture(text);
    EXPECT_EQ(Painted(), line);
}

TEST_F(StudioTest, ModelTurnsWhenDraggedBesideAndZoomsWithTwoFingers) {
    Enter();
    Choose("Brush");
    const auto& turntable = *Studio().hand->turntable;
    const auto front = turntable.LocalRotation();
    Draw({Beside, Beside + Vec2(0.1f, 0)});
    EXPECT_GT(Engine::Angle(front, turntable.LocalRotation()), 10);
    Press("front");
    EXPECT_LT(Engine::Angle(front, turntable.LocalRotation()), 1);

    // The first of two fingers touches the cloth before the second one is down.
    Touch(1, Chest);
    // Two fingers mean zoom, not paint. Their gap grows from 0.05 to 0.15 of the width, three
    // times as much, so the zoom has to pass 2, and the first finger's touch on the cloth must
    // leave no mark.
    Touch(2, Chest + Vec2(0.05f, 0));
    Touch(1, Chest - Vec2(0.1f, 0));
    Touch(1, Chest - Vec2(0.1f, 0), false);
    Touch(2, Chest + Vec2(0.05f, 0), false);
    EXPECT_TRUE(IsClear());
    EXPECT_GT(Studio().hand->Zoom(), 2);

    Touch(1, Chest);
    Touch(1, Chest + Vec2(0.1f, 0));
    // Finger 1 has already moved 0.1 when finger 2 lands. The next step of 0.001 must count from
    // where both are now; counted from the first touch, it would make the view jump.
    Touch(2, Chest - Vec2(0.05f, 0));
    const auto before = turntable.LocalRotation();
    Touch(1, Chest + Vec2(0.101f, 0));
    EXPECT_LT(Engine::Angle(before, turntable.LocalRotation()), 2) << "the view goes on from where the fingers are";
    Touch(1, Chest, false);
    Touch(2, Chest, false);
}

class StudioInNarrowWindowTest : public StudioTest {
protected:
    // Set in the constructor, which runs before SetUp, so the size is in place before the test
    // loads anything.
    StudioInNarrowWindowTest() {
        width = 960;
        height = 1080;
    }
};

TEST_F(StudioInNarrowWindowTest, SleevesAreNotHiddenBehindTheOptions) {
    Enter();
    Press("Women");  // has one hand on her hip
    Press("start");
    Play(2);
    const auto& screen = *Engine::Scenes::FindFirst<UI::ProductPaintUIManager>();
    const auto& cloth = Engine::Scenes::FindFirst<PaintSceneManken>()->SelectedModel()->Renderer();
    const auto bounds = cloth.mesh->bounds;
    // Both ends of the cloth are held against both edges, because the model may face the viewer
    // and show its smaller x on either side.
    for (const float side : {bounds.min.x, bounds.max.x}) {
        // The bounds are in the mesh's own space, so the point goes to the world and then to the
        // screen before it can be compared with the interface.
        const auto sleeve = cloth.Owner().PointToWorld({side, bounds.Centre().y, 0});
        const float x = Engine::Camera::WorldToScreen(sleeve).value().x;
        EXPECT_GT(x, Trekmont::UISystem::AreaOnScreen(*screen.rail->Get<Engine::Rect>()).max.x);
        EXPECT_LT(x, Trekmont::UISystem::AreaOnScreen(*screen.panel->Get<Engine::Rect>()).min.x);
    }
}

TEST_F(StudioTest, PaintingStartsBlankWhenAnotherGarmentIsChosen) {
    Enter();
    const auto worn = [] { return Studio().SelectedProductScriptableObject()->productData.personType; };
    Draw({Chest});
    EXPECT_TRUE(IsClear()) << "no brush is chosen yet";
    Choose("Brush");
    Draw({Chest});
    Choose("Garment");
    Press("Women");
    Press("Men");
    EXPECT_FALSE(IsClear()) << "only looked";
    // Choosing is only a look at first: the garment worn and the painting stay until start is
    // pressed, and only then is the picture cleared.
    Press("Women");
    EXPECT_EQ(worn(), PersonType::Man);
    Press("start");
    EXPECT_EQ(worn(), PersonType::Woman);
    EXPECT_TRUE(IsClear());
    Press("Men");
    EXPECT_EQ(worn(), PersonType::Man);

    Press("Women");
    Press("start");
    Choose("Brush");
    Draw({Chest});
    Choose("Garment");
    const auto painted = Painted();
    // The checks at the top of the second round prove that going on painting kept both garment and
    // picture. Its answer then throws the painting away, and the garment changes with the studio
    // still open.
    for (const char* answer : {"go on painting", "throw it away"}) {
        EXPECT_EQ(worn(), PersonType::Woman);
        EXPECT_EQ(Painted(), painted);
        Press("Men");
        Frames(1);
        Press(answer);
        Frames(1);
    }
    EXPECT_EQ(worn(), PersonType::Man);
    EXPECT_TRUE(IsClear());
    EXPECT_TRUE(Studio().IsActive());

    // One short of the price of 100, so buying must fail: the studio stays open and the first slot
    // stays unpainted.
    Profile().BeginWith(99);
    Press("buy");
    Play(0.2f);
    EXPECT_TRUE(Studio().IsActive());
    EXPECT_FALSE(ProductPaintsManager::Instance->productDesignSlotDatas->productDesignSlotDataList[0]->IsPainted());
}

/// The texture coordinates of the first point of the mesh in that direction.
Vec2 PrintSeen(const Engine::Mesh& mesh, Vec3 from, Vec3 way) {
    // Returned when no triangle is hit. It lies far outside the tolerances below, so a ray that
    // misses fails the test.
    Vec2 found(-1);
    float nearest = 1e9f;
    for (std::size_t i = 0; i < mesh.indices.size(); i += 3) {
        const auto& a = mesh.vertices[mesh.indices[i]];
        const auto& b = mesh.vertices[mesh.indices[i + 1]];
        const auto& c = mesh.vertices[mesh.indices[i + 2]];
        Vec2 at;
        float distance = 0;
        // Fills in where the ray meets the triangle: the weights of b and c, and the distance
        // along the ray.
        if (!glm::intersectRayTriangle(from, way, a.position, b.position, c.position, at, distance)) continue;
        // Keeps the nearest hit whatever the order of the triangles, so the chest is read and not
        // the back of the shirt.
        if (distance > nearest) continue;
        nearest = distance;
        // Blends the corners by their weights, with a taking the rest. For corners (0, 0), (1, 0)
        // and (0, 1) and weights 0.5 and 0.25, the result is (0.5, 0.25).
        found = a.uv + (b.uv - a.uv) * at.x + (c.uv - a.uv) * at.y;
    }
    return found;
}

TEST(GarmentPictureTest, PrintLooksTheSameOnWornHungAndFoldedShirts) {
    struct Form {
        const char* mesh;
        Vec3 chest, way;  // mannequins lean to one side
    };
    constexpr Vec3 Back = -Engine::Forward, Down = -Engine::Up;
    // Each ray starts outside its mesh and runs towards the chest: along z for worn shirts,
    // sideways for hung ones and from above for folded ones.
    for (const auto& [mesh, chest, way] :
         {Form{"mannequin_man/worn_tee", {-0.04f, 1.3f, 2}, Back},
          Form{"mannequin_man/worn_tee_far", {-0.04f, 1.3f, 2}, Back},
          Form{"mannequin_woman/worn_tee", {0.04f, 1.27f, 2}, Back}, Form{"man/top_tee", {0, 1.27f, 2}, Back},
          Form{"goods_tshirt/hung", {-2, -0.28f, 0}, Engine::Right},
          Form{"goods_tshirt/hung_far", {-2, -0.28f, 0}, Engine::Right},
          Form{"goods_tshirt/folded", {0, 1, 0.01f}, Down}, Form{"goods_tshirt/folded_far", {0, 1, 0.01f}, Down}}) {
        const Vec2 print = PrintSeen(*Engine::Model::LoadMesh(mesh), chest, way);
        // One painted picture serves all these meshes, so the chest must show the same part of it:
        // x from 0.22 to 0.28 and y from 0.14 to 0.26.
        EXPECT_NEAR(print.x, 0.25f, 0.03f) << mesh;
        EXPECT_NEAR(print.y, 0.2f, 0.06f) << mesh;
    }
}

}  // namespace
}  // namespace Velmora::Game::ProductPaint
