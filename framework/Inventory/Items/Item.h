#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/storage/Record.h"

namespace Engine {
class Wording;
}

namespace Trekmont::InventorySystem {

class ItemProperty;
struct ItemInfo;

using ItemProperties = std::vector<std::shared_ptr<ItemProperty>>;

/// A thing, or a stack of equal ones. It lies in one slot, in the world as a pickup, or in somebody's hand.
class Item : public Engine::Object, public Engine::Record, public std::enable_shared_from_this<Item> {
public:
    Engine::Event<ItemProperty&> onPropertyChanged;
    Engine::Event<> onStackChanged;

    Item() = default;
    /// Limits `count` to one stack, and to at least one. Without `customProperties` they start as the kind has them.
    Item(const ItemInfo& itemInfo, int count, const ItemProperties& customProperties = {});

    /// The null item's, when the kind is no longer known.
    const ItemInfo& Info() const;
    int Id() const { return m_Id; }
    const std::string& Name() const { return m_Name; }
    /// The kind's, unless this one is worn out.
    Engine::Wording DisplayDescription() const;
    const std::string& Icon() const;
    /// With what is attached to it.
    float TotalWeight() const;
    /// Of one, with all that is attached to it or in it.
    int SellPrice() const;
    /// How many of its kind's `m_Rounds` are in it.
    int Rounds() const;

    int CurrentStackSize() const { return m_CurrentStackSize; }
    void SetCurrentStackSize(int size);

    const ItemProperties& Properties() const { return m_Properties; }
    /// The first of that name or id; none when the item lacks it.
    ItemProperty* GetProperty(int id) const;
    ItemProperty* GetProperty(const std::string& name) const;
    bool HasProperty(int id) const { return GetProperty(id) != nullptr; }
    bool HasProperty(const std::string& name) const { return GetProperty(name) != nullptr; }
    /// For kinds that have one several times.
    std::vector<ItemProperty*> GetAllPropertiesWithId(int id) const;
    std::vector<ItemProperty*> GetAllPropertiesWithName(const std::string& name) const;

    std::string Describe() const override;
    void Visit(Engine::Fields& fields) override;
    void OnLoaded() override;

private:
    template <class Number>
    Number WithAttached(Number ItemInfo::*what) const;
    bool IsWornOut() const;
    void ListenToProperties();

    int m_Id = 0;
    std::string m_Name;
    int m_CurrentStackSize = 1;
    ItemProperties m_Properties;
};

}  // namespace Trekmont::InventorySystem
