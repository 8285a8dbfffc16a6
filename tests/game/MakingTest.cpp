/*
 * Plays crafting, repairing and dismantling the way a player would: items are given, buttons and
 * slots are pressed, game time passes, and then the pack's counts, an item's wear and the messages
 * on screen are compared. The order of steps matters, as a page has to be open before its buttons
 * can be pressed, and an item has to be chosen before it can be dismantled. The lengths given to
 * Play decide whether a piece of work is caught half done or finished.
 */
#include "engine/input/Input.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Graphic.h"
#include "framework/Building/Placeables/CraftStation.h"
#include "framework/Building/Placeables/RepairStation.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/UISystem/Gameplay/Crafting/CraftingSlotUI.h"
#include "framework/UISystem/Gameplay/Crafting/CraftingUI.h"
#include "framework/UISystem/PanelUI.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;

class MakingTest : public PackPlayTest {};

TEST_F(MakingTest, SaysWhatARecipeStillNeeds) {
    Tap(Engine::KeyCode::I);
    Play(0.5f);
    Press("Make");
    Play(0.5f);
    TakePicture("pack-make");
    // The inner wording names the missing material as an argument of the message, so that it can
    // be translated like the message itself.
    const Engine::Wording missing{"General1", "Pack is short", {Engine::Wording("General1", "Cloth")}};
    const auto rope = Scenes::FindObject("recipe Rope")->Get<Engine::Rect>()->ScreenPosition();
    constexpr int Right = 1;
    // A full right click, down and then up, with two frames after each so that the interface gets
    // to see both.
    for (const bool down : {true, false}) {
        Engine::Input::FeedPointer(0, rope, down, Right);
        Frames(2);
    }
    EXPECT_FALSE(IsTold(missing)) << "only the left button begins to make it";
    Press("recipe Rope");
    Play(0.3f);
    TakePicture("pack-missing");
    EXPECT_TRUE(IsTold(missing));
    for (const auto& item : Trekmont::ItemDatabase::GetAllItems()) {
        // Names of items go into messages like the one above, so each needs an entry in the table;
        // only the null item is exempt.
        const bool isNone = item.m_Id == Trekmont::ItemDatabase::NullItem.m_Id;
        EXPECT_TRUE(isNone || Engine::Localisation::Has("General1", item.m_Name)) << item.m_Name;
    }
}

TEST_F(MakingTest, CraftingContinuesOnAnotherPageButStopsWhenThePackCloses) {
    const Engine::Wording broken{"General1", "Not made"};
    // Press("Pack") is used below to open the pack, so the tab of that name is looked up beneath
    // "pages" instead.
    const auto turnTo = [this](const char* page) {
        EXPECT_TRUE(Engine::Pointing::Click(*Scenes::FindObject("pages")->Find(page))) << page;
        Play(0.2f);
    };
    // Earlier messages are dismissed first, or IsTold could be answered by one left over from the
    // attempt before.
    const auto begin = [&] {
        Trekmont::UISystem::MessageDisplayerUI::DismissAll();
        turnTo("Make");
        Press("recipe Bandage");
        Play(0.3f);
    };
    Give("Cloth", 9);
    Give("Spear", 1);
    Press("Pack");
    Play(0.5f);
    begin();
    turnTo("Pack");
    TakePicture("pack-still-making");
    // Choosing another item must not disturb the bandage. The choice also serves the Dismantle
    // press further down, where the spear is not clicked again.
    EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Spear").Owner()));
    Play(1.2f);
    EXPECT_EQ(Count("Bandage"), 1);
    EXPECT_FALSE(IsTold(broken));

    begin();
    turnTo("Pack");
    Press("Dismantle");
    Play(0.1f);
    EXPECT_TRUE(IsTold(broken)) << "there is but one pair of hands";
    begin();
    Press("close pack");
    Play(0.1f);
    EXPECT_TRUE(IsTold(broken)) << "leaving the page puts it down";
    // This is longer than the first bandage was given, so work that had gone on unseen would show
    // in the counts. Of 9 cloth the one finished bandage used 2, which leaves 7; the two broken
    // attempts used none, and the spear outlived its interrupted dismantling.
    Play(2);
    EXPECT_EQ(Count("Bandage"), 1);
    EXPECT_EQ(Count("Cloth"), 7);
    EXPECT_EQ(Count("Spear"), 1);
}

