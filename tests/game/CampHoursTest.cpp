/*
 * Plays days in the camp by pressing buttons and letting simulated time pass, then reads the
 * outcome from the player's modules and the scene. The central measure is a tally of items by
 * name, wherever they are: taken before and after a deed, it shows whether something got lost or
 * doubled. The helpers sleep, use a station, shoot or try the shed, and let time pass while doing
 * so, so their order within a test counts. Several tests save and continue in the middle; what
 * they check afterwards is looked up again in the scene that was loaded.
 */
#include <map>

#include "content/camp/CampPlan.h"
#include "content/camp/OnceADay.h"
#include "engine/core/Random.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Widgets.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Building/Placeables/DayNightDoor.h"
#include "framework/Building/Placeables/SecondDoorInteract.h"
#include "framework/Building/Placeables/SleepingBag.h"
#include "framework/Building/Placeables/StandingTorch.h"
#include "framework/Inventory/IExternalContainer.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/Vitals/Consumable.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldableDropHandler.h"
#include "framework/Wieldables/IWieldablesController.h"
#include "framework/World/WorldManager.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

using Engine::Random;
using Engine::Scenes;
using Engine::Vec3;
using Trekmont::ItemPickup;
using Trekmont::LevelManager;
using Trekmont::WorldManagement::WorldManager;

// The plan is flat, so its y becomes the world's z. The height of 0.1 lets the player settle onto
// the ground from just above it.
constexpr Vec3 Mushrooms{CampPlan::Mushrooms.x, 0.1f, CampPlan::Mushrooms.y};

/// Whole days in the camp, including nights, saved games and accidents.
class CampHoursTest : public PackPlayTest {
protected:
    using Items = std::map<std::string, int>;

