/*
 * Plays through what a player does with his pack: opening and closing it by key and button, moving
 * things to the crate, wearing, eating and crafting, and saving with equipment on. The tests stock
 * the pack directly through the inventory, then mostly act through keys, buttons and slots, and
 * read the result from item counts or the visible UI. Time matters throughout: the length of each
 * Play decides whether a check falls into an opening, a swing or a crafting job, or after it.
 */
#include "engine/input/Input.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Movement/CharacterJumpState.h"
#include "framework/UISystem/Gameplay/Items/ItemActionsUI.h"
#include "framework/UISystem/Gameplay/Items/ItemSelectorUI.h"
#include "framework/UISystem/TutorialMessage.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/_Core/SoloSurvivalGameMode.h"
#include "store/UI/KeyboardUI/ActionKeys.h"
#include "store/Utility/EventManager.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Trekmont::ItemPickup;

class PackTest : public PackPlayTest {};

TEST_F(PackTest, StartupItemWithZeroCountAddsNothing) {
    auto& mode = *Scenes::FindFirst<Trekmont::SoloSurvivalGameMode>();
    auto none = mode.m_StartupItems.front();
    none.MinCount = none.MaxCount = 0;
    mode.m_StartupItems.insert(mode.m_StartupItems.begin(), none);
    // These two calls have the mode hand out its startup items again. SetUp has used up the first
    // apples, so the two counted below come from this round, and the entry with zero count must
    // not add to them.
    mode.LoadMembers({false});
    mode.Resume(Trekmont::LoadStep::Objects);
    EXPECT_EQ(Count("Apple"), 2);
}

TEST_F(PackTest, PackCanBeClosedWhileItIsOpening) {
    const auto isOpen = [] { return Me().GetModule<Trekmont::IInventoryInspectManager>()->InventoryOpen(); };
    Hold(Engine::KeyCode::I, 0.1f);
    ASSERT_TRUE(isOpen());
    Tap(Engine::KeyCode::Escape);
    // The Escape pressed during the opening has to take effect by itself, without a second press.
    EXPECT_TRUE(PlayUntil([&] { return !isOpen(); }, 0.5f));
    Play(1);
    Hold(Engine::KeyCode::I, 0.1f);
    Play(1);
    EXPECT_TRUE(isOpen()) << "by the same key press it would close again";
}

TEST_F(PackTest, PackKeyOpensAndClosesThePack) {
    auto& bags = *Me().GetModule<Trekmont::IInventoryInspectManager>();
    for (const bool isOpen : {true, false, true, false}) {
        // Press and release arrive with no frame between them, the shortest tap there is. It must
        // still count as one press and toggle the pack once.
        Engine::Input::FeedKey(Engine::KeyCode::I, true);
        Engine::Input::FeedKey(Engine::KeyCode::I, false);
        Play(0.5f);
        EXPECT_EQ(bags.InventoryOpen(), isOpen);
    }
    EventManager::computerScreenEnter();
    // Asks the manager directly, without the key, so the refusal is shown to lie in the manager
    // and not in the input.
    bags.TryInspect(Trekmont::InventoryInspectState::Default);
    EXPECT_FALSE(bags.InventoryOpen()) << "not before a computer";
    EventManager::computerScreenExit();
    Play(0.5f);
    bags.TryInspect(Trekmont::InventoryInspectState::Default);
    EXPECT_TRUE(bags.InventoryOpen());
}

TEST_F(PackTest, CrateOpensRightAfterThePackIsClosed) {
    const auto& bags = *Me().GetModule<Trekmont::IInventoryInspectManager>();
    // He faces the crate before the pack opens, so that E has its target as soon as the pack is
    // closed.
    LookAt(Crate().Owner(), 0.4f);
    Tap(Engine::KeyCode::I);
    Play(0.5f);
    ASSERT_TRUE(bags.InventoryOpen());
    Tap(Engine::KeyCode::I);
    // Just 0.1 seconds after closing, so the crate must not have to wait for the pack to finish.
    Play(0.1f);
    Tap(Engine::KeyCode::E);
    Play(0.1f);
    EXPECT_TRUE(bags.InventoryOpen() && bags.ExternalContainer());
}

TEST_F(PackTest, PlayerIsToldThatTheCrateHoldsNoMore) {
    auto& inside = *Crate().ItemContainer();
    inside.TakeOut();  // or all its places would be taken, and the logs exchanged
    while (inside.AddItem(MakeItem("Log")) > 0) continue;
    // The loop above ends when AddItem reports that nothing more went in, so none of these three
    // logs can find room in the crate.
    Give("Log", 3);
    Use(Crate().Owner(), 0.4f);
    // The container is named because the crate's slots show logs too, and a search everywhere
    // might return one of those.
    TapTwice(SlotOf("Log", Me().Inventory()->GetContainerWithName("Backpack").get()).Owner());
    EXPECT_EQ(Count("Log"), 3);
    EXPECT_TRUE(IsTold({"VelmoraGeneralTable", "StorageFull"}));
}

