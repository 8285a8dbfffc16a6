/*
 * Changes the two amounts so that what is held stays between zero and what is needed, and lists
 * the fields for storage.
 */
#include "framework/Building/BuildRequirement.h"

#include <algorithm>

namespace Trekmont::BuildingSystem {

void BuildRequirement::SetCurrentAmount(int value) { m_CurrentAmount = std::clamp(value, 0, m_RequiredAmount); }

void BuildRequirement::SetRequiredAmount(int value) {
    constexpr int Most = 1000;
    if (value == m_RequiredAmount) return;
    m_RequiredAmount = std::clamp(value, 0, Most);
    // With 6 held, lowering the need from 10 to 4 leaves 4 held, and the requirement is complete.
    m_CurrentAmount = std::min(m_CurrentAmount, m_RequiredAmount);
}

void BuildRequirement::Visit(Engine::Fields& fields) {
    fields("m_BuildMaterialId", m_BuildMaterialId)("m_CurrentAmount", m_CurrentAmount)("m_RequiredAmount",
                                                                                       m_RequiredAmount);
}

}  // namespace Trekmont::BuildingSystem