    /// Wherever they are, including parts attached to tools, and ammunition.
    static Items AllItems() {
        // Two tallies are equal only if both names and numbers agree, so an entry of 0 would
        // differ from a missing one. Nothing below may add an empty entry.
        Items all;
        // Works for slots and pickups alike; an empty slot or a pickup without an item adds
        // nothing.
        const auto count = [&all](const auto& item) {
            if (!item) return;
            const bool isRoast = item->Name() == "Roast meat";  // the fire may have roasted it meanwhile
            // Raw and roast meat share one entry, so 2 raw and 1 roast give 3 before and after the
            // fire has done its work.
            all[isRoast ? "Raw meat" : item->Name()] += item->CurrentStackSize();
            for (const char* part : {"Sight", "Magazine"}) {
                // An attached part is no item of its own but an id in a property of the tool, so
                // its name has to come from the database. Without this step, fitting a sight would
                // look like losing it.
                const auto* place = item->GetProperty(part);
                const auto* attached = place ? Trekmont::ItemDatabase::GetItemById(place->ItemId()) : nullptr;
                if (attached && attached->m_Name != "Empty") ++all[attached->m_Name];
            }
            const auto* rounds = item->GetProperty("ammo");
            if (item->Name() == "Cork gun") return;  // its cork is on a string
            // Loaded rounds have left the pack and are just a number in the weapon. With 30
            // pellets of which 5 are loaded, 25 come from the pack and 5 from here. An unloaded
            // weapon is passed over, so that no entry of 0 arises.
            if (rounds && rounds->Integer() > 0) all[item->Name() == "Bow" ? "Arrow" : "Pellets"] += rounds->Integer();
        };
        // Some containers may be null, for instance that of a station which has none at the
        // moment; they are skipped.
        const auto look = [&](const auto& container) {
            if (!container) return;
            for (const auto& slot : container->Slots()) count(slot->Item());
        };
        // Three separate places are added up: what the player carries, what the stations hold and
        // what lies or flies about as a pickup. Moving an item from one to another leaves the sum
        // unchanged.
        for (const auto& container : Me().Inventory()->Containers()) look(container);
        for (const auto* station : Scenes::FindAll<Trekmont::IExternalContainer>()) look(station->ItemContainer());
        for (const auto* pickup : Scenes::FindAll<ItemPickup>()) count(pickup->Item());
        return all;
    }
    void SleepUntilMorning() {
        // Asks for the module again on each call, so the condition reads the current state while
        // time passes.
        const auto sleeps = [] { return Me().GetModule<Trekmont::ISleepHandler>()->SleepActive(); };
        // Up to five tries of at most 5 seconds each; the loop ends as soon as he sleeps.
        for (int turn = 0; turn < 5 && !sleeps(); ++turn) {  // things dropped in front of the bag are picked up first
            Use(Scenes::FindFirst<Trekmont::SleepingBag>()->Owner(), 0.1f);
            PlayUntil(sleeps, 5);
        }
        // A failure here leaves this helper but not the test that called it.
        ASSERT_TRUE(sleeps());
    }
    // Null while no station is open, which callers use as a yes or no. The return type is deduced,
    // so this must stand before its first use in the class.
    static const auto* OpenStation() {
        return Me().GetModule<Trekmont::IInventoryInspectManager>()->ExternalContainer();
    }
    /// Moves something between the pack or belt and a station in the camp: crate, fire, bench or table.
    void UseStation() {
        const auto stations = Scenes::FindAll<Trekmont::IExternalContainer>();
        // The upper bound is exclusive, as an index needs. The camp must have at least one
        // station, or there is nothing to pick from.
        const auto* station = stations[Random::Range(0, static_cast<int>(stations.size()))];
        // The search yields interfaces, which don't lead to the scene object; the cast crosses
        // over to the component that does. It throws if a station isn't a component.
        Use(dynamic_cast<const Engine::Component&>(*station).Owner(), 0.3f);
        if (!OpenStation()) return;  // something was in the way
        auto slots = Scenes::FindAll<Trekmont::UISystem::ItemSlotUI>();
        // Leaves the slots that can give something away: they belong to a container, show an item
        // and aren't on a page that is faded out. A tap on a hidden slot would do nothing a player
        // could do.
        std::erase_if(slots, [](auto* slot) {
            const auto* page = slot->Owner().template GetInParents<Engine::CanvasGroup>();
            return !slot->Container() || !slot->ShownItem() ||
                   (page && page->alpha == 0);  // his clothes are hidden meanwhile
        });
        // With no slot left nothing is tapped, and the station stays open for the caller to deal
        // with.
        if (!slots.empty()) TapTwice(slots[Random::Range(0, static_cast<int>(slots.size()))]->Owner());
        Play(0.3f);
    }
    /// Loads and shoots the held weapon; returns the number of pellets lost for good.
    int Shoot() {
        // Relies on the number keys following one another: 0 to 2 is added to the first, so one of
        // the keys 1 to 3 is tapped. That may also put the weapon away or find an empty place.
        Tap(static_cast<Engine::KeyCode>(static_cast<int>(Engine::KeyCode::Alpha1) + Random::Range(0, 3)));
        Play(1);
        // Without a weapon that can be loaded nothing is spent.
        if (!IsShown("Reload")) return 0;
        Press("Reload");
        // A random wait up to 3 seconds hits different stages of loading, so that the save below
        // also falls into the middle of it.
        Play(Random::Range(0.0f, 3.0f));
        // In about half of the cases the game is saved instead of shooting. No round has been
        // fired then, hence 0.
        if (Random::Range(0, 2)) {
            SaveAtOnceAndContinue();
            return 0;
        }
        // Loading has to be finished before the ammunition is read.
        Play(3);
        const auto item = Me().GetModule<Trekmont::IWieldablesController>()->ActiveWieldable()->AttachedItem();
        // Read before the shot, which uses up the round and would make a loaded weapon look empty.
        const bool isRifle = item->Name() == "Air rifle", isLoaded = item->GetProperty("ammo")->Integer() > 0;
        // The rifle needs just a short press; the others are held for 1.2 seconds and act on
        // release.
        Hold("Use", isRifle ? 0.1f : 1.2f);
        Play(3);
        // Yields 1 for a loaded rifle and 0 otherwise. An arrow that was shot still counts as
        // existing, so it must not be reported as lost.
        return isLoaded && isRifle;
    }
    /// Whether the shed's door stands open after he has tried it.
    bool OpensShed() {
        const auto& door = *Scenes::FindFirst<Trekmont::DayNightDoor>();
        // Both points are given in the door's own space, 0.45 along the leaf and 1.3 in front of
        // it. An open leaf would carry them along, so this place is right for a shut door.
        const Vec3 from = door.Owner().PointToWorld({-0.45f, 0.05f, 1.3f});
        Me().characterMotor->Teleport(from);
        LookAlong(door.Owner().PointToWorld({-0.45f, 0, 0}) - from, 8);
        Play(0.6f);
        Press("interact");
        Play(1.5f);
        return door.IsOpen();
    }
};

