/*
 * Follows items that lie in the world: how they look and fall when dropped, how much is left after
 * taking some, and whether they are still right after saving, loading or a new morning. Tests find
 * pickups by searching the scene, act on them with key presses or by calling OnInteract directly,
 * and then let time run so that physics, messages and models can follow. Objects are looked up
 * again after SaveAndContinue, because loading may replace them. What the player owns is checked
 * through counts and containers, apart from what lies on the ground.
 */
#include "content/camp/TopplesOver.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "framework/Inventory/IItemDropHandler.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/ItemPickups/ItemPickupWithAttachments.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/UISystem/ItemPickupInteractionUI.h"
#include "framework/Vitals/Consumable.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/World/WorldEvents.h"
#include "framework/_Demo/AddItemToInventory.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Trekmont::ItemPickup;

class PickupTest : public PackPlayTest {};

TEST_F(PickupTest, DroppedItemsShowTheirOwnModel) {
    Me().characterMotor->Teleport({0, 0.1f, 9});
    Me().lookHandler->SetLook(0, 55);
    for (const auto& [name, count] : {std::pair{"Apple", 2}, {"Log", 9}, {"Water", 3}, {"Coat", 1}, {"Torch", 1}}) {
        const auto item = MakeItem(name, count);
        Me().GetModule<Trekmont::IItemDropHandler>()->DropItem(item, 0);
        Play(1.5f);
        TakePicture(std::string("dropped-") + name);
        const auto all = Scenes::FindAll<ItemPickup>();
        // Compares the item itself, not its name, so a similar pickup elsewhere in the camp is not
        // taken for the dropped one.
        const auto lying = std::ranges::find(all, item, [](const auto* pickup) { return pickup->Item(); });
        // Ends the test here on failure, since the lines below dereference lying.
        ASSERT_NE(lying, all.end());
        const auto seen = (*lying)->Owner().GetAllInChildren<Engine::MeshRenderer>();
        const auto& own = *item->Info().m_Pickup->Prototype().GetInChildren<Engine::MeshRenderer>();
        // A heap of several items has to stay upright. An up vector with y above 0.99 allows a
        // tilt of about 8 degrees. Single items may lie any way they fall.
        EXPECT_TRUE(count == 1 || (*lying)->Owner().Up().y > 0.99f) << name << " stands on its end";
        // A stack shows one model for each item but three at most: 2 apples give 2, 9 logs give 3
        // and 1 coat gives 1. Only renderers with the item's own mesh are counted.
        EXPECT_EQ(std::ranges::count(seen, own.mesh, &Engine::MeshRenderer::mesh), std::min(count, 3)) << name;
        EXPECT_LT(seen.front()->WorldBounds().min.y, 0.03f) << name << " hovers";
        (*lying)->Owner().Destroy();
    }
}

TEST_F(PickupTest, LongAndFlatThingsFallOver) {
    // The number is the pitch at which the thing would stand on its end: 0 for the tools, 90 for
    // the coat.
    for (const auto& [name, end] : {std::pair{"Axe", 0.0f}, {"Hammer", 0}, {"Knife", 0}, {"Coat", 90}}) {
        // Both directions are tried, 10 degrees off balance around two axes. The coat starts at a
        // pitch of 80 and then of 100.
        for (const float lean : {-10.0f, 10.0f}) {
            const auto turn = Engine::FromEuler({end + lean, 0, lean});
            auto& thing = MakeItem(name)->Info().m_Pickup->Make({-8, 0.4f, -1}, turn);
            Play(3);
            EXPECT_LT(thing.GetInChildren<Engine::MeshRenderer>()->WorldBounds().Size().y, 0.2f) << name;
            thing.Destroy();
            // Lets the destruction take effect, so the next thing doesn't fall onto this one.
            Frames(1);
        }
    }
}

