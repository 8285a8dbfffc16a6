#include "framework/Inventory/Items/ItemPropertyInfo.h"

#include "engine/core/Random.h"

namespace Trekmont::InventorySystem {

float ItemPropertyInfo::GetAsFloat() const {
    const auto [lowest, highest] = std::pair(m_RandomValueRange.x, m_RandomValueRange.y);
    if (m_UseRandomValue && m_Type == ItemPropertyType::Float) return Engine::Random::Range(lowest, highest);
    if (m_UseRandomValue && m_Type == ItemPropertyType::Integer) {
        return static_cast<float>(Engine::Random::Range(static_cast<int>(lowest), static_cast<int>(highest)));
    }
    return m_FixedValue;
}

}  // namespace Trekmont::InventorySystem
