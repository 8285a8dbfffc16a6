/*
 * Plays through sales on the pack screen and checks the money, the item counts and the sum shown.
 * Goods reach the table by a double tap or a drag, Sell turns them into money, and closing the
 * pack hands back what is left unsold. The tests for the rifle's value share one fully fitted
 * rifle and one expected price, so a single number tells whether scope, magazine and rounds are
 * all still there. Prices are compared with a balance read before the sale, so the starting money
 * doesn't matter.
 */
#include "engine/ui/Label.h"
#include "framework/Building/Placeables/SellStation.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/_Core/IPlayerProfile.h"
#include "store/Utility/EventManager.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Trekmont::ItemPickup;

class SellTableTest : public PackPlayTest {};

TEST_F(SellTableTest, TableSellsOnlyTheItemsLaidOnIt) {
    Give("Log", 7);
    Give("Axe", 1);
    Give("Coat", 1);
    const auto& profile = *Trekmont::IPlayerProfile::Current;
    // A copy of the balance at the start; profile is a reference, so later calls of Money() show
    // what was earned since.
    const double money = profile.Money();
    const auto& table = *Scenes::FindFirst<Trekmont::SellStation>();
    Use(table.Owner(), 0.7f);
    TapTwice(SlotOf("Log").Owner());
    // The logs go by double tap and the coat by drag, so one sale covers both ways: 7 * 3 + 45 =
    // 66.
    Drag(SlotOf("Coat").Owner(), EmptySlotOf(*table.ItemContainer()).Owner());
    Play(0.2f);
    TakePicture("pack-sell");
    Press("Sell");
    EXPECT_EQ(profile.Money(), money + 7 * 3 + 45);
    EXPECT_EQ(Count("Log") + Count("Coat"), 0);
    Press("Sell");
    EXPECT_EQ(profile.Money(), money + 7 * 3 + 45) << "nothing is left to sell";

    const auto rifle = MakeItem("Air rifle");
    // The scope sits inside the rifle as a property and not as an item of its own, yet it has to
    // add its 40 to the rifle's 120.
    rifle->GetProperty("Sight")->SetItemId(Trekmont::ItemDatabase::GetItemByName("Scope")->m_Id);
    Me().Inventory()->AddItem(rifle, Items::Storage);
    TapTwice(SlotOf("Air rifle").Owner());
    Press("Sell");
    EXPECT_EQ(profile.Money(), money + 7 * 3 + 45 + 120 + 40) << "with its scope";
    // What lies on the table no longer counts as carried, so closing the pack has to bring the axe
    // back.
    TapTwice(SlotOf("Axe").Owner());
    EXPECT_EQ(Count("Axe"), 0);
    Press("close pack");
    EXPECT_EQ(Count("Axe"), 1) << "it wasn't sold";
}

/// With all attachments, and fully loaded.
std::shared_ptr<Trekmont::InventorySystem::Item> MakeFullRifle() {
    const auto idOf = [](const char* part) { return Trekmont::ItemDatabase::GetItemByName(part)->m_Id; };
    // Each call builds a new rifle, so a test may strip or sell it without touching another's.
    auto rifle =
        std::make_shared<Trekmont::InventorySystem::Item>(*Trekmont::ItemDatabase::GetItemByName("Air rifle"), 1);
    rifle->GetProperty("Sight")->SetItemId(idOf("Scope"));
    rifle->GetProperty("Magazine")->SetItemId(idOf("Magazine"));
    rifle->GetProperty("ammo")->SetInteger(16);
    return rifle;
}
// Rifle 120, scope 40, magazine 15 and 16 rounds at 1 each: 191.
constexpr int PriceOfFullRifle = 120 + 40 + 15 + 16;

TEST_F(SellTableTest, ShownPriceOfAWeaponIncludesAmmoAndAttachments) {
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
        // Read anew for each sale, because the balance grows from one to the next.
        const double money = profile.Money();
        EXPECT_EQ(offer(), "$" + std::to_string(price));
        Press("Sell");
        EXPECT_EQ(profile.Money(), money + price);
    };
    // The bow alone is worth 32 and the arrow on its string 3, so $35 is offered.
    lay(bow);
    sell(32 + 3);
    lay(MakeItem("Cork gun"));  // its cork can't be used otherwise
    sell(18);
    lay(MakeFullRifle());
    // A single click leaves the rifle on the table, and the offer stays at 191. Taking the scope
    // out afterwards lowers it to 151.
    EXPECT_TRUE(Engine::Pointing::Click(SlotOf("Air rifle").Owner()));
    Play(0.3f);
    TakePicture("pack-sell-rifle");
    EXPECT_EQ(offer(), "$" + std::to_string(PriceOfFullRifle));
    TapTwice(SlotOf("Scope").Owner());
    EXPECT_EQ(Count("Scope"), 1) << "he keeps it after all";
    sell(PriceOfFullRifle - 40);
}

TEST_F(SellTableTest, RifleKeepsAmmoAndAttachmentsWhenDroppedOrStored) {
    // Gives 0 when he carries no rifle, so the same call tells both whether he has it and whether
    // it is still complete.
    const auto worth = [] {  // of the rifle that he carries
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
    // A pickup may hold no item. Comparing the full price picks out the dropped rifle rather than
    // a plain one that lies about.
    for (auto* pickup : Scenes::FindAll<ItemPickup>()) {
        if (pickup->Item() && pickup->Item()->SellPrice() == PriceOfFullRifle) pickup->OnInteract(Me());
    }
    Play(2);
    EXPECT_EQ(worth(), PriceOfFullRifle);

    putIntoAndSave(Crate().Owner());
    // A crate keeps the rifle after loading, so it has to be taken out by hand; the table below
    // gives it back when the pack closes.
    Use(Crate().Owner(), 0.6f);
    TapTwice(SlotOf("Air rifle").Owner());
    EXPECT_EQ(worth(), PriceOfFullRifle);
    Press("close pack");
    Play(0.5f);

    putIntoAndSave(Scenes::FindFirst<Trekmont::SellStation>()->Owner());
    Use(Scenes::FindFirst<Trekmont::SellStation>()->Owner(), 0.6f);
    Press("close pack");
    EXPECT_EQ(worth(), PriceOfFullRifle) << "it wasn't sold";
    // The 16 rounds have to stay in the rifle: neither unloaded into the pack nor topped up from
    // it.
    EXPECT_EQ(Count("Pellets"), 30);
}

TEST_F(SellTableTest, PlayerCanSellToAFriendWithoutTheTable) {
    Give("Log", 2);
    // Raises the event directly, so the sale has to work with no table in use.
    EventManager::OpenSellStationUI_Action();
    Play(0.5f);
    TapTwice(SlotOf("Log").Owner());
    Press("Sell");
    EXPECT_EQ(Count("Log"), 0);
}

}  // namespace
}  // namespace Velmora