TEST_F(CampHoursTest, SleepsThroughTheNight) {
    const auto& health = *Me().HealthManager();
    // Health at half and energy at 20 leave room for the night to show its effect; with full
    // values the checks for more than 90 and 60 would prove nothing.
    Me().HealthManager()->ReceiveDamage(50);
    // Gives him something to hold, so that the last check can tell whether it returns to his hands
    // after sleep.
    Me().Inventory()->AddItem(
        std::make_shared<Trekmont::InventorySystem::Item>(*Trekmont::ItemDatabase::GetItemByName("Axe"), 1),
        Trekmont::InventorySystem::ItemContainerFlags::Holster);
    const Vec3 place = Me().Owner().Position();
    auto& energy = *Me().GetModule<Trekmont::IEnergyManager>();
    energy.SetEnergy(20);
    SleepUntilMorning();
    TakePicture("camp-lying");
    Play(3);
    TakePicture("camp-asleep");
    const Vec3 asleep = Me().Owner().Position();
    // A sleeper must not move by even a fraction, hence the exact comparison of positions.
    Hold(Engine::KeyCode::W, 0.5f);
    EXPECT_EQ(Me().Owner().Position(), asleep);
    ASSERT_TRUE(PlayUntil([] { return !Me().GetModule<Trekmont::ISleepHandler>()->SleepActive(); }, 10));
    EXPECT_EQ(WorldManager::Instance->GetGameTime().GetTimeToString(true, true, false), "07:00");
    EXPECT_EQ(WorldManager::Instance->TotalDays(), 1);
    EXPECT_GT(health.Health(), 90);
    EXPECT_GT(energy.Energy(), 60) << "rested";
    Play(4);
    // 1.65 is the height of the eyes when standing. It is measured from where he stood before
    // lying down, so it also shows that he is back on the ground.
    EXPECT_NEAR(Me().ViewTransform()->Position().y, place.y + 1.65f, 0.1f) << "up again";
    // Waking up starts a save; it has to be complete before its existence is asked for.
    FinishSaving();
    EXPECT_TRUE(Trekmont::SaveLoadManager::HasSave());
    const Vec3 bed = Me().Owner().Position();
    // The same key that did nothing during sleep must move him now.
    Hold(Engine::KeyCode::W, 0.5f);
    EXPECT_GT(glm::distance(Me().Owner().Position(), bed), 0.5f);
    EXPECT_TRUE(Me().GetModule<Trekmont::IWieldablesController>()->ActiveWieldable()) << "the axe is at hand again";
    Me().lookHandler->SetLook(0, 0);
    Play(0.5f);
    TakePicture("camp-morning");
}

TEST_F(CampHoursTest, NewCampReplacesAnOlderOneAtDawn) {
    auto& levels = *LevelManager::Instance();
    // Creates the older saved game that the new camp will face.
    levels.SaveGame();
    FinishSaving();
    // Loads the scene directly instead of continuing, so a fresh camp runs while the older saved
    // game still exists.
    levels.LoadScene("Camp");
    ASSERT_TRUE(PlayUntil([&] { return !levels.IsLoading(); }, 10));
    Play(1);
    EXPECT_FALSE(levels.MaySaveUnasked()) << "the player may only have looked";
    WorldManager::Instance->PassTime(0.6f, 1);
    // Gives the change of time a moment to start a save, which is then awaited before the
    // permission is read.
    Play(1.5f);
    FinishSaving();
    EXPECT_TRUE(levels.MaySaveUnasked());
}

TEST_F(CampHoursTest, EnergyLastsFromSevenInTheMorningUntilTenAtNight) {
    WorldManager::Instance->PassTime(7);
    auto& energy = *Me().GetModule<Trekmont::IEnergyManager>();
    energy.SetValue(100);
    Play(60, 0.1f);
    // The day's fraction times 24 is the time in hours; less the 7 it began with, this is how long
    // the energy was measured.
    const float hours = WorldManager::Instance->GetNormalizedTime() * 24 - 7;
    // Projects the measured loss onto the 15 hours from 7 to 22 instead of playing them. If 2
    // hours cost 10, one costs 5 and the day 75, which leaves 25.
    energy.SetValue(100 - (100 - energy.Value()) / hours * 15);
    EXPECT_FALSE(energy.Hurts());
}

