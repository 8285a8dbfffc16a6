/*
 * Declares a typed value that reports its own changes. Reading works as any type and just converts
 * the float, while writing goes through a type check. Its owner subscribes to onChanged to hear of
 * each real change.
 */
#pragma once

#include <string>

#include "engine/core/Event.h"
#include "engine/storage/Record.h"
#include "framework/Inventory/Items/ItemPropertyType.h"

namespace Trekmont::InventorySystem {

struct ItemPropertyInfo;

class ItemProperty;
using PropertyChangedCallback = Engine::Event<ItemProperty&>;

/// One value of one item. It is a number whatever its type; writing it as another type than its own does nothing.
class ItemProperty : public Engine::Record {
public:
    // Not raised when the same value is written again.
    PropertyChangedCallback onChanged;

    ItemProperty() = default;
    explicit ItemProperty(const ItemPropertyInfo& info);

    const std::string& PropertyName() const { return m_Name; }
    int PropertyId() const { return m_Id; }
    ItemPropertyType PropertyType() const { return m_Type; }

    // Any positive number is true, even 0.5.
    bool Boolean() const { return m_Value > 0; }
    // Cuts towards zero: 2.9 gives 2, and -2.9 gives -2.
    int Integer() const { return static_cast<int>(m_Value); }
    float Float() const { return m_Value; }
    int ItemId() const { return static_cast<int>(m_Value); }
    void SetBoolean(bool value);
    void SetInteger(int value);
    void SetFloat(float value);
    void SetItemId(int value);

    void Visit(Engine::Fields& fields) override;

private:
    void Set(bool rightType, float value);

    std::string m_Name;
    int m_Id = 0;
    // Until a load or the other constructor sets it, only SetFloat has an effect.
    ItemPropertyType m_Type = ItemPropertyType::Float;
    float m_Value = 0;
};

}  // namespace Trekmont::InventorySystem