TEST_F(MakingTest, ProgressIsShownOnlyAtTheRecipeThatIsBeingMade) {
    using Trekmont::UISystem::CraftingSlotUI;
    Give("Cloth", 2);
    Use(Scenes::FindFirst<Trekmont::CraftStation>()->Owner(), 0.8f);
    Press("By hand");
    Play(0.2f);
    Press("recipe Rope");
    // The rope is still being made while the list changes to another level and back.
    for (const char* level : {"Smithy", "By hand"}) {
        Press(level);
        Frames(5);
        for (const auto* recipe : Scenes::FindAll<CraftingSlotUI>()) {
            const bool isMade = recipe->ShownItem()->m_Name == "Rope";
            // Compares both ways: the rope's bar must have begun to fill, and a bar at another
            // recipe must be empty.
            EXPECT_EQ(recipe->m_Progress->fillAmount > 0, isMade) << recipe->ShownItem()->m_Name;
        }
    }
}

TEST_F(MakingTest, PlayerIsToldWhenTheMaterialsAreGoneInTheEnd) {
    Give("Cloth", 2);
    Press("Pack");
    Play(0.5f);
    Press("Make");
    Play(0.2f);
    Press("recipe Bandage");
    const auto cloth = SlotOf("Cloth").Owner().Get<Engine::Rect>()->ScreenPosition();
    // The button goes down on the cloth and moves 100 away without a release, so the cloth is
    // still being dragged when the bandage falls due, and must not count as material.
    for (const float down : {0, 100}) {
        Engine::Input::FeedPointer(0, cloth + Engine::Vec2(0, down), true);
        Frames(2);
    }
    Play(2);
    EXPECT_EQ(Count("Bandage"), 0);
    EXPECT_TRUE(IsTold({"General1", "Not made"}));
}

TEST_F(MakingTest, PlayerPanelIsShownAtTheWorkbench) {
    Me().characterMotor->Teleport({2.3f, 0.1f, 5.7f});
    const auto& you = *Scenes::FindObject("panel You")->Get<Trekmont::UISystem::PanelUI>();
    Use(Scenes::FindFirst<Trekmont::CraftStation>()->Owner(), 0.8f);
    EXPECT_TRUE(you.IsVisible());
    TakePicture("pack-workbench");
    Press("close pack");
    Play(0.5f);
    EXPECT_FALSE(you.IsVisible());
}

TEST_F(MakingTest, CraftStationOpensEvenIfSomeLevelsHaveNoTab) {
    // The levels are set on the panel directly, without using a station. A level that has no tab
    // must not keep Smithy from being switched on.
    Scenes::FindFirst<Trekmont::UISystem::CraftingUI>()->SetAvailableCraftingLevels({1, 7});
    EXPECT_TRUE(Scenes::FindObject("Smithy")->ActiveSelf());
}

TEST_F(MakingTest, MendsAWornAxeForAShareOfItsMaterials) {
    const auto axe = MakeItem("Axe");
    // Refers to the property inside the axe, so the test can follow the wear wherever the axe is
    // put.
    auto& wear = *axe->GetProperty("Durability");
    wear.SetFloat(40);
    Me().Inventory()->AddItem(axe, Items::Holster);
    Use(Scenes::FindFirst<Trekmont::RepairStation>()->Owner(), 0.6f);
    TapTwice(SlotOf("Axe").Owner());
    EXPECT_FALSE(IsShown("Repair")) << "what it takes is missing";
    Give("Log", 2);
    Give("Stone", 5);
    Frames(2);
    TakePicture("pack-repair");
    Press("Repair");
    Press("close pack");
    Frames(2);
    EXPECT_TRUE(IsTold({"General1", "Not made"})) << "as soon as he leaves it";
    // The second attempt below is done after 0.8 + 0.4 s, so a repair that ran on after closing
    // would be noticed by now.
    Play(1.2f);
    EXPECT_EQ(wear.Float(), 40);
    Use(Scenes::FindFirst<Trekmont::RepairStation>()->Owner(), 0.6f);
    // The axe is not put in again, so it must have stayed at the bench.
    Press("Repair");
    Play(0.8f);
    EXPECT_EQ(Count("Log") + Count("Stone"), 7) << "it takes a while";
    TakePicture("pack-repairing");
    Play(0.4f);
    EXPECT_EQ(wear.Float(), 100);
    // Materials go at the end: all 7 are still there after 0.8 s, then 1 of 2 logs and 3 of 5
    // stones are used.
    EXPECT_EQ(Count("Log"), 1);
    EXPECT_EQ(Count("Stone"), 2);
    EXPECT_FALSE(IsShown("Repair"));
}

