/*
 * Moves a need up or down over time and lets it act on the health of its object. OnWake sets the
 * starting values and finds the health manager; OnFrame then drifts the value and applies damage
 * or healing by threshold. Changes from outside go through the setters, which limit them and raise
 * the events.
 */
#include "framework/Vitals/CharacterVitalModule.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Vitals/IHealthManager.h"

namespace Trekmont {

void CharacterVitalModule::InitalizeStat() {
    // The maximum comes first, because it limits the starting value on the next line.
    max = m_InitialMaxValue;
    value = std::clamp(m_InitialValue, 0.0f, max);
}

void CharacterVitalModule::OnWake() {
    InitalizeStat();
    m_HealthManager = Owner().Get<IHealthManager>();
    if (m_HealthManager) return;
    Engine::Log::Error(
        "This component requires a component that implements the 'IVitalsManager' module to function, Disabling... ",
        this);
    // OnFrame uses the health manager without testing it, so it mustn't run when there is none.
    SetEnabled(false);
}

void CharacterVitalModule::SetValue(float newValue) {
    newValue = std::clamp(newValue, 0.0f, max);
    if (newValue == value) return;
    value = newValue;
    onChanged(value);
}

void CharacterVitalModule::SetMaxValue(float newMax) {
    newMax = std::max(newMax, 0.0f);
    if (newMax == max) return;
    max = newMax;
    onMaxChanged(max);
    // Lowers a value that is now above the maximum, and raises onChanged only in that case.
    SetValue(value);
}

void CharacterVitalModule::OnFrame() {
    if (!m_HealthManager->IsAlive()) return;
    const float time = Engine::Time::Delta();
    const float drift = m_DepletionType == DepletionType::DecreaseValue ? -m_DepletionSpeed : m_DepletionSpeed;
    // Written directly, so the steady drift doesn't raise onChanged.
    value = std::clamp(value + drift * time, 0.0f, max);
    if (Hurts()) m_HealthManager->ReceiveDamage(time * m_Damage);
    if (IsBeyond(m_HealThresoldType, m_HealValueThreshold)) m_HealthManager->RestoreHealth(time * m_HealthRestore);
}

bool CharacterVitalModule::IsBeyond(ValueThresholdType type, float threshold) const {
    if (type == ValueThresholdType::None) return false;
    return type == ValueThresholdType::SmallerThan ? value < threshold : value > threshold;
}

}  // namespace Trekmont
