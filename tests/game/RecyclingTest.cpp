/*
 * Plays the town's vending machine, sorting bins and rubbish from buying a bottle to throwing it
 * away. SitDownAt opens a ring menu, Choose or Touch presses a spot on it, and the tests read the
 * result from the player's money, the static Trash::Held and the state of the bins. The later
 * tests follow rubbish at home, where it belongs to a room, adds to the dirt and can be thrown
 * into the bin.
 */
#include "content/town/Rubbish.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Automat/Automat.h"
#include "legacy/Game/CleaningHand/CheckHouseTrashStatus.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/Devices/RadialMenu.h"
#include "legacy/Game/Rycle/RycleInteract.h"
#include "legacy/Game/Rycle/RycleManager.h"
#include "legacy/Game/Rycle/Trash.h"
#include "store/UI/KeyboardUI/ActionKeys.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick {
namespace {

using Engine::Vec2;
using Trekmont::Player;

class RecyclingTest : public Velmora::TownPlayTest {
protected:
    /// Touches a piece of the ring menu: 0 degrees is right, 90 is up.
    void Choose(float degrees) {
        // Screen y grows downwards, hence the minus before the sine. At 45 degrees the touch lands
        // near (792, 208), up and right of the centre at (640, 360). The angle also picks the
        // picture's name: the bottle is at 22 degrees, the bins used here at 45 and 135.
        const float angle = glm::radians(degrees);
        Touch(Vec2(640, 360) + Vec2(std::cos(angle), -std::sin(angle)) * 215.0f, degrees < 30 ? "vending" : "sorting");
    }
    // The pointer stays down for two frames and the picture is taken before it is released, so it
    // shows the touched state.
    void Touch(Vec2 place, const char* picture) {
        Engine::Input::FeedPointer(0, place, true);
        Frames(2);
        TakePicture(picture);
        Engine::Input::FeedPointer(0, place, false);
        Frames(2);
    }
};

TEST_F(RecyclingTest, BoughtBottleGoesIntoTheGlassBinOnly) {
    SitDownAt<Automat>();
    Choose(22);
    EXPECT_EQ(Money(), 4998);
    auto& bottle = *Engine::Scenes::FindFirst<Automat>()->Owner().Find("flap");
    Trash* bought = nullptr;
    // Other rubbish may lie about the town, so the bottle is known by being within 1.5 of the
    // machine's flap.
    for (auto* trash : Engine::Scenes::FindAll<Trash>())
        if (glm::distance(trash->Owner().Position(), bottle.Position()) < 1.5f) bought = trash;
    ASSERT_TRUE(bought);
    EXPECT_EQ(bought->trashType, TrashType::Glass);
    Play(1);

    auto& me = *Player::LocalPlayer();
    bought->OnInteract(me);
    EXPECT_TRUE(me.IsHaveRycle());
    Engine::Input::SetTouchScreen(true);
    StandBefore(Engine::Scenes::FindFirst<RycleManager>()->Owner());
    Play(1);
    EXPECT_EQ(Engine::Scenes::FindFirst<Velmora::ActionKeys>()->UnderThumb()->Owner().name, "interact");
    SitDownAt<RycleManager>();
    Choose(135);
    EXPECT_TRUE(me.IsHaveRycle()) << "metal is the wrong bin";
    Play(1);
    // The wrong bin leaves the bottle in hand, and the menu is opened again for the second try.
    SitDownAt<RycleManager>();
    Choose(45);
    EXPECT_FALSE(me.IsHaveRycle());
    EXPECT_FALSE(Trash::Held);
}

TEST_F(RecyclingTest, PlayerLookingOverABinLidSelectsTheNextBin) {
    const auto bins = Engine::Scenes::FindAll<RycleInteract>();
    const auto& next = bins.at(1)->Owner();
    LookAt(next.PointToWorld({0.22f, 1.09f, 0}), next.PointToWorld({2, 0.1f, 0}));
    TakePicture("next-bin");
    EXPECT_TRUE(bins.at(1)->HoverActive());
}

TEST_F(RecyclingTest, VendingMachineSellsTheTouchedItemInArabicToo) {
    Engine::Localisation::Select("ar");
    const auto& machine = SitDownAt<Automat>();
    constexpr int Any = 2;
    const auto& icon = *machine.automatWheelUI->ringPieces.at(Any).icon;
    // Aims at the icon itself and not at an angle, so the test holds wherever the ring puts that
    // piece in Arabic.
    Touch(icon.Get<Engine::Rect>()->ScreenPosition(), "vending-arabic");
    EXPECT_EQ(Money(), 5000 - machine.products.at(Any).price);
}

/// The game on one half of the desktop.
class NarrowWindowTest : public RecyclingTest {
protected:
    // Set in the constructor because the test framework runs it before SetUp.
    NarrowWindowTest() {
        width = 960;
        height = 1080;
    }
};

TEST_F(NarrowWindowTest, VendingMachineSellsOnlyTheTouchedItem) {
    const auto& machine = SitDownAt<Automat>();
    // The centre of this window is (480, 540), and 260 below it is already outside the ring.
    Touch({480, 540 + 260}, "vending-narrow");
    EXPECT_TRUE(machine.IsOpen()) << "that was beside the ring";
    const auto& icon = *machine.automatWheelUI->ringPieces.front().icon;
    // The pointer goes down beside the ring and is not released until Touch has moved it to the
    // icon, so the place of release decides what is bought.
    Engine::Input::FeedPointer(0, {480, 540 + 260}, true);  // from where it slides to the item
    Frames(2);
    Touch(icon.Get<Engine::Rect>()->ScreenPosition(), "vending-narrow-item");
    EXPECT_EQ(Money(), 5000 - machine.products.front().price);
}

TEST_F(RecyclingTest, ClickOnAQuestionOverTheVendingMachineBuysNothing) {
    const auto& machine = SitDownAt<Automat>();
    Play(1);
    Engine::Application::Close(true);
    Play(0.5f);
    const auto& cross = *Engine::Scenes::FindObject("close leave question");
    // The cross lies over the open ring. Its click may close the question but must not reach the
    // machine beneath, which has to stay open with the money untouched.
    Touch(cross.Get<Engine::Rect>()->ScreenPosition(), "question-over-vending");
    Play(0.5f);
    EXPECT_TRUE(machine.IsOpen());
    Press("resume");
    Play(0.5f);
    EXPECT_EQ(Money(), 5000);
    Choose(22);
    EXPECT_EQ(Money(), 4998);
}

TEST_F(RecyclingTest, RubbishOnTheDoorstepStaysWhenTheRoomsDisappear) {
    const auto& home = GoHome();
    // A negative depth is inside the house, a positive one on the step outside. Only the can
    // inside gets a parent, and so it disappears with the room.
    for (const float depth : {-2.0f, 0.3f}) {
        auto& can = Velmora::Rubbish(TrashType::Metal).Make(home.PointToWorld({-1.35f, 1, depth}));
        Trash::OnDropped(*can.Get<Trash>());
        EXPECT_EQ(can.Parent() != nullptr, depth < 0) << "it belongs to the room in which it lies";
        Play(1);
        const float height = can.Position().y;
        // Far enough from the house for the rooms to be switched off; going home again brings them
        // back for the second can.
        Player::LocalPlayer()->characterMotor->Teleport(home.PointToWorld({-1.35f, 0.1f, 9}));
        Play(1);
        EXPECT_EQ(can.IsActive(), depth > 0);
        EXPECT_NEAR(can.Position().y, height, 0.01f) << "nor does it sink into the steps";
        GoHome();
    }
}

TEST_F(RecyclingTest, HeldTrashCanBeDroppedOrThrownIntoTheHomeBin) {
    const auto& home = GoHome();
    auto& bin = *home.GetInChildren<CheckHouseTrashStatus>();
    const auto& house = *home.Get<HouseDirty>();
    // Measured before the can is made, so this is the dirt without it.
    const float dirt = house.DirtyValue();
    auto& can = Velmora::Rubbish(TrashType::Metal).Make(home.PointToWorld({0, 0.5f, -2}));
    const auto pickUp = [&] {
        can.Get<Trash>()->OnInteract(*Player::LocalPlayer());
        Play(1);
        EXPECT_TRUE(can.IsActive()) << "it is in his hand";
        EXPECT_TRUE(IsShown("Use"));
    };
    pickUp();
    TakePicture("rubbish-in-hand");
    // The first click after the mouse was released only captures it again and must not also drop
    // the can.
    Touch({640, 300}, "mouse-taken-back");
    EXPECT_TRUE(Engine::Input::IsMouseCaptured());
    EXPECT_TRUE(Trash::Held) << "that click only captured the mouse";
    Press("Use");
    Play(0.5f);
    EXPECT_FALSE(Trash::Held);
    EXPECT_FALSE(bin.IsFull());
    EXPECT_GT(house.DirtyValue(), dirt) << "it lies about again";
    pickUp();
    // Rubbish in the hand no longer counts as dirt, so the value is back at its start.
    EXPECT_EQ(house.DirtyValue(), dirt);
    const auto place = bin.Owner().Parent()->Position();
    LookAt(place + Engine::Vec3(0, 0.4f, 0), place + home.Rotation() * Engine::Vec3(1.2f, 0.1f, 0));
    Press("Use");
    // The throw takes time: the bin is still empty after 0.2 seconds and has to be full after 0.6.
    Play(0.2f);
    EXPECT_FALSE(bin.IsFull()) << "it is still in the air";
    Play(0.4f);
    EXPECT_TRUE(bin.IsFull());
    EXPECT_EQ(house.DirtyValue(), dirt);
}

}  // namespace
}  // namespace Hollwick