TEST_F(CampHoursTest, TheShedIsShutAtNight) {
    EXPECT_TRUE(OpensShed());
    TakePicture("camp-shed");
    WorldManager::Instance->PassTime(19);
    // He waits away from the door, so it has to shut by itself and without him in its way.
    Me().characterMotor->Teleport({0, 0.1f, 0});
    // Ends as soon as the clock shows 20 or later; the extra second after it gives the door time
    // to swing shut.
    ASSERT_TRUE(PlayUntil([] { return WorldManager::Instance->GetGameTime().Hours >= 20; }, 130, 0.1f));
    Play(1);
    EXPECT_FALSE(Scenes::FindFirst<Trekmont::DayNightDoor>()->IsOpen());
    EXPECT_FALSE(OpensShed());
    TakePicture("camp-shed-shut");
    WorldManager::Instance->PassTime(22);
    Me().characterMotor->Teleport({0, 0.1f, 0});
    Me().lookHandler->SetLook(0, 0);
    Play(3);
    TakePicture("camp-night");
    // The lock has to hold after a load too, not just at the moment when night falls.
    SaveAndContinue();
    EXPECT_FALSE(OpensShed()) << "it is still night";
}

TEST_F(CampHoursTest, OuthouseDoorOpensOnlyACrackAndShutsAgain) {
    auto& leaf = *Scenes::FindObject("outhouse")->FindDeep("door");
    auto& door = *leaf.Get<Trekmont::Door>();
    const Vec3 from = leaf.PointToWorld({-0.45f, 0, 1.6f});
    // Takes the place in front of the leaf but not its height, since the leaf's origin needn't be
    // at the ground.
    Me().characterMotor->Teleport({from.x, 0.1f, from.z});
    LookAlong(leaf.PointToWorld({-0.45f, 0, 0}) - from, 8);
    Play(0.6f);
    TakePicture("camp-outhouse");
    Press("interact");
    // The door is looked at after just three frames, because 1.5 seconds later it has shut again
    // and the crack would be missed.
    Frames(3);
    EXPECT_TRUE(door.IsOpen()) << "by a crack";
    Play(1.5f);
    EXPECT_FALSE(door.IsOpen());
}

TEST_F(CampHoursTest, AMaskKeepsTheSporesOut) {
    const auto& health = *Me().HealthManager();
    // Six seconds among the mushrooms, the same both times, so that the stay with the mask can be
    // compared with the one without.
    const auto goThere = [this] {
        Me().characterMotor->Teleport(Mushrooms);
        Play(6);
    };
    // Two steps to the side and facing back at them, for the picture.
    Me().characterMotor->Teleport(Mushrooms + Vec3(2, 0, 0));
    Me().lookHandler->SetLook(-90, 8);
    Play(0.6f);
    TakePicture("camp-spores");
    goThere();
    EXPECT_LT(health.Health(), 95);
    Me().characterMotor->Teleport({0, 0.1f, 0});
    // Time away from the spores lets the first illness fade, so that it isn't blamed on the mask
    // later.
    Play(15);
    const auto mask = MakeItem("Gas mask");
    Me().Inventory()->GetContainerWithName("Head")->AddItem(mask);
    const float before = health.Health();
    goThere();
    // Not a strict comparison with a fixed number: he may recover meanwhile, but must not lose
    // anything.
    EXPECT_GE(health.Health(), before);
}

TEST_F(CampHoursTest, PlayerSurvivesAfterLeavingTheMushrooms) {
    const auto& health = *Me().HealthManager();
    Me().characterMotor->Teleport(Mushrooms);
    // Starts from just under 30, so what lingers in him after leaving may cost almost 10 more and
    // no further.
    ASSERT_TRUE(PlayUntil([&] { return health.Health() < 30; }, 30));
    Me().characterMotor->Teleport({0, 0.1f, 0});
    Play(10);
    EXPECT_GT(health.Health(), 20);
}

