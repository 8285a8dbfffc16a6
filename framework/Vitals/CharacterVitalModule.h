/*
 * Declares the common base of the needs and the concrete kinds built on it. The base holds the
 * value, its limits and the rules for hurting and healing; SavedVital joins it with the interface
 * of one kind and with saving.
 */
#pragma once

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/Vitals/IVitalManagers.h"

namespace Trekmont {

class IHealthManager;

/// A need that is met less and less by itself, hurts when it is neglected and heals when it is well met. Needs the
/// health on its object.
class CharacterVitalModule : public Engine::Component, public virtual IVitalManager {
public:
    enum class DepletionType : int { IncreaseValue = 0, DecreaseValue = 1 };
    // Both comparisons are strict, so a value exactly at its threshold has no effect; None
    // switches the effect off.
    enum class ValueThresholdType : int { BiggerThan = 0, SmallerThan = 1, None = 2 };

    float m_InitialValue = 100;
    float m_InitialMaxValue = 100;
    DepletionType m_DepletionType = DepletionType::DecreaseValue;
    // m_DepletionType gives the direction, so this stays positive. At 3 per second, a value of 100
    // falls below 5 after about 32 seconds.
    float m_DepletionSpeed = 3;  // per second, like m_Damage and m_HealthRestore
    ValueThresholdType m_DamageThresholdType = ValueThresholdType::SmallerThan;
    float m_DamageValueThreshold = 5;
    float m_Damage = 3;
    ValueThresholdType m_HealThresoldType = ValueThresholdType::BiggerThan;
    float m_HealValueThreshold = 95;
    float m_HealthRestore = 3;

    float Value() const override { return value; }
    void SetValue(float newValue) override;
    float MaxValue() const override { return max; }
    void SetMaxValue(float newMax) override;
    // Worked out from the current value on each call, so there is no state to keep up to date.
    bool Hurts() const override { return IsBeyond(m_DamageThresholdType, m_DamageValueThreshold); }

    void OnWake() override;
    void OnFrame() override;

protected:
    // SetValue and OnFrame keep this between 0 and max.
    float value = 0;
    float max = 0;

private:
    void InitalizeStat();
    bool IsBeyond(ValueThresholdType type, float threshold) const;

    Engine::Ref<IHealthManager> m_HealthManager;
};

// Kind is the interface by which others ask for this need, as Consumable does with IHungerManager.
template <class Kind>
class SavedVital : public CharacterVitalModule, public Kind, public ISaveableComponent {
public:
    // LoadMembers reads by position, so a new order here would make existing saved games load
    // wrongly.
    Engine::ValueList SaveMembers() override { return {value, max}; }
    void LoadMembers(const Engine::ValueList& members) override {
        // Set without the setters, so loading raises neither onChanged nor onMaxChanged.
        value = members.at(0).As<float>();
        max = members.at(1).As<float>();
    }
};
using EnergyManager = SavedVital<IEnergyManager>;
using HungerManager = SavedVital<IHungerManager>;
using ThirstManager = SavedVital<IThirstManager>;

// Derives from the module directly and so lacks the save and load members of SavedVital.
class RadiationManager : public CharacterVitalModule, public IRadiationManager {};

}  // namespace Trekmont
