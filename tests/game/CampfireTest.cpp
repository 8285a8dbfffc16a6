#include "content/camp/CampfireSpit.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Building/Placeables/Campfire.h"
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
    fire.StartFire(0.3f);
    Frames(2);
    EXPECT_NE(fire.TimeLeft().Read(), "") << "seconds count in its last minute";
}

TEST_F(CampfireTest, LogBurnsForTheTimeShownInThePack) {
    Give("Log", 1);
    Press("Pack");
    Play(0.5f);
    TakePicture("pack-log");
    EXPECT_EQ(Scenes::FindFirst<Trekmont::UISystem::ItemInspectorUI>()->m_Effects.back().text->Text(), "+1h ");
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    fire.StopFire();
    fire.StartFire(SlotOf("Log").ShownItem()->GetProperty("fuel")->Float());
    EXPECT_EQ(fire.TimeLeft().Read(), "1h ");
}

TEST_F(CampfireTest, PlayerIsToldWhenTheBackpackIsFull) {
    const Engine::Wording isFull("MessageDisplayerTable", "Message3");
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    fire.ItemContainer()->AddItem(MakeItem("Roast meat"));
    for (const auto& slot : Me().Inventory()->GetContainerWithName("Backpack")->Slots())
        slot->SetItem(MakeItem("Rope"));
    Use(fire.Owner(), 0.2f);
    TapTwice(SlotOf("Roast meat").Owner());
    EXPECT_TRUE(IsTold(isFull));
    TakePicture("pack-full");
    EXPECT_TRUE(PlayUntil([&] { return !IsTold(isFull); }, 8));
    EXPECT_EQ(Trekmont::GiveOrDrop(Me(), MakeItem("Log")->Id(), 1), 0);
    EXPECT_TRUE(IsTold(isFull)) << "it lies at his feet";
}

TEST_F(CampfireTest, CooksOnTheFire) {
    Give("Raw meat", 2);
    Give("Log", 2);
    (*Me().Inventory()->GetContainerWithName("Head"))[0].SetItem(MakeItem("Cap"));
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    const auto hangs = [&](const char* item) { return fire.Owner().GetInChildren<CampfireSpit>()->Owner().Find(item); };
    Use(fire.Owner(), 0.95f);  // the food on the spit
    EXPECT_FALSE(IsShown("Take off")) << "what he wears is nowhere to be seen here";
    TakePicture("pack-fire");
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
    fire.StartFire(30);
    Play(25, 0.05f);
    EXPECT_TRUE(fire.FireActive());
    Play(10, 0.05f);
    EXPECT_FALSE(fire.FireActive()) << "it has burnt down";
}

}  // namespace
}  // namespace Velmora