TEST_F(PackTest, ThumbButtonSwitchesToInteractOnceTheAxeRests) {
    const auto underThumb = [] { return Scenes::FindFirst<ActionKeys>()->UnderThumb()->Owner().name; };
    const auto& fire = Scenes::FindFirst<Trekmont::Campfire>()->Owner();
    const auto swing = [&] {
        // A negative pitch looks up, away from the fire.
        Me().lookHandler->SetLook(0, -60);
        Play(0.3f);
        Hold("Use", 0.1f);
    };
    Me().Inventory()->AddItem(MakeItem("Axe"), Items::Holster);
    Play(1);
    swing();
    // LookAt lasts 0.6 seconds, so the first check still falls within the use of the axe. The
    // second comes after another 2.5 seconds, when the axe rests and the same spot offers the
    // fire.
    LookAt(fire, 0.2f);
    EXPECT_EQ(underThumb(), "Use") << "he may go on with it";
    swing();
    Play(2.5f);
    LookAt(fire, 0.2f);
    EXPECT_EQ(underThumb(), "interact");
}

TEST_F(PackTest, KeyHintsStayVisibleWhileAGunIsHeld) {
    Me().Inventory()->AddItem(MakeItem("Air rifle"), Items::Holster);
    Tap(Engine::KeyCode::W);
    Play(1.5f);
    TakePicture("hints-with-rifle");
    for (const auto* key : {"Pack", "Book", "Tools", "Reload"}) {
        EXPECT_TRUE(Scenes::FindObject(key)->Find("label")->IsActive()) << key;
    }
}

TEST_F(PackTest, PackShowsItsOwnKeyHintsWhileOpen) {
    const auto isThere = [](const char* hint) { return Scenes::FindObject(hint)->ActiveSelf(); };
    // The two sets of hints replace each other: each state is checked for one being there and the
    // other gone.
    EXPECT_TRUE(isThere("Jump") && !isThere("hints"));
    Press("Pack");
    Play(0.5f);
    EXPECT_TRUE(!isThere("Jump") && isThere("hints"));
    Press("close pack");
    Play(0.5f);
    EXPECT_TRUE(isThere("Jump") && !isThere("hints"));
}

TEST_F(PackTest, ItemsInThePackCanBeWornEatenAndCraftedWith) {
    for (auto* pickup : Scenes::FindAll<ItemPickup>()) {
        if (pickup->Owner().name == "Stone") Use(pickup->Owner());
    }
    EXPECT_EQ(Count("Stone"), 30) << "enough for one tool of each kind";
    Give("Apple", 3);
    Give("Log", 4);
    Give("Axe", 1);
    Press("Pack");
    Play(0.5f);
    TakePicture("pack");
    for (const char* cloth : {"Coat", "Cap", "Trousers", "Boots"}) {
        Give(cloth, 1);
        // A double tap puts the piece on; the boots must then lie in the container for the feet.
        TapTwice(SlotOf(cloth).Owner());
    }
    EXPECT_EQ(Me().Inventory()->GetContainerWithName("Feet")->GetItemCount("Boots"), 1);
    Play(0.2f);
    TakePicture("pack-clothes");
    EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Apple").Owner()));
    Play(0.2f);
    TakePicture("pack-item");
    Press("Eat");
    Play(0.2f);
    EXPECT_EQ(Count("Apple"), 2);
    Give("Cloth", 5);
    Press("Make");
    Play(0.2f);
    TakePicture("pack-make");
    Press("recipe Bandage");
    // The bandage takes between 0.5 and 2 seconds to make: none after this wait, one after 1.5
    // more. It uses two of the five pieces of cloth, which leaves three.
    Play(0.5f);
    TakePicture("pack-making");
    EXPECT_EQ(Count("Bandage"), 0) << "it takes its time";
    Play(1.5f);
    EXPECT_EQ(Count("Bandage"), 1);
    EXPECT_EQ(Count("Cloth"), 3);
    Press("close pack");
    EXPECT_FALSE(Me().GetModule<Trekmont::IInventoryInspectManager>()->InventoryOpen());
}

