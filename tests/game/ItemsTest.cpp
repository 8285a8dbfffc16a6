/*
 * Checks items and the containers and inventories that hold them: limits of weight and slots,
 * rules on what may go in, swaps, random contents, and saving and loading. SetUp fills a small
 * database, from which items are then made by id, so the tests can work with known weights and
 * stack sizes. Most tests call a container directly; the later ones build a character from a
 * template and go through his inventory, which spreads work over several containers and passes on
 * changes from the items inside.
 */
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/storage/ValueCodec.h"
#include "engine/testing/PlayTest.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IItemDropHandler.h"
#include "framework/Inventory/InventoryStartupItemsInfo.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Inventory/Managers/Inventory.h"
#include "framework/_Core/Character.h"

namespace Trekmont::InventorySystem {
namespace {

constexpr int Stone = 1, Wood = 2, Coat = 3, Axe = 4, Sight = 5, Feather = 6;
constexpr int Durability = 10, SightSlot = 11;
constexpr auto Storage = ItemContainerFlags::Storage;
constexpr auto Holster = ItemContainerFlags::Holster;

ItemInfo Kind(int id, const char* name, int stack, float weight) {
    ItemInfo kind{id, name};
    kind.m_StackSize = stack;
    kind.m_Weight = weight;
    return kind;
}

class ItemsTest : public Engine::PlayTest {
protected:
    ItemDatabase database;

    void SetUp() override {
        PlayTest::SetUp();
        auto axe = Kind(Axe, "Axe", 1, 2);
        axe.m_Tag = "Tool";
        // Only the axe has properties and the tag, which lets the tests tell it from the coat in
        // the same category. An attachment keeps the id of the attached item as a number, here
        // that of the null item, so the axe starts without a sight.
        axe.m_Properties = {{"Durability", Durability, ItemPropertyType::Float, 100},
                            {"Sight", SightSlot, ItemPropertyType::Attachment, float(ItemDatabase::NullItem.m_Id)}};
        database.m_Categories = {
            {"Materials", {Kind(Stone, "Stone", 5, 1), Kind(Wood, "Wood", 20, 3), Kind(Feather, "Feather", 5, 0)}},
            {"Gear", {Kind(Coat, "Coat", 1, 4), axe, Kind(Sight, "Sight", 1, 0.5f)}}};
        // Has to come after the categories are filled and before Make, which looks items up
        // through static functions.
        database.Initialize();
    }