TEST_F(PickupTest, NothingInTheCampBalancesOnItsEdge) {
    for (const auto* pickup : Scenes::FindAll<ItemPickup>()) {
        const auto* thing = pickup->Owner().Get<TopplesOver>();
        // The name is read only for pickups with TopplesOver, as the others are skipped in the
        // next line anyway.
        const std::string name = thing ? pickup->Item()->Name() : "";
        if (!thing || name == "Axe" || name == "Spear" || name == "Bow") continue;  // these stick in or lean on things
        // A thing lying flat is about as high as its smallest side. With a side of 0.1 it may
        // reach 0.16, which leaves room for a slight slope but not for standing on an edge.
        const float thinnest = std::min({thing->size.x, thing->size.y, thing->size.z});
        const auto& look = *pickup->Owner().GetInChildren<Engine::MeshRenderer>();
        EXPECT_LT(look.WorldBounds().Size().y, 1.6f * thinnest) << name;
    }
}

TEST_F(PickupTest, ScopeStaysOnADroppedRifle) {
    const auto rifle = MakeItem("Air rifle", 1);
    const int scope = Trekmont::ItemDatabase::GetItemByName("Scope")->m_Id;
    // Asks for both halves: the item must name the scope in its Sight property, and the matching
    // part of the lying model must be switched on. Either alone would be a scope that is lost or
    // can't be seen.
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
    // The model is built anew when loading, so the scope must come back from the saved property
    // and be switched on again.
    SaveAndContinue();
    EXPECT_TRUE(hasScope());
}

