#pragma once

#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class HealthManager : public CharacterBehaviour, public IHealthManager, public ISaveableComponent {
public:
    bool isImmortal = false;  // feels hits, but loses nothing
    float m_StartingHealth = 100;
    float m_StartingMaxHealth = 100;
    // For scenes to connect. Raised right after the events of the same meaning.
    Engine::Event<float> m_OnDamageTakenCallback;  // with the damage as a loss: below 0
    Engine::Event<> m_OnDeathCallback;
    Engine::Event<> onRespawnCallback;

    bool IsAlive() const override { return !m_IsDead; }
    float Health() const override { return m_CurrentHealth; }
    float PrevHealth() const override { return m_PrevHealth; }
    float MaxHealth() const override { return m_MaxHealth; }
    void SetMaxHealth(float value) override;
    void RestoreHealth(float healthRestore) override;
    void ReceiveDamage(const DamageInfo& damageInfo) override;
    void ReceiveDamage(float damage) override;

    Engine::ValueList SaveMembers() override { return {m_CurrentHealth, m_MaxHealth, m_IsDead}; }
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    void OnInitialized() override;

private:
    void SetHealth(float value);
    void Die();

    float m_CurrentHealth = 0;
    float m_PrevHealth = 0;
    float m_MaxHealth = 0;
    bool m_IsDead = false;
};

}  // namespace Trekmont
