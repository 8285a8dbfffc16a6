/*
 * Works the town's hand tools through keys, pointer and fingers, and reads the outcome from the
 * wheel, the player's hand and the house data. Choose picks a tool on the wheel, Use works with it
 * while a picture is taken, and Holds looks at the object that is really in the hand. The wheel's
 * Held() is the choice itself and can be read at once, whereas game time passes before each call
 * of Holds. Tests about dirt begin with CleanHouse and call GetDirtier a fixed number of times, so
 * that they know how dirty the house is.
 */
#include "content/town/Rubbish.h"
#include "engine/core/Bounds.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Template.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/MoveStick.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "legacy/Game/BugSpray/BugHouseDirty.h"
#include "legacy/Game/BugSpray/SprayHand.h"
#include "legacy/Game/City/Dollar.h"
#include "legacy/Game/CleaningHand/CheckHouseTrashStatus.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/CleaningHand/PlayerCleaningHand.h"
#include "legacy/Game/CleaningHand/StainCollide.h"
#include "legacy/Game/Computer/TabletController.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/Game/Garage/GarageDoorController.h"
#include "legacy/Game/Garage/GarageRemoteController.h"
#include "legacy/Game/Hand/HiHand.h"
#include "legacy/Game/HandWheel/HandToolKeys.h"
#include "legacy/Game/HandWheel/HandWheelUI.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/NavigationMap/NavigationMap.h"
#include "legacy/Game/People/CarSeller.h"
#include "legacy/Game/Rycle/Trash.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/UI/KeyboardUI/ActionKeys.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"
#include "store/UI/RefusalLine.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick {
namespace {

using Engine::Vec2;
using Engine::Vec3;

class HandToolsTest : public Velmora::TownPlayTest {
protected:
    /// Holds the wheel's key, points at a tool, and releases the key.
    void Choose(HandTool tool, const char* picture = nullptr) {
        // The tool must have a slot among the wheel's templates. The pointer first rests in the
        // middle, where nothing is chosen, then moves to the icon, whose position is read only
        // when the wheel has had time to open. Letting go of the key makes the choice. Choosing
        // the tool already held puts it away, so calling this twice doesn't leave it in the hand.
        const auto& wheel = *Engine::Scenes::FindFirst<HandWheelUI>();
        const auto slot = std::ranges::find(wheel.templates, tool, &HandWheelUI::HandWheelSlotTemplate::tool);
        Engine::Input::FeedKey(Engine::KeyCode::Tab, true);
        Engine::Input::FeedPointer(0, Vec2(640, 360), false);
        Play(0.3f);
        Engine::Input::FeedPointer(0, slot->icon->Owner().Get<Engine::Rect>()->ScreenPosition(), false);
        Play(0.4f);
        if (picture) TakePicture(picture);
        Engine::Input::FeedKey(Engine::KeyCode::Tab, false);
        Frames(2);
    }
    template <class Tool>
    static bool Holds() {
        const auto* held =
            Trekmont::Player::LocalPlayer()->GetModule<Trekmont::IWieldablesController>()->ActiveWieldable();
        // An empty hand gives a null pointer, which the cast passes on, so the answer is false.
        return dynamic_cast<const Tool*>(held);
    }
    // The picture is taken before the button is released, so it shows the tool at work.
    void Use(float seconds, const char* picture) {
        Engine::Input::FeedKey(Engine::KeyCode::Mouse0, true);
        Play(seconds);
        TakePicture(picture);
        Engine::Input::FeedKey(Engine::KeyCode::Mouse0, false);
        Frames(2);
    }
};

TEST_F(HandToolsTest, TheWheelBringsOneToolAtATime) {
    Choose(HandTool::Spray, "tools");
    Play(1);
    EXPECT_TRUE(Holds<SprayHand>());
    // No time is left between these two choices, so the second arrives while the hand may still be
    // changing tools. The last one has to win.
    Choose(HandTool::GarageControl);
    Choose(HandTool::Sponge, "tools-held");
    Play(1);
    EXPECT_TRUE(Holds<PlayerCleaningHand>()) << "however fast he changes his mind";
    Choose(HandTool::Sponge);
    Play(1);
    EXPECT_FALSE(Holds<PlayerCleaningHand>()) << "chosen again, it is put away";

    // A short tap leaves the wheel open, unlike the long hold in Choose, where the release picks a
    // tool and closes it.
    Hold("Tools", 0.08f);
    Play(0.5f);
    const auto& wheel = *Engine::Scenes::FindFirst<HandWheelUI>();
    EXPECT_TRUE(wheel.IsVisible()) << "only tapped";
    const auto tapKey = [this] {
        Hold(Engine::KeyCode::Tab, 0.1f);
        Play(0.5f);
    };
    tapKey();
    EXPECT_FALSE(wheel.IsVisible());
    tapKey();
    EXPECT_TRUE(wheel.IsVisible()) << "by its key as well";
    Engine::Input::FeedPointer(0, Vec2(640, 360), true);
    Play(0.1f);
    Engine::Input::FeedPointer(0, Vec2(640, 360), false);
    Play(0.5f);
    EXPECT_EQ(HandWheelUI_Input::Instance->Held(), HandTool::None) << "the middle of the wheel chooses nothing";
    EXPECT_FALSE(wheel.IsVisible());

    Choose(HandTool::Expression);
    Play(0.5f);
    // The first wave is interrupted by a second choice. At the check about 2.4 s have passed since
    // the first was chosen, but only 1.2 s since the second, so a timer left over from the first
    // could end the wave too early.
    Choose(HandTool::Expression);
    Play(1.2f);
    TakePicture("wave");
    EXPECT_EQ(HandWheelUI_Input::Instance->Held(), HandTool::Expression) << "the second one takes as long";
    Play(2);
    EXPECT_EQ(HandWheelUI_Input::Instance->Held(), HandTool::None) << "a wave ends by itself";
}

TEST_F(HandToolsTest, TabletCanBeTakenWhileTheLoadingScreenFades) {
    auto& cover = *Trekmont::UISystem::FadeScreenUI::Instance();
    cover.Fade(true, 0, 15, 0);
    Play(0.2f);
    // The choice starts in the same frame as this fade, so the wheel has to take input while the
    // cover is still going away.
    cover.Fade(false, 0, 0.5f, 0);
    Choose(HandTool::Tablet);
    Play(1);
    EXPECT_TRUE(TabletController::Instance->IsOpen());
}

TEST_F(HandToolsTest, PlayerChoosesToolsFromTheWheelByTouch) {
    const auto& wheel = *Engine::Scenes::FindFirst<HandWheelUI>();
    // Presses with finger 1, holds for the given time and lifts 10 pixels to the side, so a tap
    // must not depend on an unmoved finger. The 0.4 s after lifting let the wheel react.
    const auto tap = [this](Vec2 place, float seconds) {
        for (const bool down : {true, false}) {
            Engine::Input::FeedPointer(1, place + Vec2(down ? 0 : 10, 0), down);  // a real finger moves a little
            Play(down ? seconds : 0.4f);
        }
    };
    const auto tapTools = [&] {
        const auto& key = *Engine::Scenes::FindFirst<HandToolKeys>()->wheel;
        tap(key.Owner().Get<Engine::Rect>()->ScreenPosition(), 0.5f);
    };
    tapTools();
    ASSERT_TRUE(wheel.IsVisible()) << "however slowly";
    TakePicture("tools-touch");
    tap({80, 360}, 0.1f);
    EXPECT_FALSE(wheel.IsVisible());
    EXPECT_EQ(HandWheelUI_Input::Instance->Held(), HandTool::None) << "beside the wheel lies nothing";
    tapTools();
    // Slots are picked by index here: 2 has to be the sponge and 3 the spray, so a new order of
    // the templates breaks this test.
    tap(wheel.templates.at(2).icon->Owner().Get<Engine::Rect>()->ScreenPosition(), 0.1f);
    EXPECT_EQ(HandWheelUI_Input::Instance->Held(), HandTool::Sponge);

    Play(1);
    const auto& stick = Engine::Scenes::FindFirst<Engine::MoveStick>()->Owner();
    // Finger 2 stays down to the end. The wheel has to follow finger 1 alone and not take the
    // resting thumb for a choice or a tap beside it.
    Engine::Input::FeedPointer(2, stick.Get<Engine::Rect>()->ScreenPosition(), true);  // the other thumb rests there
    Play(0.5f);
    tapTools();
    tap(wheel.templates.at(3).icon->Owner().Get<Engine::Rect>()->ScreenPosition(), 0.1f);
    EXPECT_EQ(HandWheelUI_Input::Instance->Held(), HandTool::Spray);
}

TEST_F(HandToolsTest, ThumbOnTheUseButtonAlsoTurnsTheView) {
    Choose(HandTool::Sponge);
    Engine::Input::SetTouchScreen(true);
    Play(1);
    const auto& key = *Engine::Scenes::FindFirst<HandToolKeys>()->use->button;
    const Vec2 place = key.Owner().Get<Engine::Rect>()->ScreenPosition();
    const auto& eyes = *Trekmont::Player::LocalPlayer()->lookHandler;
    const float before = eyes.LookAngle().y;
    // One press dragged 200 pixels to the left without lifting. The view must turn by more than 10
    // degrees, and the button must stay pressed although the finger has long left it.
    for (const float way : {0, -40, -200}) {
        Engine::Input::FeedPointer(1, place + Vec2(way, 0), true);
        Play(0.2f);
    }
    EXPECT_LT(eyes.LookAngle().y, before - 10);
    EXPECT_TRUE(key.IsPressed()) << "it goes on working";
}

TEST_F(HandToolsTest, ToolWheelIsTheSameInRightToLeftLanguages) {
    Engine::Localisation::Select("ar");
    Play(0.2f);
    // Choose points at where the sponge's icon really is on the screen. If the layout were
    // mirrored but the choice by angle were not, another tool would come out.
    Choose(HandTool::Sponge, "tools-arabic");
    EXPECT_EQ(HandWheelUI_Input::Instance->Held(), HandTool::Sponge);
}

TEST_F(HandToolsTest, TheTreasureMapLeadsToMoney) {
    Choose(HandTool::Treasure);
    Play(0.5f);
    auto& map = *NavigationMap::Instance;
    ASSERT_TRUE(map.IsOpen());
    TakePicture("treasure");
    // Copied, because the map picks a new goal later and the old place is still needed to go there
    // and to compare.
    const auto goal = map.CurrentGoal()->place;
    const auto treasures = Engine::Scenes::FindAll<Dollar>();
    EXPECT_TRUE(std::ranges::any_of(treasures, [goal](auto* one) { return one->Owner().Position() == goal; }));
    map.Close();
    // Standing on the treasure is enough to collect it, so the map has to lead to another one next
    // time.
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport(goal);
    Play(0.2f);
    Choose(HandTool::Treasure);
    Play(0.5f);
    EXPECT_NE(map.CurrentGoal()->place, goal) << "he has just collected that one";
    map.Close();
    for (auto* treasure : Engine::Scenes::FindAll<Dollar>()) treasure->Owner().Destroy();
    Frames(2);
    Choose(HandTool::Treasure);
    Play(0.5f);
    EXPECT_FALSE(map.IsOpen()) << "nothing is left";
}

TEST_F(HandToolsTest, FreshlyWipedStainStaysCleanForANight) {
    auto& dirt = *GoHome().Get<HouseDirty>();
    dirt.CleanHouse();
    // One thing is still clean after seven calls. Wiping a stain makes it two, so the next night
    // has something else to dirty and must pass the wiped stain by; the night after may take it
    // again.
    for (int i = 0; i < 7; ++i) dirt.GetDirtier();  // all but one
    const auto isDirty = [](const auto& stain) { return !stain->IsCleaned(); };
    auto& wiped = **std::ranges::find_if(dirt.stainCollides, isDirty);
    wiped.Wipe(2);
    dirt.GetDirtier();
    EXPECT_TRUE(wiped.IsCleaned());
    dirt.GetDirtier();
    EXPECT_FALSE(wiped.IsCleaned());
}

TEST_F(HandToolsTest, DirtDoesNotAppearInsideFurniture) {
    constexpr int House = 42, DoubleBed = 10, StainBelow = 3, RubbishBelow = 1;
    constexpr auto Furniture = Engine::MaskOf(Engine::Layers::Furniture);
    // Looked up anew on each call, because SaveAndReturn loads the town again and a reference from
    // before would no longer be valid.
    const auto dirtAtHome = []() -> auto& {
        return *HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(House)->Owner().Get<HouseDirty>();
    };
    ASSERT_TRUE(HouseMarket::Instance->TryBuy(House, 0, false));
    const auto lookAtPlace = [&] {
        const auto& dirt = dirtAtHome();
        LookAt(dirt.trashSpawnPoints[RubbishBelow]->Position(), dirt.Owner().PointToWorld({1.5f, 0.4f, -1.3f}));
        Play(1);
    };
    lookAtPlace();
    dirtAtHome().CleanHouse();
    const auto& prefab = *GameSettings::Instance->houseFurnitureHolder.GetPrefab(DoubleBed);
    // The bed goes exactly onto one of the rubbish points, and the house gets dirty with no frame
    // in between, so the dirt has to notice furniture that was put down just now.
    prefab.Make(dirtAtHome().trashSpawnPoints[RubbishBelow]->Position()).Get<Velmora::Game::Placeable>()->OnPlace();
    for (int i = 0; i < 9; ++i) dirtAtHome().GetDirtier();
    const auto check = [&] {
        lookAtPlace();
        TakePicture("rubbish-beside-the-bed");
        const auto& dirt = dirtAtHome();
        EXPECT_TRUE(dirt.stainCollides[StainBelow]->IsCleaned());
        const auto rubbish = dirt.Owner().GetAllInChildren<Trash>();
        // Three pieces must be there as well, so simply leaving out the one under the bed would
        // fail. Each is tested at the middle of its collider, which may not lie in any furniture.
        EXPECT_EQ(rubbish.size(), 3u);
        for (const auto* piece : rubbish) {
            const auto middle = piece->Owner().Get<Engine::Collider>()->WorldBounds().Centre();
            EXPECT_TRUE(Engine::Physics::OverlapSphere(middle, 0.01f, Furniture).empty()) << piece->Owner().name;
        }
    };
    // Run before and after loading, since the places of the rubbish have to survive a save too.
    check();
    SaveAndReturn();
    check();
}

TEST_F(HandToolsTest, RubbishAtHomeLiesBesideWhatStandsThere) {
    constexpr auto Things = Engine::MaskOf(Engine::Layers::Furniture, Engine::Layers::Interactable);
    auto& dirt = *GoHome().Get<HouseDirty>();
    // The house is cleaned first and given two frames, so that the spheres find what stands there
    // and not the rubbish itself.
    dirt.CleanHouse();
    Frames(2);
    for (const auto& place : dirt.trashSpawnPoints) {
        const auto found = Engine::Physics::OverlapSphere(place->Position() + Engine::Up * 0.1f, 0.05f, Things);
        // The message is built only when the check fails, so front() is not called on an empty
        // list.
        EXPECT_TRUE(found.empty()) << "in the " << found.front()->Owner().name;
    }
}

TEST_F(HandToolsTest, StainsAreWipedAndBugsAreSprayed) {
    auto& home = GoHome();
    auto& dirt = *home.Get<HouseDirty>();
    dirt.CleanHouse();
    for (int i = 0; i < 9; ++i) dirt.GetDirtier();
    EXPECT_FLOAT_EQ(dirt.DirtyValue(), 1);

    LookAt(home.PointToWorld({0.4f, 1, -5}), home.PointToWorld({-1.4f, 0.4f, -0.6f}));
    TakePicture("dirty-home");

    auto& rubbish = *home.GetInChildren<Trash>();
    rubbish.OnInteract(*Trekmont::Player::LocalPlayer());
    // The dirt is added up from parts: this piece is worth 0.05, the stain below another 0.1 and
    // the bugs 0.35, which takes the value from 1 to 0.95, 0.85 and 0.50. Picking the piece up
    // already counts, before it is in the bin.
    EXPECT_FLOAT_EQ(dirt.DirtyValue(), 0.95f) << "taken away";
    home.GetInChildren<CheckHouseTrashStatus>()->Take(rubbish);

    // A wiped stain is only switched off, not destroyed, so its position can be used again below
    // as a spot on the inner wall.
    const auto& stain = dirt.stainCollides.front()->Owner();
    Choose(HandTool::Sponge);
    LookAt(stain.Position(), home.PointToWorld({-0.5f, 0.4f, -4.3f}));
    TakePicture("stain");
    Use(0.5f, "wiping");
    EXPECT_TRUE(stain.IsActive()) << "it takes a little longer";
    Hold("Use", 1);
    EXPECT_FALSE(stain.IsActive());
    EXPECT_FLOAT_EQ(dirt.DirtyValue(), 0.85f);

    Choose(HandTool::Spray);
    LookAt(dirt.bugParent->Owner().Position(), home.PointToWorld({-1.4f, 0.4f, -0.6f}));
    const auto& refusal = *Velmora::UI::RefusalLine::Instance->group;
    EXPECT_EQ(refusal.alpha, 0);
    // From here the spray is out of reach, and the refusal line must appear. Nearer by, it has to
    // vanish again while he sprays.
    Use(0.5f, "spraying-from-afar");
    EXPECT_EQ(refusal.alpha, 1) << "he has to come closer";
    LookAt(dirt.bugParent->Owner().Position(), home.PointToWorld({0.3f, 0.4f, -1.6f}));
    TakePicture("bugs");
    Use(1, "spraying");
    EXPECT_EQ(refusal.alpha, 0) << "he has";
    Hold("Use", 5);
    Play(1.5f);
    EXPECT_FALSE(dirt.bugParent->Owner().IsActive());
    EXPECT_FLOAT_EQ(dirt.DirtyValue(), 0.50f);
    EXPECT_FLOAT_EQ(HouseMarket::Instance->Find(dirt.houseNo)->houseInfo.cleanPercent, 0.50f) << "it is worth more now";

    Choose(HandTool::PaintBrush);
    LookAt(home.PointToWorld({-0.7f, 0.4f, -5.8f}), home.PointToWorld({-1, 0.4f, -0.8f}));
    EXPECT_FALSE(IsShown("Use")) << "out of reach";
    LookAt(stain.Position(), home.PointToWorld({-0.5f, 0.4f, -4.3f}));
    Press("Use");
    Play(0.2f);
    TakePicture("painted");
    // A reference into the market's own entry, so each later check sees the newest stroke without
    // looking the house up again.
    const auto& paints = HouseMarket::Instance->Find(dirt.houseNo)->housePaintDataHolder;
    EXPECT_EQ(paints.PaintOf(HousePaintDataHolder::InsideWalls), 1);
    LookAt(home.PointToWorld({0.2f, 0.3f, -1.8f}), home.PointToWorld({-1, 0.4f, -0.8f}));
    Press("Use");
    EXPECT_EQ(paints.PaintOf(HousePaintDataHolder::Ground), 1);
    Engine::Scenes::FindObject("traffic")->SetActive(false);  // nobody walks between him and the wall
    LookAt(home.PointToWorld({-0.55f, 1.5f, 0}), home.PointToWorld({-0.55f, 0.1f, 2.2f}));
    Press("Use");
    EXPECT_EQ(paints.PaintOf(HousePaintDataHolder::OutsideWalls), 1);
    // Painting the outside must leave the inside as it was.
    EXPECT_EQ(paints.PaintOf(HousePaintDataHolder::InsideWalls), 1);
    LookAt(home.PointToWorld({0, 2.5f, 0}), home.PointToWorld({-1, 0.1f, 8}));
    TakePicture("painted-outside");

    constexpr int NoLongerSold = 99;
    // Puts an id into the house data that no paint has, as an old save might. After the loading
    // event a stroke must come out at paint 0 instead of counting on from 99.
    HouseMarket::Instance->Find(dirt.houseNo)
        ->housePaintDataHolder.Paint(HousePaintDataHolder::OutsideWalls, NoLongerSold);
    Trekmont::LevelEvents::onGameLoaded();
    LookAt(home.PointToWorld({-0.55f, 1.5f, 0}), home.PointToWorld({-0.55f, 0.1f, 2.2f}));
    Press("Use");
    EXPECT_EQ(paints.PaintOf(HousePaintDataHolder::OutsideWalls), 0);
}

TEST_F(HandToolsTest, ToolButtonStaysUnderTheThumbNearFurniture) {
    constexpr int Chair = 1;
    FurnitureStoreUI::FurnutireItemPurchased(Chair);
    Play(2);
    // Gives the name of the key at the thumb's place, or an empty string when there is none.
    const auto underThumb = [] {
        const auto* key = Engine::Scenes::FindFirst<Velmora::ActionKeys>()->UnderThumb();
        return key ? key->Owner().name : "";
    };
    const auto lookAtChair = [this] {
        const auto& chair = Engine::Scenes::FindFirst<HouseFurniturePortable>()->Owner();
        LookAt(chair.PointToWorld({0, 0.4f, 0}), chair.PointToWorld({0, 0.1f, 1.2f}));
        EXPECT_TRUE(IsShown("interact 2")) << "carry it";
    };
    lookAtChair();
    EXPECT_EQ(underThumb(), "interact 2");
    // He looks away from the chair before wiping, so that the tool is used on its own. Three
    // seconds later the chair offers its keys again, yet the tool used last must keep the place
    // under the thumb.
    Trekmont::Player::LocalPlayer()->lookHandler->SetLook(0, -60);
    Choose(HandTool::Sponge);
    Play(1);
    Hold("Use", 0.5f);
    Play(3);  // he is walking to the next stain
    lookAtChair();
    TakePicture("wipe-beside-furniture");
    EXPECT_EQ(underThumb(), "Use");
}

TEST_F(HandToolsTest, RubbishAtHomeGoesIntoTheBin) {
    auto& home = GoHome();
    home.Get<HouseDirty>()->CleanHouse();
    for (int i = 0; i < 9; ++i) home.Get<HouseDirty>()->GetDirtier();
    Frames(1);
    auto& bin = *home.GetInChildren<CheckHouseTrashStatus>();
    // A Ref turns empty when its object is destroyed, which is how the end of the test sees that
    // the rubbish is gone.
    const Engine::Ref<Trash> rubbish = home.GetInChildren<Trash>();
    rubbish->OnInteract(*Trekmont::Player::LocalPlayer());
    // Taken after the pick-up, which already lowers the value, so the last check shows that the
    // bin neither adds to it nor lowers it again.
    const float dirt = home.Get<HouseDirty>()->DirtyValue();
    LookAt(bin.Owner().Position(), home.PointToWorld({-1.5f, 0.4f, -1.3f}));
    Play(0.5f);
    TakePicture("waste-bin");
    const auto& key = *Engine::Scenes::FindFirst<HandToolKeys>()->drop->Owner().GetInChildren<Engine::Label>();
    EXPECT_EQ(key.Text(), "Throw away") << "rather than \"Drop\"";
    EXPECT_FALSE(bin.IsFull());
    rubbish->Owner().SetPosition(bin.Owner().Position() + Vec3(0, 0.4f, 0));
    rubbish->Drop();
    ASSERT_TRUE(PlayUntil([&] { return bin.IsFull(); }, 1));
    Play(0.1f);
    // The same piece enters the bin a second time. This has to happen soon after the first, while
    // the piece still exists, and must not count it twice or upset its removal.
    bin.OnTriggerEnter(*rubbish->Owner().Get<Engine::Collider>());  // as if it had bounced
    Play(1);
    TakePicture("waste-bin-full");
    EXPECT_FALSE(rubbish);
    EXPECT_TRUE(bin.IsFull());
    EXPECT_EQ(home.Get<HouseDirty>()->DirtyValue(), dirt) << "it doesn't lie about";
}

TEST_F(HandToolsTest, TheNextRubbishAndAChosenToolReplaceWhatIsInTheHand) {
    // Makes a piece one unit in front of the player and picks it up directly, without aiming. The
    // explicit return type matters: plain deduction would try to copy the scene object.
    const auto pickUp = [this](TrashType type) -> Engine::SceneObject& {
        auto& me = *Trekmont::Player::LocalPlayer();
        auto& thing = Velmora::Rubbish(type).Make(me.Owner().PointToWorld({0, 0.5f, 1}));
        thing.Get<Trash>()->OnInteract(me);
        Play(1);
        EXPECT_TRUE(thing.IsActive()) << "it is in his hand";
        return thing;
    };
    Choose(HandTool::Sponge);
    Play(1);
    const auto& can = pickUp(TrashType::Metal);
    const auto& bottle = pickUp(TrashType::Glass);
    TakePicture("next-rubbish-in-hand");
    // The first piece has to stay active when the second takes its place, rather than vanish with
    // the hand that held it.
    EXPECT_TRUE(can.IsActive()) << "it lies about again";
    EXPECT_EQ(Trash::Held, bottle.Get<Trash>());
    Choose(HandTool::Sponge);
    Play(1);
    EXPECT_FALSE(Trash::Held);
    EXPECT_TRUE(Holds<PlayerCleaningHand>());
}

TEST_F(HandToolsTest, AnInterruptedWaveDoesNotStartAgain) {
    auto& me = *Trekmont::Player::LocalPlayer();
    const auto& can = Velmora::Rubbish(TrashType::Metal).Make(me.Owner().PointToWorld({0, 0.5f, 1}));
    Choose(HandTool::Expression);
    Play(0.5f);
    ASSERT_TRUE(Holds<HiHand>());
    // The wave is cut off halfway by picking something up. Once the can has left the hand, the
    // hand must stay empty instead of going back to the unfinished wave.
    can.Get<Trash>()->OnInteract(me);
    Play(1);
    Press("Use");
    Play(0.5f);
    EXPECT_FALSE(Trash::Held);
    EXPECT_FALSE(Holds<HiHand>());
}

TEST_F(HandToolsTest, PersonWhoWavesBackTurnsBackAfterwards) {
    const auto& seller = Engine::Scenes::FindFirst<CarSeller>()->Owner();
    // The first rotation is copied when the lambda is made, while the seller is kept by reference,
    // so each call gives the angle in degrees between then and now.
    const auto turned = [&seller, before = seller.Rotation()] { return Engine::Angle(before, seller.Rotation()); };
    // The player stands diagonally to the seller, two units along both of his level axes, so
    // facing him takes a clear turn and 30 degrees is an easy mark to pass.
    LookAt(seller.PointToWorld({0, 1.5f, 0}), seller.PointToWorld({2, 0.1f, 2}));
    Choose(HandTool::Expression);
    Play(1.5f);
    TakePicture("waved-back");
    EXPECT_GT(turned(), 30);
    Play(2);
    EXPECT_LT(turned(), 1);
}

TEST_F(HandToolsTest, TheRemoteOpensTheGarageFromAfar) {
    auto& door = *Engine::Scenes::FindObject("garage 1")->GetInChildren<GarageDoorController>();
    LookAt(door.Owner().Position() + Vec3(0, 1, 0), door.Owner().PointToWorld({0.5f, 0.1f, 7}));
    Choose(HandTool::GarageControl);
    Play(1);
    ASSERT_TRUE(Holds<GarageRemoteController>());
    Press("Use");
    Play(1);
    TakePicture("garage-remote");
    EXPECT_TRUE(door.IsOpened());
    // Pressed again and read without waiting for the door to close, so IsOpened has to follow the
    // command and not the end of the movement.
    Press("Use");
    EXPECT_FALSE(door.IsOpened()) << "halfway back";
    Press("Put away");
    Play(1);
    EXPECT_FALSE(IsShown("Use"));
}

}  // namespace
}  // namespace Hollwick
