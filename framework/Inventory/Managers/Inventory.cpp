/*
 * Keeps the character's containers in one list and handles items by going through those whose flag
 * fits. The start-up containers are generated on the first call of Containers, which the lookups
 * reach directly or by way of With. Slot listeners pass changes on as one inventory event. Loading
 * rebuilds the start-up containers, pours the saved contents in and hands out what finds no place.
 */
#include "framework/Inventory/Managers/Inventory.h"

#include <algorithm>
#include <map>

#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"

namespace Trekmont::InventorySystem {

const std::vector<std::shared_ptr<ItemContainer>>& Inventory::Containers() {
    // The flag is set before the loop, because AddContainer calls back into this method; set
    // afterwards, it would recurse without end.
    if (!std::exchange(made, true)) {
        for (const auto& generator : m_StartupContainers) AddContainer(generator.GenerateContainer(), true);
    }
    return m_Containers;
}

void Inventory::AddContainer(const std::shared_ptr<ItemContainer>& itemContainer, bool add) {
    Containers();
    const auto found = std::ranges::find(m_Containers, itemContainer);
    // Null is ignored, and so is adding a container that is already in or removing one that isn't,
    // so its slots don't get a second listener.
    if (!itemContainer || add == (found != m_Containers.end())) return;
    Listen(*itemContainer, add);
    if (add) m_Containers.push_back(itemContainer);
    else m_Containers.erase(found);
}

void Inventory::Listen(const ItemContainer& container, bool listen) {
    for (const auto& slot : container.Slots()) {
        if (listen) slot->onChanged.Add(this, &Inventory::OnSlotChanged);
        else slot->onChanged.Remove(this, &Inventory::OnSlotChanged);
    }
}

// Returns a copy in list order, so a caller can walk it even if listeners add or remove containers
// meanwhile.
std::vector<std::shared_ptr<ItemContainer>> Inventory::With(ItemContainerFlags flags) {
    auto containers = Containers();
    std::erase_if(containers, [&](const auto& container) { return !Has(flags, container->Flag()); });
    return containers;
}

std::shared_ptr<ItemContainer> Inventory::GetContainerWithName(const std::string& name) {
    const auto& all = Containers();
    const auto found = std::ranges::find_if(all, [&](const auto& container) { return container->Name() == name; });
    return found == all.end() ? nullptr : *found;
}
std::shared_ptr<ItemContainer> Inventory::GetContainerWithFlags(ItemContainerFlags flags) {
    const auto found = With(flags);
    return found.empty() ? nullptr : found.front();
}

int Inventory::AddItem(const std::shared_ptr<Item>& item, ItemContainerFlags flags) {
    // Null counts as 0 and ends the loop at once. Read beforehand, so that the goal stays put if a
    // container changes the stack.
    const int wanted = item ? item->CurrentStackSize() : 0;
    int added = 0;
    for (const auto& container : With(flags)) {
        if (added >= wanted) break;
        added += container->AddItem(item);
    }
    return added;
}
int Inventory::AddItems(int itemId, int amountToAdd, ItemContainerFlags flags) {
    // Unlike AddItem, this uses just the first fitting container and returns what that one took;
    // amounts of 0 or less return 0.
    const auto container = GetContainerWithFlags(flags);
    return container && amountToAdd > 0 ? container->AddItem(itemId, amountToAdd) : 0;
}
bool Inventory::AddOrSwap(const ItemContainer& slotParent, ItemSlot& slot, ItemContainerFlags flags) {
    return std::ranges::any_of(With(flags),
                               [&](const auto& container) { return container->AddOrSwap(slotParent, slot); });
}

bool Inventory::RemoveItem(const Item& item, ItemContainerFlags flags) {
    return std::ranges::any_of(With(flags), [&](const auto& container) { return container->RemoveItem(item); });
}
int Inventory::RemoveItems(int itemId, int amountToRemove, ItemContainerFlags flags) {
    const auto container = GetContainerWithFlags(flags);
    return container && amountToRemove > 0 ? container->RemoveItem(itemId, amountToRemove) : 0;
}

bool Inventory::HasMaterials(const CraftRequirementList& materials) {
    std::map<int, int> needed;  // a list may name one twice
    // Entries of 2 and 3 of the same item become 5, so a storage of 4 fails, though it would pass
    // each entry alone.
    for (const auto& material : materials) needed[material.Item] += material.Amount;
    return std::ranges::all_of(needed, [&](const auto& material) {
        return GetItemCount(material.first, ItemContainerFlags::Storage) >= material.second;
    });
}

bool Inventory::TakeMaterials(const CraftRequirementList& materials) {
    // All or nothing: the check comes first, so a shortage leaves storage untouched.
    if (!HasMaterials(materials)) return false;
    for (const auto& material : materials) {
        int missing = material.Amount;
        for (const auto& container : With(ItemContainerFlags::Storage)) {
            // With 5 missing and 3 in the first container, 2 are left for the next one.
            missing -= container->RemoveItem(material.Item, missing);
        }
    }
    return true;
}

bool Inventory::RemoveOnePetFoodItem() {
    return std::ranges::any_of(With(ItemContainerFlags::Storage),
                               [](const auto& container) { return container->RemovePetFood(1); });
}

int Inventory::GetItemCount(int itemId, ItemContainerFlags flags) {
    int count = 0;
    for (const auto& container : With(flags)) count += container->GetItemCount(itemId);
    return count;
}
bool Inventory::ContainsItem(const Item& item, ItemContainerFlags flags) {
    return std::ranges::any_of(With(flags), [&](const auto& container) { return container->ContainsItem(item); });
}

Engine::ValueList Inventory::SaveMembers() {
    // An empty value marks an inventory that hasn't been used yet; LoadMembers then returns at
    // once, and the start-up containers are generated when first needed.
    if (!made) return {Engine::Value()};
    Engine::ValueList containers, added;
    for (const auto& container : m_Containers) {
        containers.push_back(std::static_pointer_cast<Engine::Record>(container));
        const bool isOwn = std::ranges::count(m_StartupContainers, container->Name(), &ContainerGenerator::m_Name) > 0;
        if (!isOwn && container->Flag() != ItemContainerFlags::External) added.emplace_back(container->Name());
    }
    return {containers, added};
}

/// Bags change from one version of the game to the next: the saved things go into the current ones. Only a bag that was
/// added while playing comes back itself.
void Inventory::LoadMembers(const Engine::ValueList& members) {
    if (members.at(0).IsNone()) return;
    std::vector<std::shared_ptr<ItemContainer>> bags;
    for (const auto& generator : m_StartupContainers) {
        // A fresh container replaces the one in use, so what that held doesn't mix with the saved
        // contents.
        AddContainer(GetContainerWithName(generator.m_Name), false);
        bags.push_back(generator.GenerateContainer());
    }
    // Containers added before loading stay and can be refilled too; adding them again below does
    // nothing.
    bags.insert(bags.end(), m_Containers.begin(), m_Containers.end());
    const auto added = members.size() > 1 ? members[1].As<Engine::ValueList>() : Engine::ValueList();
    std::vector<std::shared_ptr<Item>> homeless;
    for (const auto& value : members[0].As<Engine::ValueList>()) {
        const auto saved = value.AsRecord<ItemContainer>();
        if (!saved) continue;
        const auto bag = std::ranges::find(bags, saved->Name(), &ItemContainer::Name);
        const auto isSaved = [&](const auto& name) { return name.template As<std::string>() == saved->Name(); };
        if (bag == bags.end() && std::ranges::any_of(added, isSaved)) {
            bags.push_back(saved);
            continue;
        }
        if (bag != bags.end()) (*bag)->Refill(*saved);
        // What the refill left in the saved container, or all of it when no bag has its name.
        const auto rest = saved->TakeOut();
        homeless.insert(homeless.end(), rest.begin(), rest.end());
    }
    // Containers go in before the homeless items are handed out, so that the full set of bags is
    // in place by then.
    for (const auto& bag : bags) AddContainer(bag, true);
    for (const auto& item : homeless) GiveOrDrop(*Character(), item);
}

}  // namespace Trekmont::InventorySystem
