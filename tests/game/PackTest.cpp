#include "content/camp/FallsFlat.h"
#include "content/camp/OnTheSpit.h"
#include "engine/input/Input.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Template.h"
#include "engine/text/Localisation.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Building/Placeables/CraftStation.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Building/Placeables/RepairStation.h"
#include "framework/Building/Placeables/SellStation.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/IItemDropHandler.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/ItemPickups/ItemPickupWithAttachments.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Movement/CharacterJumpState.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/Gameplay/Crafting/CraftingUI.h"
#include "framework/UISystem/Gameplay/Items/ItemActionsUI.h"
#include "framework/UISystem/Gameplay/Items/ItemAttachmentsUI.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectionUI.h"
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"
#include "framework/UISystem/Gameplay/Items/ItemSelectorUI.h"
#include "framework/UISystem/Gameplay/Items/ItemWheelUI.h"
#include "framework/UISystem/Gameplay/Items/WheelSlotUI.h"
#include "framework/UISystem/ItemPickupInteractionUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/TutorialMessage.h"
#include "framework/Vitals/Consumable.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/Wieldables/IWieldableSelectionHandler.h"
#include "framework/World/WorldEvents.h"
#include "framework/_Core/IPlayerProfile.h"
#include "framework/_Core/SoloSurvivalGameMode.h"
#include "store/UI/KeyboardUI/ActionKeys.h"
#include "store/Utility/EventManager.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Trekmont::ItemPickup;

class PackTest : public PackPlayTest {};

TEST_F(PackTest, HasSomethingForTheWayOrNothing) {
    auto& mode = *Scenes::FindFirst<Trekmont::SoloSurvivalGameMode>();
    auto none = mode.m_StartupItems.front();
    none.MinCount = none.MaxCount = 0;
    mode.m_StartupItems.insert(mode.m_StartupItems.begin(), none);
    mode.LoadMembers({false});
    mode.Resume(Trekmont::LoadStep::Objects);
    EXPECT_EQ(Count("Apple"), 2);
}

TEST_F(PackTest, TheThumbFindsWhatHeLooksAtOnceTheAxeHasRested) {
    const auto underThumb = [] { return Scenes::FindFirst<ActionKeys>()->UnderThumb()->Owner().name; };
    const auto& fire = Scenes::FindFirst<Trekmont::Campfire>()->Owner();
    const auto swing = [&] {
        Me().lookHandler->SetLook(0, -60);
        Play(0.3f);
        Hold("Use", 0.1f);
    };
    Me().Inventory()->AddItem(MakeItem("Axe"), Items::Holster);
    Play(1);
    swing();
    LookAt(fire, 0.2f);
    EXPECT_EQ(underThumb(), "Use") << "he may go on with it";
    swing();
    Play(2.5f);
    LookAt(fire, 0.2f);
    EXPECT_EQ(underThumb(), "interact");
}

TEST_F(PackTest, ClosesAlsoWhenAskedWhileItOpens) {
    const auto isOpen = [] { return Me().GetModule<Trekmont::IInventoryInspectManager>()->InventoryOpen(); };
    Hold(Engine::KeyCode::I, 0.1f);
    ASSERT_TRUE(isOpen());
    Tap(Engine::KeyCode::Escape);
    EXPECT_TRUE(PlayUntil([&] { return !isOpen(); }, 0.5f));
    Play(1);
    Hold(Engine::KeyCode::I, 0.1f);
    Play(1);
    EXPECT_TRUE(isOpen()) << "by the same key press it would close again";
}

TEST_F(PackTest, TheCrateOpensForWhoHasJustClosedHisPack) {
    const auto& bags = *Me().GetModule<Trekmont::IInventoryInspectManager>();
    LookAt(Crate().Owner(), 0.4f);
    Tap(Engine::KeyCode::I);
    Play(0.5f);
    ASSERT_TRUE(bags.InventoryOpen());
    Tap(Engine::KeyCode::I);
    Play(0.1f);
    Tap(Engine::KeyCode::E);
    Play(0.1f);
    EXPECT_TRUE(bags.InventoryOpen() && bags.ExternalContainer());
}

TEST_F(PackTest, SaysWhatARecipeStillNeeds) {
    Tap(Engine::KeyCode::I);
    Play(0.5f);
    Press("Make");
    Play(0.5f);
    TakePicture("pack-make");
    Press("recipe Rope");
    Play(0.3f);
    TakePicture("pack-missing");
    EXPECT_TRUE(IsTold({"General1", "Pack is short", {Engine::Wording("General1", "Cloth")}}));
    for (const auto& item : Trekmont::ItemDatabase::GetAllItems()) {
        const bool isNone = item.m_Id == Trekmont::ItemDatabase::NullItem.m_Id;
        EXPECT_TRUE(isNone || Engine::Localisation::Has("General1", item.m_Name)) << item.m_Name;
    }
}

TEST_F(PackTest, AGunInTheHandsLeavesTheBookItsHint) {
    Me().Inventory()->AddItem(MakeItem("Air rifle"), Items::Holster);
    Tap(Engine::KeyCode::W);
    Play(1.5f);
    TakePicture("hints-with-rifle");
    for (const auto* key : {"Pack", "Book", "Tools", "Reload"}) {
        EXPECT_TRUE(Scenes::FindObject(key)->Find("label")->IsActive()) << key;
    }
}

