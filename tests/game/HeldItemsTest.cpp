/*
 * Drives the player in the camp with keys, taps and direct calls, and checks what is in his hands:
 * belt tools, the book or carried logs. Give puts an item into the inventory, Play or Frames lets
 * the animations run, and Held then names the item, with the empty string for empty hands. Because
 * a new belt item is drawn by itself and a second press on the same slot puts it away, each step
 * depends on what the one before it left in hand.
 */
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Rect.h"
#include "framework/Building/Carriable.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"
#include "framework/Wieldables/IWieldableSurvivalBookHandler.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/Wieldables/Wieldable.h"
#include "framework/_Core/IPauseHandler.h"
#include "framework/_Core/Player.h"
#include "tests/game/CampPlayTest.h"

namespace Velmora {
namespace {

using Engine::Input;
using Engine::KeyCode;
using Trekmont::Player;
using Trekmont::InventorySystem::ItemContainerFlags;

class HeldItemsTest : public CampPlayTest {
protected:
    // Puts the item into the inventory without any pickup in the world. Held shows it only after
    // some time has run, so callers play on before they check.
    static void Give(const std::string& item) { Me().Inventory()->AddItem(MakeItem(item), Items::Holster); }
};

TEST_F(HeldItemsTest, PlayerHoldsANewBeltItemAndCanPutItAway) {
    EXPECT_FALSE(IsShown("belt 1"));
    Give("Axe");
    Play(0.5f);
    EXPECT_EQ(Held(), "Axe");
    TakePicture("held-axe");
    // The slot works as a switch: with its own item in hand it puts the item away, and the same
    // slot's key then draws it again.
    Press("belt 1");
    Play(0.5f);
    EXPECT_EQ(Held(), "");
    EXPECT_FALSE(IsShown("Drop"));
    Tap(KeyCode::Alpha1);
    Play(0.5f);
    EXPECT_EQ(Held(), "Axe");

    Press("Drop");
    Play(1.5f);
    EXPECT_EQ(Held(), "");
    // Empty hands alone would also fit an axe that was merely put away. The weight shows that it
    // has left the belt.
    EXPECT_EQ(Me().Inventory()->GetContainerWithName("Belt")->Weight(), 0);
    EXPECT_FALSE(IsShown("belt 1"));
    const auto lying = Engine::Scenes::FindAll<Trekmont::ItemPickup>();
    // Exactly one, since dropping must neither lose the axe nor leave two of them.
    EXPECT_EQ(std::ranges::count(lying, "Pickup Axe", [](auto* pickup) { return pickup->Owner().name; }), 1);
}

TEST_F(HeldItemsTest, LastBeltKeyPressedDuringAFrameWins) {
    for (const auto* tool : {"Axe", "Torch", "Compass"}) Give(tool);
    Play(1);
    using enum KeyCode;
    // The cases run in one go without a reset. The second repeats the first with the axe already
    // in hand, where key 1 alone would put it away; as key 3 came before it, the axe must stay.
    for (const auto& [keys, held] : {std::pair{std::vector{Alpha3, Alpha1}, "Axe"},
                                     {{Alpha3, Alpha1}, "Axe"},
                                     {{Alpha1, Alpha3, Alpha2}, "Torch"},
                                     {{Alpha1, Alpha3}, "Compass"}}) {
        // Feeds all presses and releases before a frame runs, so the game gets them together and
        // has to decide by their order. For 1, 3, 2 that is the torch in the second slot.
        for (const auto key : keys)
            for (const bool down : {true, false}) Input::FeedKey(key, down);
        Play(1, 0.1f);
        EXPECT_EQ(Held(), held);
    }
}

TEST_F(HeldItemsTest, BeltOrderMatchesThePackAndTheNumberKeys) {
    const std::vector<std::string> tools{"Axe", "Torch", "Compass"};
    for (const auto& tool : tools) Give(tool);
    const auto across = [](const Engine::SceneObject& object) {
        return object.Get<Engine::Rect>()->ScreenPosition().x;
    };
    for (const std::string language : {"en", "ar"}) {
        SCOPED_TRACE(language);
        ASSERT_TRUE(Engine::Localisation::Select(language));
        Play(0.5f);
        // In Arabic the belt is mirrored, so the first slot lies to the right of the second and x
        // must fall instead of rise.
        const auto runs = [language](float first, float second) {
            return language == "ar" ? first > second : first < second;
        };
        EXPECT_TRUE(runs(across(*Engine::Scenes::FindObject("belt 1")), across(*Engine::Scenes::FindObject("belt 2"))));
        TakePicture("belt-" + language);
        Tap(KeyCode::Alpha1);
        Play(0.8f);
        EXPECT_EQ(Held(), "Axe");

        Press("Pack");
        Play(0.5f);
        // Indexed by the order in which the tools were given, so it doesn't matter in which order
        // FindAll returns the slots.
        std::vector<float> places(tools.size());
        for (const auto* slot : Engine::Scenes::FindAll<Trekmont::UISystem::ItemSlotUI>()) {
            // Skips the slots of other containers and the empty ones. What remains on the belt
            // must be one of the three tools, because its position in the list becomes the index
            // into places.
            if (!slot->Container() || slot->Container()->Name() != "Belt" || !slot->ShownItem()) continue;
            const auto tool = std::ranges::find(tools, slot->ShownItem()->Name());
            places[static_cast<std::size_t>(tool - tools.begin())] = across(slot->Owner());
        }
        EXPECT_TRUE(runs(places[0], places[1]) && runs(places[1], places[2]));
        Press("close pack");
        Play(0.5f);
        // Leaves the compass in hand for the next language. If the axe were still held, key 1
        // would put it away there and Held would be empty.
        Tap(KeyCode::Alpha3);
        Play(0.8f);
    }
}

TEST_F(HeldItemsTest, ItemDroppedInFrontOfARockStaysVisible) {
    constexpr Engine::Vec3 Rock{6.1f, 0, 2.4f};
    for (const float distance : {1.5f, 1.8f, 2.1f}) {
        for (const float down : {0.0f, 20.0f, 45.0f}) {
            // Gives each combination its own number: 1.5 and 20 make 170, 1.8 and 45 make 225.
            SCOPED_TRACE(distance * 100 + down);
            // Subtracting -0.1 in y raises the player by 0.1, and he stands the given distance
            // before the rock along z. For 1.5 that is z = 0.9.
            Me().characterMotor->Teleport(Rock - Engine::Vec3(0, -0.1f, distance));
            Me().lookHandler->SetLook(0, down);
            Give("Axe");
            Play(1);
            Press("Drop");
            Play(2);
            const auto all = Engine::Scenes::FindAll<Trekmont::ItemPickup>();
            // Finds this round's axe, because the one from the round before is destroyed at the
            // end of the loop.
            const auto axe = std::ranges::find(all, "Pickup Axe", [](auto* pickup) { return pickup->Owner().name; });
            ASSERT_NE(axe, all.end());
            const auto above = (*axe)->Owner().Position() + Engine::Vec3(0, 4, 0);
            // Looks straight down from 4 above the axe to 2 below it. The first thing hit must be
            // the axe itself; if it had ended up inside the rock, the ray would meet the rock
            // first.
            const auto seen = Engine::Physics::Raycast(above, -Engine::Up, 6);
            EXPECT_TRUE(seen && seen->object == &(*axe)->Owner()) << (seen ? seen->object->name : "");
            (*axe)->Owner().Destroy();
        }
    }
}

TEST_F(HeldItemsTest, PlayerCanSwingHammerKnifeAndAxe) {
    Me().characterMotor->Teleport({-1.6f, 0.1f, 7.05f});
    Me().lookHandler->SetLook(-20, 35);
    for (const std::string tool : {"Hammer", "Knife", "Axe"}) {
        Give(tool);
        Play(1);
        EXPECT_EQ(Held(), tool);
        TakePicture("held-" + tool);
        auto& item = *Me().GetModule<Trekmont::IWieldablesController>()->ActiveWieldable();
        // The swing is judged by wear: the tool loses durability only if it has hit something it
        // can work on.
        const float before = item.ItemDurability()->Float();
        Press("Use");
        // Without the time that TakePicture itself may need, the three pictures are taken 0.15,
        // 0.25 and 0.41 seconds after the press.
        Play(0.15f);
        TakePicture("held-" + tool + "-raised");
        Play(0.1f);
        TakePicture("held-" + tool + "-hit");
        Play(0.16f);
        TakePicture("held-" + tool + "-through");
        Play(1);
        const bool isWorn = item.ItemDurability()->Float() < before;
        EXPECT_EQ(isWorn, tool != "Axe") << "it met the stump, which no axe can cut";
    }
}

TEST_F(HeldItemsTest, SaysWhenAToolIsWornOut) {
    const Engine::Wording wornOut("General1", "Worn out");
    Me().characterMotor->Teleport({-1.6f, 0.1f, 7.05f});
    Me().lookHandler->SetLook(-20, 35);  // at a tree stump
    for (const std::string tool : {"Bow", "Spear", "Hammer"}) {
        Give(tool);
        Play(1);
        ASSERT_EQ(Held(), tool);
        auto& item = *Me().GetModule<Trekmont::IWieldablesController>()->ActiveWieldable();
        // Only some tools have this property. With one round left, missing ammunition can't be
        // what stops the shot, so the message must come from the wear.
        if (auto* rounds = item.AttachedItem()->GetProperty("ammo")) rounds->SetInteger(1);
        item.ItemDurability()->SetFloat(0);
        Press("Use");
        Frames(2);
        EXPECT_TRUE(IsTold(wornOut)) << tool;
        TakePicture("held-worn-out-" + tool);
        // Waits until the message has gone. Otherwise the next tool would pass its check with the
        // message of this one.
        EXPECT_TRUE(PlayUntil([&] { return !IsTold(wornOut); }, 8)) << tool;
        // Leaves a little durability. For the hammer, which comes last, this is what the stroke
        // after the loop uses up.
        item.ItemDurability()->SetFloat(0.5f);
    }
    // Unlike in the loop, the tool still works when the button is pressed, and the message has to
    // come once this stroke has worn it out.
    Press("Use");
    EXPECT_TRUE(PlayUntil([&] { return IsTold(wornOut); }, 2)) << "at its last stroke";
}

/// If the player is faster than the animations, he gets the last thing he chose.
TEST_F(HeldItemsTest, HeldItemMatchesTheLastOfSeveralQuickTaps) {
    Give("Axe");
    Play(0.5f);
    // What should be in hand after the taps so far. It carries on from one round to the next:
    // after 1 tap the axe is away, after 2 more it is away again, and after the next 3 it is held.
    bool holds = true;
    for (const int taps : {1, 2, 3, 4, 5}) {
        for (int i = 0; i < taps; ++i) {
            Tap(KeyCode::Alpha1);
            // Two frames are too few for the axe to be drawn or put away, so the next tap arrives
            // in the middle of the movement. Only after the last tap is there time to finish.
            Frames(2);
            holds = !holds;
        }
        Play(1);
        EXPECT_EQ(Held(), holds ? "Axe" : "") << taps;
    }
}

TEST_F(HeldItemsTest, TorchesBurnDownAndCompassesPointNorth) {
    const auto holds = [this](const char* item) {
        Give(item);
        Play(1);
        EXPECT_EQ(Held(), item);
        return Me().GetModule<Trekmont::IWieldablesController>()->ActiveWieldable();
    };
    auto& torch = *holds("Torch");
    TakePicture("held-torch");
    const auto isBurning = [&] { return torch.Object().FindDeep("torch_flame")->IsActive(); };
    EXPECT_TRUE(isBurning());
    // Shortens the wait: with 0.5 left the flame must go out within four seconds.
    torch.ItemDurability()->SetFloat(0.5f);
    EXPECT_TRUE(PlayUntil([&] { return !isBurning(); }, 4));
    Frames(2);
    EXPECT_TRUE(IsTold({"General1", "Torch out"}));
    // Kept as a reference, so the same image can be read again after the torch is lit once more.
    const auto& onBelt = *Engine::Scenes::FindObject("belt 1")->Find("icon")->Get<Engine::Image>();
    EXPECT_EQ(onBelt.icon, "item-torch-out");
    TakePicture("held-torch-out");
    // Durability alone decides whether the torch burns. Filling it up must bring back both the
    // flame and the icon without drawing the torch again.
    torch.ItemDurability()->SetFloat(50);
    EXPECT_TRUE(PlayUntil([&] { return isBurning(); }, 2));
    Frames(2);
    EXPECT_EQ(onBelt.icon, "item-torch");

    auto& compass = *holds("Compass");
    for (const float yaw : {0.0f, 90.0f, 200.0f}) {
        Me().lookHandler->SetLook(yaw, 0);
        Play(3);
        // The rose has to turn against the player, so the two angles add up to a multiple of 360.
        // At yaw 200 the rose may stand at -200 or 160; the sums 0 and 360 both leave a remainder
        // of 0.
        EXPECT_NEAR(std::remainder(compass.Object().FindDeep("rose")->LocalEuler().y + yaw, 360), 0, 2) << yaw;
    }
    TakePicture("held-compass");
}

TEST_F(HeldItemsTest, BurntOutTorchIsDarkWhenItIsDrawnAgain) {
    // Asks for the active item on each call, because the test changes between two torches.
    const auto held = [] { return Me().GetModule<Trekmont::IWieldablesController>()->ActiveWieldable(); };
    const auto isBurning = [&] { return held()->Object().FindDeep("torch_flame")->IsActive(); };
    const Engine::Wording out("General1", "Torch out");
    Give("Torch");
    Play(1);
    held()->ItemDurability()->SetFloat(0.5f);
    ASSERT_TRUE(PlayUntil([&] { return !isBurning(); }, 4));
    Give("Torch");
    Play(1);
    EXPECT_TRUE(isBurning()) << "the new one";
    // The old message has to be gone first, or the last check couldn't tell it from a new one.
    ASSERT_TRUE(PlayUntil([&] { return !IsTold(out); }, 8));
    Press("belt 1");
    Play(0.6f);
    // Both torches have the same name, so Held couldn't tell them apart. The durability of 0
    // proves that the first one is in hand.
    ASSERT_EQ(held()->ItemDurability()->Float(), 0);
    EXPECT_FALSE(isBurning());
    Play(2);
    EXPECT_FALSE(IsTold(out)) << "he knows";
}

/// Otherwise he would be left with the open pages, but without the book.
TEST_F(HeldItemsTest, BookClosesWhenThePlayerTakesAnotherItem) {
    Give("Axe");
    Play(0.5f);
    Press("Book");
    Frames(5);
    // Chooses the slot through the selection handler instead of a key, only five frames after the
    // book was asked for.
    Me().GetModule<Trekmont::IWieldableSelectionHandler>()->SelectAtIndex(0, 1);
    Play(1.5f);
    EXPECT_EQ(Held(), "Axe");
    EXPECT_FALSE(Me().GetModule<Trekmont::IWieldableSurvivalBookHandler>()->InspectionActive());
    EXPECT_FALSE(Me().GetModule<Trekmont::IPauseHandler>()->PauseActive());
}

TEST_F(HeldItemsTest, EmptyHandsAreEmptyAgainAfterReading) {
    Give("Axe");
    Play(0.5f);
    // Puts the axe away, so it is on the belt but not in hand. Closing the book must bring back
    // this state, not draw the axe because it is there.
    Tap(KeyCode::Alpha1);
    Play(1);
    ASSERT_EQ(Held(), "");
    Press("Book");
    Play(1.5f);
    Press("close book");
    Play(1.5f);
    EXPECT_EQ(Held(), "");
}

/// Also while the axe is still coming up.
TEST_F(HeldItemsTest, PlayerHoldsNoToolWhileCarryingLogs) {
    Give("Axe");
    Frames(3);
    auto& arms = *Me().GetModule<Trekmont::IObjectCarryController>();
    // Only the definition is needed. The log that lies in the scene is not itself picked up.
    const auto* logs = Engine::Scenes::FindFirst<Trekmont::BuildingSystem::Carriable>()->m_Definition;
    EXPECT_TRUE(arms.TryCarryObject(logs));
    EXPECT_TRUE(arms.TryCarryObject(logs));
    Play(1);
    EXPECT_EQ(Held(), "");
    EXPECT_EQ(arms.CarriedObjectsCount(), 2);
    TakePicture("held-logs");
    Press("Drop");
    // One press drops one log. While the other is still carried, the axe must not come back.
    Play(0.5f);
    EXPECT_EQ(arms.CarriedObjectsCount(), 1);
    EXPECT_EQ(Held(), "");
    Press("belt 1");
    Play(1);
    EXPECT_EQ(arms.CarriedObjectsCount(), 0) << "taking the axe drops them";
    EXPECT_EQ(Held(), "Axe");
}

TEST_F(HeldItemsTest, ClosingTheToolWheelWithoutAChoiceChangesNothing) {
    auto& arms = *Me().GetModule<Trekmont::IObjectCarryController>();
    // Opens the wheel if it is closed and closes it if it is open, so two calls in a row close it
    // without a choice.
    const auto tapTools = [this] {
        Tap(KeyCode::Tab);
        Play(1);
    };
    Give("Axe");
    Play(1);
    arms.TryCarryObject(Engine::Scenes::FindFirst<Trekmont::BuildingSystem::Carriable>()->m_Definition);
    tapTools();
    tapTools();
    EXPECT_EQ(arms.CarriedObjectsCount(), 1);
    // With the last log gone, the tool held before is drawn again. This shows that opening and
    // closing the wheel has not made the player forget it.
    Press("Drop");
    Play(1);
    EXPECT_EQ(Held(), "Axe");
    Press("belt 1");
    Play(1);
    tapTools();
    TakePicture("wheel-axe-put-away");
    tapTools();
    EXPECT_EQ(Held(), "") << "he put it away";
    tapTools();
    // The wheel is open from the call above, and this point on the screen lies on the axe.
    Tap({640, 160});
    Play(1);
    EXPECT_EQ(Held(), "Axe") << "he pointed at it";
}

TEST_F(HeldItemsTest, PlayerDropsLogsWhenOpeningTheBook) {
    Give("Axe");
    auto& arms = *Me().GetModule<Trekmont::IObjectCarryController>();
    arms.TryCarryObject(Engine::Scenes::FindFirst<Trekmont::BuildingSystem::Carriable>()->m_Definition);
    Play(2);
    Press("Book");
    Play(1.5f);
    EXPECT_EQ(arms.CarriedObjectsCount(), 0);
    EXPECT_TRUE(Me().GetModule<Trekmont::IWieldableSurvivalBookHandler>()->InspectionActive());
    EXPECT_TRUE(IsShown("close book"));
}

TEST_F(HeldItemsTest, HeldItemSwaysWithMovementButStaysInView) {
    Give("Axe");
    Me().characterMotor->Teleport({-8, 0.1f, -1});
    Me().lookHandler->SetLook(90, 0);
    Play(1.5f);
    const auto* grip = Me().Owner().FindDeep("grip");
    // Measured relative to the view, so walking and turning don't count, only the movement of the
    // hand on the screen.
    const auto place = [&] { return Me().ViewTransform()->PointToLocal(grip->Position()); };
    const auto atRest = place();
    float furthest = 0;
    const auto moveFor = [&](float seconds, std::initializer_list<KeyCode> keys, float turn = 0) {
        for (const auto key : keys) Input::FeedKey(key, true);
        float most = 0;
        // Counts 0.02 seconds for each frame, so 1.5 seconds are about 75 frames.
        for (float time = 0; time < seconds; time += 0.02f) {
            Me().lookHandler->SetLook(Me().lookHandler->LookAngle().y + turn, 0);
            Frames(1);
            // Keeps the largest distance, because a swaying hand passes its resting place again
            // and again and could be there in the last frame.
            most = std::max(most, glm::distance(place(), atRest));
        }
        for (const auto key : keys) Input::FeedKey(key, false);
        // Collects the maximum over all moves for the upper limit below, while each caller gets
        // only its own.
        furthest = std::max(furthest, most);
        return most;
    };
    const float walking = moveFor(1.5f, {KeyCode::W});
    const float running = moveFor(1.2f, {KeyCode::W, KeyCode::LeftShift});
    TakePicture("held-running");
    const float jumping = moveFor(1.2f, {KeyCode::Space});
    EXPECT_GT(walking, 0.004f);
    EXPECT_GT(running, walking * 1.5f);
    EXPECT_GT(jumping, 0.01f);
    EXPECT_LT(furthest, 0.15f);
    Play(1.5f);
    EXPECT_LT(glm::distance(place(), atRest), 0.01f);
}

class HeldOnTabletTest : public HeldItemsTest {
protected:
    // The constructor runs before SetUp, so the width is already set when the fixture is prepared.
    HeldOnTabletTest() { width = 960; }
};

TEST_F(HeldOnTabletTest, BookPagesFitTheWidthOfATabletScreen) {
    Press("Book");
    Play(1.5f);
    TakePicture("book-tablet");
    for (const auto* page : {"book menu", "book content"}) {
        const auto& paper = *Engine::Scenes::FindObject(page)->Get<Engine::Canvas>();
        // Checks the left and the right edge of the page. Both must land strictly between 0 and
        // 960 on the screen.
        for (const float x : {0.0f, paper.worldSize.x}) {
            const float seen = paper.ToScreen({x, 0}).x;
            EXPECT_TRUE(seen > 0 && seen < static_cast<float>(width)) << page;
        }
    }
    Press("chapter Camp");
    Press("build Crate");  // entries react where they are visible
    // Choosing something to build must close the book, so the player can place it.
    EXPECT_FALSE(Me().GetModule<Trekmont::IWieldableSurvivalBookHandler>()->InspectionActive());
}

/// Otherwise the axe's head would disappear into the trunk.
TEST_F(HeldItemsTest, PicturesShowTheHeldAxeInFrontOfWalls) {
    Give("Axe");
    Me().characterMotor->Teleport({-1.4f, 0.1f, 4.9f});
    Me().lookHandler->SetLook(180, 60);
    Play(0.6f);
    TakePicture("held-close");
    Me().characterMotor->Teleport({4.4f, 0.4f, 11.6f});
    Me().lookHandler->SetLook(16, 0);
    Play(0.5f);
    // The key stays down while time runs, so he keeps pushing against the wall when the picture is
    // taken. It has to be released afterwards.
    Input::FeedKey(KeyCode::W, true);
    Play(1.5f);
    TakePicture("held-wall");
    Input::FeedKey(KeyCode::W, false);
}

}  // namespace
}  // namespace Velmora
