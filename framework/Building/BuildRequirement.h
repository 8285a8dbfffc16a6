/*
 * Describes material costs in two forms: the authored cost, and a running count made from it that
 * starts with nothing held and goes up until IsCompleted.
 */
#pragma once

#include "engine/storage/Record.h"
#include "framework/Building/BuildMaterialsDatabase.h"

namespace Trekmont::BuildingSystem {

/// What a piece costs, as authored.
struct BuildRequirementInfo {
    BuildMaterialReference m_BuildMaterial;
    int m_RequiredAmount = 1;
};

/// How much of one material an unfinished piece has, and how much it needs.
class BuildRequirement : public Engine::Record {
public:
    BuildRequirement() = default;
    // Takes the amounts as they are, without the clamping of the setters, so callers must pass a
    // current amount from 0 to the required one.
    BuildRequirement(int buildingMaterialId, int requiredAmount, int currentAmount)
        : m_BuildMaterialId(buildingMaterialId), m_CurrentAmount(currentAmount), m_RequiredAmount(requiredAmount) {}
    explicit BuildRequirement(const BuildRequirementInfo& info)
        : BuildRequirement(info.m_BuildMaterial.m_Value, info.m_RequiredAmount, 0) {}

    int BuildingMaterialId() const { return m_BuildMaterialId; }
    int CurrentAmount() const { return m_CurrentAmount; }
    void SetCurrentAmount(int value);
    int RequiredAmount() const { return m_RequiredAmount; }
    void SetRequiredAmount(int value);
    // Equality is enough, as SetCurrentAmount doesn't go above the need. A need of 0 is complete
    // from the start.
    bool IsCompleted() const { return m_CurrentAmount == m_RequiredAmount; }

    void Visit(Engine::Fields& fields) override;

private:
    int m_BuildMaterialId = 0;
    int m_CurrentAmount = 0;
    int m_RequiredAmount = 0;
};

}  // namespace Trekmont::BuildingSystem
