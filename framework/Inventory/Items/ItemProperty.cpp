/*
 * Stores every type of value as one float. The setters only name the types they accept; Set does
 * the check, the write and the event for all of them.
 */
#include "framework/Inventory/Items/ItemProperty.h"

#include <algorithm>

#include "framework/Inventory/Items/ItemPropertyInfo.h"

namespace Trekmont::InventorySystem {
namespace {
const bool registered = (Engine::RecordType::Register<ItemProperty>("Trekmont.InventorySystem.ItemProperty"), true);
constexpr int HighestId = 9'999'999;  // a float still tells them apart
}  // namespace

// A random starting value is drawn once, here, and then kept.
ItemProperty::ItemProperty(const ItemPropertyInfo& info)
    : m_Name(info.m_Name), m_Id(info.m_Id), m_Type(info.m_Type), m_Value(info.GetAsFloat()) {}

void ItemProperty::SetBoolean(bool value) { Set(m_Type == ItemPropertyType::Boolean, value ? 1.0f : 0.0f); }
void ItemProperty::SetInteger(int value) { Set(m_Type == ItemPropertyType::Integer, static_cast<float>(value)); }
void ItemProperty::SetFloat(float value) { Set(m_Type == ItemPropertyType::Float, value); }
// Larger ids are cut off: 12,000,000 is stored as 9,999,999. Floats hold every whole number up to
// 16,777,216.
void ItemProperty::SetItemId(int value) {
    Set(m_Type == ItemPropertyType::Item || m_Type == ItemPropertyType::Attachment,
        static_cast<float>(std::clamp(value, -HighestId, HighestId)));
}

void ItemProperty::Set(bool rightType, float value) {
    if (!rightType || m_Value == value) return;
    // Stored before the event, so listeners read the new value.
    m_Value = value;
    onChanged(*this);
}

void ItemProperty::Visit(Engine::Fields& fields) {
    fields("m_Name", m_Name)("m_Id", m_Id)("m_Type", m_Type)("m_Value", m_Value);
}

}  // namespace Trekmont::InventorySystem
