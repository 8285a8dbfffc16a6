/*
 * Decides between the fixed value and a random one.
 */
#include "framework/Inventory/Items/ItemPropertyInfo.h"

#include "engine/core/Random.h"

namespace Trekmont::InventorySystem {

float ItemPropertyInfo::GetInternalValue() const {
    const auto& [least, most] = std::pair(m_RandomValueRange.x, m_RandomValueRange.y);
    if (m_UseRandomValue && m_Type == ItemPropertyType::Float) return Engine::Random::Range(least, most);
    // The other types ignore the random setting.
    if (!m_UseRandomValue || m_Type != ItemPropertyType::Integer) return m_FixedValue;
    // The ends lose their fractions before the draw: 1.5 and 4.9 give 1, 2 or 3.
    return static_cast<float>(Engine::Random::Range(static_cast<int>(least), static_cast<int>(most)));
}

}  // namespace Trekmont::InventorySystem
