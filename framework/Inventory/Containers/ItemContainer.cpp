/*
 * Keeps items in a row of slots and moves them in, out and between containers under limits on
 * weight, category, tag and properties. The methods that add or swap ask AllowItem, or a check
 * built on it, before they touch a slot. Items are then placed through the slot's own methods, so
 * the slot raises the change and the container passes it on as onContainerChanged. Weight and item
 * counts are summed from the slots on each call, so there is no total to keep in step. A loaded
 * container needs OnLoaded before its slots report to it.
 */
#include "framework/Inventory/Containers/ItemContainer.h"

#include <algorithm>
#include <numeric>

#include "framework/Inventory/ItemReferences.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"

namespace Trekmont::InventorySystem {
namespace {
// The comma operator yields true whatever Register returns; the constant exists to run the
// registration during static initialisation.
const bool registered = (Engine::RecordType::Register<ItemContainer>("Trekmont.InventorySystem.ItemContainer"), true);
constexpr float Rounding = 0.001f;  // the last gram counts as fitting
}  // namespace

// The Untagged placeholder becomes an empty tag here, because Admits reads an empty tag as "no tag
// needed".
ItemContainer::ItemContainer(std::string name, int maxWeight, int size, ItemContainerFlags flag,
                             std::vector<std::string> validCategories, std::vector<int> requiredProperties,
                             const std::string& requiredTag)
    : m_Name(std::move(name)),
      m_MaxWeight(maxWeight),
      m_Flag(flag),
      m_ValidCategories(std::move(validCategories)),
      m_RequiredProperties(std::move(requiredProperties)),
      m_RequiredTag(requiredTag == ItemDatabase::Untagged ? "" : requiredTag) {
    // Each round makes a slot of its own; filling the vector with one shared pointer would make
    // all places the same slot. A size of zero or less gives no slots.
    for (int i = 0; i < size; ++i) m_Slots.push_back(std::make_shared<ItemSlot>());
    ListenToSlots();
}

float ItemContainer::Weight() const {
    return std::accumulate(m_Slots.begin(), m_Slots.end(), 0.0f, [](float sum, const auto& slot) {
        return slot->HasItem() ? sum + slot->Item()->TotalWeight() : sum;
    });
}

// Compares addresses, not contents, so two empty slots are still told apart.
int ItemContainer::GetSlotIndex(const ItemSlot& slot) const {
    const auto found = std::ranges::find(m_Slots, &slot, &std::shared_ptr<ItemSlot>::get);
    return found == m_Slots.end() ? -1 : static_cast<int>(found - m_Slots.begin());
}

// Divides the room that is left by the weight of one item and cuts off the fraction. With a
// maximum of 30, a load of 28 and items of 0.5, (30 - 28 + 0.001) / 0.5 is 4.002, so 4 of 10 may
// come in. An overloaded container gives a negative value, which is clamped to 0.
int ItemContainer::AllowItem(const ItemInfo& itemInfo, int count, bool ignoreWeight) const {
    if (!CanAddItems || !Admits(itemInfo)) return 0;
    if (ignoreWeight) return count;
    const float fit = (static_cast<float>(m_MaxWeight) - Weight() + Rounding) / itemInfo.m_Weight;
    // The inner max keeps the upper bound from falling below 0, which std::clamp doesn't permit.
    return static_cast<int>(std::clamp(fit, 0.0f, static_cast<float>(std::max(0, count))));
}

// One matching category is enough, but all required properties must be there: with 4 and 9
// required, an item that has only 4 is refused.
bool ItemContainer::Admits(const ItemInfo& itemInfo) const {
    const bool rightCategory =
        m_ValidCategories.empty() || std::ranges::count(m_ValidCategories, itemInfo.m_Category) > 0;
    const bool rightTag = m_RequiredTag.empty() || itemInfo.CompareTag(m_RequiredTag);
    return rightCategory && rightTag && std::ranges::all_of(m_RequiredProperties, [&](int id) {
               return std::ranges::count(itemInfo.m_Properties, id, &ItemPropertyInfo::m_Id) > 0;
           });
}

// One item of a stack that may come in is enough for true.
bool ItemContainer::AllowsItem(const Item& item, bool ignoreWeight) const {
    return AllowItem(item.Info(), item.CurrentStackSize(), ignoreWeight) > 0;
}

// Only the difference in weight counts. At a load of 29 of 30, an item of 6 may replace one of 5,
// since 29 + 1 is within the limit. An exchange that adds no weight passes even when the container
// is overloaded.
bool ItemContainer::AllowsFor(const Item& item, const Item& leaving) const {
    const float more = item.TotalWeight() - leaving.TotalWeight();
    return AllowsItem(item, true) && (more <= 0 || Weight() + more <= static_cast<float>(m_MaxWeight) + Rounding);
}

int ItemContainer::AddItem(const std::shared_ptr<Item>& item) {
    if (!item || !AllowsItem(*item, true)) return 0;
    // Asks how many this kind can stack, not how many are in this stack, so a lone stackable item
    // also goes through Fill.
    if (item->Info().StackSize() > 1) {
        const int added = Fill(item->Info(), item->CurrentStackSize(), item->Properties());
        // Fill tops up other stacks or makes new ones and never places this object, so the
        // caller's item must shrink by what went in: 12 offered and 8 added leave 4.
        item->SetCurrentStackSize(item->CurrentStackSize() - added);
        return added;
    }
    auto* slot = FreeSlot();
    if (slot) slot->SetItem(item);
    return slot ? 1 : 0;
}

int ItemContainer::AddItem(int id, int amount, const ItemProperties& customProperties) {
    const auto* itemInfo = ItemDatabase::GetItemById(id);
    // An unknown id gives NullItem when a database is loaded and a null pointer when none is, so
    // both are tested.
    const bool known = itemInfo && itemInfo->m_Id != ItemDatabase::NullItem.m_Id;
    return known && AllowItem(*itemInfo, amount, false) >= amount ? Fill(*itemInfo, amount, customProperties) : 0;
}
int ItemContainer::AddItem(const std::string& name, int amount, const ItemProperties& customProperties) {
    return AddItem(ItemReference(name).m_Value, amount, customProperties);
}

// Goes through the slots once, in order, topping up stacks of the same name and starting new ones
// in empty slots. If 12 are allowed, a stack of 17 with room for 20 takes 3 and the next empty
// slot is offered 9. The result is lower than what was allowed when the slots run out.
int ItemContainer::Fill(const ItemInfo& itemInfo, int amount, const ItemProperties& properties) {
    const int allowed = AllowItem(itemInfo, amount, false);
    int added = 0;
    for (const auto& slot : m_Slots) {
        if (added >= allowed) break;
        if (!slot->HasItem()) {
            auto item = std::make_shared<Item>(itemInfo, allowed - added, properties);
            // Has to be read before the move below, which leaves the pointer empty.
            added += item->CurrentStackSize();
            slot->SetItem(std::move(item));
        } else if (slot->Item()->Name() == itemInfo.m_Name) {
            added += slot->AddToStack(allowed - added);
        }
    }
    return added;
}

bool ItemContainer::AddOrSwap(const ItemContainer& slotParent, ItemSlot& slot) {
    if (!slot.HasItem() || m_Slots.empty()) return false;
    auto* target = FreeSlot();
    if (!target) target = m_Slots.front().get();
    // Both are copies of the pointers. Item() returns a reference to the slot's own member, which
    // SetItem overwrites.
    const auto moved = slot.Item();
    const auto returned = target->Item();
    // Both directions are checked before anything moves, so a refused swap leaves both containers
    // as they were.
    const bool swaps = returned && AllowsFor(*moved, *returned) && slotParent.AllowsFor(*returned, *moved);
    if (returned ? !swaps : !AllowsItem(*moved)) return false;
    target->SetItem(moved);
    slot.SetItem(returned);
    return true;
}

int ItemContainer::RemoveItem(const std::string& name, int amount) {
    return RemoveItem(ItemReference(name).m_Value, amount);
}
// Works across stacks in slot order: taking 7 from stacks of 5 and 8 empties the first slot and
// leaves 6 in the second.
int ItemContainer::RemoveItem(int id, int amount) {
    int removed = 0;
    for (const auto& slot : m_Slots) {
        if (removed >= amount) break;
        if (slot->HasItem() && slot->Item()->Id() == id) removed += slot->RemoveFromStack(amount - removed);
    }
    return removed;
}
// Looks for this very object, not for one of the same kind. If the slot held the last pointer to
// it, the reference is dangling afterwards.
bool ItemContainer::RemoveItem(const Item& item) {
    auto* slot = SlotOf(item);
    if (slot) slot->SetItem(nullptr);
    return slot != nullptr;
}

// Draws on the first slot with edible food and doesn't go on to a second one.
bool ItemContainer::RemovePetFood(int amount) {
    const auto found = std::ranges::find_if(
        m_Slots, [](const auto& slot) { return slot->HasItem() && slot->Item()->Info().petCanEat; });
    if (found == m_Slots.end()) return false;
    (*found)->RemoveFromStack(amount);
    return true;
}

std::vector<std::shared_ptr<Item>> ItemContainer::TakeOut() {
    std::vector<std::shared_ptr<Item>> items;
    for (const auto& slot : m_Slots) {
        // The pointer is copied out before the slot lets go, which keeps the item alive.
        if (slot->HasItem()) items.push_back(slot->Item());
        slot->SetItem(nullptr);
    }
    return items;
}

// Pairs slots by index up to the shorter row. A place that is taken here is skipped, and weight
// isn't counted.
void ItemContainer::Refill(ItemContainer& other) {
    for (std::size_t i = 0; i < std::min(m_Slots.size(), other.m_Slots.size()); ++i) {
        const auto item = other.m_Slots[i]->Item();
        if (!item || m_Slots[i]->HasItem() || !AllowsItem(*item, true)) continue;
        // The old slot is emptied first, so the item is never in two slots at once; the local
        // pointer holds it in between.
        other.m_Slots[i]->SetItem(nullptr);
        m_Slots[i]->SetItem(item);
    }
}

int ItemContainer::GetItemCount(const std::string& name) const { return GetItemCount(ItemReference(name).m_Value); }
int ItemContainer::GetItemCount(int id) const {
    return std::accumulate(m_Slots.begin(), m_Slots.end(), 0, [&](int sum, const auto& slot) {
        return slot->HasItem() && slot->Item()->Id() == id ? sum + slot->Item()->CurrentStackSize() : sum;
    });
}

// Finds the slot by the item's address; an equal item elsewhere doesn't match.
ItemSlot* ItemContainer::SlotOf(const Item& item) const {
    const auto found = std::ranges::find_if(m_Slots, [&](const auto& slot) { return slot->Item().get() == &item; });
    return found == m_Slots.end() ? nullptr : found->get();
}
ItemSlot* ItemContainer::FreeSlot() const {
    const auto found = std::ranges::find_if(m_Slots, [](const auto& slot) { return !slot->HasItem(); });
    return found == m_Slots.end() ? nullptr : found->get();
}

// CanAddItems and CanRemoveItems are not among the visited fields.
void ItemContainer::Visit(Engine::Fields& fields) {
    fields("m_Name", m_Name)("m_MaxWeight", m_MaxWeight)("m_Flag", m_Flag)("m_Slots", m_Slots);
    fields("m_ValidCategories", m_ValidCategories)("m_RequiredProperties", m_RequiredProperties);
    fields("m_RequiredTag", m_RequiredTag);
}

void ItemContainer::OnLoaded() {
    // Null slots must go first, since ListenToSlots and the other loops use each pointer
    // unchecked.
    std::erase(m_Slots, nullptr);
    ListenToSlots();
}

void ItemContainer::ListenToSlots() {
    for (const auto& slot : m_Slots) {
        slot->onChanged.Add(this, [this](ItemSlot& changed, ItemSlotChangeType type) {
            if (type != ItemSlotChangeType::PropertyChanged) onContainerChanged(changed, type);
        });
    }
}

}  // namespace Trekmont::InventorySystem