TEST_F(CampHoursTest, PlayerDyingAmongMushroomsRespawnsElsewhereAndHealthy) {
    Me().characterMotor->Teleport(Mushrooms);
    auto& illness = *Me().GetModule<Trekmont::IRadiationManager>();
    illness.SetValue(100);
    // Leaves 5 of 100, so that the illness and not the blow kills him.
    Me().HealthManager()->ReceiveDamage(95);
    ASSERT_TRUE(PlayUntil([] { return !Me().HealthManager()->IsAlive(); }, 10));
    // The respawn button isn't ready at once, so he waits before pressing it.
    Play(6);
    Press("respawn");
    Play(5);
    EXPECT_GT(glm::distance(Me().Owner().Position(), Mushrooms), 5);
    // Without this reset he would come back ill and soon die again.
    EXPECT_LT(illness.Value(), 1);
    EXPECT_EQ(Me().HealthManager()->Health(), 100);
}

TEST_F(CampHoursTest, ApplesFallFromTheTree) {
    // Counts apples on the ground as well, so he needn't pick up what falls. A name missing from
    // the tally reads as 0.
    const auto apples = [] { return AllItems()["Apple"]; };
    const int before = apples();
    Use(Scenes::FindObject("apple tree")->Child(0), 1.2f);
    Play(2);
    EXPECT_GT(apples(), before);
    TakePicture("camp-apples");
}

TEST_F(CampHoursTest, PlayerCanPickUpALogBehindTheAppleTree) {
    const auto tree = Scenes::FindObject("apple tree")->Child(0).Position();
    for (const float beside : {0.17f, 0.62f}) {  // at the trunk, and below the edge of the crown
        // Makes the log straight from the item's pickup template, so it lies in the world without
        // having been in the pack.
        auto& log = MakeItem("Log")->Info().m_Pickup->Make(tree + Vec3(beside, 0.15f, 0.8f));
        // The log lies 0.8 on one side of the tree and he stands 1.1 on the other, so he has to
        // reach past the tree.
        Me().characterMotor->Teleport(tree + Vec3(beside, 0.1f, -1.1f));
        Play(1);
        Face(log.Position());
        Play(0.3f);
        TakePicture("camp-behind-apple-tree-" + std::to_string(beside));
        const int before = Count("Log");
        Press("interact");
        Play(0.3f);
        EXPECT_EQ(Count("Log"), before + 1) << beside;
    }
}

TEST_F(CampHoursTest, BothLeavesOfADoubleDoorOpenTogether) {
    auto& second = *Scenes::FindFirst<Trekmont::SecondDoorInteract>();
    // The rotation is copied before the leaf moves. Comparing with it later shows that this leaf
    // turned too, and not just the door it is linked to.
    const auto closed = second.Owner().LocalRotation();
    second.OnInteract(Me());
    Play(1.5f);
    TakePicture("camp-double-door");
    EXPECT_TRUE(second.m_Door->IsOpen());
    EXPECT_GT(Engine::Angle(closed, second.Owner().LocalRotation()), 60);
}

TEST_F(CampHoursTest, AFireHurtsNobodyOnceItIsOut) {
    const auto health = [] { return Me().HealthManager()->Health(); };
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    // Stands him in the flames, slightly raised above the fire's origin.
    Me().characterMotor->Teleport(fire.Owner().Position() + Vec3(0, 0.3f, 0));
    Play(0.3f);
    fire.StopFire();
    // Taken right after the fire went out, so that later losses can be told from the burns he got
    // before.
    const float left = health();
    EXPECT_LT(left, 95) << "it burnt him before";
    Play(1);
    EXPECT_GT(health(), left - 1);
    SaveAndContinue();
    if (HasFatalFailure()) return;
    EXPECT_GT(health(), left - 1);
    // Counter-check: he still stands where it burns. Without it, the checks before would also pass
    // if he had merely been out of reach. The fire is looked up again because the scene was loaded
    // anew.
    Scenes::FindFirst<Trekmont::Campfire>()->StartFire(60);
    Play(0.3f);
    EXPECT_LT(health(), left - 1);
}