TEST_F(PackTest, PackRemembersTheSelectedItem) {
    Give("Log", 1);
    Give("Stone", 1);
    const auto& selector = *Scenes::FindFirst<Trekmont::UISystem::ItemSelectorUI>();
    // Needs a selected slot with an item in it, as neither pointer is checked.
    const auto chosen = [&] { return selector.SelectedSlot()->ShownItem()->Name(); };
    Press("Pack");
    Play(0.5f);
    EXPECT_EQ(chosen(), "Log") << "the first thing";
    // Choosing something other than the first thing is what gives the test its force: a pack that
    // forgot the choice would go back to the log.
    EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Stone").Owner()));
    Frames(2);
    for (const char* key : {"close pack", "Pack"}) {
        Press(key);
        Play(0.5f);
    }
    EXPECT_EQ(chosen(), "Stone");
}

TEST_F(PackTest, FoodAndBandagesAreNotUsedUpWhenNotNeeded) {
    auto& hunger = *Me().GetModule<Trekmont::IHungerManager>();
    auto& thirst = *Me().GetModule<Trekmont::IThirstManager>();
    hunger.SetValue(hunger.MaxValue());
    thirst.SetValue(thirst.MaxValue());
    Give("Log", 1);
    Press("Pack");
    const auto& actions = *Scenes::FindFirst<Trekmont::UISystem::ItemActionsUI>();
    // Checked before any further frame runs, so a hint that shows up briefly and is then hidden
    // would be caught.
    EXPECT_FALSE(actions.m_NotNeeded->IsActive()) << "not even in the first frame";
    Play(0.5f);
    // Returns how many were used up, provided there were two before. The first round must use
    // none, so the second starts from two again without another Give.
    const auto use = [&](const char* item, const char* button) {
        Engine::Pointing::Click(SlotOf(item).Owner());
        Play(0.1f);
        Engine::Pointing::Click(*Scenes::FindObject(button));
        Frames(2);
        return 2 - Count(item);
    };
    const std::pair<const char*, const char*> uses[] = {{"Bandage", "Heal"}, {"Apple", "Eat"}, {"Water", "Eat"}};
    for (const auto& [item, button] : uses) {
        Give(item, 2);
        EXPECT_EQ(use(item, button), 0) << item;
        TakePicture(std::string("pack-not-needed-") + item);
    }
    Me().HealthManager()->ReceiveDamage(30);
    // With 30 damage and both values at 50, all three things are needed, and each use must take
    // exactly one.
    hunger.SetValue(50);
    thirst.SetValue(50);
    for (const auto& [item, button] : uses) EXPECT_EQ(use(item, button), 1) << item;
}

TEST_F(PackTest, DurabilityBarShowsOnlyForItemsThatWearOut) {
    using Trekmont::InventorySystem::Item;
    const auto axe = MakeItem("Axe"), rifle = MakeItem("Air rifle");
    // A rifle that carries the axe's properties. The bar must go by what kind of item it is, not
    // by the properties it happens to hold.
    const auto oldRifle = std::make_shared<Item>(rifle->Info(), 1, axe->Properties());
    const auto& view = EmptySlotOf(*Me().Inventory()->GetContainerWithName("Backpack"));
    for (const auto& [item, wears] : {std::pair{axe, true}, {rifle, false}, {oldRifle, false}}) {
        // The items follow each other in one slot, so the bar shown for the axe must also go away
        // again.
        view.Slot()->SetItem(item);
        EXPECT_EQ(view.m_DurabilityBar.m_Background->ActiveSelf(), wears) << item->Name();
    }
}

TEST_F(PackTest, SpringShoesWorkForAsLongAsTheyAreWorn) {
    // Looks the player up on each call, so it can still be used after the restart below.
    const auto jumps = [] { return Me().Owner().Get<Trekmont::MovementSystem::CharacterJumpState>()->MaxJumpsCount(); };
    Use(*Scenes::FindObject("Pickup Spring shoes"));
    EXPECT_EQ(jumps(), 2);
    EXPECT_TRUE(IsTold({"General1", "Springs on"}));
    SaveAndContinue();
    EXPECT_EQ(jumps(), 2);
    EXPECT_FALSE(Scenes::FindObject("Pickup Spring shoes")) << "he has them on";
    // Fetched after the restart, from the newly loaded scene. The advice counts as heeded while
    // the shoes are worn and no longer once they are off.
    const auto& advice = *Scenes::FindObject("Hint shoes")->GetInChildren<Trekmont::UISystem::TutorialMessage>();
    EXPECT_TRUE(advice.m_IsHeeded());
    Tap(Engine::KeyCode::I);
    Play(0.5f);
    TakePicture("pack-spring-shoes");
    TapTwice(SlotOf("Spring shoes").Owner());
    EXPECT_EQ(jumps(), 1);
    EXPECT_FALSE(advice.m_IsHeeded());
}

}  // namespace
}  // namespace Velmora
