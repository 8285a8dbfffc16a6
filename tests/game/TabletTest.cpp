/*
 * Plays the tablet in a running town and checks taking it out, putting it away and the pages
 * opened from its desktop. The hand wheel's tablet choice works as a switch, and the tablet needs
 * about half a second to move, so most checks come after a Play that outlasts the movement, while
 * some shorter waits deliberately hit the middle of it. IsOpen tells whether it is out at all,
 * TabletActive whether it has arrived and can be used. The "desktop" button is shown on the pages
 * but not on the desktop itself, so its absence means that no page is open.
 */
#include <algorithm>

#include "engine/app/Window.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Rect.h"
#include "legacy/Game/Computer/HologramCloseObject.h"
#include "legacy/Game/Computer/TabletController.h"
#include "legacy/Game/Computer/TabletHologramManager.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Office/OfficeCustomizeManager.h"
#include "legacy/Utility/ScreenShotUtility.h"
#include "store/Game/Input/InputManager.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick {
namespace {

class TabletTest : public Velmora::TownPlayTest {
protected:
    // Asks for the instance on each call, so no test holds on to a tablet from an earlier scene.
    static TabletController& Tablet() { return *TabletController::Instance; }
    // Expects the tablet to be put away, because the same choice puts it back when it is already
    // out. The 0.6 s cover the way up; after 0.3 s it isn't active yet. A failed ASSERT leaves
    // only this helper, and the test itself goes on.
    void TakeOut() {
        HandWheelUI_Input::Instance->Choose(HandTool::Tablet);
        Play(0.6f);
        ASSERT_TRUE(Tablet().TabletActive());
    }
    // The cross is an object in the world and not a button on a canvas, so the tap point comes
    // from projecting its position through the camera. It has to be there and in view, so call
    // this only once the city model has had time to appear.
    void TapCross() {
        const auto& cross = *Engine::Scenes::FindFirst<HologramCloseObject>();
        const auto place = Engine::Camera::WorldToScreen(cross.Owner().Position());
        Tap(Engine::Vec2(*place));
    }
    /// Counts complete photos only: unfinished ones have another name.
    static std::ptrdiff_t Photos() {
        // With an error code the iterator doesn't throw when the folder doesn't exist yet. It
        // equals the end iterator instead, and the count is 0.
        std::error_code missing;
        const std::filesystem::directory_iterator files(Velmora::ScreenShotUtility::Folder(), missing);
        return std::count_if(begin(files), end(files),
                             [](const auto& file) { return file.path().extension() == ".jpg"; });
    }
};

TEST_F(TabletTest, HandWheelTakesOutAndPutsAwayTheTablet) {
    HandWheelUI_Input::Instance->Choose(HandTool::Tablet);
    HandWheelUI_Input::Instance->Choose(HandTool::Tablet);  // again at once
    Play(0.6f);
    TakePicture("tablet");
    EXPECT_TRUE(Tablet().TabletActive()) << "on its way up, it doesn't turn back";
    HandWheelUI_Input::Instance->Choose(HandTool::Tablet);
    Play(0.6f);
    EXPECT_FALSE(Tablet().IsOpen());
    // Putting the tablet away must also give the player his normal actions back, or he would stay
    // restricted with empty hands.
    EXPECT_EQ(Velmora::Inputs::InputManager::Instance->CurrentPlayerActionType(),
              Velmora::Inputs::PlayerActionType::Normal);
    TakeOut();
    Press("put away");
    Play(0.6f);
    EXPECT_FALSE(Tablet().IsOpen());
}

TEST_F(TabletTest, CityModelCanBeOpenedWhileTheTabletMoves) {
    HandWheelUI_Input::Instance->Choose(HandTool::Tablet);
    // Halfway up: the tablet is on its way but not active, and the page must open all the same.
    Play(0.3f);
    EXPECT_FALSE(Tablet().TabletActive());
    Press("City model");
    Play(0.6f);
    EXPECT_TRUE(Tablet().TabletActive());
    Press("desktop");
    Press("put away");
    // The tablet has only just started to go down. The choice made now must neither stop it nor be
    // remembered for the next time, which the last check shows.
    Play(0.04f);
    Press("City model");
    Play(0.6f);
    EXPECT_FALSE(Tablet().IsOpen());
    TakeOut();
    EXPECT_FALSE(IsShown("desktop")) << "the model would show where he stood then";
}

TEST_F(TabletTest, FitsInANarrowWindow) {
    Engine::Window::Resize(960, 1080);
    TakeOut();
    const auto& screen = *Engine::Scenes::FindObject("tablet screen")->Get<Engine::Canvas>();
    // The canvas lies in the world, so its two opposite corners are projected to the window. Their
    // x must stay within 0 and 960, the width set above.
    EXPECT_GT(screen.ToScreen({0, 0}).x, 0);
    EXPECT_LT(screen.ToScreen(screen.worldSize).x, 960);
    Press("City model");
    Play(0.8f);
    TapCross();
    EXPECT_FALSE(IsShown("desktop"));
}

TEST_F(TabletTest, IsExplainedBeforeItIsFirstUsed) {
    // Empty tutorial data makes this a player who has never been shown the tablet.
    Profile().tutorialData = {};
    HandWheelUI_Input::Instance->Choose(HandTool::Tablet);
    Play(0.6f);
    // The explanation comes first, so the choice on the wheel hasn't taken the tablet out yet.
    // Closing the explanation does so, without a second choice.
    EXPECT_FALSE(Tablet().IsOpen());
    Press("Go on");
    Frames(1);
    Press("got it");
    Play(0.6f);
    EXPECT_TRUE(Tablet().TabletActive());
}

TEST_F(TabletTest, StaysInThePocketWhileThePlayerIsBusy) {
    // Puts the player into the state of carrying something, in which the wheel's choice must have
    // no effect.
    Velmora::Inputs::InputManager::Instance->StopInput(Velmora::Inputs::PlayerActionType::Carryable);
    HandWheelUI_Input::Instance->Choose(HandTool::Tablet);
    Play(0.6f);
    EXPECT_FALSE(Tablet().IsOpen());
}

TEST_F(TabletTest, TabletTakesShowsAndDeletesPhotos) {
    TakeOut();
    Press("Camera");
    Play(0.5f);
    TakePicture("tablet-camera");
    ASSERT_TRUE(IsShown("TakePhoto"));
    Engine::Window::Resize(960, 720);
    Frames(1);
    const auto& side = *Engine::Scenes::FindObject("beside the photo")->Get<Engine::Rect>();
    // The layout size is in canvas units, and the scale turns it into pixels. A square photo 720
    // high in a window 960 wide leaves 240 pixels, so each side gets 120.
    EXPECT_NEAR(side.LayoutSize().x * Engine::Canvas::Scale(), (960 - 720) / 2, 1) << "a photo is as wide as high";
    // Back to the usual size, which the taps and pictures below rely on.
    Engine::Window::Resize(width, height);
    EXPECT_TRUE(IsShown("move")) << "one can walk about with it";
    Press("Zoom");
    Press("TakePhoto");
    Press("TakePhoto");
    // Both photos are taken without a pause between them, and the files appear later, so the count
    // is waited for and not read at once.
    EXPECT_TRUE(WaitFor([] { return Photos() == 2; })) << "written in the background";
    // Escape goes back one step at a time: here from the camera to the desktop, further below from
    // the photos to the desktop and only then out of the tablet.
    PressEscape();
    EXPECT_TRUE(Tablet().TabletActive()) << "only the camera is closed";
    Press("Photos");
    Play(0.2f);
    TakePicture("tablet-photos");
    // The position is read once and tapped twice, as a double click would. The second tap must not
    // hit the next photo, so one of the two files has to remain.
    const auto place = Tablet().body->FindDeep("delete photo")->Get<Engine::Rect>()->ScreenPosition();
    Tap(place);
    Tap(place);
    EXPECT_EQ(Photos(), 1) << "after a double click";
    Press("delete photo");
    Play(0.1f);
    EXPECT_EQ(Photos(), 0);
    EXPECT_FALSE(IsShown("delete photo"));
    PressEscape();
    EXPECT_TRUE(Tablet().TabletActive()) << "back on the desktop";
    PressEscape();
    EXPECT_FALSE(Tablet().IsOpen());
}

TEST_F(TabletTest, ShowsTheTownAndTheMotel) {
    TakeOut();
    const auto& town = *Engine::Scenes::FindObject("city model")->Get<TabletHologramManager>();
    const auto& eyes = *Trekmont::Player::LocalPlayer()->ViewTransform();
    auto& wall = Engine::Scenes::Active().Add("wall behind the tablet");
    // A solid box half a unit in front of the eyes. The cross has to take the tap even with
    // something this close to the player.
    wall.SetPose(eyes.PointToWorld({0, 0, 0.5f}), eyes.Rotation());
    wall.Add<Engine::BoxCollider>().SetSize({1, 1, 0.1f});
    // The first round leaves the model by the desktop button while it is still opening, the second
    // by the cross after it has opened.
    for (const float seconds : {0.1f, 0.8f}) {
        Press("City model");
        Play(seconds);
        if (seconds > 0.5f) TakePicture("tablet-city");
        const bool isThere = seconds > 0.5f;  // the cross appears with the model of the town
        if (isThere) TapCross();
        else Press("desktop");
        Play(0.5f);
        EXPECT_FALSE(IsShown("desktop"));
        // Both ways out must bring the tablet's parent back to its resting height, so an
        // interrupted opening can't leave it displaced.
        EXPECT_NEAR(town.tapletParent->LocalPosition().y, 0, 0.001f) << "upright again after " << seconds;
    }
    Press("Motel");
    Play(0.2f);
    EXPECT_TRUE(IsShown("no motel"));
    // The page is left before the purchase and opened again afterwards, so it is the opening that
    // has to pick up the new owner.
    Press("desktop");
    Motel::MotelManager::Instance->PurhaseMotel();
    Press("Motel");
    Play(0.2f);
    TakePicture("tablet-motel");
    EXPECT_FALSE(IsShown("no motel"));
    EXPECT_TRUE(IsShown("Income"));
    Press("desktop");
    Press("City model");
    Play(0.8f);
    EXPECT_EQ(town.motel.front()->SharedMaterials().front(), town.greenMaterial) << "his, like his houses";
}

TEST_F(TabletTest, CityModelShowsThePlayerEvenInTheMeadow) {
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport({70, 0.1f, 35});
    TakeOut();
    Press("City model");
    Play(0.8f);
    TakePicture("tablet-meadow");
    const auto& needle = *Engine::Scenes::FindFirst<TabletHologramManager>()->playerPlace;
    const auto& cross = Engine::Scenes::FindFirst<HologramCloseObject>()->Owner();  // at the tablet's corner
    // The needle's tip is taken half a unit above its origin in its own space, so the check
    // follows the needle however the model is turned.
    const auto tip = Engine::Camera::WorldToScreen(needle.PointToWorld({0, 0.5f, 0}));
    const auto corner = Engine::Camera::WorldToScreen(cross.Position());
    // Seen from the cross at the corner, the tip must lie to the left and at a greater y, which is
    // the side where the tablet is.
    EXPECT_LT(tip->x, corner->x);
    EXPECT_GT(tip->y, corner->y);
}

TEST_F(TabletTest, OfficeDesignOpensFromTheTabletAndReturnsToIt) {
    TakeOut();
    Press("Office design");
    Play(0.5f);
    TakePicture("tablet-office-design");
    ASSERT_TRUE(OfficeCustomizeManager::Instance->IsOpen());
    PressEscape();
    EXPECT_FALSE(OfficeCustomizeManager::Instance->IsOpen());
    EXPECT_TRUE(Tablet().TabletActive());
    // Opening a page shows that the tablet takes input again and isn't merely visible.
    Press("Mail");
    EXPECT_TRUE(IsShown("desktop"));
}

TEST_F(TabletTest, TabletPagesWorkInArabic) {
    // The language is chosen before the tablet comes out, so its pages are first shown in Arabic.
    ASSERT_TRUE(Engine::Localisation::Select("ar"));
    TakeOut();
    TakePicture("tablet-arabic");
    Press("Mail");
    Play(0.2f);
    TakePicture("tablet-arabic-mail");
    Press("desktop");
    Press("Camera");
    Play(0.2f);
    TakePicture("tablet-arabic-camera");
    Press("Back");
    Play(0.2f);
    Press("put away");
    Play(0.5f);
    EXPECT_FALSE(Tablet().IsOpen());
}

}  // namespace
}  // namespace Hollwick
