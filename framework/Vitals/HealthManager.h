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

    bool IsAlive() const override { return !m_IsDead; }
    float Health() const override { return m_CurrentHealth; }
    float PrevHealth() const override { return m_PrevHealth; }
    float MaxHealth() const override { return m_MaxHealth; }
    void SetMaxHealth(float value) override;
    void RestoreHealth(float amount) override;
    void ReceiveDamage(const DamageInfo& damage) override;
    void ReceiveDamage(float damage) override;

    Engine::ValueList SaveMembers() override { return {m_CurrentHealth, m_MaxHealth, m_IsDead}; }
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    void OnInitialized() override;

private:
    void SetHealth(float value);

    float m_CurrentHealth = 0;
    float m_PrevHealth = 0;
    float m_MaxHealth = 0;
    bool m_IsDead = false;
};

}  // namespace Trekmont