TEST_F(MakingTest, RepairIsOfferedOnlyForVisibleWear) {
    const auto bow = MakeItem("Bow");
    Give("Plank", 3);
    Give("Rope", 3);
    auto& bench = *Scenes::FindFirst<Trekmont::RepairStation>();
    Use(bench.Owner(), 0.6f);
    for (const auto& [left, isWorn] : {std::pair{97.5f, false}, {90.0f, true}}) {
        // The wear is set before the bow goes in, and the slot is emptied between rounds, so that
        // the bench receives an item each time and not the one it already holds.
        bow->GetProperty("Durability")->SetFloat(left);
        (*bench.ItemContainer())[0].SetItem(nullptr);
        (*bench.ItemContainer())[0].SetItem(bow);
        Frames(2);
        TakePicture(isWorn ? "pack-worn" : "pack-hardly-worn");
        EXPECT_EQ(IsShown("Repair"), isWorn) << left;
    }
}

TEST_F(MakingTest, ABowTakenApartGivesItsArrowBack) {
    Give("Bow", 1);
    Press("Pack");
    Play(0.5f);
    // Puts one arrow on the string directly, without the reloading that the second half goes
    // through.
    SlotOf("Bow").ShownItem()->GetProperty("ammo")->SetInteger(1);
    const int arrows = Count("Arrow"), planks = Count("Plank");
    EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Bow").Owner()));
    Play(0.2f);
    Press("Dismantle");
    Play(0.7f);
    TakePicture("pack-taking-apart");
    Play(2.3f);
    EXPECT_EQ(Count("Bow"), 0);
    EXPECT_GT(Count("Plank"), planks);
    EXPECT_EQ(Count("Arrow"), arrows + 1);
    Press("close pack");
    Play(0.5f);

    // The first bow left arrows + 1. Three more make arrows + 4, reloading takes one to arrows +
    // 3, and dismantling has to bring it back to arrows + 4.
    Give("Arrow", 3);
    Me().Inventory()->GetContainerWithName("Belt")->AddItem(MakeItem("Bow"));
    Play(1);
    Press("Reload");
    Play(1);
    EXPECT_EQ(Count("Arrow"), arrows + 3) << "one is on the string";
    Press("Pack");
    Play(0.5f);
    EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Bow").Owner()));
    Play(0.2f);
    Press("Dismantle");
    Play(6);
    EXPECT_EQ(Count("Bow"), 0);
    EXPECT_EQ(Count("Arrow"), arrows + 4) << "also out of the hand";
}

TEST_F(MakingTest, WornOutItemCannotBeDismantled) {
    Give("Axe", 1);
    Give("Rope", 1);
    Press("Pack");
    Play(0.5f);
    for (const float left : {1.0f, 0.0f}) {
        SlotOf("Axe").ShownItem()->GetProperty("Durability")->SetFloat(left);
        // The rope is clicked first so that the axe is chosen anew after its durability has
        // changed.
        for (const char* item : {"Rope", "Axe"}) {
            EXPECT_TRUE(Engine::Pointing::Click(SlotOf(item).Owner()));
            Play(0.2f);
        }
        EXPECT_EQ(IsShown("Dismantle"), left > 0);
    }
}

TEST_F(MakingTest, ClosingThePackStopsDismantling) {
    Give("Spear", 1);
    Press("Pack");
    Play(0.5f);
    EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Spear").Owner()));
    Play(0.2f);
    Press("Dismantle");
    Play(0.2f);
    Press("close pack");
    Play(0.4f);
    const auto place = Me().Owner().Position();
    Hold(Engine::KeyCode::W, 0.5f);
    EXPECT_GT(glm::distance(Me().Owner().Position(), place), 0.3f) << "his hands are free, and he can go";
    // Time goes on after the walk, so a dismantling that was merely out of sight would still get
    // to take the spear.
    Play(2);
    EXPECT_EQ(Count("Spear"), 1);
}

// After the swap the slot that was chosen holds the spear. Work tied to the slot would use up the
// spear, and work tied to the item the bow, so both are counted.
TEST_F(MakingTest, ItemDraggedAwayIsNotDismantled) {
    Give("Bow", 1);
    Give("Spear", 1);
    Press("Pack");
    Play(0.5f);
    EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Bow").Owner()));
    Play(0.2f);
    Press("Dismantle");
    Play(0.2f);
    Drag(SlotOf("Spear").Owner(), SlotOf("Bow").Owner());  // they swap places
    Play(3);
    EXPECT_EQ(Count("Bow"), 1);
    EXPECT_EQ(Count("Spear"), 1);
}

}  // namespace
}  // namespace Velmora