TEST_F(CampHoursTest, SavedCampIsRestoredAsThePlayerLeftIt) {
    const auto berries = [] { return Scenes::FindAll<Trekmont::Consumable>().size(); };
    // An eaten bush no longer turns up in this search, so one fewer is expected after the load.
    const auto bushes = berries();
    Scenes::FindFirst<Trekmont::Consumable>()->OnInteract(Me());
    Give("Stone", 7);
    Me().GetModule<Trekmont::IHungerManager>()->SetHunger(31);
    EXPECT_EQ(Crate().ItemContainer()->RemoveItem("Cloth", 3), 3);
    Scenes::FindFirst<Trekmont::Campfire>()->StopFire();
    // Added after the fire is out, so nothing burns away during the wait and exactly 90 can be
    // expected later.
    Scenes::FindFirst<Trekmont::Campfire>()->AddFuel(90);
    Scenes::FindFirst<Trekmont::StandingTorch>()->EnableFire(true);
    Scenes::FindFirst<Trekmont::SecondDoorInteract>()->m_Door->OnInteract(Me());
    Me().characterMotor->Teleport({3, 0.1f, 3.5f});
    Play(1.5f);
    // Taken after the wait, when the things set in motion above have come to rest.
    const auto items = AllItems();
    const auto hours = WorldManager::Instance->GetGameTime().Hours;
    SaveAndContinue();
    if (HasFatalFailure()) return;
    EXPECT_EQ(AllItems(), items);
    EXPECT_EQ(Count("Stone"), 7);
    EXPECT_EQ(berries(), bushes - 1);
    // Hunger goes on changing while the game is saved and loaded, hence the tolerance of 2.
    EXPECT_NEAR(Me().GetModule<Trekmont::IHungerManager>()->Hunger(), 31, 2);
    EXPECT_FALSE(Scenes::FindFirst<Trekmont::Campfire>()->FireActive());
    EXPECT_TRUE(Scenes::FindFirst<Trekmont::Campfire>()->DescriptionText().IsEmpty()) << "no heat, no time left";
    EXPECT_EQ(Scenes::FindFirst<Trekmont::Campfire>()->FireDurationRealtime(), 90) << "the fuel is still there";
    // The torch's burning is read from what it would save, whose first entry is that flag.
    EXPECT_TRUE(Scenes::FindFirst<Trekmont::StandingTorch>()->SaveMembers().at(0).As<bool>());
    EXPECT_TRUE(Scenes::FindFirst<Trekmont::SecondDoorInteract>()->m_Door->IsOpen());
    EXPECT_EQ(WorldManager::Instance->GetGameTime().Hours, hours);
    EXPECT_LT(glm::distance(Me().Owner().Position(), {3, 0, 3.5f}), 0.3f);
    TakePicture("camp-continued");
    Press("pause");
    Play(0.5f);
    TakePicture("camp-paused");
    Press("main menu");
    ASSERT_TRUE(PlayUntil([] { return Scenes::ActiveName() == "MainMenu"; }, 5));
    EXPECT_FALSE(Trekmont::SaveLoadManager::HasSave()) << "the shop has nothing to do with it";
    // Acts like closing and opening the game, so that continuing depends on what was stored and
    // not on what is still in memory.
    Restart();
    Load("MainMenu");
    WaitForCover();
    Press("continue");
    EXPECT_TRUE(PlayUntil([] { return Scenes::ActiveName() == "Camp"; }, 5)) << "he goes on where he was, days later";

    Restart();
    Load("MainMenu");
    WaitForCover();
    Press("places");
    Play(0.5f);
    TakePicture("menu-places-saved");
    Press("begin anew");
    Play(0.5f);
    TakePicture("menu-place-anew");
    EXPECT_EQ(Scenes::ActiveName(), "MainMenu") << "he is asked first";
    // The click has to land on the button; otherwise the wait below would run out for the wrong
    // reason.
    EXPECT_TRUE(Engine::Pointing::Click(*Scenes::FindObject("place anew question")->FindDeep("start anew")));
    ASSERT_TRUE(PlayUntil([] { return Scenes::ActiveName() == "Camp" && !LevelManager::Instance()->IsLoading(); }, 8));
    Play(1);
    // He had 7 stones in the saved camp, so none now means that it was really begun anew.
    EXPECT_EQ(Count("Stone"), 0);
}