TEST_F(PackTest, WhatIsDroppedLooksLikeWhatItIs) {
    Me().characterMotor->Teleport({0, 0.1f, 9});
    Me().lookHandler->SetLook(0, 55);
    for (const auto& [name, count] : {std::pair{"Apple", 2}, {"Log", 9}, {"Water", 3}, {"Coat", 1}, {"Torch", 1}}) {
        const auto item = MakeItem(name, count);
        Me().GetModule<Trekmont::IItemDropHandler>()->DropItem(item, 0);
        Play(1.5f);
        TakePicture(std::string("dropped-") + name);
        const auto all = Scenes::FindAll<ItemPickup>();
        const auto lying = std::ranges::find(all, item, [](const auto* pickup) { return pickup->Item(); });
        ASSERT_NE(lying, all.end());
        const auto seen = (*lying)->Owner().GetAllInChildren<Engine::MeshRenderer>();
        const auto& own = *item->Info().m_Pickup->Prototype().GetInChildren<Engine::MeshRenderer>();
        EXPECT_TRUE(count == 1 || (*lying)->Owner().Up().y > 0.99f) << name << " stands on its end";
        EXPECT_EQ(std::ranges::count(seen, own.mesh, &Engine::MeshRenderer::mesh), std::min(count, 3)) << name;
        EXPECT_LT(seen.front()->WorldBounds().min.y, 0.03f) << name << " hovers";
        (*lying)->Owner().Destroy();
    }
}

TEST_F(PackTest, LongAndFlatThingsFallOver) {
    for (const auto& [name, end] : {std::pair{"Axe", 0.0f}, {"Hammer", 0}, {"Knife", 0}, {"Coat", 90}}) {
        for (const float lean : {-10.0f, 10.0f}) {
            const auto turn = Engine::FromEuler({end + lean, 0, lean});
            auto& thing = MakeItem(name)->Info().m_Pickup->Make({-8, 0.4f, -1}, turn);
            Play(3);
            EXPECT_LT(thing.GetInChildren<Engine::MeshRenderer>()->WorldBounds().Size().y, 0.2f) << name;
            thing.Destroy();
            Frames(1);
        }
    }
}

TEST_F(PackTest, NothingInTheCampBalancesOnItsEdge) {
    for (const auto* pickup : Scenes::FindAll<ItemPickup>()) {
        const auto* thing = pickup->Owner().Get<FallsFlat>();
        const std::string name = thing ? pickup->Item()->Name() : "";
        if (!thing || name == "Axe" || name == "Spear" || name == "Bow") continue;  // they stick or lean
        const float thinnest = std::min({thing->size.x, thing->size.y, thing->size.z});
        const auto& look = *pickup->Owner().GetInChildren<Engine::MeshRenderer>();
        EXPECT_LT(look.WorldBounds().Size().y, 1.6f * thinnest) << name;
    }
}

TEST_F(PackTest, CarriesWhatLiesAround) {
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
    Play(0.5f);
    TakePicture("pack-making");
    EXPECT_EQ(Count("Bandage"), 0) << "it takes its time";
    Play(1.5f);
    EXPECT_EQ(Count("Bandage"), 1);
    EXPECT_EQ(Count("Cloth"), 3);
    Press("close pack");
    EXPECT_FALSE(Me().GetModule<Trekmont::IInventoryInspectManager>()->InventoryOpen());
}

