/*
 * Implements a single item or stack. What its kind has in common is looked up by m_Id whenever it
 * is needed, while the count and the property values belong to the instance. A new item gets its
 * properties in the constructor, a loaded one through Visit and then OnLoaded. Both ways end in
 * ListenToProperties, so a change of any property is passed on as onPropertyChanged.
 */
#include "framework/Inventory/Items/Item.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/Items/ItemProperty.h"

namespace Trekmont::InventorySystem {
namespace {

// The comma makes a bool of the call, so the type is registered during static initialisation.
const bool registered = (Engine::RecordType::Register<Item>("Trekmont.InventorySystem.Item"), true);

const ItemInfo& InfoOf(int id) {
    const auto* info = ItemDatabase::GetItemById(id);
    return info ? *info : ItemDatabase::NullItem;
}

}  // namespace

// StackSize() is at least 1, which keeps the limits in order. With a stack size of 20, a count of
// 0 becomes 1 and 50 becomes 20.
Item::Item(const ItemInfo& itemInfo, int count, const ItemProperties& customProperties)
    : m_Id(itemInfo.m_Id), m_Name(itemInfo.m_Name), m_CurrentStackSize(std::clamp(count, 1, itemInfo.StackSize())) {
    // Each property is copied, so that later changes to the given ones don't reach this item. None
    // of them may be null.
    for (const auto& property : customProperties) m_Properties.push_back(std::make_shared<ItemProperty>(*property));
    if (customProperties.empty()) {
        // Values left to chance are drawn here, separately for each new item.
        for (const auto& info : itemInfo.m_Properties) m_Properties.push_back(std::make_shared<ItemProperty>(info));
    }
    ListenToProperties();
}

const ItemInfo& Item::Info() const { return InfoOf(m_Id); }

// An item without durability never wears out.
bool Item::IsWornOut() const {
    const auto* durability = GetProperty("Durability");
    return durability && durability->Float() <= 0;
}
Engine::Wording Item::DisplayDescription() const {
    return IsWornOut() ? Engine::Wording("General1", "Worn out") : Info().DisplayDescription();
}
const std::string& Item::Icon() const {
    const auto& info = Info();
    return IsWornOut() && !info.m_WornOutIcon.empty() ? info.m_WornOutIcon : info.m_Icon;
}

// Adds up one number of the kind and of what is directly attached: a weight of 4 with a scope of
// 0.5 gives 4.5. An attachment property that holds the null item's id is an empty place and is
// skipped.
template <class Number>
Number Item::WithAttached(Number ItemInfo::*what) const {
    Number total = Info().*what;
    for (const auto& property : m_Properties) {
        const bool attached = property->PropertyType() == ItemPropertyType::Attachment &&
                              property->ItemId() != ItemDatabase::NullItem.m_Id;
        if (attached) total += InfoOf(property->ItemId()).*what;
    }
    return total;
}
float Item::TotalWeight() const { return WithAttached(&ItemInfo::m_Weight) * static_cast<float>(m_CurrentStackSize); }
// A price of 100, a scope of 30 and 5 rounds at 2 each make 140. The stack size plays no part.
int Item::SellPrice() const {
    return WithAttached(&ItemInfo::itemSellPrice) + Rounds() * InfoOf(Info().m_Rounds).itemSellPrice;
}
int Item::Rounds() const {
    const auto* rounds = GetProperty("ammo");
    // A kind without m_Rounds counts as unloaded, whatever its "ammo" says.
    return rounds && Info().m_Rounds ? rounds->Integer() : 0;
}

void Item::SetCurrentStackSize(int size) {
    if (m_CurrentStackSize == size) return;
    m_CurrentStackSize = size;
    onStackChanged();
}

ItemProperty* Item::GetProperty(int id) const {
    // The pointer handed out still belongs to m_Properties.
    const auto found = std::ranges::find(m_Properties, id, [](const auto& property) { return property->PropertyId(); });
    return found == m_Properties.end() ? nullptr : found->get();
}
ItemProperty* Item::GetProperty(const std::string& name) const {
    const auto found =
        std::ranges::find(m_Properties, name, [](const auto& property) { return property->PropertyName(); });
    return found == m_Properties.end() ? nullptr : found->get();
}

std::vector<ItemProperty*> Item::GetAllPropertiesWithId(int id) const {
    std::vector<ItemProperty*> found;
    for (const auto& property : m_Properties) {
        if (property->PropertyId() == id) found.push_back(property.get());
    }
    return found;
}
std::vector<ItemProperty*> Item::GetAllPropertiesWithName(const std::string& name) const {
    std::vector<ItemProperty*> found;
    for (const auto& property : m_Properties) {
        if (property->PropertyName() == name) found.push_back(property.get());
    }
    return found;
}

std::string Item::Describe() const {
    return "Item Name: " + m_Name + " | Stack Size: " + std::to_string(m_CurrentStackSize);
}

void Item::Visit(Engine::Fields& fields) {
    // The events are not among the fields, hence the new subscriptions in OnLoaded.
    fields("m_Id", m_Id)("m_Name", m_Name)("m_CurrentStackSize", m_CurrentStackSize)("m_Properties", m_Properties);
}

void Item::OnLoaded() {
    // Comes first, since the searches and ListenToProperties use every entry without a check.
    std::erase(m_Properties, nullptr);
    // The menu reads saved games, too, before any items are known.
    const auto& database = ItemDatabase::Instance;
    // Info() falls back to the null item for an unknown id, so differing ids reveal a missing
    // kind.
    if (database && !database->m_Categories.empty() && Info().m_Id != m_Id)
        Engine::Log::Error(
            "[SavableItem] - This item couldn't be initialized and will not function properly. No item with the name " +
                m_Name + " was found in the database!",
            this);
    ListenToProperties();
}

void Item::ListenToProperties() {
    for (const auto& property : m_Properties) {
        property->onChanged.Add(this, [this](ItemProperty& changed) { onPropertyChanged(changed); });
    }
}

}  // namespace Trekmont::InventorySystem
