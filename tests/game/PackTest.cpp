#include "framework/Building/Placeables/Campfire.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Vitals/IVitalManagers.h"
#include "tests/game/PackPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Trekmont::ItemPickup;

TEST_F(PackTest, CarriesWhatLiesAround) {
    for (auto* pickup : Scenes::FindAll<ItemPickup>()) {
        if (pickup->Owner().name == "Stone") Use(pickup->Owner());
    }
    EXPECT_EQ(Count("Stone"), 12);
    Give("Apple", 3);
    Give("Log", 4);
    Give("Axe", 1);
    Press("Pack");
    Play(0.5f);
    TakePicture("pack");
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
    EXPECT_EQ(Count("Bandage"), 0) << "it takes its time";
    Play(1.5f);
    EXPECT_EQ(Count("Bandage"), 1);
    EXPECT_EQ(Count("Cloth"), 3);
    Press("close pack");
    EXPECT_FALSE(Me().GetModule<Trekmont::IInventoryInspectManager>()->InventoryOpen());
}

TEST_F(PackTest, CooksOnTheFire) {
    Give("Raw meat", 2);
    Give("Log", 2);
    auto& fire = *Scenes::FindFirst<Trekmont::Campfire>();
    Use(fire.Owner(), 0.2f);
    TakePicture("pack-fire");
    Press("Put out");
    ASSERT_TRUE(PlayUntil([&] { return !fire.FireActive(); }, 3));
    Press("Light fire");
    ASSERT_TRUE(PlayUntil([&] { return fire.FireActive(); }, 4));
    EXPECT_EQ(Count("Log"), 1);
    Drag(SlotOf("Raw meat").Owner(), EmptySlotOf(*fire.ItemContainer()).Owner());
    EXPECT_EQ(Count("Raw meat"), 0);
    Play(21);
    TakePicture("pack-cooked");
    EXPECT_EQ(fire.ItemContainer()->GetItemCount("Roast meat"), 2);
}

TEST_F(PackTest, GoesThroughTheCabinDoor) {
    auto& door = *Scenes::FindFirst<Trekmont::Door>();
    const auto& leaf = door.Owner();
    const Vec3 before = leaf.PointToWorld({-0.45f, 0, 0}) - leaf.Position();
    const auto use = [&](float side) {
        const Vec3 from = leaf.PointToWorld({-0.45f, 0.05f, side * 1.3f});
        Me().characterMotor->Teleport(from);
        const Vec3 way = leaf.PointToWorld({-0.45f, 0, 0}) - from;
        Me().lookHandler->SetLook(glm::degrees(std::atan2(way.x, way.z)), 12);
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
    EXPECT_EQ(Count("Stone"), stones) << "back where it was";
    Press("close pack");
    Play(0.5f);
    EXPECT_EQ(Count("Log"), 7);
}

}  // namespace
}  // namespace Velmora
