/*
 * Plays through what a player does with the campfire and the pack: lighting, refuelling, cooking
 * and putting out. The tests find the fire and torch in the loaded scene, bring them to a known
 * state with direct calls such as StopFire and StartFire, then act through named buttons, taps and
 * drags. Results are read both from the screen and from item counts or the fire itself. Lighting
 * and putting out take time, so time has to be played between an action and its check.
 */
#include "content/camp/CampfireSpit.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Building/Placeables/StandingTorch.h"
#include "framework/Effects/DancingFlames.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;

class CampfireTest : public PackPlayTest {};

TEST_F(CampfireTest, CampfireShowsMissingFuelUntilThePlayerHasALog) {
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    fire.StopFire();
    Use(fire.Owner(), 0.2f);
    EXPECT_TRUE(IsShown("missing"));
    TakePicture("pack-fire-empty");
    Give("Log", 1);
    Frames(2);
    EXPECT_FALSE(IsShown("missing"));
    Press("Light fire");
    EXPECT_TRUE(PlayUntil([&] { return fire.FireActive(); }, 4));
    fire.StopFire();
    // The fire is restarted with a burn time short enough to fall within its last minute, where
    // the label has to switch to seconds rather than go blank.
    fire.StartFire(0.3f);
    Frames(2);
    EXPECT_NE(fire.TimeLeft().Read(), "") << "seconds count in its last minute";
}

TEST_F(CampfireTest, FlamesDieDownWhenAFireGoesOut) {
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    auto& torch = *Scenes::FindFirst<Trekmont::StandingTorch>();
    // Returns the heights of the campfire's flames and the torch's, in that order, so index 1 is
    // the torch. An object without DancingFlames counts as 0, which lets a fire with no flames be
    // compared like one whose flames have shrunk to nothing.
    const auto flames = [&] {
        std::vector<float> heights;
        for (const auto* burning : {&fire.Owner(), &torch.Owner()}) {
            const auto* seen = burning->GetInChildren<Trekmont::DancingFlames>();
            heights.push_back(seen ? seen->Owner().LocalScale().y : 0);
        }
        return heights;
    };
    EXPECT_EQ(flames()[1], 0) << "nobody has lit the torch yet";
    torch.EnableFire(true);
    LookAt(torch.Owner(), 1.4f);
    Play(0.5f);
    const auto high = flames();
    torch.EnableFire(false);
    fire.StopFire();
    Play(0.35f);
    TakePicture("fires-going-out");
    // At 0.35 seconds the flames must be visibly lower but not yet gone. Flames that stood at 1
    // must now be between 0.1 and 0.8. Both limits can only hold if the starting height was above
    // 0.125, so the campfire must already be burning when the test begins.
    for (std::size_t i = 0; i < high.size(); ++i) {
        EXPECT_GT(flames()[i], 0.1f);
        EXPECT_LT(flames()[i], 0.8f * high[i]);
    }
    Play(0.5f);
    // By 0.85 seconds in all, both heights must be exactly 0; the vector built from a size of 2
    // holds two zeros.
    EXPECT_EQ(flames(), std::vector<float>(2));
}

TEST_F(CampfireTest, LogBurnsForTheTimeShownInThePack) {
    Give("Log", 1);
    Press("Pack");
    Play(0.5f);
    TakePicture("pack-log");
    EXPECT_EQ(Scenes::FindFirst<Trekmont::UISystem::ItemInspectorUI>()->m_Effects.back().text->Text(), "+1h ");
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    fire.StopFire();
    // Feeds the log's own fuel value to the fire, so the time promised in the inspector and the
    // time left on the fire come from one number. Both texts end in a space, which the comparisons
    // include.
    fire.StartFire(SlotOf("Log").ShownItem()->GetProperty("fuel")->Float());
    EXPECT_EQ(fire.TimeLeft().Read(), "1h ");
}

TEST_F(CampfireTest, PlayerIsToldWhenTheBackpackIsFull) {
    const Engine::Wording isFull("MessageDisplayerTable", "Message3");
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    fire.ItemContainer()->AddItem(MakeItem("Roast meat"));
    // With a rope in each backpack slot, the roast meat tapped below has nowhere to go.
    for (const auto& slot : Me().Inventory()->GetContainerWithName("Backpack")->Slots())
        slot->SetItem(MakeItem("Rope"));
    Use(fire.Owner(), 0.2f);
    TapTwice(SlotOf("Roast meat").Owner());
    EXPECT_TRUE(IsTold(isFull));
    TakePicture("pack-full");
    // The message must vanish by itself first; otherwise the check after GiveOrDrop could be
    // satisfied by the one already on screen. The 0 from GiveOrDrop means that none of the log
    // went into the pack.
    EXPECT_TRUE(PlayUntil([&] { return !IsTold(isFull); }, 8));
    EXPECT_EQ(Trekmont::GiveOrDrop(Me(), MakeItem("Log")->Id(), 1), 0);
    EXPECT_TRUE(IsTold(isFull)) << "it lies at his feet";

    (*Me().Inventory()->GetContainerWithName("Torso"))[0].SetItem(MakeItem("Coat"));
    // The panel opened at the fire doesn't show worn clothes, so the pack is closed and opened on
    // its own to reach the coat.
    Press("close pack");
    Play(0.5f);
    Press("Pack");
    Play(0.5f);
    for (const bool withButton : {true, false}) {
        // Clears the message of the step before, so that each pass has to raise its own. The coat
        // stays on after a refused attempt, which is why the second pass can find it again.
        Trekmont::UISystem::MessageDisplayerUI::DismissAll();
        Frames(2);
        EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Coat").Owner()));
        Play(0.5f);
        if (withButton) Press("Take off");
        else TapTwice(SlotOf("Coat").Owner());
        EXPECT_TRUE(IsTold(isFull)) << "he can't take it off";
    }
}