/// A game can be saved while an item is falling, or with a bow half drawn.
TEST_F(CampHoursTest, SavingKeepsItemsThatAreFallingFlyingOrBeingDragged) {
    Give("Arrow", 5);
    // Puts a tool on the belt and waits a second, by which time it is in his hands.
    const auto takeUp = [this](const char* tool) {
        Me().Inventory()->AddItem(MakeItem(tool), Trekmont::InventorySystem::ItemContainerFlags::Holster);
        Play(1);
    };
    const auto saveAfter = [this](const char* what, float seconds) {
        SCOPED_TRACE(what);
        // Tallied before the wait, so an arrow on its way from pack to bow is compared with the
        // state before it moved.
        const auto items = AllItems();
        Play(seconds);
        SaveAtOnceAndContinue();
        EXPECT_EQ(AllItems(), items);
    };
    takeUp("Axe");
    // The tally may include an axe that lay in the camp already, so the number is compared rather
    // than expected to be 1.
    const auto axes = AllItems()["Axe"];
    Press("Drop");
    // Two frames are enough to let go of the axe but not for it to land.
    Frames(2);
    SaveAtOnceAndContinue();
    EXPECT_EQ(AllItems()["Axe"], axes);
    EXPECT_EQ(Count("Axe"), 0) << "it fell";

    takeUp("Bow");
    Press("Reload");
    saveAfter("nocking an arrow", 0.2f);
    // Nocks once more and this time waits for it to finish, since the first attempt was broken off
    // by the save.
    Press("Reload");
    Play(1);
    Hold(Engine::KeyCode::Mouse0, 1.2f);
    // Right after the release the arrow is neither in the bow nor lying anywhere; it must still be
    // counted.
    saveAfter("the arrow in the air", 0.02f);

    Press("Pack");
    Play(0.5f);
    const auto items = AllItems();
    const auto from = SlotOf("Arrow").Owner().Get<Engine::Rect>()->ScreenPosition();
    for (const float way : {0.0f, 40.0f, 80.0f}) {
        // The pointer stays pressed and moves 80 right and up in steps, which starts a drag. It
        // isn't released before the save, so the arrows are in no pocket then.
        Engine::Input::FeedPointer(0, from + Engine::Vec2(way), true);
        Frames(2);
    }
    SaveAtOnceAndContinue();
    EXPECT_EQ(AllItems(), items) << "arrows between two pockets";
}

TEST_F(CampHoursTest, FriendWhoTurnedToThePlayerStandsAsBeforeAfterALoad) {
    // Searches anew on each call, since the friend after the load isn't the same object as before.
    const auto friendly = [] { return &Scenes::FindFirst<OnceADay>()->Owner(); };
    const auto before = friendly()->Rotation();
    Use(*friendly(), 1.2f);
    Play(0.5f);
    // Makes sure he did turn; otherwise standing as before would prove nothing.
    ASSERT_GT(Engine::Angle(friendly()->Rotation(), before), 20);
    SaveAtOnceAndContinue();
    EXPECT_LT(Engine::Angle(friendly()->Rotation(), before), 1);
}

TEST_F(CampHoursTest, AxePutAwayStaysOnTheBeltAfterALoad) {
    // The base class must be named here, because this class uses the name Items for its tally.
    Me().Inventory()->AddItem(MakeItem("Axe"), CampPlayTest::Items::Holster);
    Play(1);
    Press("belt 1");
    Frames(2);  // it is still being put away
    SaveAtOnceAndContinue();
    // The save fell between having it in hand and having it away; the load must settle on away.
    EXPECT_EQ(Held(), "");
    Press("belt 1");
    Play(1);
    // The counterpart: what was in hand when saving must be in hand afterwards.
    SaveAndContinue();
    EXPECT_EQ(Held(), "Axe");
}

TEST_F(CampHoursTest, InteractButtonIsStillShownAfterALoad) {
    LookAt(Scenes::FindFirst<Trekmont::SleepingBag>()->Owner(), 0.1f);
    ASSERT_TRUE(IsShown("interact"));
    SaveAndContinue();
    EXPECT_TRUE(IsShown("interact"));
}