TEST_F(PickupTest, HeldItemDropsToTheGroundWhenThePlayerDies) {
    const auto& belt = *Me().Inventory()->GetContainerWithName("Belt");
    for (const char* tool : {"Axe", "Hammer"}) {
        // The number of axes on the belt serves as the slot: 0 before the axe is added and 1 after
        // it. The axe goes into slot 0 and the hammer into slot 1.
        belt[belt.GetItemCount("Axe")].SetItem(MakeItem(tool));
    }
    Play(2);
    // Kept from before the death, so that the pickup on the ground can be recognised as this very
    // item and not just another hammer.
    const auto held = belt[1].Item();  // the last item added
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

TEST_F(PickupTest, HeapShowsSeveralItemsOnlyWhileSeveralAreLeft) {
    auto& heap = *Scenes::FindObject("Stone");
    const auto seen = [&] { return heap.GetAllInChildren<Engine::MeshRenderer>().size(); };
    EXPECT_EQ(seen(), 3u);
    // Sets the stack directly instead of filling a pack. The models follow within a frame, without
    // anybody interacting with the heap.
    heap.Get<ItemPickup>()->Item()->SetCurrentStackSize(1);
    Frames(1);
    EXPECT_EQ(seen(), 1u) << "a full pack took the rest";
}

TEST_F(PickupTest, WoodpileGivesTheLogsShownAndBerriesCanBeEaten) {
    // Measures the pile by the number of indices in its mesh, and looks the object up each time
    // because it is asked for again after loading.
    const auto seen = [] { return Scenes::FindObject("woodpile")->Get<Engine::MeshRenderer>()->mesh->indices.size(); };
    const auto ofNine = seen();
    LookAt(*Scenes::FindObject("woodpile"), 0.3f);
    TakePicture("woodpile");
    Scenes::FindObject("woodpile")->Get<ItemPickup>()->Item()->SetCurrentStackSize(5);  // as if his pack had been full
    SaveAndContinue();
    // A fatal failure inside the helper only leaves the helper, so the test has to stop by itself
    // before it uses a scene that may not have loaded.
    if (HasFatalFailure()) return;
    // Each log adds the same number of indices. Multiplying crosswise avoids a division: with 36
    // for each log, 9 * 180 and 5 * 324 are both 1620.
    EXPECT_EQ(9 * seen(), 5 * ofNine);
    LookAt(*Scenes::FindObject("woodpile"), 0.1f);
    TakePicture("woodpile-taken-from");
    EXPECT_EQ(Scenes::FindFirst<Trekmont::UISystem::ItemPickupInteractionUI>()->m_StackText->Text(), "x5");
    Press("interact");
    Play(0.6f);
    EXPECT_EQ(Count("Log"), 5);

    // Keeps the test from passing when the loop finds no bush that can be used.
    bool ate = false;
    for (auto* bush : Scenes::FindAll<Trekmont::Consumable>()) {
        if (bush->Owner().name != "bush_1") continue;
        LookAt(bush->Owner(), 0.4f);
        // A bush of this name may be out of reach or covered from where the player stands. The
        // next one is tried then.
        if (!IsShown("interact")) continue;
        TakePicture("berry-bush");
        const auto need = [](float hunger, float thirst) {
            Me().GetModule<Trekmont::IHungerManager>()->SetHunger(hunger);
            Me().GetModule<Trekmont::IThirstManager>()->SetThirst(thirst);
        };
        // Comes before the hungry case: with both needs at 100 the bush must refuse and stay
        // usable for the second press.
        need(100, 100);
        Press("interact");
        Play(0.2f);
        EXPECT_TRUE(IsTold({"General1", "Not needed"}));
        need(50, 50);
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

TEST_F(PickupTest, FoodThatAFullPackRefusesIsNotReportedAsPickedUp) {
    // Goes through all items because the test doesn't depend on which food is offered. A "Picked
    // up" message for any of them counts.
    const auto isTaken = [] {
        return std::ranges::any_of(Trekmont::ItemDatabase::GetAllItems(), [](const auto& item) {
            return IsTold({"General1", "Picked up", {item.DisplayName()}});
        });
    };
    const auto& friendly = Scenes::FindFirst<Trekmont::Demo::AddItemToInventory>()->Owner();
    // Puts a rope into every slot, so nothing else finds an empty place in the backpack.
    for (const auto& slot : Me().Inventory()->GetContainerWithName("Backpack")->Slots())
        slot->SetItem(MakeItem("Rope"));
    Use(friendly, 1.3f);
    EXPECT_TRUE(IsTold({"MessageDisplayerTable", "Message3"})) << "the pack is full";
    EXPECT_FALSE(isTaken()) << "it lies on the ground";
}

TEST_F(PickupTest, TakenStonesAreReplacedEveryMorning) {
    const auto heaps = CountLying("Stone");
    for (auto* pickup : Scenes::FindAll<ItemPickup>()) {
        // The count is read again before each pickup, so the loop stops taking at ten stones. With
        // heaps of five it goes 0, 5, 10 and leaves the remaining heaps alone.
        if (pickup->Owner().name == "Stone" && Count("Stone") < 10) pickup->OnInteract(Me());
    }
    Play(1);
    // Makes sure that two heaps are really gone. Otherwise the count after the morning would prove
    // nothing.
    ASSERT_EQ(CountLying("Stone"), heaps - 2);
    // The opening of the shop is the event that brings the morning's supplies, so no night has to
    // be played.
    Trekmont::WorldManagement::WorldEvents::ShopOpens();
    Play(1);
    EXPECT_EQ(CountLying("Stone"), heaps);
}

TEST_F(PickupTest, ShootingRangeHasPelletsAgainEveryMorning) {
    // The second round shows that the replacement can be taken and replaced as well, and that
    // supplies don't pile up.
    for (int day = 0; day < 2; ++day) {
        for (auto* pickup : Scenes::FindAll<ItemPickup>()) {
            if (pickup->Item()->Name() == "Pellets") pickup->OnInteract(Me());
        }
        Play(1);
        ASSERT_EQ(CountLying("Pellets"), 0);
        Trekmont::WorldManagement::WorldEvents::ShopOpens();
        Play(1);
        EXPECT_EQ(CountLying("Pellets"), 1);
    }
}

TEST_F(PickupTest, TorchInTheWorldCanBeTakenOnlyOnce) {
    EXPECT_EQ(CountLying("Torch"), 1);
    // Loading must neither lose the torch nor put a second one beside the saved one.
    SaveAtOnceAndContinue();
    EXPECT_EQ(CountLying("Torch"), 1) << "where it was";
    for (auto* pickup : Scenes::FindAll<ItemPickup>()) {
        if (pickup->Item() && pickup->Item()->Name() == "Torch") pickup->OnInteract(Me());
    }
    Play(0.5f);
    // The scene contains a torch from the start, so the save has to record that it was taken.
    // Without that it would lie there again while the player also has one.
    SaveAtOnceAndContinue();
    EXPECT_EQ(CountLying("Torch"), 0);
    EXPECT_EQ(Count("Torch"), 1);
}

}  // namespace
}  // namespace Velmora