    // The id must be in the database, as the result of the lookup is used unchecked.
    static std::shared_ptr<Item> Make(int id, int count = 1) {
        return std::make_shared<Item>(*ItemDatabase::GetItemById(id), count);
    }
    // Empty slots are listed as 0, so the result shows where the stacks lie as well as how big
    // they are.
    static std::vector<int> StacksOf(const ItemContainer& container) {
        std::vector<int> stacks;
        for (const auto& slot : container.Slots())
            stacks.push_back(slot->HasItem() ? slot->Item()->CurrentStackSize() : 0);
        return stacks;
    }
};

TEST_F(ItemsTest, AContainerTakesWhatFitsAndNotMore) {
    ItemContainer bag("Backpack", 10, 3, Storage);
    EXPECT_EQ(bag.AddItem(Stone, 7), 7);
    EXPECT_EQ(StacksOf(bag), (std::vector<int>{5, 2, 0}));
    // The bag weighs 7 of 10, and 4 more would make 11. A call by id or name adds the whole number
    // or nothing, while an item passed in is split: of the next 5 stones 3 go in and 2 stay with
    // the caller.
    EXPECT_EQ(bag.AddItem("Stone", 4), 0) << "all or none";
    const auto more = Make(Stone, 5);
    EXPECT_EQ(bag.AddItem(more), 3) << "up to its weight";
    EXPECT_EQ(more->CurrentStackSize(), 2);
    EXPECT_EQ(bag.AddItem("Brick", 1), 0) << "nobody knows what that is";
    // The bag is already at its limit of 10 and the coat weighs 4, yet it goes into the free third
    // slot.
    EXPECT_EQ(bag.AddItem(Make(Coat)), 1) << "a single thing may be too heavy";
    EXPECT_EQ(bag.AddItem(Make(Coat)), 0) << "but needs a slot";
    EXPECT_EQ(bag.RemoveItem("Stone", 7), 7);
    // Removing starts at the front: 5 from the first slot and 2 from the second, which had been
    // filled up to 5.
    EXPECT_EQ(StacksOf(bag), (std::vector<int>{0, 3, 1}));

    ItemContainer small("Pocket", 5, 2, Storage);
    EXPECT_EQ(small.AddItem(Stone, 5), 5);
    // The stones use up the whole weight of 5, but feathers of weight 0 still fit into the second
    // slot.
    EXPECT_EQ(small.AddItem(Feather, 2), 2) << "they weigh nothing";
}

TEST_F(ItemsTest, StackCountsWhatIsTakenOutAgainAtOnce) {
    ItemContainer mount("Mount", 100, 1, ItemContainerFlags::External);
    mount.AddItem(Stone, 1);
    int back = 0;
    mount.onContainerChanged.Add(nullptr, [&](ItemSlot& slot, ItemSlotChangeType) {
        // Takes out whatever exceeds one piece while the adding is still being reported. At a size
        // of 1 the condition is false, so a report of the removal itself ends here.
        if (slot.Item()->CurrentStackSize() > 1) back += slot.RemoveFromStack(slot.Item()->CurrentStackSize() - 1);
    });
    // The stack goes from 1 to 4 and back to 1 during the call. The result must still be the 3
    // that were taken in, not the difference of 0, since the caller gives up as many as it is
    // told.
    EXPECT_EQ(mount[0].AddToStack(3), 3) << "or they would be there twice";
    EXPECT_EQ(back, 3);
}

TEST_F(ItemsTest, AContainerForToolsRefusesTheRest) {
    // The belt asks for three things: the category Gear, the property Durability and the tag Tool.
    // Stone fails on the category; the coat belongs to Gear but has neither the property nor the
    // tag.
    ItemContainer belt("Belt", 30, 1, Holster, {"Gear"}, {Durability}, "Tool"), bag("Backpack", 30, 1, Storage);
    EXPECT_EQ(belt.AddItem(Make(Stone)), 0);
    EXPECT_EQ(belt.AddItem(Make(Coat)), 0);
    const auto axe = Make(Axe), other = Make(Axe);
    EXPECT_EQ(belt.AddItem(axe), 1);
    bag.AddItem(other);
    EXPECT_TRUE(belt.AddOrSwap(bag, bag[0])) << "full: they change places";
    EXPECT_TRUE(belt.ContainsItem(*other));
    EXPECT_TRUE(bag.ContainsItem(*axe));
    ItemContainer pocket("Pocket", 30, 1, Storage, {"Materials"});
    pocket.AddItem(Make(Stone));
    // Bag and pocket are both full, so this could only be a swap, and the pocket accepts nothing
    // but materials. A refused swap must leave both items where they were.
    EXPECT_FALSE(bag.AddOrSwap(pocket, pocket[0])) << "the pocket doesn't take an axe in return";
    EXPECT_TRUE(bag.ContainsItem(*axe));
    EXPECT_EQ(pocket.GetItemCount(Stone), 1);
    belt.CanAddItems = false;
    // The switch stops swaps too, though the axe offered would pass the belt's other rules.
    EXPECT_FALSE(belt.AddOrSwap(bag, bag[0]));
}

TEST_F(ItemsTest, SwapIsRefusedOnlyIfItMakesAContainerTooHeavy) {
    const struct {
        int inBag, worn, mostInBag;
        // Coat weighs 4 and axe 2. A coat for an axe fits a limit of 4 exactly but not one of 3.
        // In the last case the bag holds 4 with a limit of 1: the axe is still too heavy, but the
        // swap makes the bag lighter and is allowed.
        bool fits;
    } cases[]{{Coat, Axe, 4, true}, {Axe, Coat, 4, true}, {Axe, Coat, 3, false}, {Coat, Axe, 1, true}};
    for (const auto& [inBag, worn, mostInBag, fits] : cases) {
        ItemContainer bag("Backpack", mostInBag, 1, Storage), body("Torso", 4, 1, ItemContainerFlags::Equipment);
        bag[0].SetItem(Make(inBag));
        body[0].SetItem(Make(worn));
        EXPECT_EQ(body.AddOrSwap(bag, bag[0]), fits) << inBag << " for " << worn << " in " << mostInBag;
        EXPECT_EQ(bag.GetItemCount(worn), fits);
    }
}

TEST_F(ItemsTest, ItemWeightIncludesItsAttachments) {
    const auto axe = Make(Axe);
    EXPECT_FLOAT_EQ(axe->TotalWeight(), 2);
    axe->GetProperty(SightSlot)->SetItemId(Sight);
    EXPECT_FLOAT_EQ(axe->TotalWeight(), 2.5f);
    // The property holds a float, so writing an integer must leave its value of 100 alone.
    axe->GetProperty(Durability)->SetInteger(3);
    EXPECT_EQ(axe->GetProperty("Durability")->Float(), 100) << "it isn't an integer";
}

TEST_F(ItemsTest, StartingInventoryIncludesRandomItems) {
    auto find = Kind(9, "Find", 1, 1);
    // The range counts rather than the fixed value of 0. For the float a result of exactly 40
    // would mean the low end was merely copied; for the integer the upper end is left out, so {1,
    // 3} gives 1 or 2.
    find.m_Properties = {{"Wear", 20, ItemPropertyType::Float, 0, true, {40, 60}},
                         {"Rounds", 21, ItemPropertyType::Integer, 0, true, {1, 3}}};
    for (int i = 0; i < 50; ++i) {
        const Item item(find, 1);
        const float wear = item.GetProperty("Wear")->Float();
        EXPECT_TRUE(wear >= 40 && wear <= 60 && wear != 40);
        const int rounds = item.GetProperty("Rounds")->Integer();
        EXPECT_TRUE(rounds == 1 || rounds == 2);
    }
    const Engine::Template person("person", [](Engine::SceneObject& object) {
        object.Add<Character>();
        object.Add<Inventory>().m_StartupContainers = {{"Backpack", 30, Storage, 4}};
    });
    auto& bags = *person.Make().Get<Inventory>();
    // Two stones and one random item arrive in the backpack. The wood has a count of 0 and adds
    // nothing, and the character has no purse, so that entry must be passed over without harm.
    const InventoryStartupItemsInfo start{{{"Backpack",
                                            {{ItemGenerationMethod::Specific, ItemReference(Stone), 2, 2, {}},
                                             {ItemGenerationMethod::Random, {}, 1, 1, {}},
                                             {ItemGenerationMethod::Specific, ItemReference(Wood), 0, 0, {}}}},
                                           {"Purse", {{ItemGenerationMethod::Random, {}, 1, 1, {}}}}}};
    start.AddItemsToInventory(bags);
    int count = 0;
    for (const auto& slot : bags.GetContainerWithName("Backpack")->Slots()) {
        if (slot->HasItem()) count += slot->Item()->CurrentStackSize();
    }
    EXPECT_EQ(count, 3) << "two stones and a surprise";
}

TEST_F(ItemsTest, LoadedInventoryIsCompleteAndStillReportsChanges) {
    const Engine::Template person("person", [](Engine::SceneObject& object) {
        object.Add<Character>();
        object.Add<Inventory>().m_StartupContainers = {{"Backpack", 30, Storage, 4}, {"Pocket", 5, Storage, 1}};
    });
    auto& before = *person.Make().Get<Inventory>();
    EXPECT_TRUE(before.SaveMembers().at(0).IsNone()) << "nobody looked into it yet";
    // The order matters further down: the stones take the first slot of the backpack and the axe
    // the second, where it is looked for after loading.
    before.AddItem(Make(Stone, 5), Storage);
    before.AddItem(Make(Axe), Storage);
    before.GetContainerWithName("Pocket")->AddItem(Make(Stone, 2));
    before.AddContainer(std::make_shared<ItemContainer>("Found bag", 9, 2, Storage), true);
    // Three pieces of wood at 3 each reach the bag's limit of 9 exactly.
    before.GetContainerWithName("Found bag")->AddItem(Wood, 3);

    auto& after = *person.Make().Get<Inventory>();
    // Goes through the encoded form and back, so what is compared is what a stored game would
    // hold.
    after.LoadMembers(
        Engine::ValueCodec::Decode(Engine::ValueCodec::Encode(before.SaveMembers()))->As<Engine::ValueList>());
    EXPECT_EQ(after.GetItemCount(Stone, Storage), 7);
    ASSERT_TRUE(after.GetContainerWithName("Found bag"));
    // A container that was added during play comes back as well. Taking its wood out here also
    // leaves none for the request below that must fail.
    EXPECT_EQ(after.GetContainerWithName("Found bag")->RemoveItem(Wood, 3), 3);
    int changes = 0;
    after.onInventoryChanged.Add(nullptr, [&](ItemSlot&, ItemSlotChangeType) { ++changes; });
    // A change deep inside, in a property of an item in a slot, must reach the listener of the
    // loaded inventory, just as it would in a fresh one.
    after.GetContainerWithName("Backpack")->Slots()[1]->Item()->GetProperty(Durability)->SetFloat(50);
    EXPECT_EQ(changes, 1);

    EXPECT_FALSE(after.TakeMaterials({{Stone, 6}, {Wood, 1}}));
    EXPECT_EQ(after.GetItemCount(Stone, Storage), 7) << "nothing is taken when something is missing";
    // The same material is asked for twice, 6 in total. The backpack has only 5, so the pocket
    // must give at least one, and 1 of 7 remains.
    EXPECT_TRUE(after.TakeMaterials({{Stone, 3}, {Stone, 3}})) << "from both bags";
    EXPECT_EQ(after.GetItemCount(Stone, Storage), 1);
}

/// An update may change the player's bags.
TEST_F(ItemsTest, SavedItemsMoveIntoTheCurrentContainersAfterAnUpdate) {
    // Takes the place of the character's drop handler and counts what loading could not fit
    // anywhere.
    struct Dropped : CharacterBehaviour, IItemDropHandler {
        int count = 0;
        void DropItem(const std::shared_ptr<Item>& item, float /*delay*/) override {
            count += item->CurrentStackSize();
        }
        void DropItem(ItemSlot& /*slot*/, float /*delay*/) override {}
    };
    // Builds a character with the given containers. The template refers to the parameter, which is
    // fine because the object is made before the function returns.
    const auto make = [](std::vector<ContainerGenerator> bags) -> Inventory& {
        const Engine::Template person("person", [&](Engine::SceneObject& object) {
            object.Add<Character>();
            object.Add<Dropped>();
            object.Add<Inventory>().m_StartupContainers = bags;
        });
        return *person.Make().Get<Inventory>();
    };
    auto& before = make({{"Backpack", 30, Storage, 4}, {"Belt", 20, Holster, 3}});
    before.GetContainerWithName("Backpack")->Slots()[2]->SetItem(Make(Stone, 5));
    // Axe, coat and axe fill the three slots of the belt in this order, as it has no tag to meet
    // yet.
    for (const int tool : {Axe, Coat, Axe}) before.AddItem(Make(tool), Holster);
    const auto saved = Engine::ValueCodec::Encode(before.SaveMembers());

    const auto load = [&](std::vector<ContainerGenerator> bags) -> Inventory& {
        auto& inventory = make(std::move(bags));
        inventory.LoadMembers(Engine::ValueCodec::Decode(saved)->As<Engine::ValueList>());
        return inventory;
    };
    // The stones keep their third slot in the longer backpack, and the axes keep theirs in the
    // belt with a gap between them. The coat has no tag and moves to the pocket, the first
    // storage, where its 4 fit the limit of 5.
    auto& more =
        load({{"Pocket", 5, Storage, 1}, {"Backpack", 30, Storage, 6}, {"Belt", 20, Holster, 3, {}, {}, "Tool"}});
    EXPECT_EQ(StacksOf(*more.GetContainerWithName("Backpack")), (std::vector<int>{0, 0, 5, 0, 0, 0}));
    EXPECT_EQ(StacksOf(*more.GetContainerWithName("Belt")), (std::vector<int>{1, 0, 1}));
    EXPECT_EQ(more.GetContainerWithName("Pocket")->GetItemCount(Coat), 1) << "the belt is for tools now";

    auto& fewer = load({{"Backpack", 30, Storage, 3}});
    // The stones stay in the third slot. With the belt gone, the first axe and the coat take the
    // two free slots; the second axe finds none and is dropped, although the weight would allow
    // it.
    EXPECT_EQ(StacksOf(*fewer.GetContainerWithName("Backpack")), (std::vector<int>{1, 1, 5}));
    EXPECT_EQ(fewer.Owner().Get<Dropped>()->count, 1) << "the second axe";
}

}  // namespace
}  // namespace Trekmont::InventorySystem