/// Hours of random actions: everything that isn't eaten, burnt or used up still exists.
TEST_F(CampHoursTest, RandomActionsNeverLoseOrDuplicateItems) {
    for (const auto& [item, count] :
         {std::pair{"Cloth", 12}, {"Log", 9}, {"Apple", 6}, {"Pellets", 30}, {"Arrow", 8}}) {
        Give(item, count);
    }
    for (const char* weapon : {"Air rifle", "Bow"}) {
        Me().Inventory()->AddItem(MakeItem(weapon), Trekmont::InventorySystem::ItemContainerFlags::Holster);
    }
    // From here on this is the bookkeeping of what should exist. A deed changes it just where it
    // makes or uses something up; moving, dropping, dying and saving leave it alone.
    auto expected = AllItems();
    const auto openPack = [this] {
        Press("Pack");
        Play(0.5f);
    };
    const auto closePack = [this] {
        Press("close pack");
        Play(0.5f);
    };
    // Stops at the first failure, so the report shows the deed that went wrong and not its
    // consequences.
    for (int turn = 0; turn < 90 && !HasFailure(); ++turn) {
        const int deed = Random::Range(0, 16);
        SCOPED_TRACE("turn " + std::to_string(turn) + ", deed " + std::to_string(deed));
        // Fetched anew each turn, as a load in the turn before replaces the player and his pack.
        const auto& pack = *Me().Inventory()->GetContainerWithName("Backpack");
        const int from = Random::Range(0, pack.Count()), to = Random::Range(0, pack.Count());
        if (deed < 3) {
            const auto pickups = Scenes::FindAll<ItemPickup>();
            if (!pickups.empty()) pickups[Random::Range(0, static_cast<int>(pickups.size()))]->OnInteract(Me());
        } else if (deed < 6 && pack[from].HasItem() && from != to) {
            openPack();
            const auto slots = Scenes::FindAll<Trekmont::UISystem::ItemSlotUI>();
            // Finds the pocket on screen that shows a given slot of the pack by comparing
            // addresses; equal contents wouldn't tell two pockets apart.
            const auto viewOf = [&](int index) -> Engine::SceneObject& {
                for (auto* slot : slots) {
                    if (slot->Slot().get() == &pack[index]) return slot->Owner();
                }
                throw std::runtime_error("no view");
            };
            const bool splits = Random::Range(0, 2);
            // Control is held during the drag in half of the cases to split the stack. It is
            // released below in either case, or it would alter later presses.
            Engine::Input::FeedKey(Engine::KeyCode::LeftControl, splits);
            // Deed 5 lets go over the vitals instead of a pocket; wherever the items end up then,
            // they must still exist.
            Drag(viewOf(from), deed == 5 ? *Scenes::FindObject("vitals") : viewOf(to));
            Engine::Input::FeedKey(Engine::KeyCode::LeftControl, false);
            closePack();
        } else if (deed == 6 && Count("Cloth") >= 2) {
            openPack();
            Press("Make");
            Play(0.2f);
            Press("recipe Bandage");
            Play(2);
            expected["Cloth"] -= 2;
            ++expected["Bandage"];
            closePack();
        } else if (deed == 7 && Count("Apple") > 0) {
            Me().GetModule<Trekmont::IHungerManager>()->SetValue(50);
            openPack();
            Engine::Pointing::Click(SlotOf("Apple").Owner());
            Play(0.2f);
            Press("Eat");
            Play(0.5f);
            --expected["Apple"];
            closePack();
        } else if (deed == 8 && turn % 3 == 0) {
            // Dying takes nothing off the bookkeeping, so whatever he had must still be there
            // after the respawn.
            Me().HealthManager()->ReceiveDamage(1000);
            Play(6);
            Press("respawn");
            Play(4);
            WaitForCover();
        } else if (deed == 9 && turn % 3 == 0) {
            SleepUntilMorning();
            Play(12);
            // The number of new stones isn't known beforehand, so this one entry is taken over
            // from the world; the other names stay checked.
            expected["Stone"] = AllItems()["Stone"];  // new ones appear
        } else if (deed == 10) {
            SaveAndContinue();
        } else if (deed == 11) {
            Tap(Engine::KeyCode::G);  // drops the held item, if any
            // Saves somewhere between letting go and lying on the ground.
            Play(Random::Range(0.0f, 0.6f));
            SaveAtOnceAndContinue();
        } else if (deed == 12 || deed == 13) {
            UseStation();
            // Half of the time it saves with the station possibly still open; otherwise it closes
            // what was opened, since the station may have been out of reach.
            if (Random::Range(0, 2)) SaveAtOnceAndContinue();
            else if (OpenStation()) closePack();
        } else if (deed > 13) {
            expected["Pellets"] -= Shoot();
        }
        Play(0.6f);
        // The tally has no entries of 0, so a name that was used up must vanish here too: 2 cloths
        // less a bandage's 2 would otherwise differ from none.
        std::erase_if(expected, [](const auto& entry) { return entry.second == 0; });
        EXPECT_EQ(AllItems(), expected);
    }
}

}  // namespace
}  // namespace Velmora