TEST_F(CampfireTest, BurntOutTorchIsStillBurntOutWhenItLitNoFire) {
    const auto torch = MakeItem("Torch");
    torch->GetProperty("Durability")->SetFloat(0);
    Me().Inventory()->AddItem(torch, Items::Storage);
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    fire.StopFire();
    Use(fire.Owner(), 0.2f);
    Press("Light fire");
    Play(0.5f);
    // The torch leaves the pack while the attempt to light the fire is under way. Closing the pack
    // before the fire burns must bring it back, with its durability still at 0 and not as a fresh
    // torch.
    EXPECT_EQ(Count("Torch"), 0);
    Press("close pack");
    Play(0.5f);
    const auto back = (*Me().Inventory()->GetContainerWithName("Backpack"))[0].Item();
    ASSERT_TRUE(back && back->Name() == "Torch");
    EXPECT_EQ(back->GetProperty("Durability")->Float(), 0);
}

TEST_F(CampfireTest, FullFireTakesNoMoreFuel) {
    Give("Log", 2);
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    fire.AddFuel(1000);
    Use(fire.Owner(), 0.2f);
    Press("Add fuel");
    Frames(2);
    EXPECT_EQ(Count("Log"), 2);
    EXPECT_TRUE(IsTold({"General1", "Not needed"}));
    // Restarting with 100 makes room again, so the same button now takes one of the two logs.
    fire.StopFire();
    fire.StartFire(100);
    Frames(2);
    Press("Add fuel");
    EXPECT_EQ(Count("Log"), 1);
}

TEST_F(CampfireTest, CooksOnTheFire) {
    Give("Raw meat", 2);
    Give("Log", 2);
    (*Me().Inventory()->GetContainerWithName("Head"))[0].SetItem(MakeItem("Cap"));
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    // Looks under the spit anew on each call, because what hangs there changes with the contents
    // of the fire's container.
    const auto hangs = [&](const char* item) { return fire.Owner().GetInChildren<CampfireSpit>()->Owner().Find(item); };
    Use(fire.Owner(), 0.95f);  // the food on the spit
    EXPECT_FALSE(IsShown("Take off")) << "what he wears is nowhere to be seen here";
    TakePicture("pack-fire");
    // The button is looked up by name both times, so the comparison also holds if the panel
    // rebuilds it when the progress display appears.
    const auto place = [] { return Scenes::FindObject("Put out")->Get<Engine::Rect>()->ScreenPosition(); };
    const auto before = place();
    Press("Put out");
    Frames(2);
    EXPECT_EQ(place(), before) << "it stays in the panel, and under the mouse";
    TakePicture("pack-fire-progress");
    Engine::Pointing::Click(*Scenes::FindObject("Add fuel"));
    ASSERT_TRUE(PlayUntil([&] { return !fire.FireActive(); }, 3));
    EXPECT_EQ(Count("Log"), 2) << "none burns in a fire that is put out";
    Press("Light fire");
    Play(0.5f);
    // Saving half a second into lighting must break off the attempt and return the log, or the
    // save would contain it in neither place. That is why the button has to be pressed a second
    // time before the fire burns.
    Trekmont::LevelEvents::onGameSaveStart();
    EXPECT_EQ(Count("Log"), 2) << "none is lost between pack and fire";
    Press("Light fire");
    ASSERT_TRUE(PlayUntil([&] { return fire.FireActive(); }, 4));
    EXPECT_EQ(Count("Log"), 1);
    EXPECT_TRUE(hangs("Roast meat")) << "it stays there until somebody takes it";
    TapTwice(SlotOf("Log").Owner());
    EXPECT_EQ(Count("Log"), 1) << "it isn't to be roasted";
    EXPECT_TRUE(IsTold({"VelmoraGeneralTable", "DoesNotGoHere"}));
    TakePicture("pack-not-cooked");
    TapTwice(SlotOf("Roast meat").Owner());
    // Dragging moves the whole stack of two, leaving none in the pack. The roast meat was taken
    // off just before, so only the raw meat may hang on the spit.
    Drag(SlotOf("Raw meat").Owner(), EmptySlotOf(*fire.ItemContainer()).Owner());
    EXPECT_EQ(Count("Raw meat"), 0);
    Frames(1);
    EXPECT_TRUE(hangs("Raw meat"));
    EXPECT_FALSE(hangs("Roast meat"));
    Play(21);
    TakePicture("pack-cooked");
    EXPECT_EQ(fire.ItemContainer()->GetItemCount("Roast meat"), 2);
    Press("close pack");
    Play(0.5f);
    EXPECT_TRUE(hangs("Roast meat"));
    EXPECT_FALSE(hangs("Raw meat"));
    fire.StopFire();
    // A burn time of 30 is tested from both sides: still alight after 25, out after 35.
    fire.StartFire(30);
    Play(25, 0.05f);
    EXPECT_TRUE(fire.FireActive());
    Play(10, 0.05f);
    EXPECT_FALSE(fire.FireActive()) << "it has burnt down";
}

}  // namespace
}  // namespace Velmora
