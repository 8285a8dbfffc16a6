/*
 * Keeps a character's health between 0 and its maximum and tells listeners of changes, death and
 * return to life. Damage, healing and a new maximum end in SetHealth, which stores the value,
 * raises onHealthChanged and then decides whether the character died or came back. Loading writes
 * the fields directly instead.
 */
#include "framework/Vitals/HealthManager.h"

#include <algorithm>
#include <cmath>

#include "framework/Vitals/DamageInfo.h"

namespace Trekmont {

void HealthManager::OnInitialized() {
    m_MaxHealth = m_StartingMaxHealth;
    m_CurrentHealth = m_PrevHealth = std::clamp(m_StartingHealth, 0.0f, m_MaxHealth);
}

/// The one way in which health changes.
void HealthManager::SetHealth(float value) {
    constexpr float Dying = 0.01f;
    value = std::clamp(value, 0.0f, m_MaxHealth);
    // Immortality blocks healing as well as loss, though a hit still raises its damage events.
    if (isImmortal || value == m_CurrentHealth) return;
    m_PrevHealth = m_CurrentHealth;
    m_CurrentHealth = value;
    onHealthChanged(value);

    // A listener may have changed it again.
    if (m_IsDead && m_CurrentHealth > m_PrevHealth) {
        m_IsDead = false;
        onRespawn();
        onRespawnCallback();
    } else if (!m_IsDead && m_CurrentHealth < Dying) {
        // Anything under 0.01 counts as dead, so a remainder of 0.005 kills too.
        Die();
    }
}

void HealthManager::Die() {
    // Set before the events, so that listeners find IsAlive() false and a further loss of health
    // can't start a second death.
    m_IsDead = true;
    onDeath();
    m_OnDeathCallback();
}

void HealthManager::SetMaxHealth(float value) {
    value = std::max(value, 0.0f);
    if (value == m_MaxHealth) return;
    m_MaxHealth = value;
    onMaxHealthChanged(value);
    // Clamps health to the new maximum: 80 of 100 becomes 50 when the maximum drops to 50. A
    // higher maximum leaves health as it is.
    SetHealth(m_CurrentHealth);
}

void HealthManager::RestoreHealth(float healthRestore) {
    const float target = std::min(m_CurrentHealth + std::abs(healthRestore), m_MaxHealth);
    if (target <= m_CurrentHealth) return;
    SetHealth(target);
    onHealthRestored(healthRestore);
}

void HealthManager::ReceiveDamage(const DamageInfo& damageInfo) {
    if (damageInfo.Damage <= 0 || m_CurrentHealth <= 0) return;
    SetHealth(m_CurrentHealth - damageInfo.Damage);
    onDamageTaken(damageInfo);
    m_OnDamageTakenCallback(-damageInfo.Damage);
}

void HealthManager::ReceiveDamage(float damage) {
    if (damage > 0) SetHealth(m_CurrentHealth - damage);
}

/// A character who was saved dead still has to be brought back.
void HealthManager::LoadMembers(const Engine::ValueList& members) {
    m_CurrentHealth = members.at(0).As<float>();
    m_MaxHealth = members.at(1).As<float>();
    // Goes through Die so that the death listeners run for the loaded character too.
    if (members.at(2).As<bool>()) Die();
    else m_IsDead = false;
}

}  // namespace Trekmont