TEST_F(PackTest, WhatIsBeingMadeGetsFinishedBehindTheOtherPage) {
    const Engine::Wording broken{"General1", "Not made"};
    const auto turnTo = [this](const char* page) {
        EXPECT_TRUE(Engine::Pointing::Click(*Scenes::FindObject("pages")->Find(page))) << page;
        Play(0.2f);
    };
    const auto begin = [&] {
        Trekmont::UISystem::MessageDisplayerUI::TakeAllBack();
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
    EXPECT_TRUE(IsTold(broken)) << "whoever leaves lays it down";
    Play(2);
    EXPECT_EQ(Count("Bandage"), 1);
    EXPECT_EQ(Count("Cloth"), 7);
    EXPECT_EQ(Count("Spear"), 1);
}

TEST_F(PackTest, EveryDawnStonesLieWhereHeTookSome) {
    const auto heaps = CountLying("Stone");
    for (auto* pickup : Scenes::FindAll<ItemPickup>()) {
        if (pickup->Owner().name == "Stone" && Count("Stone") < 10) pickup->OnInteract(Me());
    }
    Play(1);
    ASSERT_EQ(CountLying("Stone"), heaps - 2);
    Trekmont::WorldManagement::WorldEvents::ShopOpens();
    Play(1);
    EXPECT_EQ(CountLying("Stone"), heaps);
}

TEST_F(PackTest, AHeapLooksLikeSeveralWhileSeveralAreLeft) {
    auto& heap = *Scenes::FindObject("Stone");
    const auto seen = [&] { return heap.GetAllInChildren<Engine::MeshRenderer>().size(); };
    EXPECT_EQ(seen(), 3u);
    heap.Get<ItemPickup>()->Item()->SetCurrentStackSize(1);
    Frames(1);
    EXPECT_EQ(seen(), 1u) << "a full pack took the rest";
}

TEST_F(PackTest, WoodpileAndBerryBushesGiveWhatTheyShow) {
    const auto seen = [] { return Scenes::FindObject("woodpile")->Get<Engine::MeshRenderer>()->mesh->indices.size(); };
    const auto ofNine = seen();
    LookAt(*Scenes::FindObject("woodpile"), 0.3f);
    TakePicture("woodpile");
    Scenes::FindObject("woodpile")->Get<ItemPickup>()->Item()->SetCurrentStackSize(5);  // his pack was full
    SaveAndContinue();
    if (HasFatalFailure()) return;
    EXPECT_EQ(9 * seen(), 5 * ofNine);
    LookAt(*Scenes::FindObject("woodpile"), 0.1f);
    TakePicture("woodpile-taken-from");
    EXPECT_EQ(Scenes::FindFirst<Trekmont::UISystem::ItemPickupInteractionUI>()->m_StackText->Text(), "x5");
    Press("interact");
    Play(0.6f);
    EXPECT_EQ(Count("Log"), 5);

    bool ate = false;
    for (auto* bush : Scenes::FindAll<Trekmont::Consumable>()) {
        if (bush->Owner().name != "bush_1") continue;
        LookAt(bush->Owner(), 0.4f);
        if (!IsShown("interact")) continue;
        TakePicture("berry-bush");
        const float before = Me().GetModule<Trekmont::IHungerManager>()->Value();
        Press("interact");
        Play(0.2f);
        EXPECT_GT(Me().GetModule<Trekmont::IHungerManager>()->Value(), before);
        TakePicture("berry-bush-eaten");
        ate = true;
        break;
    }
    EXPECT_TRUE(ate);
    SaveAndContinue();
    EXPECT_FALSE(Scenes::FindObject("woodpile")) << "it is in his bag";
}

TEST_F(PackTest, TheKeyThatOpensAlsoCloses) {
    auto& bags = *Me().GetModule<Trekmont::IInventoryInspectManager>();
    for (const bool isOpen : {true, false, true, false}) {
        Engine::Input::FeedKey(Engine::KeyCode::I, true);
        Engine::Input::FeedKey(Engine::KeyCode::I, false);
        Play(0.5f);
        EXPECT_EQ(bags.InventoryOpen(), isOpen);
    }
    EventManager::computerScreenEnter();
    bags.TryInspect(Trekmont::InventoryInspectState::Default);
    EXPECT_FALSE(bags.InventoryOpen()) << "not before a computer";
    EventManager::computerScreenExit();
    Play(0.5f);
    bags.TryInspect(Trekmont::InventoryInspectState::Default);
    EXPECT_TRUE(bags.InventoryOpen());
}

TEST_F(PackTest, WhatHeHeldLiesWhereHeFell) {
    const auto& belt = *Me().Inventory()->GetContainerWithName("Belt");
    for (const char* tool : {"Axe", "Hammer"}) {
        belt[belt.GetItemCount("Axe")].SetItem(MakeItem(tool));
    }
    Play(2);
    const auto held = belt[1].Item();  // what came last
    Me().HealthManager()->ReceiveDamage(200);
    Play(1);
    EXPECT_EQ(Count("Hammer"), 0);
    EXPECT_EQ(Count("Axe"), 1) << "still on his belt";
    EXPECT_TRUE(
        std::ranges::any_of(Scenes::FindAll<ItemPickup>(), [&](auto* pickup) { return pickup->Item() == held; }));
    Play(6);
    TakePicture("dead");
    Press("respawn");
    Play(3);
    EXPECT_TRUE(Me().HealthManager()->IsAlive());
}

TEST_F(PackTest, TellsWhatAFireNeeds) {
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

TEST_F(PackTest, ALogBurnsForAsLongAsItSays) {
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

TEST_F(PackTest, SaysThatNothingMoreGoesIn) {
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

TEST_F(PackTest, CooksOnTheFire) {
    Give("Raw meat", 2);
    Give("Log", 2);
    (*Me().Inventory()->GetContainerWithName("Head"))[0].SetItem(MakeItem("Cap"));
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    const auto hangs = [&](const char* item) { return fire.Owner().GetInChildren<OnTheSpit>()->Owner().Find(item); };
    Use(fire.Owner(), 0.95f);  // what hangs on the spit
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
    EXPECT_TRUE(hangs("Roast meat")) << "it waits there for whoever comes";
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

TEST_F(PackTest, GoesThroughTheCabinDoor) {
    auto& door = *Scenes::FindFirst<Trekmont::Door>();
    const auto& leaf = door.Owner();
    const Vec3 before = leaf.PointToWorld({-0.45f, 0, 0}) - leaf.Position();
    const auto use = [&](float side) {
        const Vec3 from = leaf.PointToWorld({-0.45f, 0.05f, side * 1.3f});
        Me().characterMotor->Teleport(from);
        LookAlong(leaf.PointToWorld({-0.45f, 0, 0}) - from, 12);
        Play(0.6f);
        TakePicture("camp-door");
        Press("interact");
        Play(1.5f);
    };
    use(1);
    EXPECT_TRUE(door.IsOpen());
    TakePicture("camp-door-open");
    EXPECT_GT(glm::distance(before, leaf.PointToWorld({-0.45f, 0, 0}) - leaf.Position()), 0.4f);
}

TEST_F(PackTest, LosesNothingHoweverItIsDragged) {
    Give("Stone", 5);
    Give("Log", 7);
    Press("Pack");
    Play(0.5f);
    const auto& pack = *Me().Inventory()->GetContainerWithName("Backpack");
    const int stones = Count("Stone");
    Engine::Input::FeedKey(Engine::KeyCode::LeftControl, true);
    Drag(SlotOf("Log").Owner(), EmptySlotOf(pack).Owner());
    Engine::Input::FeedKey(Engine::KeyCode::LeftControl, false);
    EXPECT_EQ(pack[1].Item()->CurrentStackSize(), 4);
    EXPECT_EQ(pack[2].Item()->CurrentStackSize(), 3) << "halved";
    Drag(SlotOf("Stone").Owner(), SlotOf("Log").Owner());
    EXPECT_EQ(pack[0].Item()->Name(), "Log") << "they changed places";
    Drag(SlotOf("Stone").Owner(), *SlotOf("Stone").Owner().Parent()->Parent());
    Drag(SlotOf("Stone").Owner(), *Engine::Scenes::FindObject("seam"));
    EXPECT_EQ(Count("Stone"), stones) << "back where it was";
    const auto& belt = *Me().Inventory()->GetContainerWithName("Belt");
    belt[0].SetItem(MakeItem("Axe"));
    Drag(SlotOf("Axe").Owner(), SlotOf("Stone").Owner());
    EXPECT_EQ(belt.GetItemCount("Axe"), 1) << "stones don't belong on the belt";
    Press("close pack");
    Play(0.5f);
    EXPECT_EQ(Count("Log"), 7);
}

TEST_F(PackTest, WhatAFingerDragsIsSeenAboveIt) {
    Give("Log", 1);
    Press("Pack");
    Play(0.5f);
    const auto& dragged = *Scenes::FindObject("dragged")->Get<Engine::Rect>();
    constexpr int Mouse = 0, Finger = 1;
    for (const int pointer : {Finger, Mouse}) {
        const auto home = SlotOf("Log").Owner().Get<Engine::Rect>()->ScreenPosition();
        const auto away = home + Engine::Vec2(0, 200);
        for (const auto point : {home, away}) {
            Engine::Input::FeedPointer(pointer, point, true);
            Frames(2);
        }
        Play(1);
        TakePicture(pointer == Finger ? "pack-finger" : "pack-mouse");
        EXPECT_NEAR(away.y - dragged.ScreenPosition().y, pointer == Finger ? 90 : 0, 1);
        Engine::Input::FeedPointer(pointer, home, false);
        Frames(2);
    }
}

TEST_F(PackTest, WhatIsTooMuchForAStackInTheCrateStaysInTheCrate) {
    Give("Log", 18);
    const auto& pack = *Me().Inventory()->GetContainerWithName("Backpack");
    const auto& inside = *Crate().ItemContainer();
    ASSERT_EQ(inside.GetItemCount("Log"), 12);
    Use(Crate().Owner(), 0.4f);
    Engine::Input::FeedKey(Engine::KeyCode::LeftControl, true);
    Drag(SlotOf("Log", &pack).Owner(), SlotOf("Log", &inside).Owner());
    Engine::Input::FeedKey(Engine::KeyCode::LeftControl, false);
    EXPECT_EQ(inside.GetItemCount("Log"), 12 + 9) << "a stack is 20";
    EXPECT_EQ(pack.GetItemCount("Log"), 9);
}

TEST_F(PackTest, TellsAtTheMouseWhatLiesBelow) {
    Give("Log", 1);
    Give("Stone", 1);
    const auto& tip = *Scenes::FindFirst<Trekmont::UISystem::ItemInspectionUI>();
    const auto toldAt = [&](const Engine::SceneObject& place, bool isPressed) {
        Engine::Input::FeedPointer(0, place.Get<Engine::Rect>()->ScreenPosition(), isPressed);
        Play(0.3f);
        return tip.m_CanvasGroup->alpha == 0 ? "" : tip.m_Texts->m_NameText->Text();
    };
    Press("Pack");
    Play(0.5f);
    EXPECT_EQ(toldAt(SlotOf("Stone").Owner(), false), "Stone");
    EXPECT_EQ(toldAt(SlotOf("Log").Owner(), false), "Log");
    EXPECT_EQ(toldAt(SlotOf("Log").Owner(), true), "") << "it would lie over what is dragged";
    EXPECT_EQ(toldAt(*Scenes::FindObject("close pack"), false), "");

    (*Me().Inventory()->GetContainerWithName("Backpack"))[4].SetItem(MakeItem("Rope"));
    (*Me().Inventory()->GetContainerWithName("Belt"))[5].SetItem(MakeItem("Axe"));
    const auto card = Scenes::FindFirst<Trekmont::UISystem::ItemInspectorUI>()->Owner().Get<Engine::Rect>()->Laid();
    for (const char* item : {"Rope", "Axe"}) {
        EXPECT_EQ(toldAt(SlotOf(item).Owner(), false), item);
        TakePicture(std::string("pack-tip-") + item);
        const auto told = tip.m_CanvasGroup->Owner().Get<Engine::Rect>()->Laid();
        EXPECT_LE(told.max.x, card.min.x) << "it hides what is told about the chosen thing";
        EXPECT_FALSE(told.Contains(SlotOf(item).Owner().Get<Engine::Rect>()->Laid().Centre())) << item;
    }
}

TEST_F(PackTest, WhatIsToldAtTheMouseGoesWithItsSlot) {
    Give("Air rifle", 1);
    Give("Scope", 1);
    auto& bags = *Me().GetModule<Trekmont::IInventoryInspectManager>();
    const auto& tip = *Scenes::FindFirst<Trekmont::UISystem::ItemInspectionUI>();
    Tap(Engine::KeyCode::I);
    Play(0.5f);
    Engine::Pointing::Click(SlotOf("Air rifle").Owner());
    const auto& places = Scenes::FindFirst<Trekmont::UISystem::ItemAttachmentsUI>()->m_AttachmentSlots;
    const auto pointAt = [&](int place) {
        const auto middle = places[place].SlotUI->Owner().Get<Engine::Rect>()->ScreenPosition();
        for (const float aside : {2.0f, 0.0f}) {
            Engine::Input::FeedPointer(0, middle + Engine::Vec2(aside), false);
            Play(0.3f);
        }
        EXPECT_EQ(tip.m_CanvasGroup->alpha, 1);
    };
    for (const auto& [place, fitting] : {std::pair{0, "Scope"}, {1, "Magazine"}}) {
        pointAt(place);
        TakePicture(std::string("pack-place-") + fitting);
        const Engine::Wording wanted("General1", "Fits here", {Engine::Wording("General1", fitting)});
        EXPECT_EQ(tip.m_Hint->Text(), wanted.Read());
    }
    Drag(SlotOf("Scope").Owner(), places[0].SlotUI->Owner());
    pointAt(0);
    TakePicture("pack-place-taken");
    EXPECT_FALSE(tip.m_Hint->IsActiveAndEnabled());

    // The window puts the mouse in the middle when it gives it back.
    bags.onInspectStarted.Add(&Me(), [](auto) {
        Me().AfterReal(0, [] { Engine::Input::FeedPointer(0, {640, 359}, false); });
    });
    for (int i = 0; i < 8; ++i) {  // a mouse that rests is looked after in one frame of eight
        pointAt(0);
        Frames(i);
        for (const auto key : {Engine::KeyCode::Escape, Engine::KeyCode::I}) {
            Engine::Input::FeedKey(key, true);
            Play(0.1f, 0.1f);
            Engine::Input::FeedKey(key, false);
            Play(0.1f, 0.1f);
        }
        Play(0.4f, 0.1f);
        EXPECT_TRUE(bags.InventoryOpen());
        EXPECT_EQ(tip.m_CanvasGroup->alpha, 0) << "opened again " << i;
    }
    pointAt(0);
    Press("Make");  // with a finger
    Play(0.5f);
    EXPECT_EQ(tip.m_CanvasGroup->alpha, 0);
}

TEST_F(PackTest, UsesNothingUpInVain) {
    auto& hunger = *Me().GetModule<Trekmont::IHungerManager>();
    auto& thirst = *Me().GetModule<Trekmont::IThirstManager>();
    hunger.SetValue(hunger.MaxValue());
    thirst.SetValue(thirst.MaxValue());
    Give("Log", 1);
    Press("Pack");
    const auto& actions = *Scenes::FindFirst<Trekmont::UISystem::ItemActionsUI>();
    EXPECT_FALSE(actions.m_NotNeeded->IsActive()) << "not even in the first frame";
    Play(0.5f);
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
    hunger.SetValue(50);
    thirst.SetValue(50);
    for (const auto& [item, button] : uses) EXPECT_EQ(use(item, button), 1) << item;
}

TEST_F(PackTest, RemembersWhatWasChosen) {
    Give("Log", 1);
    Give("Stone", 1);
    const auto& selector = *Scenes::FindFirst<Trekmont::UISystem::ItemSelectorUI>();
    const auto chosen = [&] { return selector.SelectedSlot()->ShownItem()->Name(); };
    Press("Pack");
    Play(0.5f);
    EXPECT_EQ(chosen(), "Log") << "the first thing";
    EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Stone").Owner()));
    Frames(2);
    for (const char* key : {"close pack", "Pack"}) {
        Press(key);
        Play(0.5f);
    }
    EXPECT_EQ(chosen(), "Stone");
}

TEST_F(PackTest, AtTheWorkbenchHeSeesHimselfBesideHisThings) {
    Me().characterMotor->Teleport({2.3f, 0.1f, 5.7f});
    const auto& you = *Scenes::FindObject("panel You")->Get<Trekmont::UISystem::PanelUI>();
    Use(Scenes::FindFirst<Trekmont::CraftStation>()->Owner(), 0.8f);
    EXPECT_TRUE(you.IsVisible());
    TakePicture("pack-workbench");
    Press("close pack");
    Play(0.5f);
    EXPECT_FALSE(you.IsVisible());
}

TEST_F(PackTest, AStationThatMakesMoreThanThereAreTabsForStillOpens) {
    Scenes::FindFirst<Trekmont::UISystem::CraftingUI>()->SetAvailableCraftingLevels({1, 7});
    EXPECT_TRUE(Scenes::FindObject("Smithy")->ActiveSelf());
}

TEST_F(PackTest, MendsAWornAxeForAShareOfItsMaterials) {
    const auto axe = MakeItem("Axe");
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
    Play(1.2f);
    EXPECT_EQ(wear.Float(), 40);
    Use(Scenes::FindFirst<Trekmont::RepairStation>()->Owner(), 0.6f);
    Press("Repair");
    Play(0.8f);
    EXPECT_EQ(Count("Log") + Count("Stone"), 7) << "it takes a while";
    TakePicture("pack-repairing");
    Play(0.4f);
    EXPECT_EQ(wear.Float(), 100);
    EXPECT_EQ(Count("Log"), 1);
    EXPECT_EQ(Count("Stone"), 2);
    EXPECT_FALSE(IsShown("Repair"));
}

TEST_F(PackTest, NobodyPaysForWearThatCannotBeSeen) {
    const auto bow = MakeItem("Bow");
    Give("Plank", 3);
    Give("Rope", 3);
    auto& bench = *Scenes::FindFirst<Trekmont::RepairStation>();
    Use(bench.Owner(), 0.6f);
    for (const auto& [left, isWorn] : {std::pair{97.5f, false}, {90.0f, true}}) {
        bow->GetProperty("Durability")->SetFloat(left);
        (*bench.ItemContainer())[0].SetItem(nullptr);
        (*bench.ItemContainer())[0].SetItem(bow);
        Frames(2);
        TakePicture(isWorn ? "pack-worn" : "pack-hardly-worn");
        EXPECT_EQ(IsShown("Repair"), isWorn) << left;
    }
}

TEST_F(PackTest, SellsWhatIsLaidOut) {
    Give("Log", 7);
    Give("Axe", 1);
    Give("Coat", 1);
    const auto& profile = *Trekmont::IPlayerProfile::Current;
    const double money = profile.Money();
    const auto& table = *Scenes::FindFirst<Trekmont::SellStation>();
    Use(table.Owner(), 0.7f);
    TapTwice(SlotOf("Log").Owner());
    Drag(SlotOf("Coat").Owner(), EmptySlotOf(*table.ItemContainer()).Owner());
    Play(0.2f);
    TakePicture("pack-sell");
    Press("Sell");
    EXPECT_EQ(profile.Money(), money + 7 * 3 + 45);
    EXPECT_EQ(Count("Log") + Count("Coat"), 0);
    Press("Sell");
    EXPECT_EQ(profile.Money(), money + 7 * 3 + 45) << "nothing is left to sell";

    const auto rifle = MakeItem("Air rifle");
    rifle->GetProperty("Sight")->SetItemId(Trekmont::ItemDatabase::GetItemByName("Scope")->m_Id);
    Me().Inventory()->AddItem(rifle, Items::Storage);
    TapTwice(SlotOf("Air rifle").Owner());
    Press("Sell");
    EXPECT_EQ(profile.Money(), money + 7 * 3 + 45 + 120 + 40) << "with its scope";
    TapTwice(SlotOf("Axe").Owner());
    EXPECT_EQ(Count("Axe"), 0);
    Press("close pack");
    EXPECT_EQ(Count("Axe"), 1) << "it wasn't sold";
}

/// With everything that goes onto it and into it.
std::shared_ptr<Trekmont::InventorySystem::Item> MakeFullRifle() {
    const auto idOf = [](const char* part) { return Trekmont::ItemDatabase::GetItemByName(part)->m_Id; };
    auto rifle =
        std::make_shared<Trekmont::InventorySystem::Item>(*Trekmont::ItemDatabase::GetItemByName("Air rifle"), 1);
    rifle->GetProperty("Sight")->SetItemId(idOf("Scope"));
    rifle->GetProperty("Magazine")->SetItemId(idOf("Magazine"));
    rifle->GetProperty("ammo")->SetInteger(16);
    return rifle;
}
constexpr int PriceOfFullRifle = 120 + 40 + 15 + 16;

TEST_F(PackTest, PaysWhatItShowsForAllThatIsInAWeapon) {
    const auto bow = MakeItem("Bow");
    bow->GetProperty("ammo")->SetInteger(1);
    const auto& profile = *Trekmont::IPlayerProfile::Current;
    const auto offer = [] { return Scenes::FindObject("sum")->Get<Engine::Label>()->Text(); };
    Use(Scenes::FindFirst<Trekmont::SellStation>()->Owner(), 0.7f);
    const auto lay = [&](const std::shared_ptr<Trekmont::InventorySystem::Item>& weapon) {
        Me().Inventory()->AddItem(weapon, Items::Storage);
        TapTwice(SlotOf(weapon->Name()).Owner());
    };
    const auto sell = [&](int price) {
        const double money = profile.Money();
        EXPECT_EQ(offer(), "$" + std::to_string(price));
        Press("Sell");
        EXPECT_EQ(profile.Money(), money + price);
    };
    lay(bow);
    sell(32 + 3);
    lay(MakeItem("Cork gun"));  // nobody else can use its cork
    sell(18);
    lay(MakeFullRifle());
    EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Air rifle").Owner()));
    Play(0.3f);
    TakePicture("pack-sell-rifle");
    EXPECT_EQ(offer(), "$" + std::to_string(PriceOfFullRifle));
    TapTwice(SlotOf("Scope").Owner());
    EXPECT_EQ(Count("Scope"), 1) << "he keeps it after all";
    sell(PriceOfFullRifle - 40);
}

TEST_F(PackTest, ARifleKeepsWhatIsInItWhereverItLies) {
    const auto worth = [] {  // of the one that he has with him
        for (const auto& bag : Me().Inventory()->Containers()) {
            for (const auto& slot : bag->Slots()) {
                if (slot->HasItem() && slot->Item()->Name() == "Air rifle") return slot->Item()->SellPrice();
            }
        }
        return 0;
    };
    const auto putIntoAndSave = [&](const Engine::SceneObject& place) {
        Use(place, 0.6f);
        TapTwice(SlotOf("Air rifle").Owner());
        EXPECT_EQ(worth(), 0);
        SaveAtOnceAndContinue();
    };
    Give("Pellets", 30);
    Me().Inventory()->AddItem(MakeFullRifle(), Items::Holster);
    Play(2);
    Me().HealthManager()->ReceiveDamage(200);
    Play(7);
    Press("respawn");
    Play(3);
    EXPECT_EQ(worth(), 0) << "it fell out of his hands";
    for (auto* pickup : Scenes::FindAll<ItemPickup>()) {
        if (pickup->Item() && pickup->Item()->SellPrice() == PriceOfFullRifle) pickup->OnInteract(Me());
    }
    Play(2);
    EXPECT_EQ(worth(), PriceOfFullRifle);

    putIntoAndSave(Crate().Owner());
    Use(Crate().Owner(), 0.6f);
    TapTwice(SlotOf("Air rifle").Owner());
    EXPECT_EQ(worth(), PriceOfFullRifle);
    Press("close pack");
    Play(0.5f);

    putIntoAndSave(Scenes::FindFirst<Trekmont::SellStation>()->Owner());
    Use(Scenes::FindFirst<Trekmont::SellStation>()->Owner(), 0.6f);
    Press("close pack");
    EXPECT_EQ(worth(), PriceOfFullRifle) << "it wasn't sold";
    EXPECT_EQ(Count("Pellets"), 30);
}

TEST_F(PackTest, AttachesAScopeToTheRifle) {
    Give("Air rifle", 1);
    Give("Scope", 1);
    Give("Stone", 2);
    const auto scopes = 1 + CountLying("Scope");
    Press("Pack");
    Play(0.5f);
    const auto rifle = SlotOf("Air rifle").ShownItem();
    const auto attached = [&] { return Trekmont::ItemDatabase::GetItemById(rifle->GetProperty("Sight")->ItemId()); };
    auto& sight = *Scenes::FindFirst<Trekmont::UISystem::ItemAttachmentsUI>()->m_AttachmentSlots[0].SlotUI;
    Drag(SlotOf("Stone").Owner(), sight.Owner());
    EXPECT_EQ(Count("Stone"), 2) << "a stone is no sight";
    Drag(SlotOf("Scope").Owner(), sight.Owner());
    EXPECT_EQ(attached()->m_Name, "Scope");
    EXPECT_EQ(Count("Scope"), 0);
    TakePicture("pack-rifle");
    TapTwice(sight.Owner());
    EXPECT_EQ(attached()->m_Name, "Empty");
    EXPECT_EQ(Count("Scope"), 1);

    Drag(SlotOf("Scope").Owner(), SlotOf("Air rifle").Owner());
    EXPECT_EQ(attached()->m_Name, "Scope") << "let go over the rifle itself";
    EXPECT_EQ(Count("Scope"), 0);
    Engine::Input::FeedPointer(0, sight.Owner().Get<Engine::Rect>()->ScreenPosition(), true);
    Frames(2);
    Engine::Input::FeedPointer(0, SlotOf("Stone").Owner().Get<Engine::Rect>()->ScreenPosition(), true);
    Frames(2);
    Press("Drop");  // with another finger
    Engine::Input::FeedPointer(0, Engine::Vec2(2), false);
    Play(0.5f);
    Press("close pack");
    EXPECT_EQ(Count("Air rifle"), 0);
    EXPECT_EQ(Count("Scope") + CountLying("Scope"), scopes) << "it was in the fingers, and is still somewhere";
}

TEST_F(PackTest, ABowTakenApartGivesItsArrowBack) {
    Give("Bow", 1);
    Press("Pack");
    Play(0.5f);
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

TEST_F(PackTest, OnlyWhatStillGivesSomethingIsTakenApart) {
    Give("Axe", 1);
    Give("Rope", 1);
    Press("Pack");
    Play(0.5f);
    for (const float left : {1.0f, 0.0f}) {
        SlotOf("Axe").ShownItem()->GetProperty("Durability")->SetFloat(left);
        for (const char* item : {"Rope", "Axe"}) {
            EXPECT_TRUE(Engine::Pointing::Click(SlotOf(item).Owner()));
            Play(0.2f);
        }
        EXPECT_EQ(IsShown("Dismantle"), left > 0);
    }
}

TEST_F(PackTest, ShowsWearOfWhatWears) {
    using Trekmont::InventorySystem::Item;
    const auto axe = MakeItem("Axe"), rifle = MakeItem("Air rifle");
    const auto oldRifle = std::make_shared<Item>(rifle->Info(), 1, axe->Properties());
    const auto& view = EmptySlotOf(*Me().Inventory()->GetContainerWithName("Backpack"));
    for (const auto& [item, wears] : {std::pair{axe, true}, {rifle, false}, {oldRifle, false}}) {
        view.Slot()->SetItem(item);
        EXPECT_EQ(view.m_DurabilityBar.m_Background->ActiveSelf(), wears) << item->Name();
    }
}

TEST_F(PackTest, DragsHalfAHeap) {
    const auto& pack = *Me().Inventory()->GetContainerWithName("Backpack");
    Press("Pack");
    Play(0.5f);
    for (const auto key : {Engine::KeyCode::LeftControl, Engine::KeyCode::RightControl, Engine::KeyCode::None}) {
        const auto& heap = EmptySlotOf(pack);
        heap.Slot()->SetItem(MakeItem("Log", 7));
        const auto& free = EmptySlotOf(pack);
        Engine::Input::FeedKey(key, true);
        Drag(heap.Owner(), free.Owner());
        Engine::Input::FeedKey(key, false);
        const bool halves = key != Engine::KeyCode::None;
        EXPECT_EQ(free.ShownItem()->CurrentStackSize(), halves ? 3 : 7);
        EXPECT_EQ(heap.Slot()->HasItem(), halves);
    }
}

TEST_F(PackTest, WhatIsDraggedAwayIsNotTakenApart) {
    Give("Bow", 1);
    Give("Spear", 1);
    Press("Pack");
    Play(0.5f);
    EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Bow").Owner()));
    Play(0.2f);
    Press("Dismantle");
    Play(0.2f);
    Drag(SlotOf("Spear").Owner(), SlotOf("Bow").Owner());  // they change places
    Play(3);
    EXPECT_EQ(Count("Bow"), 1);
    EXPECT_EQ(Count("Spear"), 1);
}

TEST_F(PackTest, ChoosesAToolFromTheWheel) {
    const auto& belt = *Me().Inventory()->GetContainerWithName("Belt");
    for (const char* tool : {"Axe", "Hammer", "Air rifle"}) {
        belt[belt.GetItemCount("Axe") + belt.GetItemCount("Hammer")].SetItem(MakeItem(tool));
    }
    Play(2);
    const auto& hands = *Me().GetModule<Trekmont::IWieldableSelectionHandler>();
    const auto& wheel = *Scenes::FindFirst<Trekmont::UISystem::ItemWheelUI>();
    const Engine::Vec2 middle = wheel.Owner().Get<Engine::Rect>()->ScreenPosition();
    const Engine::Vec2 up = middle + Engine::Vec2(0, -200), upLeft = middle + Engine::Vec2(-170, -100);

    Engine::Input::FeedKey(Engine::KeyCode::Tab, true);
    Play(0.5f);
    Engine::Input::FeedPointer(0, upLeft, false);
    Play(0.3f);
    TakePicture("wheel");
    Engine::Input::FeedKey(Engine::KeyCode::Tab, false);
    Play(0.2f);
    EXPECT_FALSE(wheel.IsVisible()) << "let go";
    EXPECT_EQ(hands.SelectedIndex(), 1);

    Press("Tools");
    Play(0.5f);
    EXPECT_TRUE(wheel.IsVisible()) << "only tapped";
    Engine::Input::FeedPointer(0, up, true);
    Play(0.2f);
    Engine::Input::FeedPointer(0, up, false);
    Play(0.2f);
    EXPECT_FALSE(wheel.IsVisible());
    EXPECT_EQ(hands.SelectedIndex(), 0);
}

/// Over the pack it takes what is dragged, and is gone again.
TEST_F(PackTest, HangsAToolOntoTheWheel) {
    Give("Knife", 1);
    Press("Pack");
    Play(0.5f);
    const auto& wheel = *Scenes::FindFirst<Trekmont::UISystem::ItemWheelUI>();
    const auto from = SlotOf("Knife").Owner().Get<Engine::Rect>()->ScreenPosition();
    Engine::Input::FeedPointer(0, from, true);
    Frames(2);
    Engine::Input::FeedPointer(0, from + Engine::Vec2(40, 0), true);
    Frames(4);
    TakePicture("wheel-drag");
    const auto to = wheel.m_WheelSlots[3]->Owner().Get<Engine::Rect>()->ScreenPosition();
    Engine::Input::FeedPointer(0, to, true);
    Frames(2);
    Engine::Input::FeedPointer(0, to, false);
    Frames(3);
    EXPECT_EQ((*Me().Inventory()->GetContainerWithName("Belt"))[3].Item()->Name(), "Knife");
    Press("close pack");
}

TEST_F(PackTest, AFriendBuysWithoutTheTable) {
    Give("Log", 2);
    EventManager::OpenSellStationUI_Action();
    Play(0.5f);
    TapTwice(SlotOf("Log").Owner());
    Press("Sell");
    EXPECT_EQ(Count("Log"), 0);
}

TEST_F(PackTest, OtherHintsHoldWhileOneLooksIntoThePack) {
    const auto isThere = [](const char* hint) { return Scenes::FindObject(hint)->ActiveSelf(); };
    EXPECT_TRUE(isThere("Jump") && !isThere("hints"));
    Press("Pack");
    Play(0.5f);
    EXPECT_TRUE(!isThere("Jump") && isThere("hints"));
    Press("close pack");
    Play(0.5f);
    EXPECT_TRUE(isThere("Jump") && !isThere("hints"));
}

TEST_F(PackTest, OneTorchWasLeftForTheWholeGame) {
    EXPECT_EQ(CountLying("Torch"), 1);
    SaveAtOnceAndContinue();
    EXPECT_EQ(CountLying("Torch"), 1) << "where it was";
    for (auto* pickup : Scenes::FindAll<ItemPickup>()) {
        if (pickup->Item() && pickup->Item()->Name() == "Torch") pickup->OnInteract(Me());
    }
    Play(0.5f);
    SaveAtOnceAndContinue();
    EXPECT_EQ(CountLying("Torch"), 0);
    EXPECT_EQ(Count("Torch"), 1);
}

TEST_F(PackTest, SpringShoesWorkForAsLongAsTheyAreWorn) {
    const auto jumps = [] { return Me().Owner().Get<Trekmont::MovementSystem::CharacterJumpState>()->MaxJumpsCount(); };
    Use(*Scenes::FindObject("Pickup Spring shoes"));
    EXPECT_EQ(jumps(), 2);
    EXPECT_TRUE(IsTold({"General1", "Springs on"}));
    SaveAndContinue();
    EXPECT_EQ(jumps(), 2);
    EXPECT_FALSE(Scenes::FindObject("Pickup Spring shoes")) << "he has them on";
    const auto& advice = *Scenes::FindObject("Hint shoes")->GetInChildren<Trekmont::UISystem::TutorialMessage>();
    EXPECT_TRUE(advice.m_IsHeeded());
    Tap(Engine::KeyCode::I);
    Play(0.5f);
    TakePicture("pack-spring-shoes");
    TapTwice(SlotOf("Spring shoes").Owner());
    EXPECT_EQ(jumps(), 1);
    EXPECT_FALSE(advice.m_IsHeeded());
}

TEST_F(PackTest, AScopeStaysOnTheRifleThatIsDropped) {
    const auto rifle = MakeItem("Air rifle", 1);
    const int scope = Trekmont::ItemDatabase::GetItemByName("Scope")->m_Id;
    const auto hasScope = [&] {
        for (const auto* lying : Engine::Scenes::FindAll<Trekmont::ItemPickupWithAttachments>()) {
            const auto* sight = lying->Item()->GetProperty("Sight");
            if (sight->ItemId() != scope) continue;
            return std::ranges::any_of(lying->m_Configurations, [&](const auto& part) {
                return part.m_Item == scope && part.m_Object->IsActive();
            });
        }
        return false;
    };
    Me().Inventory()->AddItem(rifle, Trekmont::InventorySystem::ItemContainerFlags::Holster);
    Play(1);
    rifle->GetProperty("Sight")->SetItemId(scope);
    Press("Aim");
    Play(1);
    Press("Drop");
    Play(1.5f);
    EXPECT_TRUE(hasScope());
    SaveAndContinue();
    EXPECT_TRUE(hasScope());
}

}  // namespace
}  // namespace Velmora
